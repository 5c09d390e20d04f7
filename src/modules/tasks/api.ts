// What the lists of goals share.
export { follow, lookOf, type Way } from './ways';
