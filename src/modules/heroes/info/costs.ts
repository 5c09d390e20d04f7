import { App } from '#core/App';
import { LangUtil } from '#core/LangUtil';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { AlertConsts } from '#ui/alerts/AlertConsts';

export const costColor = (cost: number, owned: number): string => (cost > owned ? '#ff0000' : '#ffffff');

export const say = (message: number, ...values: unknown[]): void =>
  App.AlertManger.show(AlertConsts.SimpleAlert, LangUtil.substitute(BaseMessagesList.getMessage(message), ...values));

/** Opens the advice on where to get something, at its row. */
export function toStronger(row: number): void {
  GlobalData.strongerPos = row;
  App.ControllerManager.open('StrongerController');
}
