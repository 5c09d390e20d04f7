import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from './BaseMessagesList';

/** A text by its number, with these values in its gaps. */
export const messageWith = (id: number, ...values: unknown[]): string =>
  LangUtil.substitute(BaseMessagesList.getMessage(id), values);
