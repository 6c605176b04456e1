// What the home shell can do without for a moment. It comes in one file: on a slow network, that is there sooner than several.
export { AllHidden } from '../HomeList/AllHidden';
export { chooseGroup } from '../HomeList/chooseGroup';
export { HomeNotices } from '../HomeList/HomeNotices';
export { HomeSearch } from '../HomeList/HomeSearch';
export { OtherTabs } from './OtherTabs';
export { registerPhone } from './registerPhone';
