// The ids that client, server and tables share: a value is never renumbered.

/** Kinds of fights. */
export const BattleTypeCons = {
  CUSTOMS_PASS: 1, // campaign stage
  ACTIVE_COPY: 2, // daily dungeon
  ARENA: 3, // one-against-one arena
  MO_SHI_TOWER: 4, // tower floor
  BRAVE_COPY: 5, // hero trial
  UNION_COPY: 6, // guild boss
  VS_FRIEND: 7, // duel with a friend
  VS_FRIEND_BOSS: 8, // a friend's boss
  GUILDBATTLE: 9, // guild war
  SPACE_CAMP: 11, // space camp
  FRIEND_SMALL_MONSTER: 12, // friends' small monsters
  HOMESTEAD_MONSTER: 13, // homestead wild monster
  MONTH_BOSS: 14, // monthly activity boss
  WORLD_BOSS: 15, // world boss
  MO_KU: 20, // roguelike dungeon season
  ARENA_DIANFENG_3V3: 21, // three-against-three arena
  ARENA_ZUDUI: 22, // team arena
  CROSS_SERVER_MATCH: 23, // cross-server tournament
  FIGHT_REPORT: 99, // fetch and replay a stored report
  FIGHT_REPORT_ARENA_DIANFENG_3V3: 100, // replay of a stored three-against-three report (kept locally; the fetch itself is sent with 99)
  FIGHT_REPORT_ARENA_TEAM: 101, // replay of a stored team arena report (kept locally; the fetch itself is sent with 99)
} as const;

/** Kinds of saved line-ups: a number space apart from the kinds of fights. Two kinds share one line-up, 25. */
export const LineupTypeCons = {
  CUSTOM_PASS: 1,
  HOOK: 2,
  ARENA_ATTACK: 3,
  AREAN_DEFEND: 4,
  ACTIVE_COPY: 5,
  MO_SHI_TOWER: 6,
  BRAVE_COPY: 7,
  UNION_COPY: 8,
  ARENA_DIANFENG_ATTACK: 9,
  ARENA_DIANFENG_DEFEND: 10,
  VS_FRIEND: 11,
  VS_FRIEND_BOSS: 12,
  GUILDBATTLE_ATK: 13,
  GUILDBATTLE_DEF: 14,
  ARENA_TEAM_DEFEND: 15,
  ACTBOSS: 16,
  MO_KU: 17,
  FENG: 18,
  SHUI: 19,
  HUO: 20,
  DI: 21,
  GUANG: 22,
  AN: 23,
  HOMESTEAD_MONSTER: 24,
  WORLD_BOSS: 25,
  CROSS_SERVER_PVP_SCORES: 25,
  CROSS_SERVER_PVP_KNOCKOUT: 26,
} as const;

/** Kinds of rewards. */
export const ResType = {
  Equipment: 1, // an equipment item
  Prop: 2, // a prop
  Fragment: 3, // a hero (or other) fragment
  Hero: 4, // a hero
  Exp: 5, // player experience
  Gold: 6, // gold
  Diamond: 7, // diamonds
  Avatar: 8, // an avatar (head picture or frame)
  Gem: 9, // a gem
  GuildFlag: 10, // a guild flag
  Act: 11, // an activity item
  GuildExp: 12, // guild experience
  Artifact: 13, // an artifact
  VipExp: 14, // VIP experience
  SkinCard: 17, // a hero skin card
  DiamondM: 95, // homestead diamond amount
  GoldM: 96, // homestead gold amount
  cornfieldM: 97, // homestead cornfield amount
  sparM: 98, // homestead spar amount
  TowerKey: 99, // a tower key
} as const;

/** The order of rewards in lists, smaller ones first. */
export const SortType = {
  Avatar: 1,
  Exp: 2,
  Diamond: 3,
  Gold: 4,
  VipExp: 5,
  Hero: 6,
  Fragment: 7,
  Prop: 8,
  Equipment: 9,
  Artifact: 10,
  SkinCard: 17,
} as const;

/** Shops. */
export const ShopType = {
  Market: 1,
  LuckyCoin: 2,
  QuickBuy: 3,
  Decommpose: 4,
  Campaign: 5,
  Family: 6,
  MulArena: 7,
  MonthShop: 14,
  SpaceShop: 17,
  Beers: 18,
  CanyonShop: 2017,
} as const;

/** Props that features count, sell or show as a currency. */
export const GoodsCons = {
  PROP_1: 1,
  PROP_6: 6,
  PROP_9: 9,
  PROP_11: 11,
  PROP_12: 12,
  PROP_13: 13,
  PROP_22: 22,
  PROP_31: 31,
  PROP_115: 115,
} as const;

/** Kinds of stages. */
export const SceneTypeCons = {
  CUSTOM_PASS: 1,
  GOLD_COPY: 2,
  RES_COPY: 3,
  HERO_COPY: 4,
  MO_SHI_TOWER: 5,
  ARENA: 6,
  UNION_BOSS: 7,
} as const;

/** Steps of the tutorial; from GUIDE_END on it is over. */
export const GuideCons = {
  GUIDE1: 1,
  GUIDE1_STEP1: 2,
  GUIDE2: 4,
  GUIDE3: 7,
  GUIDE4: 9,
  GUIDE5: 16,
  GUIDE6: 18,
  GUIDE7: 21,
  GUIDE8: 29,
  GUIDE_STEP_34: 34,
  GUIDE_STEP_35: 35,
  GUIDE9: 39,
  GUIDE10: 40,
  GUIDE11: 41,
  GUIDE12: 43,
  GUIDE13: 44,
  GUIDE14: 45,
  GUIDE_END: 100,
} as const;

/** Effects that the battle shows in ways of their own. */
export const BuffCons = {
  SILENT: 216, // silence
  DIZZINESS: 221, // stun
  FROZEN: 222, // frozen (the actor is shown frozen)
  PETRIFACTION: 223, // petrified (the actor is shown as stone)
  CHAN_RAO: 225, // entangled
  JING_HUA: 231, // purification effect
  MIAN_YI: 191, // immunity (an actor carrying it counts as immune)
  YIN_JI1: 340, // mark, slot 0
  YIN_JI2: 380, // mark, slot 1
  YIN_JI3: 390, // mark, slot 2
  YIN_JI5: 391, // mark, slot 2, drawn with the art of 390
  YIN_JI4: 400, // mark, slot 3
  HUDUN: 500, // shield
  BUFF_956: 501, // effect drawn with the art "skillbuff_956"
  BUFF_957: 502, // effect drawn with the art "skillbuff_957"
  JIAO_XIE: 506, // disarmed
  ZHONG_ZI: 955, // seed
  JI_SHEGN: 958, // parasite
  BUFF_960: 960, // effects with their own art
  BUFF_962: 962, // effects with their own art
  BUFF_964: 964, // shields with a remaining amount
  BUFF_965: 965, // shields with a remaining amount
  BUFF_969: 969, // lasting effects with their own art
  BUFF_970: 970, // lasting effects with their own art
  BUFF_974: 974, // effects with their own art
  BUFF_975: 975, // effects with their own art
  REMOVE_BUFF: 999991, // report action: remove the effect named in the action
  SHOU_MIANYI: 999992, // report action: show the "immune" floating text
  ADD_MP: 999995, // report action: energy gain; also the key of the energy value in a pet level's effect list
  REDUCE_HP: 999998, // report action: damage number
  ADD_HP: 999999, // report action: heal number
  /** Where the four marks stand, from the actor. */
  YINJI_POS: [
    [-60, -120],
    [60, -120],
    [-60, -60],
    [60, -60],
  ],
} as const;

/** Kinds of entries in the bag; not those of `ResType`. */
export const GoodsTypeCons = { ITEM: 1, PROP: 2, HERO_CHIP: 3 } as const;

/** A skill effect whose name begins so spreads out instead of flying. */
export const SkillCons = { SPE_RADIAL: 'radial' } as const;

/** Communities that the player can be invited to join. */
export const JoinGroupType = { FACEBOOK: 'FACEBOOK', LINE: 'LINE', TIEBA: 'TIEBA' } as const;

/** What a build was made for. */
export const PlatformCons = { APP: 0, WEI_XIN: 1, FB: 2, QQ: 3, WEIXIN_WEB: 4, MIX: 5, WEB: 6 } as const;

/** Keys in the storage of one mini-game platform. */
export const StorageCons = { EFFECT_ON: 'effectOn', GAME_MAP_ID: 'gameMapId' } as const;

/** Keys of a player's stored switches; the player's id stands in front. */
export const LocalStorageConst = {
  BATTLESKIP_ARENA_DIANFENG: 'BATTLESKIP_ARENA_DIANFENG',
  BATTLESKIP_ARENA_ZUDUI: 'BATTLESKIP_ARENA_ZUDUI',
} as const;

/** Kinds of floating numbers and texts in a battle. */
export const BloodTypeCons = { BAOJI: 1, PUTONG: 2, KEZHI: 3, ADD: 4, SHANBI: 5, MIANYI: 6 } as const;

/** Actions of hero, skin and pet figures; with "_eff" those of figures that hold their effects. */
export const DragonBonesCons = {
  HERO_ACT_IDLE: 'idle',
  HERO_ACT_SHOW: 'show',
  HERO_ACT_IDLE_EFF: 'idle_eff',
  HERO_ACT_SHOW_EFF: 'show_eff',
} as const;
