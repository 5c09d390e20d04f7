// What the game starts with: the router, its windows, and the tips of items.
import './BaseTipController';
import './BaseTipMainView';
import './CommentView';
import './CountPickers';
import './JoinGroupView';
import './LangSwitchView';
import './OldPlayerAwardView';
import './PrizeTipController';
import './QuickHookView';
import './TopOffsetView';
import './TovricGuideView';
import './records';
