// What the home shell can do without for a moment. It comes in one file: on a slow network, that is there sooner than several.
export { ListTop } from '../HomeList/ListTop';
export { NoMachines } from '../HomeList/NoMachines';
export { checkFactories } from './checkFactories';
export { completeHome } from './completeHome';
export { OtherTabs } from './OtherTabs';
