import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, type NodeTouchEvent, type Vec2 } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import '@/fleet/carrier/science/scienceIconPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.battleCfgCarrierTechSkill_drag_end]: [drop: SkillDrop];
  }
}

interface TechSkill {
  techId: number;
  /** Both are null in an empty slot. */
  skillId: number | null;
  pos: number | null;
}

export interface SkillDrop {
  node: Node;
  skillId: number;
  posWorld: Vec2;
  startPos: Vec2;
}

/** A skill among those that a tech casts, which can be dragged to another place. */
@component('battleCfgCarrierTechSkill')
export class battleCfgCarrierTechSkill extends DizaView<TechSkill> {
  private startPos: Vec2 = { x: 0, y: 0 };
  /** From the finger to the middle of the slot. */
  private grip: Vec2 = { x: 0, y: 0 };

  getPos(): number | null {
    return this.data?.pos ?? null;
  }

  protected show({ skillId }: TechSkill): void {
    const { _scienceIconPrefab, _imgBgEnergy, _labEnergy } = this.$ui;
    _imgBgEnergy.active = skillId !== null;
    if (skillId === null) {
      _scienceIconPrefab.$scienceIconPrefab.updateClean(true, false);
      return;
    }
    _scienceIconPrefab.$scienceIconPrefab.setItemId(skillId);
    _labEnergy.$Label.string = String(Invoke.Carrier.getDatasByMothershipSkillPower(skillId));
  }

  _onNodeDragTouchStart(_node: Node, { touch }: NodeTouchEvent): void {
    if (!this.data?.skillId) return;
    this.node.zIndex = 1;
    const { x, y } = this.node;
    const finger = this.node.parent!.toLocal(touch.location);
    this.startPos = { x, y };
    this.grip = { x: x - finger.x, y: y - finger.y };
  }

  _onNodeDragTouchMove(_node: Node, { touch }: NodeTouchEvent): void {
    if (!this.data?.skillId) return;
    const finger = this.node.parent!.toLocal(touch.location);
    this.node.setPosition(finger.x + this.grip.x, finger.y + this.grip.y);
  }

  _onNodeDragTouchEnd(_node: Node, { touch }: NodeTouchEvent): void {
    if (this.data?.skillId) this.drop(touch.location);
    else Invoke.Event.emit(EventKeyEnum.battleCfgCarrier_openTechSkillSet);
  }

  /** A finger that lets go beside the slot ends here. */
  _onNodeDragTouchCancel(_node: Node, { touch }: NodeTouchEvent): void {
    if (this.data?.skillId) this.drop(touch.location);
  }

  private drop(posWorld: Vec2): void {
    this.node.zIndex = 0;
    const drop: SkillDrop = { node: this.node, skillId: this.data!.skillId!, posWorld, startPos: this.startPos };
    Invoke.Event.emit(EventKeyEnum.battleCfgCarrierTechSkill_drag_end, drop);
  }
}
