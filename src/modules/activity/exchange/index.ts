// The windows around the events whose chests take stamps.
import './BaseActChangePropHelpView';
import './BaseActChangePropAView';
import './BaseActChangePropBView';
