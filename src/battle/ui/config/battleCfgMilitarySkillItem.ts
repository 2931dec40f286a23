import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { type AcademySkillRow, learntAcademySkills } from '@/fleet/academy/academySkills';
import type { militaryCollegeSkillDetailPrefab } from '@/fleet/academy/skills/militaryCollegeSkillDetailPrefab';
import type { militaryCollegeSkillStudyPrefab } from '@/fleet/academy/skills/militaryCollegeSkillStudyPrefab';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { McSkillSlot } from '@/player/EmbattleQueueData';
import { openScreen } from '@/ui/screens/openScreen';
import { academySlots } from './SkillSlots';
import { SkillSlotsRow } from './SkillSlotsRow';

const FOLDER = 'mainScene/prefabs/militaryCollege/';

/** A skill of the academy that the current queue can take. */
@component('battleCfgMilitarySkillItem')
export class battleCfgMilitarySkillItem extends SkillSlotsRow<AcademySkillRow, McSkillSlot> {
  protected readonly slots = academySlots;
  protected readonly school = `${FOLDER}militaryCollegeSkillStudyPrefab`;

  /** Line-ups name the instructor's position: what is taught there later counts at once. */
  protected skillOf({ group }: AcademySkillRow): McSkillSlot | null {
    const position = Invoke.Config.getRowInfo('militaryCollegePosition', 'skill_unlcok', group);
    return position && { type: position.type_id, positionLevel: position.position_lev, idAliasList: [] };
  }

  protected show({ id, name, skill_lev, icon, score }: AcademySkillRow): void {
    const { _txt_heroName, _txt_powerValue, _img_heroIcon } = this.$ui;
    _txt_heroName.$i18nLabel.init('6_militaryCollege_10001', [skill_lev, `<LAN>${name}</LAN>`]);
    _txt_powerValue.$Label.string = String(score);
    Invoke.Loader.loadSpriteFrame(`mainScene/img/militaryCollege/instructorSkill/${icon}`, _img_heroIcon.$Sprite);
    this.showUse(learntAcademySkills().has(id), CurEmbattleMgr.getQueueIdByMcId(id));
  }

  /** Whoever teaches it may not be the instructor of now. */
  _onBtn_createTouchEnd(): void {
    const { type = 0 } = this.skillOf(this.data!) ?? {};
    openScreen<militaryCollegeSkillStudyPrefab>(this.school, 'TopFullScreen', type);
  }

  _onImg_heroIconTouchEnd(): void {
    openScreen<militaryCollegeSkillDetailPrefab>(`${FOLDER}militaryCollegeSkillDetailPrefab`, 'Canvas', this.data!, {
      event: 'select',
    });
  }
}
