/*
 * Fills a board's row from its post and handles the tap on the like button. The subclass names the
 * map of posts already liked and sends the request; this base looks into that map first, so a post
 * liked before isn't sent again.
 */
import { Invoke } from '@/core/services';
import '@/player/userData';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { Listed } from './Board';
import type { Post } from './heroStrategyHelper';

/** The base of a board's rows: who has posted it and when, and how many like it. */
export abstract class PostRow<T extends Post> extends DizaView<Listed<T>, { id: number }> {
  /** The posts that the player likes. */
  protected abstract readonly likes: 'commentClickMap' | 'teamClickMap';
  /**
   * Call `done` only once the like has gone through, since it raises the count.
   */
  protected abstract like(post: { dataId: string }, done: () => void): void;

  protected show(post: Listed<T>): void {
    const { _hot, _labHot, _time, _likes } = this.$ui;
    _hot.active = Boolean(post.hot || post.new);
    if (_hot.active) _labHot.$i18nLabel.init(post.hot ? 'heroIntroduction_hot' : 'heroIntroduction_new');
    _time.$Label.string = Invoke.userData.getServerMomentBy(post.createTime).format('YYYY-MM-DD');
    _likes.$Label.string = `${post.clickNum}`;
  }

  _onBtnLikeTouchEnd(): void {
    const { data: post } = this;
    if (!post) return;
    if (Invoke.userData.getUserInfo().heroStrategyData?.[this.likes]?.[post.dataId]) {
      TooltipText.i18nShow('7_varkon_30');
      return;
    }
    this.like({ dataId: post.dataId }, () => {
      // The post was captured before the request, so the right one is counted even if the row
      // shows another by now. The row itself may be gone, hence the check before redrawing.
      post.clickNum++;
      if (this.isValid) this.updateUI();
    });
  }
}
