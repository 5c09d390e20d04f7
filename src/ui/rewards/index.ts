// The pop-ups for what the player has received or reached.
import './CommonPrizeBoxView';
import './CommonPrizeView';
import './FunctionView';
import './LevelupView';
import './VipUpView';
