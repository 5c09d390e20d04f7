// What the features of the battle share, and all that other subsystems may import of it.
export { type FightKind, defineFight } from './kinds';
export { BattleLineupUtil } from './lineup/BattleLineupUtil';
export { type PlayerLineup, enemiesOfPlayer, monster, robots, rosterOf } from './lineup/enemies';
export { HeroListVO, isHero } from './lineup/HeroListVO';
export { petArt } from './lineup/PetSlot';
export * from './lineup/records';
export type * from './lineup/replies';
export { RoleUtil } from './lineup/RoleUtil';
export { dropNextFight, fightNext } from './nextFight';
export { BattleUtils } from './replay/BattleUtils';
export { BEAM, HALO_SKINS, SPECIAL_SKIN } from './replay/fighterArt';
export { HpBar } from './replay/HpBar';
export { fetchReport, playReport } from './replay/playReport';
export type * from './replay/report';
export { isReport } from './replay/report';
export { ShowBattleUtil } from './replay/ShowBattleUtil';
export { showFight } from './replay/showFight';
export { ResultBanner } from './result/ResultBanner';
