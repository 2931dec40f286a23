import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/data/heroData';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import { learntAcademySkills } from '../academySkills';
import { militaryCollegeHelper } from '../militaryCollegeHelper';
import { InheritPanel, militaryCollegeSkillInheritAttrPrefab } from './militaryCollegeSkillInheritAttrPrefab';

/** Lets a unit inherit a skill that the player has learnt; its data is the unit's key. */
@component('militaryCollegeSkillInheritPrefab')
export class militaryCollegeSkillInheritPrefab extends PopupView<string> {
  protected show(idAlias: string): void {
    const { _current, _offer, _arrow } = this.$ui;
    const hasSkill = Boolean(Invoke.heroData.getDataByIdAlias(idAlias, true)?.inheritSkillId);
    _current.active = _arrow.active = hasSkill;
    if (!hasSkill) _offer.x = 0;
    _current.getComponent(militaryCollegeSkillInheritAttrPrefab)!.setData(idAlias, InheritPanel.current);
    _offer.getComponent(militaryCollegeSkillInheritAttrPrefab)!.setData(idAlias, InheritPanel.offer);
  }

  _onBtnOkTouchEnd(): void {
    const row = militaryCollegeHelper.getDataByMilitaryInherit();
    if (!row) return;
    if (!learntAcademySkills().has(row.mcSkillId)) {
      TooltipText.i18nShow(row.desc1);
      return;
    }
    militaryCollegeHelper.setInherit({ type: row.id, heroIdAlias: this.data! }, () => {
      Invoke.Event.emit(EventKeyEnum.VARKONREFORMUPDATE, 'updateMilitarySkill');
    });
    this.node.destroy();
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
