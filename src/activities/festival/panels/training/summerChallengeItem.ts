import { showLock } from '@/activities/framework/stageChain';
import { component } from '@/engine';
import { explained } from '@/player/bag/ItemAmount';
import '@/player/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { summerFestivalHelper, type TrainingStage } from './summerFestivalHelper';

/** A stage of the training. The list adds what runs when another one opens. */
@component('summerChallengeItem')
export class summerChallengeItem extends DizaView<TrainingStage, () => void> {
  onLoad(): void {
    this.$ui._scrollview.$ScrollViewE.initScrollview([], 'itemIconPrefab');
  }

  protected show({ name, reward, isWon, lock }: TrainingStage): void {
    const { _txt_title, _scrollview, _mask, _btnGo, _img_Mask, _txt_unlock } = this.$ui;
    _txt_title.$i18nLabel.init(name);
    _scrollview.$ScrollViewE.setScrollviewDatas(explained(reward));
    _mask.active = isWon;
    _btnGo.active = !isWon && lock === undefined;
    _img_Mask.active = lock !== undefined;
    if (lock !== undefined) showLock(_txt_unlock, lock, () => this.other!());
  }

  _onBtnGoTouchEnd(): void {
    summerFestivalHelper.goEmbattle(this.data!.activityId, this.data!);
  }
}
