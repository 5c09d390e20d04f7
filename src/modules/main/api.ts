// What the features of the main screen share, and all that other subsystems may import of it.
export { ChangingRole } from './city/ChangingRole';
export { CityUtil } from './city/CityUtil';
export { FarmSignComponent } from './city/FarmSignComponent';
export { chargeEnd, triggeredPack } from './screen/icons/offers';
export { MainUIUtil } from './screen/MainUIUtil';
export { MainIconTypeCons } from './screen/MainIconTypeCons';
