// What the features of the tavern share, and all that other subsystems may import of it.
export { say } from './say';
