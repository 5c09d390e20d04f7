import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ShopType } from '#data/enums';
import { FunctionType } from '#data/FunctionType';
import * as words from '#data/words';
import { say } from '#ui/alerts/say';

interface ShopTab {
  kind: number;
  /** What its coins are, told while a finger rests on the purse. */
  hint: number;
  /** The feature that opens it. */
  opensWith?: number;
  isForGuilds?: boolean;
  help?: number;
  /** The player chooses how many they want. */
  isCounted?: boolean;
}

/** From left to right. */
export const shopTabs: readonly ShopTab[] = [
  {
    kind: ShopType.MulArena,
    hint: words.arenaCoinsComeFrom312516,
    opensWith: FunctionType.ARENA,
    isCounted: true,
  },
  {
    kind: ShopType.Family,
    hint: words.youEarnGuildCoins312514,
    opensWith: FunctionType.GUILD,
    isForGuilds: true,
    help: words.payHereWithGuild25097,
  },
  { kind: ShopType.Campaign, hint: words.winCampaignCoinsIn312521, opensWith: FunctionType.BRAVEEVENT },
  { kind: ShopType.LuckyCoin, hint: words.everyTurnAtThe312508, opensWith: FunctionType.CASINO },
  { kind: ShopType.Decommpose, hint: words.heroesYouReleaseLeave312515, help: words.payHereWithKeepsake25096 },
  { kind: ShopType.Beers, hint: words.advancedSummonsBringTavern312523, isCounted: true },
  { kind: ShopType.SpaceShop, hint: words.campStarsAlsoWon312991, opensWith: FunctionType.JEDISPACE },
];

/** Says why a shop is closed to the player, if they ask; null when it isn't. */
export function refusalOf({ opensWith, isForGuilds }: ShopTab): (() => void) | null {
  const { level, guild_id } = GlobalData.selfRoleVo;
  const needed = opensWith ? App.FunctionData.GetFuncOpenLevel(opensWith) : 0;
  if (level < needed) return () => say(words.opensAtLv21234, needed);
  if (isForGuilds && !(Number(guild_id) > 0)) return () => say(words.joinAGuildFirst201116);
  return null;
}
