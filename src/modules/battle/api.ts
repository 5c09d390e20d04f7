// What the features of the battle share, and all that other subsystems may import of it.
export { BattleLineupUtil } from './lineup/BattleLineupUtil';
export { HeroListVO, isHero } from './lineup/HeroListVO';
export { fightNext } from './lineup/nextFight';
export { petArt } from './lineup/PetSlot';
export * from './lineup/records';
export { RoleUtil } from './lineup/RoleUtil';
export { BattleUtils } from './replay/BattleUtils';
export { BEAM, HALO_SKINS, SPECIAL_SKIN } from './replay/fighterArt';
export { HpBar } from './replay/HpBar';
export type * from './replay/report';
export { ShowBattleUtil } from './replay/ShowBattleUtil';
