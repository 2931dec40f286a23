import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { Invoke } from '@/core/services';
import { PopupView } from '@/ui/screens/Popup';
import { pveForgottenLandHelper } from './pveForgottenLandHelper';

/** What a chapter brings once its last level is won. */
@component('pveForgottenLandReward')
export class pveForgottenLandReward extends PopupView<{ chapter_id: number }> {
  protected show({ chapter_id }: { chapter_id: number }): void {
    const state = pveForgottenLandHelper.getChapterRewardChapterId(chapter_id);
    const { _items, _labReceive, _imgReceive, _btnReceive, _labNotComplete } = this.$ui;
    const reward = Invoke.Config.getRowAttr('fb_cracks_reward', 'chapter_id', chapter_id, 'reward') ?? [];
    const items = reward.map(({ id, num }) => ({ id, num: Number.parseInt(`${num}`, 10) || 0 }));
    _items.$ScrollViewE.initScrollview(explained(items), 'itemIconPrefab');
    _labReceive.active = state === 1;
    _labNotComplete.active = state === -1;
    _imgReceive.active = state !== 0;
    _btnReceive.active = state === 0;
  }

  _onBtnReceiveTouchEnd(): void {
    if (!this.data) return;
    pveForgottenLandHelper.chapterReward({ chapterId: this.data.chapter_id }, (getItemList) => {
      getItems.show({ getItemList, i18nTitleString: '3_pveVirtualDrill13' });
      if (this.isValid) this.node.destroy();
    });
  }
}
