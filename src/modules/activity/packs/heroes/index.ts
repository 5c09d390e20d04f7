// Packs with heroes and new clothes, in a window of their own.
import './HeroPackPanel';
import './SkinPackPanel';
import './HSkinPackPanel';
import './CustomChoosePackPanel';
import './CustomHeroPackView';
import './SixFourEightBonusView';
import './SkinAndHeroMainView';
