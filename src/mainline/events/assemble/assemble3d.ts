import { range, shuffle } from 'es-toolkit';
import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import {
  Collider,
  type Color,
  cloneNode,
  component,
  ModelPart,
  type Node,
  type NodeData,
  type NodeTouchEvent,
  Prefab,
  rgba,
  type Vec2,
  vec3,
} from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { type assemble3dSelectItem, type SelectPart, type SlotDrags, turnAround } from './assemble3dSelectItem';

declare module '@/core/publicValue' {
  interface PublicValues {
    /** Whether the places of missing parts glow. */
    blue_light: readonly [on: number];
  }
}

export interface AssemblyGame {
  heroId: number;
  partCount: number;
  /** Seconds. */
  timeout: number;
  cbSucc(): void;
  cbFail(): void;
}

const HELP = 'mainScene/prefabs/assemble3d/assemble3dHelp';
const SHAPES = '$bundleHero3d/prefabsAssemble/';
const ABOVE_UI = '3d_above_ui';
const SLOTS = 8;
const DEFAULT_TIME = 20;
const SHOW_LOST = 1;
const DEGREES_PER_STEP = 0.6;
const DARK = rgba(0, 0, 0);
const GLOW = rgba(0, 245, 255);

/** The number in the name of a part's model. */
const numberOf = (part: Node): number => Number(part.name.slice(part.name.lastIndexOf('_part') + 5));

/** A unit to be put together from its parts before the time is up. */
@component('assemble3d')
export class assemble3d extends Diza {
  slotItem: NodeData | null = null;

  private game: AssemblyGame | null = null;
  private heroPartIds: readonly number[] = [];
  /** Parts that no slot has had yet. */
  private selectParts: SelectPart[] = [];
  private readonly selectPartUIs: (SelectPart | null)[] = Array(SLOTS).fill(null);
  private readonly completeIdMap = new Set<number>();
  /** When the time is up; it also passes while the player is elsewhere. */
  private endTime = 0;
  private leaveTime = 0;
  private isStopAssemble = true;
  private bCompleteAll = false;
  /** The copy that follows the finger, and the part in its slot that it stands for. */
  private movePart: Node | null = null;
  private selectPart: SelectPart | null = null;
  private glow: Color = DARK;

  setData(game: AssemblyGame): void {
    this.game = game;
    this.heroPartIds = range(1, game.partCount + 1);
    this.$ui._title.$i18nLabel.init('event_name_14');
    this.$ui._desc.$i18nLabel.init('event_desc_14');
    this.showTime(game.timeout || DEFAULT_TIME);
    Invoke.Loader.loadPrefab(`${SHAPES}${game.heroId}_shape`, this.$ui._rootShape, () => this.begin());
  }

  private begin(): void {
    this.addMechCollider();
    this.addRand8SelectParts();
    if (publicValue('blue_light', true)?.[0] === 1) {
      tween<assemble3d>(this).to(1, { rimLight: GLOW }).to(1, { rimLight: DARK }).forever().start();
    }
    this.isStopAssemble = false;
    this.endTime = Date.now() + this.leaveTime * 1000;
  }

  // ---- The model

  /** What has the unit's missing parts for children. */
  private get shape(): Node | undefined {
    return this.$ui._rootShape.children[0];
  }

  private addMechCollider(): void {
    for (const { node } of this.shape!.getComponentsInChildren(ModelPart)) node.addComponent(Collider);
  }

  get rimLight(): Color {
    return this.glow;
  }
  set rimLight(color: Color) {
    this.glow = color;
    for (const part of this.shape!.getComponentsInChildren(ModelPart)) part.rimLight = color;
  }

  private turnModel(degrees: number): void {
    const { _rootHero3dModel, _turntable } = this.$ui;
    for (const node of [_rootHero3dModel, _turntable]) stopTweens(node);
    _rootHero3dModel.rotationY += degrees;
    _turntable.rotationY = _rootHero3dModel.rotationY;
  }

  // ---- The slots

  private addRand8SelectParts(): void {
    const { heroId } = this.game!;
    this.selectParts = shuffle(this.heroPartIds).map((id) => ({ id, heroId, partId: id }));
    for (let slot = 0; slot < SLOTS; slot++) this.addSelectPart(slot);
  }

  /** Puts the next part that waits into a slot. */
  private addSelectPart(slot: number): void {
    const part = this.selectParts.shift();
    if (!part) return;
    this.selectPartUIs[slot] = part;
    const root = this.$ui[`_rootSelect_${slot}`]!;
    root.destroyAllChildren();
    const item = Prefab.within(this.slotItem!).instantiate();
    root.addChild(item);
    item.$assemble3dSelectItem.setData(part, slot, null, this.drags);
  }

  private readonly drags: SlotDrags = {
    cbStartDrag: (id) => this.pick(id),
    cbMoveDrag: (_, touch) => this.moveTo(touch.location),
    cbEndDrag: (_, touch) => this.release(touch.location),
  };

  // ---- Dragging a part

  /** Takes the part out of its slot. */
  private pick(id: number): void {
    this._revertSelectPart();
    const part = this.selectPartUIs.find((one) => one?.id === id);
    if (this.isStopAssemble || !part?.partNode) return;
    const copy = cloneNode(part.partNode);
    copy.setLayer(ABOVE_UI);
    this.$ui._rootMoveParts.addChild(copy);
    turnAround(copy);
    part.partNode.active = false;
    this.movePart = copy;
    this.selectPart = part;
  }

  /** As far away as the model. */
  private moveTo(place: Vec2): void {
    if (!this.movePart) return;
    const { _camera, _rootShape } = this.$ui;
    const { $Camera } = _camera;
    this.movePart.worldPosition = $Camera.screenToWorld(place, $Camera.depthOf(_rootShape.worldPosition));
  }

  private release(place: Vec2): void {
    this.checkMovePartSucc(place);
    this._revertSelectPart();
  }

  /** The part snaps into its place if it is dropped there. */
  private checkMovePartSucc(place: Vec2): void {
    const copy = this.movePart;
    if (!copy) return;
    stopTweens(copy);
    const ghost = this.shape!.getChildByName(copy.name);
    let hit = this.$ui._camera.$Camera.pick(place);
    while (hit && hit.parent !== this.shape) hit = hit.parent;
    if (!ghost || hit !== ghost) return;
    ghost.active = false;
    copy.setParent(this.$ui._rootSuccParts);
    copy.setLayer('');
    copy.worldPosition = ghost.worldPosition;
    copy.rotation = vec3();
    this.movePart = this.selectPart = null;
    this.setPartSucc(numberOf(copy));
  }

  private _revertSelectPart(): void {
    this.movePart?.destroy();
    if (this.selectPart?.partNode) this.selectPart.partNode.active = true;
    this.movePart = this.selectPart = null;
  }

  private setPartSucc(id: number): void {
    this.completeIdMap.add(id);
    const slot = this.selectPartUIs.findIndex((part) => part?.id === id);
    this.selectPartUIs[slot] = null;
    this.$ui[`_rootSelect_${slot}`]!.children[0]!.getComponent<assemble3dSelectItem>('assemble3dSelectItem')!.empty();
    this.addSelectPart(slot);
    if (this.completeIdMap.size < this.heroPartIds.length) return;
    this.bCompleteAll = this.isStopAssemble = true;
    this.game!.cbSucc();
  }

  // ---- The clock

  update(): void {
    if (this.isStopAssemble) return;
    this.showTime(Math.max(0, (this.endTime - Date.now()) / 1000));
    if (this.leaveTime > 0) return;
    this._revertSelectPart();
    this.isStopAssemble = true;
    TooltipText.i18nShow('assemble3d_late');
    this.scheduleOnce(this.lose, SHOW_LOST);
  }

  private showTime(seconds: number): void {
    this.leaveTime = seconds;
    this.$ui._lblTime.$Label.string = `${Math.ceil(seconds)}`;
  }

  private lose(): void {
    this.game!.cbFail();
    this.node.destroy();
  }

  // ---- Touches

  _onNodeTouchMoveTouchMove(_: Node, { touch }: NodeTouchEvent): void {
    this.turnModel((touch.location.x - touch.previous.x) * DEGREES_PER_STEP);
  }

  _onHelpTouchEnd(): void {
    openScreen(HELP, 'Canvas');
  }

  /** Who leaves a finished game hears of the rewards all the same. */
  _onBtnCloseTouchEnd(): void {
    if (this.bCompleteAll) this.node.destroy();
    else this.lose();
  }
}
