// All of the client, as its tests find it.
import './standIns';
import '#engine/components';
import '#layers';
import '#features';
import './theme';
import { driveByHand } from '#engine/clock';

// Before the first timer learns the time, or it would jump with the first step.
driveByHand();
