// What the features of the main screen share, and all that other subsystems may import of it.
export { sayIfAbsent } from './absentFeatures';
export { CityUtil } from './city/CityUtil';
export { triggeredPack } from './icons/offers';
export { MainUIUtil } from './MainUIUtil';
export * from './records';
