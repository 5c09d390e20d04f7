import { App } from '#core/App';
import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { AlertConsts } from '#ui/alerts/AlertConsts';

export const toast = (text: string): void => App.AlertManger.show(AlertConsts.SimpleAlert, text);

/** A passing notice by its number. */
export const say = (message: number, ...values: unknown[]): void =>
  toast(LangUtil.substitute(BaseMessagesList.getMessage(message), values));
