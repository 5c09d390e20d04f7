// What the homestead's features share: the factory, the academy, the visits and the wilds.
export { costsOf, CRYSTAL, FOOD, GOLD, heldOf, sayShortage } from './costs';
export { HomesteadData } from './HomesteadData';
export { HomesteadFriendVO } from './HomesteadFriendVO';
export { HomesteadWindow } from './HomesteadWindow';
export { HomeTopHeadPanel } from './HomeTopHeadPanel';
export { lessons } from './nextSteps';
