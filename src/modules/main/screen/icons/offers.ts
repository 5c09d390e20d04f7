import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType as A } from '#data/ActType';
import type { ActVo } from '#data/ActVo';
import { GuardedJSON } from '#data/GuardedJSON';
import { BaseActivityList } from '#data/tables';
import * as words from '#data/words';
import { QudaoCons } from '#platform/QudaoCons';

const order = (act: ActVo): number => Number(BaseActivityList.GetInfo(act.m_act_id)?.act_order ?? 0);
const inOrder = (acts: ActVo[]): ActVo[] => [...acts].sort((a, b) => order(a) - order(b));

const within = (id: number, ...ranges: [number, number][]): boolean =>
  ranges.some(([from, to]) => id >= from && id <= to);

/** Of the packs that the player has set off, the one that runs longest. */
export function triggeredPack(): ActVo | undefined {
  const now = App.getServerTime();
  const running = App.ActData.mTotalActVo.filter(
    ({ m_act_id: id, m_end_time }) =>
      m_end_time > now && within(id, [3001, 3006], [3008, 3018], [3020, 3029], [3050, 3060]),
  );
  return inOrder(running).reduce<ActVo | undefined>(
    (best, act) => (best && best.m_end_time >= act.m_end_time ? best : act),
    undefined,
  );
}

type Pack = 'skin' | 'hero' | 'custom';
/** Who is offered which pack. */
const packs: Readonly<Record<number, [kind: Pack, vip: number, level: number]>> = {
  [A.SkinGift]: ['skin', 2, 20],
  [A.SkinGift1]: ['skin', 2, 20],
  [A.SixFourEightBonus]: ['hero', 4, 20],
  [A.SixFourEightBonus1]: ['hero', 4, 20],
  [A.hero328Gift1]: ['hero', 2, 20],
  [A.hero328Gift2]: ['hero', 2, 20],
  [A.CustomChoosePack1]: ['custom', 1, 0],
  [A.CustomChoosePack2]: ['custom', 1, 0],
  [A.CustomChoosePack3]: ['custom', 1, 0],
  [A.CustomChoosePack4]: ['custom', 1, 0],
};
export const packLabels: Readonly<Record<Pack, number>> = {
  hero: words.heroPack302323,
  skin: words.skinPack302378,
  custom: words.pickYourPack314115,
};
export const packKind = (act: ActVo): Pack => packs[act.m_act_id]?.[0] ?? 'hero';
export const packPicture = ({ m_act_id: id }: ActVo): string =>
  `act_${id === A.CustomChoosePack2 ? A.CustomChoosePack1 : id}_icon`;

/** The first pack with a skin or a hero that the player may buy; those they have looked at come last. */
export function skinOrHeroPack(): ActVo | undefined {
  const { vip, level } = GlobalData.selfRoleVo;
  const now = App.getServerTime();
  const offered = inOrder(App.ActData.skinAndHeroActVo).filter(({ m_act_id, m_end_time }) => {
    const pack = packs[m_act_id];
    return pack && vip >= pack[1] && level >= pack[2] && m_end_time > now;
  });
  return offered.find(({ m_is_show }) => Number(m_is_show) !== 1) ?? offered[0];
}

/** Whoever has charged enough has until the end of the claims. */
export function chargeEnd(act: ActVo): number {
  const params = BaseActivityList.GetInfo(act.m_act_id)?.act_params;
  const needed = params && GuardedJSON.parse<{ usd?: number; cny?: number }>(act, params);
  const { quDao } = GlobalData;
  const isOverseas = QudaoCons.isHaiwaiAndroid(quDao) || QudaoCons.isHaiwaiIOS(quDao);
  const threshold = needed ? Number(isOverseas ? needed.usd : needed.cny) : NaN;
  return (act.cz ?? 0) >= threshold ? act.m_get_end_time : act.m_end_time;
}
