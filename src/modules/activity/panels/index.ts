// One line for each panel in the windows of events.
import './SignUpPanel';
