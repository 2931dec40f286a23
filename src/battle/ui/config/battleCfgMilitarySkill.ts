import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { academySkillId, isSubstituteSkill } from '@/fleet/academy/academySkills';
import { militaryCollegeHelper } from '@/fleet/academy/militaryCollegeHelper';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { McSkillSlot } from '@/player/EmbattleQueueData';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { openScreen } from '@/ui/screens/openScreen';
import type { HeroRecord } from '@/units/data/HeroRecord';
import './battleCfgMilitarySkillItem';
import type { heroAltarSelect } from '@/units/altar/heroAltarSelect';
import { academySlots, PAIR } from './SkillSlots';
import { SkillSlotsPanel } from './SkillSlotsPanel';

/** The academy's skills that the current queue takes into battle. */
@component('battleCfgMilitarySkill')
export class battleCfgMilitarySkill extends SkillSlotsPanel<McSkillSlot> {
  protected readonly slots = academySlots;
  protected readonly pictures = '_imgMcView';

  protected skills(): readonly object[] {
    return militaryCollegeHelper.getDataByMilitarySKill3Type();
  }

  /** The instructor may have taught something else since, or nothing any more. */
  protected lookOf({ type, positionLevel }: McSkillSlot) {
    const id = academySkillId(type, positionLevel);
    const row = id ? Invoke.Config.getRowInfo('militaryCollegeSkill', 'id', id, true) : null;
    if (!row) return null;
    const { name, icon, skill_lev: level } = row;
    return { name, level, picture: `mainScene/img/militaryCollege/instructorSkill/${icon}` };
  }

  updateUI(): void {
    super.updateUI();
    for (const i of PAIR) this.showReserve(i);
  }

  // ---- Some skills send for a unit when another one falls

  private showReserve(i: number): void {
    const skill = this.slots.list[i];
    const [place, icon] = [this.$ui[`_reserve${i}`], this.$ui[`_reserveUnit${i}`]];
    place.active = Boolean(skill && isSubstituteSkill(academySkillId(skill.type, skill.positionLevel)));
    if (!skill || !place.active) return;
    const unit = Invoke.heroData.getDataByIdAlias(skill.idAliasList[0] ?? '', true);
    icon.active = unit !== null;
    if (unit) icon.$itemIconPrefab.setData({ id: unit.id, fixedStar: unit.star });
    place.$Reminder.setRedCount(unit ? 0 : 1);
  }

  private chooseReserve(i: number): void {
    const skill = this.slots.list[i];
    if (!skill) return;
    const suits = ({ idAlias }: HeroRecord): boolean => CurEmbattleMgr.getQueueByIdAlias(idAlias) === 0;
    const chosen = (idAliasList: string[]): void => this.slots.replace(i, { ...skill, idAliasList });
    const filter = { star: 0, level: 0, num: 1, suits, toFight: true };
    openScreen<heroAltarSelect>(
      'mainScene/prefabs/heroAltar/heroAltarSelect',
      'Canvas',
      filter,
      skill.idAliasList,
      chosen,
    );
  }

  _onReserve0TouchEnd(): void {
    this.chooseReserve(0);
  }

  _onReserve1TouchEnd(): void {
    this.chooseReserve(1);
  }
}
