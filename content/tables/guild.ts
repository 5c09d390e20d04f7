import { phrase } from '#content/texts/phrases';
import { messages, textId, type Texts } from '#content/texts/texts';
import type { Row } from './archive';
import { boss, powerOf } from './monsters';
import { rewards } from './rewards';
import { effectOf, parseScript } from './skillScript';
import type { SkillRows } from './skills';
import { otherMap } from './stages';
import { type MakeTables, range, roundish } from './tables';

/** Scenes of the guild's bosses: 50001 and on. */
const bossScene = (chapter: number) => 50000 + chapter;
const bosses = [367, 594, 553, 527, 507, 501, 532, 20507];
const chapters = range(1, 40).map((chapter) => ({
  chapter,
  head: ((chapter - 1) % bosses.length) + 1,
  units: boss(bossScene(chapter), bosses[(chapter - 1) % bosses.length] ?? 367, { stage: 20 * chapter, health: 42 }),
}));

/**
 * The techs of each class, by effect and gain a level, with the stat that the senior tech at the same place raises; the
 * message names the attribute. `content/art/ui/signs/techs.ts` draws their signs.
 */
const techs: { effect: number; each: number; name: number; stat: string }[] = [
  { effect: 106, each: 0.005, name: 20171, stat: 'atk' },
  { effect: 126, each: 0.005, name: 20172, stat: 'hp' },
  { effect: 146, each: 0.005, name: 20173, stat: 'arm' },
  { effect: 151, each: 2, name: 20174, stat: 'spd' },
  { effect: 161, each: 0.004, name: 20175, stat: 'sdmg' },
  { effect: 176, each: 0.002, name: 20178, stat: 'crit' },
  { effect: 181, each: 0.005, name: 20179, stat: 'critd' },
  { effect: 196, each: 0.002, name: 20182, stat: 'guard' },
];
/** Speed counts in points, and its name is another one for each class. */
const speedNames = [361046, 361052, 361058, 361064, 361071];
const techTop = 30;
/** Each senior tech has ten steps. */
const seniorSteps = 10;
const seniorId = (profession: number, place: number, step: number) =>
  9_700_000 + profession * 10_000 + place * 100 + step;

export function addSeniorTechs(rows: SkillRows, texts: Texts): void {
  const names = messages();
  for (const profession of range(1, 5)) {
    for (const [i, { stat, name: message }] of techs.entries()) {
      const name = names.get(message);
      if (!name) throw new Error(`content/texts/messages.tsv has no ${message}`);
      const place = i + 1;
      const id = seniorId(profession, place, 0);
      const skill_name = texts.add('skill', id, phrase('senior.name', { stat: name }));
      const skill_desc = texts.add('skillText', id, phrase('senior.text', { stat: name }));
      for (const step of range(1, seniorSteps)) {
        const script = parseScript(`${stat}+${step}`);
        const effect = script.steps[0] && effectOf(script.steps[0]);
        rows.add(seniorId(profession, place, step), script, {
          skill_name,
          skill_desc,
          skill_aty: 8,
          skill_level: step,
          skill_no_icon: `buff_${effect?.id}`,
        });
        // the tech screen shows the last number of these
        const row = rows.effects.at(-1);
        if (row) row.effect_args = JSON.stringify([effect?.value]);
      }
    }
  }
}

const seniorRows = (): Row[] =>
  range(1, 5).flatMap((profession) =>
    range(1, techs.length).flatMap((place) =>
      range(0, seniorSteps).map((step) => ({
        profession_id: profession,
        place_id: place,
        skill_id: step ? seniorId(profession, place, step) : 0,
        next_skill_id: step < seniorSteps ? seniorId(profession, place, step + 1) : 0,
        level: step,
        cost_res: step < seniorSteps ? rewards(`gold ${200000 * (step + 1)}, item 14 x${500 * (step + 1)}`) : '',
      })),
    ),
  );

/** Of the playoffs: the round, who has won it and who has lost, and what each of them gets. */
const playoffPrizes: [round: number, won: string, lost: string][] = [
  [26, 'item 14 x1500, diamonds 250, avatar 100006', 'item 14 x1200, diamonds 150, avatar 100005'],
  [25, 'item 14 x900, diamonds 100', 'item 14 x800, diamonds 90, avatar 100004'],
  [24, 'item 14 x700, diamonds 80', 'item 14 x600, diamonds 70'],
  [23, 'item 14 x500, diamonds 60', 'item 14 x400, diamonds 50'],
];
/** The last place of each band, and its diamonds and grand scrolls. */
const guildPlaces: [last: number, diamonds: number, scrolls: number][] = [
  [1, 200, 4],
  [2, 160, 3],
  [4, 130, 2],
  [8, 100, 2],
  [16, 70, 1],
  [24, 50, 1],
];
const fighterPlaces: typeof guildPlaces = [
  [1, 200, 2],
  [2, 160, 1],
  [3, 140, 1],
  [10, 120, 0],
  [30, 90, 0],
  [100, 60, 0],
  [200, 40, 0],
  [300, 20, 0],
];
const places = (ty: number, bands: typeof guildPlaces): Row[] =>
  bands.map(([last, diamonds, scrolls], at) => ({
    ty,
    condition_min: (bands[at - 1]?.[0] ?? 0) + 1,
    condition_max: last,
    prizes: rewards(`diamonds ${diamonds}${scrolls ? `, item 5 x${scrolls}` : ''}`),
  }));
const warPrizes = (): Row[] => [
  { ty: 1, prizes: rewards('item 14 x50, gold 10000') },
  ...playoffPrizes.flatMap(([cc, ...results]) =>
    results.map((list, at) => ({ ty: 2, cc, condition_min: at + 1, condition_max: at + 1, prizes: rewards(list) })),
  ),
  ...places(3, guildPlaces),
  ...places(4, fighterPlaces),
];

/** What the 35 chests of a beaten boss hold, and how many of them. */
const chests: [prize: string, count: number][] = [
  ['item 40 x30', 9],
  ['item 19 x30', 8],
  ['item 10 x50', 6],
  ['item 14 x150', 5],
  ['item 20 x10', 3],
  ['fragment 20 x10', 2],
  ['diamonds 100', 1],
  ['item 5', 1],
];

export const guildBossTables: MakeTables = () => ({
  BaseSceneList: chapters.map(({ chapter }) => ({
    scene_id: bossScene(chapter),
    scene_type: 7,
    map_id: otherMap,
    scene_order: chapter,
    scene_name: 21441,
    scene_no: 'scene_guild',
    boss_in: 1,
    prizes: rewards(`item 14 x${30 + 3 * chapter}, gold ${roundish(10000 + 3000 * chapter)}`),
    boss_kill_prizes: rewards(`item 14 x${50 + 5 * chapter}`),
  })),
  BaseSceneItemsList: chapters.flatMap(({ units }) => units),
  BaseGuildBossList: chapters.map(({ chapter, head, units }) => ({
    check_id: chapter,
    scene_id: bossScene(chapter),
    boss_combat: powerOf(units),
    boss_on: head,
  })),
});

export const guildTables: MakeTables = () => ({
  BaseGuildLevelList: range(1, 20).map((level) => ({
    level,
    // Whoever founds a guild opens its workshop, on level 4, after ten days.
    exp_r: roundish((level < 4 ? 1300 : 2000) * level ** 1.8),
    limit_num: 20 + level,
    mill_energy: 500 + 100 * level,
  })),
  BaseGuildBwishPoolList: chests
    .flatMap(([prize, count]) => range(1, count).map(() => prize))
    .map((prize, i) => ({ auto_id: i + 1, peizes: rewards(prize) })),
  BaseGuildMillList: range(1, 15).map((level) => ({
    level,
    mill_exp: roundish(300 * level ** 1.6),
    mill_order_num: 2 + Math.floor(level / 4),
    mill_plus: (level - 1) / 50,
  })),
  BaseGuildMillPrizesList: range(1, 6).flatMap((star) =>
    [
      `gold ${15000 * star}`,
      `item 14 x${30 * star}`,
      `item 1 x${5000 * star}`,
      `item 19 x${4 * star}`,
      `item 20 x${star}`,
    ].map((prize, i) => ({
      auto_id: star * 10 + i,
      mission_type: star,
      finish_miss_time: 3600 * (1 + star),
      mission_prize: rewards(prize),
      is_up_miss: star < 6 ? 1 : 0,
      up_miss_cost: star < 6 ? rewards(`diamonds ${10 * star}`) : '',
    })),
  ),
  BaseGuildMvitalityPrizesList: [0.25, 0.5, 0.75, 1].map((percent, i) => ({
    auto_id: i + 1,
    percent,
    prizes: rewards(`item 14 x${10 * (i + 1)}, diamonds ${2 * (i + 1)}`),
  })),
  BaseGuildWarCfgsList: [{ cfg_id: 1, guild_lv_min: 3, fight_num: 20 }],
  BaseGuildWarPrizeList: warPrizes().map((row, i) => ({ auto_id: i + 1, grade: 1, ...row })),
  BaseCfgsList: [
    // prizes of the guilds' ranking by rank
    {
      cfg_id: 3001,
      cfg_values: JSON.stringify(
        Object.fromEntries(
          range(1, 50).map((rank) => [rank, rewards(`item 14 x${510 - 10 * rank}, diamonds ${102 - 2 * rank}`)]),
        ),
      ),
    },
    { cfg_id: 3002, cfg_values: JSON.stringify({ new_skin_id: 50701, new_skin_id2: 55501 }) },
    { cfg_id: 3003, cfg_values: JSON.stringify({ new_shop_id: 599 }) },
  ],
});

export const techTables: MakeTables = () => ({
  BaseGuildOlogySkillList: range(1, 5)
    .flatMap((profession) => techs.map((tech, i) => ({ profession, tech, place: i + 1 })))
    .map(({ profession, tech, place }, i) => ({
      auto_id: i + 1,
      profession_id: profession,
      g_skill_id: place,
      g_skill_name: tech.name,
      g_skill_desc: JSON.stringify({
        [tech.effect === 151 ? (speedNames[profession - 1] ?? tech.name) : tech.name]: tech.each,
      }),
      max_level: techTop,
      front_skill_level: place > 1 ? 5 : 0,
      attr_increment: JSON.stringify({ [tech.effect]: tech.each }),
    })),
  BaseGuildOlogyCostList: range(1, techs.length).map((place) => ({
    g_skill_id: place,
    initial_cost: rewards(`gold ${5000 * place}, item 14 x${10 * place}`),
    upgrade_cost: rewards(`gold ${5000 * place}, item 14 x${5 * place}`),
  })),
  BaseGuildOlogySecondList: range(1, 5)
    .flatMap((profession) => techs.map(({ name }, i) => ({ profession, name, place: i + 1 })))
    .map(({ profession, name, place }, i) => ({
      auto_id: i + 1,
      profession_id: profession,
      place_id: place,
      def_skill_name: textId('skill', seniorId(profession, place, 0)),
      def_skill_desc: name,
      max_level: seniorSteps,
      front_skill_level: techTop,
    })),
  BaseGuildOlogySecondSkillList: seniorRows().map((row, i) => ({ auto_id: i + 1, ...row })),
});
