// The cards with a picture, which share most of what they need.
export { NormCell } from './NormCell';
export { ShowCell } from './ShowCell';
