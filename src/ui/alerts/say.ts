import { toast } from '#core/toast';
import { messageWith } from '#data/messageWith';

/** A passing notice by its number. */
export const say = (message: number, ...values: unknown[]): void => toast(messageWith(message, ...values));
