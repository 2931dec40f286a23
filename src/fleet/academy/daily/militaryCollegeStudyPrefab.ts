import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { StudyType } from '../academyRecord';
import { academySetting } from '../academyTables';
import { militaryCollegeHelper } from '../militaryCollegeHelper';
import { chkIsCanStudy, hasStudy } from '../studies';

/** Begins a study: a normal one for nothing, or one that gives more. */
@component('militaryCollegeStudyPrefab')
export class militaryCollegeStudyPrefab extends Popup {
  start(): void {
    const { _left, _right, _hint, _costIcon, _cost, _leftIcon, _rightIcon } = this.$ui;
    const [left, right, need] = [
      academySetting('militaryCollege_deduce_reward1'),
      academySetting('militaryCollege_deduce_reward2'),
      academySetting('militaryCollege_deduce_need'),
    ];
    showItemPicture(_leftIcon.$Sprite, left.id);
    showItemPicture(_rightIcon.$Sprite, right.id);
    _left.$Label.string = `+${left.num}`;
    _right.$Label.string = `+${right.num}`;
    const hours = Math.floor(academySetting('militaryCollege_deduce_time') / 3600);
    _hint.$i18nLabel.init('6_militaryCollege_10007', [`${hours}`]);
    showItemPicture(_costIcon.$Sprite, need.id, true);
    _cost.$Label.string = `x${need.num}`;
  }

  _onBtnStudyTouchEnd(): void {
    this.study(StudyType.normal);
  }

  _onBtnSpeedTouchEnd(): void {
    if (Invoke.Bag.isHaveNeed([academySetting('militaryCollege_deduce_need')])) this.study(StudyType.accelerated);
    else TooltipText.i18nShow('6_militaryCollege_10009');
  }

  private study(type: StudyType): void {
    if (hasStudy() || !chkIsCanStudy(type)) {
      TooltipText.i18nShow(hasStudy() ? 'academy_studyFirst' : '6_militaryCollege_10008');
      return;
    }
    militaryCollegeHelper.dailyStudy({ type }, () => {
      TooltipText.i18nShow('militaryCollege_tips_2');
      Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_STUDY);
      if (type === StudyType.accelerated) Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_RESOURCE);
      ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDY);
    });
    this.node.destroy();
  }
}
