import { pause } from '#core/taps';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { say } from '#ui/alerts/say';
import type { CommentProxy } from './CommentProxy';
import type { HeroCommentItemSkin } from './CommentSkins';
import { type CommentEntry, DISLIKED, LIKED, type Vote } from './replies';

/** The row and its paper for one line of text, which is so high. */
const [ROW, PAPER, LINE] = [100, 89, 22];
const GUARD = 100;
/** The name stands behind the mark of those that many like. */
const [BESIDE_MARK, ALONE] = [36, 20];

export interface HeroCommentItem extends Parts<typeof HeroCommentItemSkin> {}
/** What somebody thinks of a hero, and how others like it. */
export class HeroCommentItem extends ItemRendererBase<CommentEntry> {
  private readonly mayTap = pause(GUARD);
  /** What a second vote hears. */
  protected readonly votedAlready: number = words.youveAlreadyVotedOn190057;

  constructor() {
    super('HeroCommentItemSkin');
    this.zanBtn.addEventListener(TouchEvent.TAP, (event: TouchEvent) => this.vote(event, LIKED));
    this.caiBtn.addEventListener(TouchEvent.TAP, (event: TouchEvent) => this.vote(event, DISLIKED));
  }

  protected override dataChanged(): void {
    const { a: isHot, b: name, e: text } = this.data;
    this.hotImg.visible = isHot;
    this.nameTxt.x = isHot ? BESIDE_MARK : ALONE;
    this.nameTxt.text = name || BaseMessagesList.getMessage(words.adventurer190012);
    this.contentTxt.text = text;
    const more = Math.max(0, this.contentTxt.textHeight - LINE);
    this.height = ROW + more;
    this.bgImg.height = PAPER + more;
    this.drawVotes();
  }
  private drawVotes(): void {
    const { c: likes, d: dislikes, f: own } = this.data;
    this.zanTxt.text = String(likes);
    this.caiTxt.text = String(dislikes);
    this.zanBtn.icon = own === LIKED ? 'base_zan2' : 'base_zan1';
    this.caiBtn.icon = own === DISLIKED ? 'base_cai2' : 'base_cai1';
  }

  /** It shows at once. The next list brings the server's word. */
  private vote(event: TouchEvent, choice: Vote): void {
    event.stopPropagation();
    if (!this.mayTap()) return;
    const { data } = this;
    if (data.f) {
      say(this.votedAlready);
      return;
    }
    const controller = App.ControllerManager.getController('CommentController');
    if (!controller) return;
    this.send(controller.proxy, choice);
    data.f = choice;
    if (choice === LIKED) data.c += 1;
    else data.d += 1;
    this.drawVotes();
  }
  protected send(proxy: CommentProxy, choice: Vote): void {
    proxy.req10635(choice, this.data.g);
  }
}
defineClass('HeroCommentItem', HeroCommentItem);
