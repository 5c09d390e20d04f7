// One line for each panel in the windows of events.
import './SignUpPanel';
import './BigMonthCardPanel';
import './BigMonthCardView';
import './MonthAlertView';
import './LevelFundPanel';
import './GiftExchangePanel';
import './FBSharePanel';
import './GreatBonusPanel';
import './WeeklyBonusPanel';
import './singlePacks';
import './PrivilegeActPanel';
import './NewYearsDayView';
import './monthTasks';
import './rows';
