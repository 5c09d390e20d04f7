// Events that sell packs for money, and those that thank for it.
import './packPanels';
import './BlackFridayCardPanel';
import './GiftPack45HeroPanel';
import './GiftPackGuanKaPanel';
import './GiftPackLevelPanel';
import './tracks';
import './TimeActRechargePanel';
import './TimeRecharge2Panel';
import './OneYuanGiftView';
import './SkinGiftView';
import './heroes/index';
