export const CommunityAssistantConst = {
  /** Stands after the name on the assistant's records. */
  CA_BEAUTY_NAME: 'tname',
  /** The event of her new name. */
  CA_TNAME_CHANGE: 'CA_TNAME_CHANGE',
} as const;
