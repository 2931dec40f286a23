import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { militaryCollegeHelper } from '../militaryCollegeHelper';
import { type McSkillCellData, NAMELESS, type SkillScene, skillTypeText } from './places';

/** Explains a skill of the academy, and teaches it where an instructor can. */
@component('militaryCollegeSkillDetailPrefab')
export class militaryCollegeSkillDetailPrefab extends Popup {
  private data: McSkillCellData | null = null;
  private useScene: SkillScene = { event: 'select' };

  setData(data: McSkillCellData, useScene: SkillScene = { event: 'select' }): void {
    [this.data, this.useScene] = [data, useScene];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    if (!this.data) return;
    const { _name, _type, _level, _desc, _skill } = this.$ui;
    const { name, type, desc, skill_lev, skillLev } = this.data;
    const isPlace = this.useScene.event === 'study';
    _name.$i18nLabel.init(name);
    _type.$i18nLabel.init(skillTypeText(type));
    _skill.$militaryCollegeTrainSkillItem.setData(this.data, NAMELESS, [], { isMask: false, event: 'detail' });
    const level = isPlace ? skillLev || skill_lev : skill_lev;
    _level.$i18nLabel.init('6_militaryCollege_10001', [
      `${level}`,
      isPlace ? '' : '<LAN>6_militaryCollege_10002</LAN>',
    ]);
    _desc.$i18nLabel.init(desc);
    this.showControls(isPlace, this.data);
  }

  private showControls(isPlace: boolean, { skillLev = 0, max_lev = 0, unLockDesc = '' }: McSkillCellData): void {
    const { _btnStudy, _max, _unlock } = this.$ui;
    const isTop = skillLev >= max_lev;
    _btnStudy.active = isPlace && !isTop;
    _max.active = isPlace && isTop;
    _unlock.active = isPlace && !isTop;
    _unlock.$i18nLabel.init(unLockDesc);
  }

  _onBtnStudyTouchEnd(): void {
    const { isCanUnlock, instructorId: type = 0, position_lev: positionLevel = 0 } = this.data!;
    if (!isCanUnlock) {
      TooltipText.i18nShow('militaryCollege_tips_6');
      return;
    }
    militaryCollegeHelper.unlockOrUpgradeSkill({ type, positionLevel }, () => {
      TooltipText.i18nShow('6_militaryCollege_10025');
      Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_SKILL, 'updateSkillInfo');
      ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYSKILL);
    });
    this.node.destroy();
  }
}
