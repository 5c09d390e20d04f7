// The panels and windows in which heroes get more stars and talents.
import './HeroStarUpgradePanel';
import './HeroStarUpSelectView';
import './HeroStarUpSuccessView';
import './PopupTalentActive';
import './TalentOperView';
import './TalentUpgradePanel';
