import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/data/heroData';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import '../academySkills';
import type { ListedUnit } from '@/units/hub/varkonItem';
import { hear } from '@/units/unitNews';
import type { militaryCollegeSkillInheritPrefab } from './militaryCollegeSkillInheritPrefab';

declare module '@/core/tables' {
  interface Tables {
    /** The star from which a unit can inherit a skill of the academy. */
    militaryInheritUnlock: { id: number; star: number };
  }
}

declare module '../academySkills' {
  interface AcademySkillRow {
    /** By this units know the skill that they have inherited. */
    skillid: number;
    desc: string;
  }
}

/** The academy's skill that a unit inherits. */
@component('varkonReformMilitaryItem')
export class varkonReformMilitaryItem extends DizaView<string> {
  start(): void {
    hear(EventKeyEnum.VARKONREFORMUPDATE, this, { updateMilitarySkill: () => this.updateUI() });
    super.start();
  }

  protected show(idAlias: string): void {
    const unit: ListedUnit | null = Invoke.heroData.getDataByIdAlias(idAlias, true);
    const needed = unit && Invoke.Config.getRowAttr('militaryInheritUnlock', 'id', unit.id, 'star', true, true);
    const { _img_lock, _txt_skillLock, _node_addSkill, _node_skill, _img_add, _img_refresh } = this.$ui;
    const isLocked = !unit || !needed || unit.star < needed;
    _img_lock.active = _txt_skillLock.active = Boolean(needed) && isLocked;
    _node_addSkill.active = !isLocked;
    const skill = !isLocked && unit.inheritSkillId;
    _node_skill.active = Boolean(skill);
    _img_refresh.active = Boolean(skill) && !unit?.c_isTry;
    _img_add.active = !skill && !unit?.c_isTry;
    if (unit && needed && isLocked) {
      _txt_skillLock.$i18nLabel.init('6_reform_10012', [unit.star, needed, '<LAN>6_reform_10045</LAN>']);
    }
    if (skill) this.showSkill(skill);
  }

  private showSkill(skill: number): void {
    const row = Invoke.Config.getRowInfo('militaryCollegeSkill', 'skillid', skill);
    if (!row) return;
    const { _icon, _txt_name, _txt_des } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/militaryCollege/instructorSkill/${row.icon}`, _icon.$Sprite);
    _txt_name.$i18nLabel.init('6_reform_10011', [`<LAN>${row.name}</LAN>`, row.skill_lev]);
    _txt_des.$i18nLabel.init(row.desc);
  }

  _onNode_addSkillTouchEnd(): void {
    const unit: ListedUnit | null = Invoke.heroData.getDataByIdAlias(this.data ?? '', true);
    if (!unit || unit.c_isTry) return;
    openScreen<militaryCollegeSkillInheritPrefab>(
      'mainScene/prefabs/militaryCollege/militaryCollegeSkillInheritPrefab',
      'Canvas',
      unit.idAlias,
    );
  }
}
