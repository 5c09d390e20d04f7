import { rewardMap } from '#content/tables/rewards';
import { readTsv } from '#content/tables/tsv';
import { ActType } from '#data/ActType';
import type { RewardMap } from '#data/PrizeParser';
import type { DesktopDetail } from '#modules/activity/panels/AddDesktopMainView';
import type { LikesDetail } from '#modules/activity/panels/FBSharePanel';
import { CLAIMABLE, claimable, claimItem } from '#server/game/claims';
import { type Feature, on } from '#server/game/feature';
import { text } from '#server/game/fields';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** Gift codes that were used: each works once. */
    codes?: string[];
  }
}

const gifts = new Map(
  readTsv('tables/codes.tsv').map(({ code = '', prizes = '' }) => [code, rewardMap(prizes) as RewardMap]),
);

const LIKES = ActType.FB_SHARE;
/** A game at home has no page that anybody could like. */
const likes = (): number => 0;
const likeGifts = (player: Player) => claimable(player, LIKES, (target) => likes() >= target);
function likesDetail(player: Player): LikesDetail {
  const all = likeGifts(player);
  const next = all.find(({ b }) => b !== 2) ?? all.at(-1);
  return { aid: LIKES, a: Number(next?.b === 2), b: next?.a ?? 0, c: likes() };
}

const DESKTOP = ActType.AddDesktop;
/** Only the player's device knows whether the game is on its desktop. */
const desktopGifts = (player: Player) => claimable(player, DESKTOP, () => true);
const desktopDetail = (player: Player): DesktopDetail => ({
  a: DESKTOP,
  b: Number(desktopGifts(player).every(({ b }) => b !== CLAIMABLE)),
});

/** Gifts that are given away outside the game. */
export const giftCodes = {
  events: {
    [ActType.GiftExchange]: {
      claim: on({ a: text }, ({ a: code }, { player, award }) => {
        const gift = gifts.get(code);
        need(gift, 'unknownCode');
        const used = (player.data.codes ??= []);
        need(!used.includes(code), 'usedCode');
        used.push(code);
        award(gift);
        return {};
      }),
    },
    [DESKTOP]: {
      detail: desktopDetail,
      claim: claimItem(DESKTOP, desktopGifts, () => ({})),
      isDue: (player) => !desktopDetail(player).b,
    },
    [LIKES]: { detail: likesDetail, claim: claimItem(LIKES, likeGifts, () => ({})) },
  },
} satisfies Feature;
