import { range } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { type Color, cloneNode, ModelPart, type Node, type NodeData, Prefab, rgba, type Vec2, vec3 } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { PARTS, PartSlot, type SelectPart } from './PartSlot';

const ABOVE_UI = '3d_above_ui';
const SECOND = 1000;
const DARK = rgba(0, 0, 0);
const GLOW = rgba(0, 245, 255);

/** The number in the name of a part's model. */
const numberOf = (part: Node): number => Number(part.name.slice(part.name.lastIndexOf('_part') + 5));

/**
 * The base of games in which a unit is put together against the clock: its loose parts wait in slots, and see-through
 * ones of the same names stand where they belong.
 */
export abstract class AssemblyScreen extends Diza {
  slotItem: NodeData | null = null;

  protected heroId = 0;
  protected heroPartIds: readonly number[] = [];
  protected readonly completeIdMap = new Set<number>();
  protected bCompleteAll = false;
  /** Nothing can be picked up, and the clock stands still. */
  protected isStopAssemble = true;
  /** The parts by their slots. */
  protected readonly slots: (SelectPart | null)[] = [];
  /** The copy that follows the finger, and the part in its slot that it stands for. */
  protected movePart: Node | null = null;
  private selectPart: SelectPart | null = null;
  /** When the time is up; it also passes while the player is elsewhere. */
  private endTime = 0;
  private leaveTime = 0;
  private glow: Color = DARK;

  protected showShape(heroId: number, partCount: number, then: () => void): void {
    this.heroId = heroId;
    this.heroPartIds = range(1, partCount + 1);
    Invoke.Loader.loadPrefab(`${PARTS}${heroId}_shape`, this.$ui._rootShape, then);
  }

  // ---- What sets one game apart from others

  /** The last part is in its place. */
  protected abstract completed(): void;

  protected abstract timeOut(): void;

  /** A part has left its slot for good. */
  protected slotFreed(_slot: number): void {}

  /** Whether the place of a missing part glows. */
  protected isLit(_target: Node): boolean {
    return true;
  }

  // ---- The model

  /** What has the unit's missing parts for children. */
  protected get shape(): Node {
    return this.$ui._rootShape.children[0];
  }

  protected targetOf(part: Node): Node | null {
    return this.shape.getChildByName(part.name);
  }

  protected startGlow(): void {
    tween<AssemblyScreen>(this).to(1, { rimLight: GLOW }).to(1, { rimLight: DARK }).forever().start();
  }

  get rimLight(): Color {
    return this.glow;
  }
  set rimLight(color: Color) {
    this.glow = color;
    for (const target of this.shape.children) {
      const light = this.isLit(target) ? color : DARK;
      for (const part of target.getComponentsInChildren(ModelPart)) part.rimLight = light;
    }
  }

  // ---- The slots

  protected fillSlot<Slot extends PartSlot>(slot: number, part: SelectPart): Slot {
    this.slots[slot] = part;
    const item = Prefab.within(this.slotItem!).instantiate();
    const root = this.$ui[`_rootSelect_${slot}`];
    root.destroyAllChildren();
    root.addChild(item);
    return item.getComponent(PartSlot) as Slot;
  }

  // ---- Moving a part

  /** A copy of the part to be moved about, in front of everything; the slot looks empty meanwhile. */
  protected takeOut({ partNode }: SelectPart): Node {
    const copy = cloneNode(partNode!);
    copy.setLayer(ABOVE_UI);
    this.$ui._rootMoveParts.addChild(copy);
    partNode!.active = false;
    return copy;
  }

  protected pick(part: SelectPart | null | undefined): void {
    this._revertSelectPart();
    if (this.isStopAssemble || !part?.partNode) return;
    this.movePart = this.takeOut(part);
    this.selectPart = part;
  }

  protected moveTo(place: Vec2): void {
    if (this.movePart) this.movePart.worldPosition = this.beside(this.movePart, place);
  }

  /** A place on the screen, as far away as where the part belongs. */
  protected beside(part: Node, place: Vec2): Vec2 {
    const { $Camera } = this.$ui._camera;
    const { worldPosition } = this.targetOf(part) ?? this.$ui._rootShape;
    return $Camera.screenToWorld(place, $Camera.depthOf(worldPosition));
  }

  protected _revertSelectPart(): void {
    this.movePart?.destroy();
    if (this.selectPart?.partNode) this.selectPart.partNode.active = true;
    this.movePart = this.selectPart = null;
  }

  /** The copy stays there as a part of the unit. */
  protected fix(copy: Node, target: Node): void {
    stopTweens(copy);
    target.active = false;
    copy.setParent(this.$ui._rootSuccParts);
    copy.setLayer('');
    copy.worldPosition = target.worldPosition;
    copy.rotation = vec3();
    this.movePart = this.selectPart = null;
    this.setPartSucc(numberOf(copy));
  }

  private setPartSucc(id: number): void {
    this.completeIdMap.add(id);
    const slot = this.slots.findIndex((part) => part?.id === id);
    this.slots[slot] = null;
    this.$ui[`_rootSelect_${slot}`].children[0].getComponent(PartSlot)!.empty();
    this.slotFreed(slot);
    if (this.completeIdMap.size < this.heroPartIds.length) return;
    this.bCompleteAll = this.isStopAssemble = true;
    this.completed();
  }

  // ---- The clock

  protected startClock(seconds: number): void {
    this.isStopAssemble = false;
    this.endTime = Invoke.userData.getServerTime() + seconds * SECOND;
  }

  update(): void {
    if (this.isStopAssemble) return;
    this.showTime(Math.max(0, (this.endTime - Invoke.userData.getServerTime()) / SECOND));
    if (this.leaveTime > 0) return;
    this._revertSelectPart();
    this.isStopAssemble = true;
    this.timeOut();
  }

  protected showTime(seconds: number): void {
    this.leaveTime = seconds;
    this.$ui._lblTime.$Label.string = `${Math.ceil(seconds)}`;
  }
}
