import { defineClass } from '#core/classes';
import { TowerFriendView } from './TowerFriendView';

/** The same list for the campaign, which may be open at the same time. */
export class WorldFriendView extends TowerFriendView {}
defineClass('WorldFriendView', WorldFriendView);
