import { App } from '#core/App';
import type { BaseEuiView } from '#core/BaseEuiView';
import { definedClasses } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { artOf } from '#core/layoutArt';
import { FunctionType as F } from '#data/FunctionType';
import { resources } from '#engine/resources';

/** Rewards and progress must sound when they show. Then halls, heads and skills behind the town's tabs, as players get there. */
const next = [
  ...[10, 3, 17, 6, 7, 2].map((number) => `common_${number}_mp3`),
  'map_nodes_json',
  'bag_bg_jpg',
  ...['', 2, 3, 4, 5, 6].map((number) => `heads${number}_json`),
  ...[1, 2, 3, 4, 5, 6].map((element) => `role_zhenyingbg${element}_jpg`),
  'battlegift_json',
  'battlegift_di_png',
  'yxfj_bg_jpg',
  'yxfj_ring_png',
  'yxfj_fire_png',
  ...['', '_1', '_2', '_3', '_4', '_5', '_6'].map((number) => `skillicon_atlas${number}_json`),
];

/**
 * Loads what would otherwise appear a moment after its window, such as what grows beside the campaign's way on the
 * player's map; nothing else has to wait for it.
 */
export function loadArtAhead(map = ''): void {
  const wayside = [1, 2].map((half) => `${map}_jin_qian_${half}_png`);
  resources.loadAhead([...wayside, ...next].filter((name) => resources.has(name)));
}

/** What the windows of features show first: a view's class stands for its art. */
export const windows: Partial<Record<number, readonly string[]>> = {
  [F.TAVERN]: ['HeroSummonNewView'],
  [F.HERO]: ['HeroInfoMainSkin', 'heroinfo'],
  [F.BATTLE]: ['petlineup', 'battleCore', '1_jpg', '2_jpg', '3_jpg', '4_jpg', '5_jpg'],
  [F.REGIONALMAP]: ['worldMapCore'],
  [F.WEAPON]: ['EquipmentView'],
  [F.MARKET]: ['MarketView'],
  [F.EMAIL]: ['EmailMainView'],
  [F.CHAT]: ['ChatMainView'],
  [F.HEAD]: ['SettingMainView'],
  [F.FRIEND]: ['FriendView'],
  [F.HEROCOMPOSE]: ['HeroComposeView'],
  [F.ACHIEVEMENT]: ['AchievementMainView'],
  [F.VIP]: ['VipMainView'],
  [F.DAILYMISSION]: ['MissionView'],
  [F.EVENTRAID]: ['ActiveCopyView'],
  [F.CASINO]: ['WillPuTongSkin'],
  [F.MISSIONEVENT]: ['HeroMissionView'],
  [F.ARENA]: ['ArenaMainView'],
  [F.TOWER]: ['TowerMainView'],
  [F.GUILD]: ['GuildJoinView', 'GuildMenuView', 'GuildMainSkin', 'GuildBattleNewMainView'],
  [F.HEROSUMMON]: ['XuyuanView'],
  [F.CHARIOT]: ['PetMainNewView'],
  [F.BRAVEEVENT]: ['HeroTrialView', 'CommonShopMainView'],
  [F.FARM]: ['HomesteadMainView'],
  [F.JEDISPACE]: ['SpaceMainView'],
  [F.VANDREL]: ['MokuView'],
  [F.crossPVP]: ['CrossServerPVPMainView'],
};
const FIRST_DAYS = 10;
const beginners = ['BootCampMainView', 'TenDaysLoginView'];

/** While the player rests, the art of all that can be opened comes nearer, what opened first before the rest. */
export function storeArtAhead(): void {
  // Those who pay for each byte load only what they look at.
  const device = globalThis.navigator as { connection?: { saveData?: boolean } } | undefined;
  if (device?.connection?.saveData) return;
  const { FunctionData } = App;
  const features = Object.keys(windows).filter((feature) => FunctionData.CheckModuleIsOpen(feature));
  features.sort((a, b) => FunctionData.GetFuncOpenLevel(a) - FunctionData.GetFuncOpenLevel(b));
  const names = features.flatMap((feature) => windows[Number(feature)] ?? []);
  if (GlobalData.selfRoleVo.created_time_day <= FIRST_DAYS) names.unshift(...beginners);
  const art = names.flatMap((name) => (definedClasses().get(name) as typeof BaseEuiView | undefined)?.art ?? [name]);
  resources.store(artOf(art).all).catch(() => undefined);
}
