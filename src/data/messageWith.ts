import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from './BaseMessagesList';
import type { Key } from './tables/table';

/** A text by its number, with these values in its gaps. */
export const messageWith = (id: Key, ...values: unknown[]): string =>
  LangUtil.substitute(BaseMessagesList.getMessage(id), values);
