import { App } from '#core/App';
import { HelpTipVo } from './records';
import { BaseMessagesList } from '#data/BaseMessagesList';

/** What a screen's button with the question mark tells. */
export const showHelp = (message: number): void =>
  App.ControllerManager.open('BaseTipController', new HelpTipVo(BaseMessagesList.getMessageReplace(message)));
