/*
 * Shows a learnt skill beside its next level with the price of that step, and sends the request to
 * raise it when the bag covers the price. A tap on a skill's place stores that place's index in
 * recordIndex and opens the window with its data. After a raise the window doesn't redraw itself:
 * the place with the recorded index hands it the new data when it is drawn again.
 */
import { showPrice } from '@/bag/amountStrip';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ofPlayer } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import { nextLevelOf } from '../academySkills';
import { militaryCollegeHelper } from '../militaryCollegeHelper';
import { type McSkillCellData, NAMELESS, skillTypeText } from './places';

/** Raises a skill level by level. */
@component('militaryCollegeSkillUpgradePrefab')
@ofPlayer
export class militaryCollegeSkillUpgradePrefab extends PopupView<McSkillCellData> {
  /** The place that opened it, which hands over the next level; -1 while it is closed. */
  static recordIndex = -1;

  onDestroy(): void {
    // Without this, the place with the old index would go on looking for a window that is gone.
    militaryCollegeSkillUpgradePrefab.recordIndex = -1;
  }

  protected show(skill: McSkillCellData): void {
    const { _name, _type, _skill, _leftTitle, _rightTitle, _leftDesc, _rightDesc, _costs } = this.$ui;
    const { id, name, type, desc, skillLev = 0 } = skill;
    const next = nextLevelOf(id);
    _name.$i18nLabel.init(name);
    _type.$i18nLabel.init(skillTypeText(type, 3));
    // NAMELESS hides the name, and the event 'upgrade' makes the picture ignore taps and leave the
    // open window alone.
    _skill.$militaryCollegeTrainSkillItem.setData(skill, NAMELESS, [], { isMask: false, event: 'upgrade' });
    _leftTitle.$i18nLabel.init('6_militaryCollege_10027', [skillLev]);
    _rightTitle.$i18nLabel.init('6_militaryCollege_10027', [skillLev + 1]);
    _leftDesc.$i18nLabel.init(desc);
    // Without a next level the text and the price stay empty.
    _rightDesc.$i18nLabel.init(next?.desc ?? '');
    showPrice(_costs, next?.cost || []);
  }

  _onBtnUpTouchEnd(): void {
    const { id, instructorId: type = 0, position_lev: positionLevel = 0 } = this.data!;
    if (!Invoke.Bag.isHaveNeed(nextLevelOf(id)?.cost || [])) {
      TooltipText.i18nShow('6_militaryCollege_10009');
      return;
    }
    // Runs once the skill is raised: the views are told first, then the red dots are counted
    // again.
    militaryCollegeHelper.unlockOrUpgradeSkill({ type, positionLevel }, () => {
      Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_SKILL, 'updateSkillInfo');
      Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_RESOURCE);
      ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYSKILL);
    });
  }
}
