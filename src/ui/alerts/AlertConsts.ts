/** The kinds of notice. */
export const AlertConsts = {
  SimpleAlert: 1,
  MessageAlert: 2,
  NoticeAlert: 3,
  PrizeAlert: 4,
  DebugAlert: 5,
  YesOrNoAlert: 6,
  BootCampAlert: 7,
} as const;
