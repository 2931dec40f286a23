import { sortBy, union } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Node, type Vec2 } from '@/engine';
import { carrierHelper } from '@/fleet/carrier/core/carrierHelper';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { onUserChange } from '@/player/onUserChange';
import { Diza } from '@/ui/screens/Diza';
import { battleCfgCarrierTechSkill, type SkillDrop } from './battleCfgCarrierTechSkill';
import { viewedTech } from './viewedTech';

export const SLOTS = [0, 1, 2, 3];
const MODES = [1, 2] as const;
/** Comes after all floors that the player has put in order. */
const UNSORTED = 1000;

const skillIn = (slot: Node): battleCfgCarrierTechSkill => slot.getComponent(battleCfgCarrierTechSkill)!;

/** In which order and how the viewed tech casts its skills, for all line-ups. */
@component('battleCfgCarrierTech')
export class battleCfgCarrierTech extends Diza {
  get curTechId(): number {
    return viewedTech.id;
  }

  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.battleCfgCarrierTech_switchTechId, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.battleCfgCarrierTechSkill_drag_end, this.onEventDragSkillEnd, this);
    Invoke.Event.on(EventKeyEnum.battleCfgCarrierTech_useTech, this.updateUse, this);
    Invoke.Event.on(EventKeyEnum.battleCfgCarrierTech_notuseTech, this.updateUse, this);
    Invoke.Event.on(EventKeyEnum.battleCfgChangeQueueId, this.updateUse, this);
    onUserChange(this, ['shipData'], this.updateUse);
  }

  onEnable(): void {
    this.updateUI();
  }

  updateUI(): void {
    this.updateSkills();
    this.updateSkillLogic();
    this.updateUse();
  }

  /** A queue that has the tech can't take it again; one that casts nothing would leave it without a ship. */
  private updateUse(): void {
    const used = CurEmbattleMgr.getCurBattleData_techId(CurEmbattleMgr.getCurEmbattleQueueId());
    this.$ui._btnUseTech.active = used !== this.curTechId && this.skills.length > 0;
  }

  /** From left to right: slots change places when they are dragged. */
  private get slots(): Node[] {
    return sortBy(
      SLOTS.map((i) => this.$ui[`_battleCfgCarrierTechSkill${i}`]),
      ['x'],
    );
  }

  getSkillSortIndexByPos(pos: number): number {
    const order = Invoke.carrierData.getSkillSortByTechId(this.curTechId);
    return order.length > 0 ? order.indexOf(pos) : UNSORTED;
  }

  /** All that the tech casts, in its order; there are only places for the first of them. */
  private get skills(): { skillId: number; pos: number }[] {
    const { carrierData } = Invoke;
    return sortBy(carrierData.getUseTechActiveSkillList(this.curTechId), [
      ({ pos }) => this.getSkillSortIndexByPos(pos),
    ]);
  }

  @isComponentValid()
  private updateSkills(): void {
    const { curTechId: techId, skills } = this;
    this.slots.forEach((slot, i) => {
      const { skillId = null, pos = null } = skills[i] ?? {};
      skillIn(slot).setData({ techId, skillId, pos });
    });
  }

  @isComponentValid()
  private updateSkillLogic(): void {
    const current = Invoke.carrierData.getModeByTechId(this.curTechId);
    for (const mode of MODES) {
      const isUsed = mode === current;
      this.$ui[`_btnTechLogic_${mode}`].active = this.$ui[`_imgTechCfg${mode}0`].active = !isUsed;
      this.$ui[`_labTechLogic_${mode}`].active = this.$ui[`_imgTechCfg${mode}1`].active = isUsed;
    }
  }

  setSkillLogic(mode: 1 | 2): void {
    if (this.curTechId) carrierHelper.changeMode({ techId: this.curTechId, mode }, this.updateSkillLogic, this);
  }

  _onBtnTechLogic_1TouchEnd(): void {
    this.setSkillLogic(1);
  }

  _onBtnTechLogic_2TouchEnd(): void {
    this.setSkillLogic(2);
  }

  _onBtnUseTechTouchEnd(): void {
    CurEmbattleMgr.setCurBattleData_techId(CurEmbattleMgr.getCurEmbattleQueueId(), this.curTechId);
    Invoke.Event.emit(EventKeyEnum.battleCfgCarrierTech_useTech, this.curTechId);
  }

  /** The skill changes places with the one that it is dropped on; beside them it goes back. */
  onEventDragSkillEnd({ node, posWorld, startPos }: SkillDrop): void {
    const target = this.slots.find((slot) => slot !== node && slot.transform!.contains(posWorld));
    const { x, y }: Vec2 = target ?? startPos;
    target?.setPosition(startPos.x, startPos.y);
    node.setPosition(x, y);
    if (!target) return;
    const shown = this.slots.map((slot) => skillIn(slot).getPos()).filter((pos) => pos !== null);
    const list = union(
      shown,
      this.skills.map(({ pos }) => pos),
    );
    carrierHelper.changeSkillSort({ techId: this.curTechId, list }, () => this.updateSkills());
  }
}
