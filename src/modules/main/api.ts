// What the features of the main screen share, and all that other subsystems may import of it.
export { CityUtil } from './city/CityUtil';
export { MainUIUtil } from './MainUIUtil';
export * from './records';
