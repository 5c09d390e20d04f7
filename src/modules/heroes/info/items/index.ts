// What a hero wears, and the windows over its places. The hero's screen finds them by name.
import './EquipmentCell';
import './HeroInfoItemSelectView';
import './HeroInfoItemTipsView';
import './HeroArtifactTipsView';
import './HeroArtifactUpgradeView';
import './HeroGemUpgradeView';
import './HeroInfoMoreView';
import './HeroInfoNewMoreView';
