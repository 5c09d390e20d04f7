import { CommonConfig } from '#core/CommonConfig';

/** The clips of a victory and of a defeat: title, its form on the web, the banner's rod, the burst, what stays. */
const clips = {
  won: ['ui_1081', 'ui_1185', 'ui_1082', 'ui_1085', 'ui_1086'],
  lost: ['ui_1083', 'ui_1186', 'ui_1084', 'ui_1087', 'ui_1088'],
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
