import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import type { Claim } from '@/bag/ClaimRow';
import type { monthlyCardPrefab } from '@/economy/privileges/monthlyCardPrefab';
import { Activity, ActivityHelper } from '@/timed/ActivityHelper';
import { claim } from '@/timed/claim';
import { DizaView } from '@/ui/screens/DizaView';
import { GoalType, type HeroGoal } from './limitTimeHeroHelper';

/** The second of the two monthly cards. */
const PREMIUM = 2;

/** Where a goal can be reached. */
const WAYS: Partial<Record<GoalType, () => void>> = {
  [GoalType.mainLine]: () => Invoke.Event.emit(EventKeyEnum.switch_main, 'base_to_main'),
  [GoalType.monthCard]: () =>
    void ActivityHelper.openUIByActivityId(Activity.monthCard, undefined, (panel) =>
      panel.getComponent<monthlyCardPrefab>('monthlyCardPrefab')!.selectGiftId(PREMIUM),
    ),
};

/** A goal. The list adds the activity's id. */
@component('limitTimeHeroItemPrefab')
export class limitTimeHeroItemPrefab extends DizaView<HeroGoal & Claim, number> {
  protected show({ text, reward, taskType, isAchieve, isReceived }: HeroGoal & Claim): void {
    const { _btn, _item_mask, _btnGo, _labNum, _title, _itemIconPrefab } = this.$ui;
    _btn.active = isAchieve;
    _item_mask.active = isReceived;
    _btnGo.active = !isAchieve && !isReceived && taskType in WAYS;
    _labNum.$Label.string = `${this.index + 1}`;
    _title.$i18nLabel.init(text);
    _itemIconPrefab.$itemIconPrefab.setData({ ...reward[0], isClickShowInfo: true });
  }

  _onBtnTouchEnd(): void {
    claim(this.other!, { id: this.data!.id }, () => Invoke.Event.emit(EventKeyEnum.ACTIVITY_LIMITTIME_HERO));
  }

  _onBtnGoTouchEnd(): void {
    WAYS[this.data!.taskType]?.();
  }
}
