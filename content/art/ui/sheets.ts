/**
 * The sheets of this folder by what draws them, each with the groups it is loaded with. One without groups is loaded
 * when one of its pictures is first shown.
 */
export const sheets = {
  kit: { kit: ['common', 'loading'], common_atlas: ['common'], things: ['common'] },
  digits: { battleNumbers: ['battleCore'], numbers: ['levelup'], vip_atlas: [], wonderfulAct_atlas: [] },
  features: { main_atlas: ['main'], levelup_atlas: ['levelup'], acts: [] },
  heroes: { main_heroes: ['main'], act_heroes: [], battlegift: [] },
  signs: {
    aalang_zh_atlas: [],
    aalang_tw_atlas: [],
    aalang_en_atlas: [],
    aalang_add_atlas: [],
    common2_atlas: ['common'],
    common3_atlas: ['common'],
    battleEnd: ['battleCore'],
    login: ['login'],
    homestead: [],
    petlineup_atlas: ['petlineup'],
    heroinfo_atlas: ['heroinfo'],
    herosummon_atlas: ['herosummon'],
    hcollect_atlas: ['herocollect'],
    guide_atlas: ['guide'],
    wechat_share: [],
    guild_atlas: [],
    guildbattle: [],
    tower: ['towerui'],
    willPool: ['will', 'willsuper'],
    xuyuan_atlas: ['xuyuan'],
  },
} satisfies Record<string, Record<string, string[]>>;

export type Drawer = keyof typeof sheets;
/** One sheet to draw. */
export interface Order<Kind extends Drawer = Drawer> {
  name: keyof (typeof sheets)[Kind] & string;
  groups: string[];
}
