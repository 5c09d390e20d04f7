// One line for each panel of the limited events.
import './goalPanels';
import './FridayActCasinoPanel';
import './FridayActFestivalPanel';
import './FridayActHeroComePanel';
import './GiftBoxPanel';
import './HeroSummonPanel';
import './LevelGiftPackPanel';
import './NextNoticePanel';
