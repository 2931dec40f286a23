import type { TextParams } from '@/core/i18nLabel';
import { component } from '@/engine';
import { type ConfirmParam, MessageBox } from '@/ui/screens/MessageBox';
import { openScreen } from '@/ui/screens/openScreen';
import { explained, type ItemAmount } from './ItemAmount';
import './itemIconPrefab';

interface Review extends ConfirmParam {
  rewards: readonly ItemAmount[];
  strTitle?: string;
  strTitleParams?: TextParams;
}

/**
 * Shows rewards before the player claims them or decides.
 *
 *     rewardReview.show({ rewards, strTitle: '3_taskPrefab13', bNotBtn: true });
 */
@component('rewardReview')
export class rewardReview extends MessageBox<Review> {
  static show(review: Review): void {
    const layer = review.isModalTop ? 'ModalTop' : review.isModal ? 'Modal' : 'Canvas';
    openScreen<rewardReview>('public/prefabs/rewardReview', layer, review);
  }

  protected show(review: Review): void {
    super.show(review);
    const { rewards, strTitle = '', strTitleParams } = review;
    this.$ui._lblTitle.$i18nLabel.init(strTitle, strTitleParams);
    this.$ui._items.$ScrollViewE.initScrollview(explained(rewards), 'itemIconPrefab');
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
