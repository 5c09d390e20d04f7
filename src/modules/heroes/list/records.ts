import { defineClass } from '#core/classes';

/** An item that a hero wears or may wear, as the pop-ups over the hero's screen get it. */
export class HeroInfoVo {
  /** 0 when no hero's place was tapped. */
  urid = 0;
  /** The place: 1 to 4 equipment, 5 the gem, 6 the artifact. */
  useType = 0;
  /** 0 for an empty place. */
  item_id = 0;
  item_num = 0;
  /** One of `ResType`. */
  showType = 0;
  /** What it offers: 1 put on, 2 take off, 3 replace and take off, 4 what can be done with gems. */
  buttonType = 0;
  /** Of the gem. */
  suits_id = 0;
  /** 1: another player's hero, with which nothing can be done. */
  look = 0;
}

/** Where the parts of a hero's stat come from, in the order in which they are shown. */
export const HeroPropertyClassify = {
  base: 'base',
  skill: 'skill',
  equip: 'equip',
  gem: 'gem',
  decoration: 'decoration',
  skin: 'skin',
  hero_base: 'hero_base',
  tech: 'tech',
  pet: 'pet',
  home: 'home',
} as const;

/** A skin that is worn by cards, while the collection lists its cards. */
export class SkinTmpVo {
  skin_id = 0;
  skin_quality = 0;
  b_role_id = 0;
  /** Cards held. */
  num = 0;
  role_element = 0;
  sort_element = 0;
  /** 1 for the skins of the season. */
  sort_new = 0;
}

defineClass('HeroInfoVo', HeroInfoVo);
defineClass('SkinTmpVo', SkinTmpVo);
