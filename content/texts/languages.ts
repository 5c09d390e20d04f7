/** As the columns of the texts are named. */
export const languages = ['en', 'zh_CN', 'zh_TW', 'th', 'vi', 'ko', 'ja'] as const;
export type Language = (typeof languages)[number];
