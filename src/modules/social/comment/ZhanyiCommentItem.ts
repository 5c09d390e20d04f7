import { defineClass } from '#core/classes';
import * as words from '#data/words';
import type { CommentProxy } from './CommentProxy';
import { HeroCommentItem } from './HeroCommentItem';
import type { Vote } from './replies';

/** What somebody says of a stage or floor: the same row, with votes of its own. No window lists them yet. */
export class ZhanyiCommentItem extends HeroCommentItem {
  protected override readonly votedAlready = words.youveAlreadyVotedOn190059;

  protected override send(proxy: CommentProxy, choice: Vote): void {
    proxy.req10419(choice, this.data.g);
  }
}
defineClass('ZhanyiCommentItem', ZhanyiCommentItem);
