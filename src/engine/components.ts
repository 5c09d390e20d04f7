// Loads every component that skins may ask for.
import './Button';
import './Component';
import './Input';
import './Label';
import './List';
import './MovieClip';
import './Picture';
import './ProgressBar';
import './Scroller';
import './shapes';
