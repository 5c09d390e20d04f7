// One line for each panel in the windows of events.
import './SignUpPanel';
import './BigMonthCardPanel';
import './BigMonthCardView';
import './MonthAlertView';
