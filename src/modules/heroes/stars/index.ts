import './HeroStarUpgradePanel';
import './HeroStarUpSelectView';
import './HeroStarUpSuccessView';
