/*
 * Draws one skill as a picture with a name, and decides what a tap on it does. The scene's event
 * sets the mode: 'study' makes it a teaching place with level, lock text and red dot, 'select'
 * opens the explanation, and the other events just show it. A place also looks after the upgrade
 * window opened from it, which it finds by comparing its own index with the window's static
 * recordIndex.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { skillPicture } from '../academySkills';
import { FOLDER, PICTURES } from '../pictures';
import type { militaryCollegeSkillDetailPrefab } from './militaryCollegeSkillDetailPrefab';
import { militaryCollegeSkillUpgradePrefab } from './militaryCollegeSkillUpgradePrefab';
import { isDetailOnly, type McSkillCellData, NAMELESS, type SkillScene } from './places';

declare module '@/engine/core/node' {
  interface Node {
    readonly $militaryCollegeTrainSkillItem: militaryCollegeTrainSkillItem;
  }
}

const UPGRADE = `${FOLDER}militaryCollegeSkillUpgradePrefab`;

/** A skill of the academy; the kit has it as `AcademySkill`. */
@component('militaryCollegeTrainSkillItem')
export class militaryCollegeTrainSkillItem extends DizaView<McSkillCellData, SkillScene> {
  protected show(skill: McSkillCellData): void {
    const { _cover, _icon, _nameBg, _skillName, _canLearn } = this.$ui;
    const isLarge = skill.upanad === 1;
    const { Loader } = Invoke;
    Loader.loadSpriteFrame(`${PICTURES}img_${isLarge ? 'big' : 'small'}SkillBg`, _cover.$Sprite);
    Loader.loadSpriteFrame(skillPicture(skill), _icon.$Sprite);
    // The name plate belongs to the large picture, and goes when the name is left out.
    _nameBg.active = isLarge && this.index !== NAMELESS;
    _skillName.active = this.index !== NAMELESS;
    _skillName.$i18nLabel.init(skill.name);
    // Both start hidden because showPlace alone turns them on; a skill outside 'study' has
    // neither.
    _cover.active = _canLearn.active = false;
    if (this.isPlace) this.showPlace(skill);
    else _icon.$Reminder.removeReminder();
  }

  private get isPlace(): boolean {
    return this.other?.event === 'study';
  }

  private showPlace(place: McSkillCellData): void {
    const { _cover, _icon, _skillName, _canLearn } = this.$ui;
    const { id, name, skillLev = 0, isCanUnlock = false, unLockDesc = '', instructorId } = place;
    // Level 0 at a position already reached shows the learn sign, which takes the place of the
    // name below.
    _canLearn.active = isCanUnlock && skillLev === 0;
    _cover.active = Boolean(this.other?.isMask) && skillLev === 0;
    _skillName.active = !_canLearn.active;
    if (isCanUnlock) _skillName.$i18nLabel.init('6_militaryCollege_10024', [`<LAN>${name}</LAN>`, `Lv.${skillLev}`]);
    else _skillName.$i18nLabel.init(unLockDesc);
    _icon.$Reminder.refreshReminder(Red.MILITARYCOLLEGESTUDYSKILLICON, { instructorId, skillId: id });
    this.updateOpenUpgrade(place);
  }

  /** The window in which this skill was raised goes on with its next level, or makes way after the last one. */
  private updateOpenUpgrade(place: McSkillCellData): void {
    if (militaryCollegeSkillUpgradePrefab.recordIndex !== this.index) return;
    const upgrade = Invoke.Loader.findPrefabNode(UPGRADE);
    if (!upgrade) return;
    // At level 4 of 5 the window gets the new data; at 5 of 5 it closes and the explanation opens
    // instead.
    if (!isDetailOnly(place)) upgrade.getComponent(militaryCollegeSkillUpgradePrefab)!.setData(place);
    else {
      upgrade.destroy();
      this.openMilitaryCollegeSkillDetailUI();
    }
  }

  openMilitaryCollegeSkillDetailUI(): void {
    openScreen<militaryCollegeSkillDetailPrefab>(
      `${FOLDER}militaryCollegeSkillDetailPrefab`,
      'Canvas',
      this.data!,
      this.other!,
    );
  }

  _onTouchEnd(): void {
    if (!this.data) return;
    // A place at level 0 or at its last level is explained, while one at level 3 of 5 goes to the
    // upgrade window.
    if (this.other?.event === 'select' || (this.isPlace && isDetailOnly(this.data))) {
      this.openMilitaryCollegeSkillDetailUI();
    } else if (this.isPlace) {
      // Has to be set before the window opens, so that the next drawing of this place can find it.
      militaryCollegeSkillUpgradePrefab.recordIndex = this.index;
      openScreen<militaryCollegeSkillUpgradePrefab>(UPGRADE, 'Canvas', this.data);
    }
  }
}
