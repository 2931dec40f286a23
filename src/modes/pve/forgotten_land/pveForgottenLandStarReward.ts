import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';
import { BandState, pveForgottenLandHelper } from './pveForgottenLandHelper';

/** A reward for so many stars in a chapter. */
interface StarBand {
  chapter_id: number;
  star_num: number;
  reward: readonly ItemAmount[];
  type: BandState;
}

const BANDS = 3;

/** What the stars of a chapter bring; what waits for the player comes first. */
@component('pveForgottenLandStarReward')
export class pveForgottenLandStarReward extends PopupView<{ chapter_id: number }> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.PVESP_STARREWARDS, this.updateUI, this);
    super.start();
  }

  protected show({ chapter_id }: { chapter_id: number }): void {
    const rows = Invoke.Config.getRowInfos('fb_cracks_chapter', 'chapter_id', chapter_id).slice(0, BANDS);
    const bands = rows.map(({ star_num, star_reward: reward }): StarBand => {
      return {
        chapter_id,
        star_num,
        reward,
        type: pveForgottenLandHelper.getStarRewardByChapterId(chapter_id, star_num),
      };
    });
    this.$ui._bands.$ScrollViewE.initScrollview(
      bands.sort((a, b) => a.type - b.type),
      'pveForgottenLandStarRewardItem',
    );
  }
}

@component('pveForgottenLandStarRewardItem')
export class pveForgottenLandStarRewardItem extends DizaView<StarBand> {
  protected show({ chapter_id, star_num, reward, type }: StarBand): void {
    const { _labTitle, _labProgress, _items, _labReceive, _imgReceive, _btnReceive, _labNotComplete } = this.$ui;
    _labTitle.$i18nLabel.init('13_pveForgetLand3', [star_num]);
    _labProgress.$Label.string = `(${pveForgottenLandHelper.getStarByChapterId(chapter_id)}/${star_num})`;
    _items.$ScrollViewE.initScrollview(explained(reward), 'itemIconPrefab');
    _labReceive.active = type === BandState.claimed;
    _labNotComplete.active = type === BandState.unreached;
    _imgReceive.active = type !== BandState.claimable;
    _btnReceive.active = type === BandState.claimable;
  }

  /** All rewards of the chapter that are reached come at once. */
  _onBtnReceiveTouchEnd(): void {
    if (!this.data) return;
    const request = { chapterId: this.data.chapter_id, starCount: 0 };
    pveForgottenLandHelper.chapterStarReward(request, (getItemList) => {
      getItems.show({ getItemList });
      if (!this.isValid) return;
      Invoke.Event.emit(EventKeyEnum.PVEST_RED);
      Invoke.Event.emit(EventKeyEnum.PVESP_STARREWARDS);
    });
  }
}
