// All cells, which screens take from the pool by name.
import './AvatarCell';
import './GoodsCell';
import './HeroNewSkillCell';
import './HeroComposeCell';
import './HerosCell';
import './HerosCellItem';
import './HerosComposeCell';
import './HeroSkillCell';
import './PrizeCell';
import './PrizeOnlineCell';
import './PrizeRow';
import '#ui/kit/Nothing';
import './SummonCell';
