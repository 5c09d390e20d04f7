import { LangUtil } from '#core/LangUtil';
import { toast } from '#core/toast';
import { BaseMessagesList } from '#data/BaseMessagesList';

/** A passing notice by its number. */
export const say = (message: number, ...values: unknown[]): void =>
  toast(LangUtil.substitute(BaseMessagesList.getMessage(message), values));
