/*
 * Shows the comments on a unit page by page and lets the player write one in a layer on top. `ask`
 * supplies the pages to `Board`, and the row class below draws each entry. A submitted comment
 * isn't put into the list by hand: the board is loaded again, so that the entry comes from the
 * server with its `dataId`.
 */
import { isComponentValid } from '@/core/GameDecorator';
import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Board, type Listed } from './Board';
import { type BoardPage, type HeroCommentEntry, heroStrategyHelper } from './heroStrategyHelper';
import { PostRow } from './PostRow';
import { censor, readWriting, withoutBreaks } from './writing';

/** What players say about a unit. */
@component('heroIntroductionCommentPrefab')
export class heroIntroductionCommentPrefab extends Board<HeroCommentEntry> {
  start(): void {
    censor(this.$ui._noticeEditbox);
    this.showWriting(false);
    super.start();
  }

  protected ask(page: BoardPage, answered: (code: number, posts?: readonly HeroCommentEntry[]) => void): void {
    heroStrategyHelper.commentList(page, ({ code, result }) => answered(code, result?.commentArr));
  }

  private showWriting(isShown: boolean): void {
    this.$ui._commenttLayer.active = isShown;
  }

  _onBtnWriteTouchEnd(): void {
    this.showWriting(true);
  }

  _onBtnSubmitTouchEnd(): void {
    const content = readWriting(this.$ui._noticeEditbox);
    // The text was refused, so the layer stays open and nothing is sent.
    if (content === null) return;
    // Without an answer it may be there all the same.
    const failed = () => this.isValid && this.reload();
    heroStrategyHelper.comment({ heroId: this.data!.id, content }, () => this.onPosted(), failed);
  }

  /**
   * Runs from a network reply, which can come after the board is closed.
   */
  @isComponentValid()
  private onPosted(): void {
    TooltipText.i18nShow('5_itemReal_10');
    // Only a confirmed comment empties the box; after cancelling or a failure the draft is still
    // there.
    this.$ui._noticeEditbox.$EditBox.string = '';
    this.showWriting(false);
    this.reload();
  }

  _onBtnCancelTouchEnd(): void {
    this.showWriting(false);
  }

  _onMask2TouchEnd(): void {
    this.showWriting(false);
  }
}

/** One of them. */
@component('heroIntroductionCommentItemPrefab')
export class heroIntroductionCommentItemPrefab extends PostRow<HeroCommentEntry> {
  protected readonly likes = 'commentClickMap';
  /**
   * Handed over unbound, which works because the static method doesn't use `this`.
   */
  protected readonly like = heroStrategyHelper.commentClickLike;

  protected show(comment: Listed<HeroCommentEntry>): void {
    super.show(comment);
    this.$ui._nickname.$Label.string = playerName(comment.nickname);
    this.$ui._content.$Label.string = withoutBreaks(comment.content);
  }
}
