import { md5 as digest } from 'js-md5';

/** In lower-case hexadecimal digits, of the text's UTF-8 bytes. */
export const md5 = (text: string): string => digest(text);
