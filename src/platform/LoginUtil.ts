/** While it is set, the login screen takes no taps: a login is under way. */
export const LoginUtil = { isLoginBtnLock: false };
