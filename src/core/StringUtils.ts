import { BaseClass } from './BaseClass';
import { defineClass } from './classes';

export class StringUtils extends BaseClass {
  trimSpace(text: string): string {
    return text.trim();
  }

  /** An account or a password: without any white space. */
  trimLogin(text: string): string {
    return text.replace(/\s/g, '');
  }

  /** The length in which every letter beyond one byte, as Chinese ones, counts 2. */
  getByteLen(text: string): number {
    let length = 0;
    for (const letter of text) length += (letter.codePointAt(0) ?? 0) > 0xff ? 2 : 1;
    return length;
  }
}
defineClass('StringUtils', StringUtils);
