// What the lists of goals share.
export { follow, type Way } from './ways';
