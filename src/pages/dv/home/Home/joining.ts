// What the home shell can do without for a moment. It comes in one file: on a slow network, that is there sooner than several.
export { ListTop } from '../HomeList/ListTop';
export { NoMachines } from '../HomeList/NoMachines';
export { forgetLink } from './forgetLink';
export { OtherTabs } from './OtherTabs';
export { registerPhone } from './registerPhone';
