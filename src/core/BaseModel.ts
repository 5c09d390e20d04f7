import type { BaseController } from './BaseController';

export class BaseModel {
  constructor(readonly _controller: BaseController) {
    _controller.setModel(this);
  }
}
