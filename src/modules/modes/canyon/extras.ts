import { PrizeParser } from '#data/PrizeParser';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { BaseActivityScratchExtraPzList } from '#data/tables';
import { COIN, type PrizesReply } from './replies';

const [ESSENCE, DIAMOND] = [1, 2];

/** None for one that the table lacks. */
export const extraPrize = (id: number): PrizeVo[] =>
  PrizeParser.parse(BaseActivityScratchExtraPzList.getInfo(id)?.extra_prizes).slice(0, 1);

/** What one trek has brought. */
export interface Result {
  diamond: number;
  score: number;
  /** Extra prizes that were won. */
  extraPz: number[];
  binGo: number;
}
export const resultsOf = ({ pz }: PrizesReply): Result[] =>
  Object.values(pz.a).map((bonus, at) => ({
    diamond: bonus.reduce((all, one) => all + Number(one), 0),
    score: Number(pz.b[at] ?? 0),
    extraPz: (pz.c[at] ?? []).flatMap(([extra, , isWon]) => (Number(isWon) === 1 ? Number(extra) : [])),
    binGo: Number(pz.d[at] ?? 0),
  }));

const base = ({ diamond, score }: Pick<Result, 'diamond' | 'score'>): PrizeVo[] => [
  new PrizeVo(ResType.Diamond, DIAMOND, diamond),
  new PrizeVo(ResType.Prop, COIN, score),
];
export const prizesOf = (result: Result): PrizeVo[] => [...base(result), ...result.extraPz.flatMap(extraPrize)];

/** Ten treks together: equal goods once, gold and essence at the end. */
export function totalOf(results: readonly Result[]): PrizeVo[] {
  const sum = (of: (one: Result) => number): number => results.reduce((all, one) => all + of(one), 0);
  const total = new Map<string, PrizeVo>();
  const found = results.flatMap(({ extraPz }) => extraPz.flatMap(extraPrize));
  for (const vo of [...base({ diamond: sum((one) => one.diamond), score: sum((one) => one.score) }), ...found]) {
    const known = total.get(`${vo.type} ${vo.id}`);
    if (known) known.num += vo.num;
    else total.set(`${vo.type} ${vo.id}`, vo);
  }
  const place = ({ type, id }: PrizeVo): number =>
    type === ResType.Gold ? 1 : type === ResType.Prop && id === ESSENCE ? 2 : 0;
  return [...total.values()].sort((one, other) => place(one) - place(other));
}
