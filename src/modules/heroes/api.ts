// What the features of the heroes share, and all that other subsystems may import of it.
export { type MetHeroes, heroAtBest, metHeroes } from './list/heroBook';
export { HeroInfoVo, HeroPropertyClassify } from './list/records';
export { paintCost } from './info/costs';
export type { StarUpResult } from './info/HeroInfoProxy';
export { roll } from './info/rolling';
export { fillColumn, valuesOf } from './info/StepColumns';
export { drawStars, skillCell } from './stars/drawing';
export { HeroPicker } from './stars/HeroPicker';
export { HeroStarUpSelectView } from './stars/HeroStarUpSelectView';
export { MaterialSlots, type PickerArg } from './stars/MaterialSlots';
export { type PickMap, type PickMaps, type SlotNeed, entryOf, fits, isFree, pickedIn, wantedBy } from './stars/slots';
export { AttributeWindow, fill } from './info/items/AttributeWindow';
export { attributeOrder, formatAttribute } from './info/items/attributes';
export type { Attribute } from './info/items/attributes';
export { EquipmentCell } from './info/items/EquipmentCell';
export { takeHead } from './info/items/heroPrize';
