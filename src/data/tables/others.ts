/*
 * Declares lookup tables for the homestead, friends, invitations, settings and beauties, with no
 * behaviour beyond what `keyed` and `grouped` give them. Each is empty until `init` takes its
 * rows, and `getInfo` then answers with one row, or with an array for the grouped building levels,
 * and undefined for an unknown key.
 */
import { grouped, keyed } from './table';

// Homestead
export const BaseHomesteadLevelList = keyed('BaseHomesteadLevelList', 'level');
export const BaseHomesteadStructureList = keyed('BaseHomesteadStructureList', 'structure_id');
/** The levels of each building. */
export const BaseHomesteadStructureLevelList = grouped('BaseHomesteadStructureLevelList', 'structure_id');
export const BaseHomesteadWildAreaList = keyed('BaseHomesteadWildAreaList', 'wild_area_id');
export const BaseHomesteadWildAreaSearchList = keyed('BaseHomesteadWildAreaSearchList', 'wild_search_id');
export const BaseHomesteadFactoryOutputList = keyed('BaseHomesteadFactoryOutputList', 'id');

// Friends and invitations
export const BaseFriendRankPrizeList = keyed('BaseFriendRankPrizeList', 'auto_id');
export const BaseFriendSearchList = keyed('BaseFriendSearchList', 'search_id');
/**
 * Of two rows with the same `item_id` only the later can be found, while `num` counts both.
 */
export const BaseShareInviteItemList = keyed('BaseShareInviteItemList', 'item_id');

// Settings of the game
export const BaseCfgsList = keyed('BaseCfgsList', 'cfg_id');

// Loaded, and read by nothing so far
export const BaseBeautyList = keyed('BaseBeautyList', 'auto_id');
export const BaseBeautyInfoList = keyed('BaseBeautyInfoList', 'auto_id');
export const BaseBeautyActVoiceList = keyed('BaseBeautyActVoiceList', 'auto_id');
export const BaseBeautyFashionList = keyed('BaseBeautyFashionList', 'auto_id');
export const BaseBeautyGiftList = keyed('BaseBeautyGiftList', 'auto_id');
export const BaseBeautyIntimacyList = keyed('BaseBeautyIntimacyList', 'auto_id');
