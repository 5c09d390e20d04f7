import { readReward, type RewardMap } from '#data/PrizeParser';
import { BasePvpArenaPrizeList } from '#data/tables';
import * as words from '#data/words';
import { sum } from '#server/game/costs';
import type { Player } from '#server/game/Player';
import { BOSS_DAYS, bossIn, byDamage } from './boss';
import { cupOn, DAYS, firstDay, isBig } from './calendar';
import { divisionOf, standing } from './plan';
import { finalists } from './replies';
import { cupOf, entrantOf } from './season';

const BOSS = { title: words.worldBossRewards422802, about: 317 };
const CUP = { title: words.cupRewards422804, about: 27 };
const [DAMAGE, POINTS, KNOCKOUT] = [words.theBossHasHad422803, words.theCupIsOver422805, words.theCupIsOver422806];
/** The types of prizes: each division has one of the points round and one of the knockout. */
const [SMALL, BIG] = [2, 6];

type Row = ReturnType<typeof BasePvpArenaPrizeList.getInfoByType>[number];
const prizeOf = (rows: readonly Row[], place: number): RewardMap =>
  readReward(rows.find((row) => place >= row.rank_min && place <= row.rank_max)?.prize) ?? {};

/** After a day that was the last one of a contest, all players who took part get their prizes. */
export function endDay(player: Player, day: number): void {
  const { game, data } = player;
  const number = cupOn(day);
  const at = day - firstDay(number) + 1;
  if ((at !== BOSS_DAYS && at !== DAYS - 1) || !game.store.get(`cups/${number}`)) return;
  const cup = cupOf(game, number);
  const entrant = entrantOf(cup, data.id);
  if (!entrant) return;
  if (at === BOSS_DAYS) {
    const place = byDamage(game, cup).findIndex((one) => one.entrant === entrant) + 1;
    const gifts = prizeOf(BasePvpArenaPrizeList.getInfoByBossId(bossIn(cup).boss_id), place);
    if (place) player.mail({ ...BOSS, text: [DAMAGE, place], gifts });
    return;
  }
  const division = divisionOf(cup, entrant.division, 0);
  const type = (isBig(number) ? BIG : SMALL) + 2 * (entrant.division - 1);
  const all = cup.entrants.filter((one) => one.division === entrant.division);
  const places = [standing(division, all).indexOf(entrant) + 1, finalists(division).indexOf(entrant) + 1] as const;
  const gifts = sum(places.map((place, kind) => prizeOf(BasePvpArenaPrizeList.getInfoByType(type + kind), place)));
  player.mail({ ...CUP, text: places[1] ? [KNOCKOUT, ...places] : [POINTS, places[0]], gifts });
}
