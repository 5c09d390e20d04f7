/** The functions by which the start shows its progress on the login screen. */
export const LoadingConst = { SetProgress: 10001, SetMessageText: 10002, SwitchLoadingUI: 10003 } as const;
