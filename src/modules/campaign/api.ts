// What the features of the campaign share, and all that other subsystems may import of it.
export { ZhanYiUtils } from './stages/ZhanYiUtils';
export { FriendsIn, friendsPlace, noteFriendsAsked } from './stages/friendLists';
export { type Friend, clearAvatars, showAvatars } from './stages/world/friends';
export { TowerFriendView } from './stages/world/TowerFriendView';
