// What the features of summoning share, and all that other subsystems may import of it.
export { held } from './collection/purse';
