import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { FunctionType } from '#data/FunctionType';
import type { RoleInfoVo } from '#data/RoleInfoVo';
import { BaseLevelList, BaseSceneList } from '#data/tables';
import type { Key } from '#data/tables/table';
import * as words from '#data/words';
import { drawLineup } from '#modules/social/api';
import type { AvatarCell } from '#ui/cells/AvatarCell';
import { markGender } from '#ui/gender';
import type { SettingMainView } from './SettingMainView';

/** Leader, deputy, member. */
const posts = [words.none190006, words.leader21160, words.deputy21161, words.member190356];
const GENDERS = [words.notSet190471, words.male190469, words.female190470];

/** Long names grow smaller: the player's number stands in the same line. */
const [NAME_SIZE, NAME_ROOM] = [25, 222];

const message = (id: number): string => BaseMessagesList.getMessage(id);

/** A stage as the map names it. */
function stageName(stage: Key = 0): string {
  const name = BaseSceneList.getInfo(stage)?.scene_name;
  return name ? message(name).replace('=', '-') : String(stage);
}

interface Person {
  name: string;
  ucid?: string;
  guild: string;
  post: number;
  level: number;
  sid?: number;
  gender: number;
  txid: number;
}

/** What the window tells of a player. */
export class ProfileCard {
  private avatar: AvatarCell | null = null;
  /** By this number players find each other. */
  ucid = '';

  constructor(private readonly view: SettingMainView) {}

  draw(uid: Key, isSelf: boolean): void {
    const known = App.HeroData.cacheRoleData[uid];
    if (isSelf) this.drawSelf();
    else if (known) this.drawOther(known);
    if (known) this.drawProgress(known);
  }

  private drawSelf(): void {
    const { nickname: name, ucid, guild_name: guild, guild_position: post, ...role } = GlobalData.selfRoleVo;
    const { level, exp, sid, gender, txid } = role;
    this.drawPerson({ name, ucid, guild, post, level, sid, gender, txid });
    const { expPro } = this.view;
    const all = BaseLevelList.getInfo(level || 1)?.exp_r ?? 0;
    expPro.maximum = all;
    expPro.value = all - (BaseLevelList.getExpByLv(level) - exp);
    this.view.dianImg.visible = App.FunctionData.getFuncIdStatus(FunctionType.HEAD);
  }

  private drawOther(info: RoleInfoVo): void {
    const { name, ucid, guild_name: guild, guild_post: post, level, sid, gender, txid } = info;
    this.drawPerson({ name, ucid, guild, post, level, sid, gender, txid });
  }

  private drawPerson({ name, ucid, guild, post, level, sid, gender, txid }: Person): void {
    const { view } = this;
    this.drawName(name);
    this.ucid = String(ucid ?? '');
    view.idTxt.text = `ID ${this.ucid}`;
    view.guildTxt.text = guild || message(words.none190006);
    view.postTxt.text = message(posts[Math.max(0, post)] ?? words.none190006);
    view.levelTxt.text = String(level);
    view.serverTxt.text = sid ? GlobalData.getServerName(sid, GlobalData.quDao) : '';
    this.drawGender(gender);
    this.drawAvatar(txid);
  }

  drawName(name: string): void {
    const { nameTxt } = this.view;
    nameTxt.size = NAME_SIZE;
    nameTxt.text = name;
    if (nameTxt.width > NAME_ROOM) nameTxt.size = Math.floor((NAME_SIZE * NAME_ROOM) / nameTxt.width);
  }
  drawGender(gender = 0): void {
    const { genderImg, genderTxt } = this.view;
    genderTxt.text = message(GENDERS[gender] ?? words.none190006);
    markGender(genderImg, gender);
  }

  drawAvatar(txid: number): void {
    this.avatar ??= this.view.txG.addChild(ObjectPool.pop<AvatarCell>('AvatarCell'));
    this.avatar.initView();
    this.avatar.setData(txid);
  }

  private drawProgress({ guanka, tower, arena_rank, hero_total, hero_has, combat, formation }: RoleInfoVo): void {
    const { view } = this;
    view.stageTxt.text = stageName(guanka);
    view.towerTxt.text = String(tower ?? 0);
    view.arenaTxt.text = String(arena_rank ?? 0);
    view.heroPro.maximum = Number(hero_total ?? 0);
    view.heroPro.value = Number(hero_has ?? 0);
    view.combatTxt.text = String(combat);
    drawLineup(view.heroC, Object.values(formation ?? {}));
  }

  dispose(): void {
    GlobalData.cacheGroupChildren(this.view.heroC);
    if (this.avatar) this.view.txG.removeChild(this.avatar);
    this.avatar = ObjectPool.giveBack(this.avatar);
  }
}
