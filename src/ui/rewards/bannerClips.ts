import { effects } from '#core/effects';
import { CommonConfig } from '#core/CommonConfig';

/** The clips of a victory and of a defeat: title, its form on the web, the banner's rod, the burst, what stays. */
const clips = {
  won: [effects.wonTitle, effects.wonTitleLarge, effects.wonRod, effects.wonBurst, effects.wonSun],
  lost: [effects.lostTitle, effects.lostTitleLarge, effects.lostRod, effects.lostBurst, effects.lostRain],
} as const;
export type BannerKind = keyof typeof clips;

export function clipsOf(kind: BannerKind) {
  const [title, webTitle, rod, burst, stays] = clips[kind];
  const isWeb = CommonConfig.isWeb(CommonConfig.platform);
  return { isWeb, title: isWeb ? webTitle : title, rod, burst, stays };
}

/** What a result shows as soon as the fight is over. */
export function bannerArt(kind: BannerKind): string[] {
  const { title, rod, burst, stays } = clipsOf(kind);
  return [title, rod, burst, stays].flatMap((name) => [`${name}_png`, `${name}_json`]);
}
