/*
 * Runs a timed 3D puzzle: eight slots offer parts of a hero's model, and the player drags each one
 * to its place on the shape. setData shows the shape, and begin deals the parts and starts the
 * clock once the shape has called back. The slot items share one drags object, which picks a part,
 * moves it and tests the drop. completed and timeOut lead to the two callbacks of the game, one
 * for success and one for failure.
 */
import { shuffle } from 'es-toolkit';
import { publicValue } from '@/core/publicValue';
import { Collider, component, ModelPart, type Node, type NodeTouchEvent, type Vec2 } from '@/engine';
import { stopTweens } from '@/engine/tween';
import { AssemblyScreen } from '@/modes/challenge/minigames/AssemblyScreen';
import { type SelectPart, turnAround } from '@/modes/challenge/minigames/PartSlot';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import type { assemble3dSelectItem, SlotDrags } from './assemble3dSelectItem';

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
const SLOTS = 8;
const DEFAULT_TIME = 20;
const SHOW_LOST = 1;
const DEGREES_PER_STEP = 0.6;

/** An event of the main line: a unit to be put together before the time is up. */
@component('assemble3d')
export class assemble3d extends AssemblyScreen {
  private game: AssemblyGame | null = null;
  /** Parts that no slot has had yet. */
  private selectParts: SelectPart[] = [];

  setData(game: AssemblyGame): void {
    this.game = game;
    this.$ui._title.$i18nLabel.init('event_name_14');
    this.$ui._desc.$i18nLabel.init('event_desc_14');
    // A timeout of 0 counts as not given, so such a game gets 20 seconds.
    const time = game.timeout || DEFAULT_TIME;
    this.showTime(time);
    // begin searches the shape for its model parts, so it has to wait for this callback.
    this.showShape(game.heroId, game.partCount, () => this.begin(time));
  }

  private begin(time: number): void {
    for (const { node } of this.shape.getComponentsInChildren(ModelPart)) node.addComponent(Collider);
    this.addRand8SelectParts();
    if (publicValue('blue_light', true)?.[0] === 1) this.startGlow();
    this.startClock(time);
  }

  private turnModel(degrees: number): void {
    const { _rootHero3dModel, _turntable } = this.$ui;
    // A tween still running on either node would work against the finger.
    for (const node of [_rootHero3dModel, _turntable]) stopTweens(node);
    _rootHero3dModel.rotationY += degrees;
    // The turntable copies the model's angle instead of adding the degrees itself, so the two
    // cannot drift apart.
    _turntable.rotationY = _rootHero3dModel.rotationY;
  }

  // ---- The slots

  private addRand8SelectParts(): void {
    this.selectParts = shuffle(this.heroPartIds).map((id) => ({ id, heroId: this.heroId }));
    // With five parts, slots 0 to 4 are filled and 5 to 7 get nothing, because the queue is empty
    // by then.
    for (let slot = 0; slot < SLOTS; slot++) this.slotFreed(slot);
  }

  /** The next part that waits goes there. */
  protected slotFreed(slot: number): void {
    const part = this.selectParts.shift();
    if (part) this.fillSlot<assemble3dSelectItem>(slot, part).setData(part, slot, null, this.drags);
  }

  private readonly drags: SlotDrags = {
    cbStartDrag: (id) => {
      this.pick(this.slots.find((part) => part?.id === id));
      if (this.movePart) turnAround(this.movePart);
    },
    cbMoveDrag: (_, touch) => this.moveTo(touch.location),
    cbEndDrag: (_, touch) => {
      // The drop is tested first, while movePart is still the part that was dragged.
      this.checkMovePartSucc(touch.location);
      this._revertSelectPart();
    },
  };

  /** The part snaps into its place if it is dropped there. */
  private checkMovePartSucc(place: Vec2): void {
    if (!this.movePart) return;
    const target = this.targetOf(this.movePart);
    let hit = this.$ui._camera.$Camera.pick(place);
    // The pick may hit a node deep inside a part, so the search climbs to the direct child of the
    // shape. A hit outside the shape runs out of parents and matches nothing.
    while (hit && hit.parent !== this.shape) hit = hit.parent;
    if (target && hit === target) this.fix(this.movePart, target);
  }

  // ---- The end

  protected completed(): void {
    this.game!.cbSucc();
  }

  protected timeOut(): void {
    TooltipText.i18nShow('assemble3d_late');
    this.scheduleOnce(this.lose, SHOW_LOST);
  }

  private lose(): void {
    this.game!.cbFail();
    this.node.destroy();
  }

  // ---- Touches

  _onNodeTouchMoveTouchMove(_: Node, { touch }: NodeTouchEvent): void {
    // A finger that moves 50 to the right turns the model by 30 degrees, and to the left by as
    // much the other way.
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
