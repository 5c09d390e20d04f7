// Fights whose features are still to come. Each takes its entry along into its own folder.
import './arena';
import './guild';
import './others';
