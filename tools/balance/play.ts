import { BaseRoleLevelList, BaseSceneList } from '#data/tables';
import { ProtocolType } from '#net/ProtocolType';
import { ESSENCE, TIER_STONE } from '#server/game/costs';
import { starsOf } from '#server/game/heroes';
import { type Fight, Gamer } from './Gamer';
import { goOut, runErrands } from './habits';
import { powerOf, regroup, teamOf, train } from './team';

const HOUR = 3600;
/** After two defeats in a row players pass their time elsewhere for a while. */
const BREAK = HOUR / 4;

export interface Diary {
  days: Record<string, string | number>[];
  firsts: string[];
  fights: Fight[];
  brought: Gamer['brought'];
  /** What lies in the bag at the end, by the numbers of `items.tsv`. */
  left: Record<number, number>;
}

/** Fights in the campaign for this long, with errands now and then. */
function visit(me: Gamer, seconds: number): void {
  const end = me.now + seconds;
  runErrands(me);
  goOut(me);
  runErrands(me);
  let lost = 0;
  while (me.now < end) {
    const stage = me.data.campaign.passed + 1;
    const row = BaseSceneList.getInfo(stage);
    if (row?.scene_type !== 1) return;
    me.ask(ProtocolType.SCENE_HOOK_UP, { hsid: stage });
    const defeats = me.fights.filter((one) => one.stage === stage).length;
    if (defeats) regroup(me, stage, defeats);
    const fight = me.data.level < row.level_r ? undefined : me.fight({ ty: 1, fsid: stage }, stage);
    if (fight?.won) lost = 0;
    else lost += 1;
    if (!fight?.won) me.plays(lost % 2 ? 60 : BREAK);
    if (lost === 2) goOut(me);
    if (fight?.won && stage > 12 && stage % 5) train(me);
    else runErrands(me);
  }
}

/** Where the player stands; `lacks` is what held the heroes back most often, `spare` what would pay 20 levels of all. */
function look(me: Gamer, when: string): Record<string, string | number> {
  const team = teamOf(me);
  const { campaign, level, gold, diamonds } = me.data;
  const [most] = Object.entries(me.lacks).sort(([, one], [, other]) => other - one);
  me.lacks = {};
  const average = Math.round(team.reduce((sum, hero) => sum + hero.level, 0) / team.length);
  const next = BaseRoleLevelList.getInfo(average);
  const twenty = 20 * team.length;
  const spare = [
    gold > twenty * (next?.gold_r ?? 0) && 'gold',
    me.has(ESSENCE) > twenty * (next?.spirit_r ?? 0) && 'essence',
  ];
  return {
    when,
    stage: campaign.passed,
    level,
    team: average,
    stars: team
      .map(starsOf)
      .sort((one, other) => other - one)
      .join(''),
    power: powerOf(me),
    pets: Object.values(me.data.pets ?? {})
      .map(({ b }) => b)
      .join(' '),
    trial: me.data.trial?.passed ?? 0,
    cave: me.data.cave?.places ?? 0,
    'gold k': Math.round(gold / 1000),
    'essence k': Math.round(me.has(ESSENCE) / 1000),
    stones: me.has(TIER_STONE),
    diamonds,
    arena: me.ask(ProtocolType.ARENACRYSTAL_SHOWARENACRYSTAL_UP)?.e ?? 0,
    guild: me.role.game.guilds.of(me.role)?.level ?? 0,
    lacks: most?.[0] ?? '',
    spare: spare.filter(Boolean).join(', '),
  };
}

/** Three hours on the first evening, then two short visits and an hour each day. */
export function make({ seed, days, pays = 0 }: { seed: number; days: number; pays?: number }): Diary {
  const me = new Gamer(seed, pays);
  const rows = [1, 2, 3].map((hour) => {
    visit(me, HOUR);
    return look(me, `hour ${hour}`);
  });
  for (let day = 1; day < days; day += 1) {
    for (const [hour, length] of [
      [-12, HOUR / 4],
      [-7, HOUR / 4],
      [0, HOUR],
    ] as const) {
      me.returns(day, hour);
      visit(me, length);
    }
    rows.push(look(me, `day ${day + 1}`));
  }
  return { days: rows, firsts: me.firsts, fights: me.fights, brought: me.brought, left: me.data.bag.p };
}
