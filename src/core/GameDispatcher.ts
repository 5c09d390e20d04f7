import { Dispatcher } from '#engine/events';
import { BaseClass } from './BaseClass';
import { defineClass } from './classes';

/** The bus for event objects, with which data tells the screens that it has changed. */
export class GameDispatcher extends Dispatcher {
  static getInstance = BaseClass.getInstance;
}
defineClass('GameDispatcher', GameDispatcher);
