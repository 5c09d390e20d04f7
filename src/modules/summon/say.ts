import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { toast } from '#data/singletons';

/** A passing notice by its number. */
export const say = (message: number, ...values: unknown[]): void =>
  toast(LangUtil.substitute(BaseMessagesList.getMessage(message), values));
