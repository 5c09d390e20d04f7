// Events whose chests take stamps, the windows around them, and boxes for sale.
import './BaseActChangePropHelpView';
import './BaseActChangePropAView';
import './BaseActChangePropBView';
import './ChangePropPanel2222';
import './ChangePropPanel';
import './AirDropBoxPanel';
