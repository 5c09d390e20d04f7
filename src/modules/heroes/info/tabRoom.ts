/** The room for the content of a tab of the hero's screen, from its upper edge on. On longer phones it is higher. */
export const TAB_ROOM = { width: 640, height: 508 } as const;
