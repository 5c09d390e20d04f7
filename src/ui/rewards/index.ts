// The pop-ups for what the player has received or reached, and windows of the tip router that show heroes and prizes.
import './ActBossRewardsView';
import './BaseActBossPrizePreView';
import './CommonPrizeBoxView';
import './CommonPrizeView';
import './FunctionView';
import './HeroAdvancedHelpView';
import './HeroSkinTipView';
import './LevelupView';
import './NextNoticeHelpView';
import './PetShortInfoView';
import './PvpOpenAlertView';
import './SummonTipMainView';
import './VipFreePrizePreView';
import './VipUpView';
