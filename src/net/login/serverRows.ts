import { ItemRendererBase } from '#core/ComponentBase';
import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { LangUtil } from '#core/LangUtil';
import { LoadingLangUtil } from '#core/LoadingLangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PathMar } from '#data/PathMar';
import { ResType } from '#data/enums';
import * as words from '#data/words';
import { clock } from '#engine/clock';
import { Component } from '#engine/Component';
import type { Label } from '#engine/Label';
import { DataHttpGet } from '#net/http';
import { QudaoCons } from '#platform/QudaoCons';
import type { Parts } from '#engine/parts';
import type { PointItemSkin, XuanquItemSkin } from '#ui/login/ServerSkins';

/** One server as the gateway lists it. */
export interface Dist {
  dist_id: number;
  sid: number;
  gid: number;
  gname: string;
  name: string;
  /** 1 is quiet; 0 and -1 are busy. */
  status: number;
  nickname: string;
  txid: number;
  level: number;
  avatar_no: string;
}

export interface NetNode {
  auto_id: number;
  target_ip: string;
  delay?: number;
}

export const hasRole = ({ nickname, txid }: Dist): boolean => Boolean(nickname) && Number(txid) !== 0;

/** The dialog opens before the game's texts are there, and again in the town. */
export const isInTown = (): boolean => peerOf('CityUtil').isShowCityView?.() ?? false;
export const says = (message: number, before: string): string =>
  isInTown() ? BaseMessagesList.getMessage(message) : before;

export class XuanquBtnItem extends Component {
  declare labelDisplay: Label;

  constructor(
    index: number,
    readonly groupName: string,
  ) {
    super('XuanquBtnItemSkin');
    this.originX = 86;
    this.originY = 26;
    this.labelDisplay.text = index ? groupName : says(words.myServers190301, LoadingLangUtil.myServer);
  }
}

export interface XuanquItem extends Parts<typeof XuanquItemSkin> {}
export class XuanquItem extends ItemRendererBase<Dist> {
  isSelected = false;

  constructor() {
    super();
    this.skinName = 'XuanquItemSkin';
  }

  protected override dataChanged(): void {
    const { data } = this;
    this.quTxt.text = data.name;
    this.isSelected = GlobalData.getLocalItem('dist_id') === String(data.dist_id);
    this.bgSelected.visible = this.isSelected;
    const isQuiet = data.status === 1;
    this.statusImg.source = isQuiet ? 'login_json.login_tongc' : 'login_json.login_yongji';
    this.statusImg.alpha = isQuiet ? 1 : 0.5;
    this.roleGroup.visible = hasRole(data);
    if (!hasRole(data)) return;
    this.levelTxt.text = String(data.level);
    this.headImg.source = PathMar.getImagePath(ResType.Avatar, data.txid) || data.avatar_no;
  }
}

export interface PointItem extends Parts<typeof PointItemSkin> {}
/** A node that the line can run through. It finds out itself how far away it is. */
export class PointItem extends Component {
  isSelected = false;
  startTime = 0;

  constructor(readonly data: NetNode) {
    super('PointItemSkin');
    const isTest = QudaoCons.isTest(GlobalData.quDao);
    this.xuTxt.text = String(Number(data.auto_id));
    this.xuTxt.x = GlobalData.LANGUAGE.startsWith('zh') ? 158 : 208;
    this.xuTxt.visible = !isTest;
    this.quTxt.text = isTest ? data.target_ip : says(words.connection190435, LoadingLangUtil.transferNode);
    this.selected(GlobalData.point_auto_id === data.auto_id);
    if (data.delay && data.delay > 0) this.showDelay(data.delay, false);
    else this.ping();
  }

  selected(flag: boolean): void {
    this.isSelected = this.bgSelected.visible = flag;
  }

  private ping(): void {
    this.pingTxt.text = 'ping...';
    this.statusImg.visible = false;
    this.startTime = clock.now();
    const address = LangUtil.substitute(GlobalData.SERVER_POINT_ALIVE, this.data.target_ip);
    new DataHttpGet().getPoint(address, (state, body) => {
      if (!state || !body) return;
      this.data.delay = Math.ceil((clock.now() - this.startTime) / 2);
      this.showDelay(this.data.delay, QudaoCons.isTest(GlobalData.quDao));
    });
  }

  private showDelay(ms: number, exact: boolean): void {
    this.pingTxt.text = ms > 900 && !exact ? '>900ms' : `${ms}ms`;
    this.statusImg.source = `base_set_xh${ms < 160 ? 4 : ms < 320 ? 3 : ms < 550 ? 2 : 1}`;
    this.statusImg.visible = true;
  }

  dispose(): void {}
}
