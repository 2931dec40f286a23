import { logger } from '@/core/Logger';
import { component, type Node, type NodeTouchEvent } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { addDragTips } from '@/ui/overlays/dragTips';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { AssemblyScreen } from './AssemblyScreen';
import { heroAssemPlotTips } from './heroAssemPlotTips';

const UNIT = 23401;
/** The parts in the order of their slots. */
const IN_SLOTS = [2, 4, 6, 1, 5, 3];
/** So near its place, in units of the model's world, a part snaps in. */
const NEAR = 0.3;
const TIME = 60;
const FLIGHT = 0.8;
/** Until a part that had not loaded is looked for again. */
const RETRY = 0.5;
/** The finished unit shows itself from all sides. */
const TURN = 2.4;

/** A unit to be put together from six parts; what isn't done in time is done for the player. */
@component('heroAssemble')
export class heroAssemble extends AssemblyScreen {
  private is_timeOutHelp = false;
  private guideNode: Node | null = null;

  start(): void {
    this.showTime(TIME);
    this.showShape(UNIT, IN_SLOTS.length, () => {
      for (const slot of IN_SLOTS.keys()) this.addSelectPart(slot);
      this.startGlow();
      this.startClock(TIME);
      this.schedule(this._addHandGuide);
    });
  }

  private addSelectPart(slot: number): void {
    const part = { id: IN_SLOTS[slot], heroId: this.heroId };
    this.fillSlot(slot, part).setPart(part);
  }

  /** Only the place of the part in hand, or of the one that comes next. */
  protected isLit({ name }: Node): boolean {
    return name === (this.movePart?.name ?? this.slots.find((part) => part)?.partNode?.name);
  }

  // ---- The hand that shows the first move

  private readonly _addHandGuide = (): void => {
    const part = this.slots[0]?.partNode;
    const target = part && this.targetOf(part);
    if (!target) return;
    this.unschedule(this._addHandGuide);
    this.guideNode = addDragTips({
      parent: this.node,
      position: this.node.toLocal(this.$ui._rootSelect_0.worldPosition),
      moveToWorldPos: this.$ui._camera.$Camera.worldToScreen(target.worldPosition),
    });
  };

  private endHandGuide(): void {
    this.unschedule(this._addHandGuide);
    this.guideNode?.destroy();
    this.guideNode = null;
  }

  // ---- By hand

  _onNodeTouchMoveTouchStart(_: Node, { touch }: NodeTouchEvent): void {
    const slot = IN_SLOTS.findIndex((_id, i) => this.$ui[`_rootSelect_${i}`].transform!.contains(touch.location));
    this.pick(this.slots[slot]);
    if (!this.movePart) return;
    this.endHandGuide();
    this.moveTo(touch.location);
  }

  _onNodeTouchMoveTouchMove(_: Node, { touch }: NodeTouchEvent): void {
    this.moveTo(touch.location);
  }

  _onNodeTouchMoveTouchEnd(): void {
    this.checkMovePartSucc();
    this._revertSelectPart();
  }

  _onNodeTouchMoveTouchCancel(): void {
    this._revertSelectPart();
  }

  private checkMovePartSucc(): void {
    const target = this.movePart && this.targetOf(this.movePart);
    if (!target) return;
    const [part, place] = [this.movePart!.worldPosition, target.worldPosition];
    if (Math.hypot(part.x - place.x, part.y - place.y, part.z - place.z) <= NEAR) this.fix(this.movePart!, target);
  }

  // ---- By itself

  _onBtnAutoTouchEnd(): void {
    if (this.isStopAssemble) return;
    this._revertSelectPart();
    this.isStopAssemble = true;
    this.helpAssemblePart();
  }

  protected timeOut(): void {
    this.is_timeOutHelp = true;
    TooltipText.i18nShow('heroAssemble_late');
    this.helpAssemblePart();
  }

  /** The parts that are left fly to their places, one after the other. */
  private readonly helpAssemblePart = (): void => {
    if (this.bCompleteAll) return;
    this.endHandGuide();
    this.$ui._btnAuto.active = false;
    const next = this.heroPartIds.find((id) => !this.completeIdMap.has(id));
    const slot = this.slots.findIndex((part) => part?.id === next);
    const part = this.slots[slot];
    if (!part?.partNode) {
      const missing = 'helpAssemblePart() selectPartInfo.partNode is null.';
      logger.error('heroAssemble', part ? missing : 'helpAssemblePart() selectPartInfo is null.');
      this.scheduleOnce(this.helpAssemblePart, RETRY);
      return;
    }
    const copy = this.takeOut(part);
    const target = this.targetOf(copy)!;
    copy.worldPosition = this.beside(copy, this.$ui[`_rootSelect_${slot}`].worldPosition);
    const { x, y, z } = copy.parent!.toLocal(target.worldPosition);
    tween(copy)
      .to(FLIGHT, { x, y, z }, 'smootherstep')
      .call(() => {
        this.fix(copy, target);
        this.helpAssemblePart();
      })
      .start();
  };

  // ---- The end

  protected completed(): void {
    const { _btnAuto, _lblTime, _rootHero3dModel } = this.$ui;
    this.endHandGuide();
    stopTweens(this);
    _btnAuto.active = _lblTime.active = false;
    const strText = this.is_timeOutHelp ? 'heroAssemble_helped' : 'heroAssemble_done';
    tween(_rootHero3dModel)
      .by(TURN, { rotationY: 360 }, 'sineInOut')
      .call(() => heroAssemPlotTips.show({ strText, fun: () => this.node.destroy() }))
      .start();
  }

  // ---- Buttons

  _onHelpTouchEnd(): void {
    Help.show({ strTitle: 'heroAssemble_title', isI18nTitle: true, strText: 'heroAssemble_help', isI18nText: true });
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
