import { defineClass } from '#core/classes';

/** A hero as line-up screens know him: in the list of own heroes, set into a place, or an enemy. */
export class HeroListVO {
  /** "" and "0" are no hero. */
  uid!: string;
  heroId!: number;
  level!: number;
  quality!: number;
  /** The element. */
  zhenyingType!: number;
  /** Of enemies, only the first one carries the power of his whole side when none has any of his own. */
  combat!: number;
  /** 1 offered in a list, 2 set into a place, 3 offered in a list that refuses busy heroes. */
  type!: number;
  isInTeam!: boolean;
  hp = 0;
  hpMax = 0;
  isShowHpBar = false;
  isShowCol = false;
  /** The team, 1 to 3, of a line-up of three teams. */
  col = 1;
  /** An enemy's place, 7 to 12. */
  pos!: number;
  /** The boss of his stage. */
  isBoss = false;
  special_skin_id!: number;
  skin_hide!: number;
  skin_id!: number;
}
defineClass('HeroListVO', HeroListVO);

/** Whether there is a hero at all. */
export const isHero = (vo: HeroListVO | null | undefined): vo is HeroListVO =>
  vo !== null && vo !== undefined && vo.uid !== '' && vo.uid !== '0';

/** The same hero, standing in a place. */
export const placed = (vo: HeroListVO): HeroListVO => Object.assign(new HeroListVO(), vo, { type: 2 });
