// What the features of the heroes share, and all that other subsystems may import of it.
export { heroAtBest } from './list/heroBook';
export { press } from './list/press';
export { HeroInfoVo, HeroPropertyClassify } from './list/records';
export type { StarUpResult } from './info/HeroInfoProxy';
export { TAB_ROOM } from './info/tabRoom';
