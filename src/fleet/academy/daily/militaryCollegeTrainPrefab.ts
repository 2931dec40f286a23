import { getItems } from '@/bag/getItems';
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { academy } from '../academyRecord';
import { instructorRow } from '../academyTables';
import { militaryCollegeHelper } from '../militaryCollegeHelper';
import { halfPicture } from '../pictures';
import { nextTraining, TrainingKind } from '../studies';

/** Trains with the instructor, some times a day for nothing and some more for a price. */
@component('militaryCollegeTrainPrefab')
export class militaryCollegeTrainPrefab extends Popup {
  start(): void {
    const row = instructorRow(academy().curInstructorType ?? 0);
    if (row) {
      Invoke.Loader.loadSpriteFrame(halfPicture(row), this.$ui._img_half.$Sprite);
      this.$ui._txt_name.$i18nLabel.init(row.name);
    }
    // Each costs more than the last.
    this.$ui._btnSpeed.awaitsRest = true;
    this.updateUI();
  }

  @isComponentValid()
  updateUI(): void {
    const { _left, _right, _leftIcon, _rightIcon, _leftCount, _rightCount, _costIcon, _cost } = this.$ui;
    const [basic, advanced] = [nextTraining(TrainingKind.basic), nextTraining(TrainingKind.advanced)];
    for (const [{ reward, left }, text, icon, count] of [
      [basic, _left, _leftIcon, _leftCount],
      [advanced, _right, _rightIcon, _rightCount],
    ] as const) {
      if (reward) showItemPicture(icon.$Sprite, reward.id);
      text.$Label.string = `+${reward?.num ?? 0}`;
      count.$i18nLabel.init('6_militaryCollege_10021', [left]);
    }
    const { need } = advanced;
    _cost.active = _costIcon.active = need !== undefined;
    if (!need) return;
    showItemPicture(_costIcon.$Sprite, need.id, true);
    _cost.$Label.string = `x${need.num}`;
  }

  _onBtnStudyTouchEnd(): void {
    this.train(TrainingKind.basic);
  }

  _onBtnSpeedTouchEnd(): void {
    this.train(TrainingKind.advanced);
  }

  private train(type: TrainingKind): void {
    const { left, need } = nextTraining(type);
    if (left === 0) TooltipText.i18nShow('6_militaryCollege_10031');
    else if (need && !Invoke.Bag.isHaveNeed([need])) TooltipText.i18nShow('6_militaryCollege_10009');
    else {
      militaryCollegeHelper.dailyTraining({ type }, ({ result }) => {
        getItems.show({ getItemList: result?.reward });
        this.updateUI();
        ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYTRAIN);
        ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYEXAMINE);
        Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_EXAMINE);
      });
    }
  }
}
