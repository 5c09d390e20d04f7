import { App } from '#core/App';
import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { AlertConsts } from './AlertConsts';

/** A passing notice by its number. */
export const say = (message: number, ...values: unknown[]): void =>
  App.AlertManger.show(AlertConsts.SimpleAlert, LangUtil.substitute(BaseMessagesList.getMessage(message), values));
