import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import {
  component,
  makeTouchEvent,
  type Node,
  type NodeTouchEvent,
  type Rect,
  TouchType,
  type Vec2,
  view,
} from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { PlayerEvent } from '@/net/PlayerEvent';
import { Diza } from '@/ui/screens/Diza';
import type { GuideManager } from './GuideManager';
import { enter, showCharacter } from './guideCharacter';
import { runCommand, SHOWN_STEP } from './guideCommands';
import { type GuideRow, StepType, type TalkRow, textOf } from './guideTables';
import { findTargets, isInSight } from './guideTargets';

declare module '@/engine/input/event' {
  interface NodeTouchEvent {
    /** A touch that the tutorial has passed on to its target. */
    guideClick?: boolean;
  }
}

const DRAG = 'touchMoveNode1ToNode2';
const SEARCH_INTERVAL = 0.3;
/** The attempt whose failure is logged. */
const LATE_ATTEMPT = 13;
/** How far a finger may stray on a target that wants to be pressed and released. */
const STILL = 7;
/** A drag has to begin and to end so far within its targets. */
const DRAG_MARGIN = 4;
/** So much around its target is lit, too. */
const LIGHT_MARGIN = 6;
/** A talk's text fills at least this height. */
const TALK_HEIGHT = 140;

/** Where the finger comes from, seen from its target. */
const HAND_START = { x: 177, y: -177 };

/**
 * Shows one step of a guide over the running screens: it darkens them, lets a character speak, points at the step's
 * target, and passes on only those touches that hit it. The guide goes on when the target has been used.
 */
@component('guidePrefab')
export class guidePrefab extends Diza {
  /** The targets; a drag goes from the first to the second. */
  nodeFingerList: readonly Node[] = [];
  /** The target that the finger has pressed. */
  touchStartNode: Node | null = null;
  private guideMgr!: GuideManager;
  private guideRow!: GuideRow;
  private attempts = 0;
  private isHandMoving = false;
  private isSpeaking = false;
  private talk: readonly TalkRow[] = [];
  private nextLine = 0;

  setData(guideMgr: GuideManager, guideRow: GuideRow): void {
    this.guideMgr = guideMgr;
    this.guideRow = guideRow;
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.prefabFailed, this.pointAgain, this);
    Invoke.Event.on(PlayerEvent.missed, this.pointAgain, this);
    this.updateUI();
  }

  updateUI(): void {
    const [, timeOut] = /^timeOutEnd:(.*)/.exec(textOf(this.guideRow.cmd)) ?? [];
    if (Number(timeOut)) this.scheduleOnce(() => this.guideMgr.guideEnd(), Number(timeOut));
    const delay = Number(this.guideRow.delay);
    if (delay > 0) this.scheduleOnce(this.begin, delay / 1000);
    else this.begin();
  }

  private begin(): void {
    const { ui, type } = this.guideRow;
    this.executeCmd();
    this._checkShowMask();
    if (!textOf(ui) || type === StepType.talk) this.setGuideType();
    if (type !== StepType.talk) this.setGuideClick();
    this.guideMgr.awaitNext();
  }

  executeCmd(): void {
    const { stepState } = this.guideMgr;
    if (!stepState.isCommandDone) runCommand(SHOWN_STEP, this.guideRow);
    stepState.isCommandDone = true;
  }

  /** Darkens the screens, but for the rectangle that the step lights up, or for its target. */
  private _checkShowMask(): void {
    const { mask, key_area, ui } = this.guideRow;
    const [x, y, width, height, anchor] = key_area || [];
    if (mask !== 1) this.$ui._nodeMaskRoot.active = false;
    else if (height !== undefined) {
      this.lightUp(width, height);
      this.$ui._nodeMaskRoot.position = { x: fromEdge(x, anchor), y };
    } else {
      // The target is lit as soon as it is found.
      this.$ui._nodeMaskRoot.active = !textOf(ui);
      this.$ui._nodeMask.active = this.$ui._imgMask.active = false;
      this.$ui._imgDark.active = true;
    }
  }

  private lightUp(width: number, height: number): void {
    const { _nodeMaskRoot, _nodeMask, _imgMask, _imgDark } = this.$ui;
    _nodeMaskRoot.active = _nodeMask.active = _imgMask.active = true;
    _imgDark.active = false;
    _nodeMaskRoot.transform!.setSize(width, height);
  }

  private lightTarget({ x, y, width, height }: Rect): void {
    const { mask, key_area } = this.guideRow;
    if (mask !== 1 || (key_area && key_area.length > 0)) return;
    this.lightUp(width + 2 * LIGHT_MARGIN, height + 2 * LIGHT_MARGIN);
    this.$ui._nodeMaskRoot.worldPosition = { x: x + width / 2, y: y + height / 2 };
  }

  // ---- What is said

  setGuideType(): void {
    const { type, content } = this.guideRow;
    const isSpoken = textOf(content) !== '';
    this.$ui._nodeDialogue1.active = isSpoken && (type === StepType.guide || type === StepType.guideStaying);
    this.$ui._nodeDialogue2.active = isSpoken && type === StepType.talk;
    if (this.$ui._nodeDialogue1.active) this.showDialogue1();
    else if (this.$ui._nodeDialogue2.active) this.initDialogue2();
  }

  private showDialogue1(): void {
    const { text_pos, guide_role, content } = this.guideRow;
    const [x = 0, y = 0, anchor, side = 0] = text_pos || [];
    const [shown, hidden] = side === 0 ? 'LR' : 'RL';
    const { $ui } = this;
    $ui[`_guide${hidden}`].active = false;
    $ui[`_guide${shown}`].active = true;
    $ui._nodeDialogue1.position = { x: fromEdge(x, anchor), y };
    $ui[`_guideText${shown}`].$i18nLabel.init(content);
    const character = $ui[`_guideRole${shown}`];
    showCharacter(character, guide_role, { nero: [0.8, -118], unit: [0.3, -55] });
    enter(character, $ui[`_guideFrame${shown}`]);
  }

  private initDialogue2(): void {
    const rows = Invoke.Config.get('guide_talk')?.getRowsFromColName('talk', this.guideRow.content) ?? [];
    this.talk = rows.map((row) => row.getInfo());
    this.nextLine = 0;
    this.$ui._btnSkip.active = this.talk.length > 1;
    this.setDialogue2();
  }

  /** Shows the next line of the talk, or ends it after the last. */
  setDialogue2(): void {
    const line = this.talk[this.nextLine];
    if (!line) {
      this.targetUsed();
      return;
    }
    this.nextLine++;
    const isLeft = !line.pos;
    const [speaker, other] = isLeft ? 'LR' : 'RL';
    const { $ui } = this;
    $ui[`_talk${other}`].active = false;
    $ui[`_talk${speaker}`].active = true;
    $ui[`_next${speaker}`].active = this.nextLine < this.talk.length;
    const text = $ui[`_talkText${speaker}`];
    text.$i18nLabel.init(line.desc);
    $ui[`_minH${speaker}`].height = Math.max(0, TALK_HEIGHT - text.height);
    const character = $ui[`_hero${speaker}`];
    showCharacter(character, isLeft ? line.npc_spine_left : line.npc_spine_right, {
      nero: [1, -145],
      unit: [0.375, -70],
    });
    enter(character, $ui[`_talkFrame${speaker}`], isLeft ? -1 : 1);
  }

  _onNodeDialogue2TouchEnd(): void {
    this.setDialogue2();
  }

  _onBtnSkipTouchEnd(_node: Node, event: NodeTouchEvent): void {
    event.stop();
    this.targetUsed();
  }

  // ---- What it points at

  /** Looks for the targets until they are there. Meanwhile the player is free: the screen may still have to open. */
  private setGuideClick(): void {
    const { ui, nextCondition } = this.guideRow;
    this.unschedule(this._updateNodeClickSchedule);
    this.stopHandAnim();
    // With nothing to point at, a tap anywhere goes on, unless an event does.
    this.$ui._nodeClick.active = !textOf(ui) && !textOf(nextCondition);
    if (!textOf(ui)) return;
    this.attempts = 0;
    this.schedule(this._scheduleFindClickNode, SEARCH_INTERVAL);
    this._scheduleFindClickNode();
  }

  private _scheduleFindClickNode(): void {
    this.attempts++;
    const found = findTargets(this.guideRow);
    if (typeof found !== 'string') {
      this.findClickNodeAfter(found);
      return;
    }
    this.speak(false);
    if (this.attempts === LATE_ATTEMPT) logger.error('guide', `step ${this.guideRow.id} waits for ${found}`);
  }

  private findClickNodeAfter(nodes: readonly Node[]): void {
    this.nodeFingerList = nodes;
    this.unschedule(this._scheduleFindClickNode);
    if (nodes.length > 1 && !this.isDrag) logger.log('guide', `step ${this.guideRow.id} has several targets: no hand`);
    this.schedule(this._updateNodeClickSchedule);
    this._updateNodeClickSchedule();
  }

  /** Words about a target would only be in the way while it lies beneath another screen. */
  private speak(isWanted: boolean): void {
    if (isWanted === this.isSpeaking) return;
    this.isSpeaking = isWanted;
    if (isWanted) this.scheduleOnce(this.setGuideType, 0.1);
    else {
      this.unschedule(this.setGuideType);
      this.$ui._nodeDialogue1.active = false;
    }
  }

  private get isDrag(): boolean {
    return this.nodeFingerList.length === 2 && textOf(this.guideRow.cmd) === DRAG;
  }

  /** Keeps the finger on its target. While no target can be seen, the player is free to bring it back. */
  private _updateNodeClickSchedule(): void {
    const targets = this.nodeFingerList;
    if (targets.some((node) => !node.isValid)) {
      this.setGuideClick();
      return;
    }
    const shown = targets.filter(isInSight);
    const { _nodeClick, _nodeGuideClick, _handScale, _nodeMaskRoot } = this.$ui;
    _nodeClick.active = shown.length >= (this.isDrag ? 2 : 1);
    _nodeGuideClick.active = _nodeClick.active && (targets.length === 1 || this.isDrag);
    _nodeMaskRoot.active = this.guideRow.mask === 1 && _nodeClick.active;
    this.speak(_nodeClick.active);
    if (!_nodeGuideClick.active) return;
    const area = targets[0].transform!.worldRect;
    const { x, y, width, height } = area;
    this.lightTarget(area);
    _nodeGuideClick.worldPosition = { x: x + width / 2, y: y + height / 2 };
    _nodeGuideClick.transform!.setSize(width, height);
    const scale = Number(this.guideRow.finger_scale) || 1;
    _handScale.setScale(scale, scale, scale);
    if (this.isDrag) this.playHandAnimNode1ToNode2(targets[0], targets[1]);
    else this.playHandAnim();
  }

  private playHandAnim(): void {
    if (this.isHandMoving) return;
    this.isHandMoving = true;
    const { _hand, _handPoint, _handMovePoint, _nodeArrow } = this.$ui;
    _nodeArrow.active = _handMovePoint.active = false;
    _handPoint.active = true;
    _handPoint.opacity = 0;
    const pulse = tween(_handPoint).set({ opacity: 255, scaleX: 1, scaleY: 1 }).to(0.2, { opacity: 0, scale: 2 });
    tween(_hand)
      .set({ ...HAND_START, opacity: 0, scaleX: 1, scaleY: 1 })
      .to(0.3, { x: 0, y: 0, opacity: 255 })
      .to(0.2, { scale: 0.9 })
      .call(() => pulse.start())
      .to(0.2, { scale: 1 })
      .delay(0.3)
      .to(0.2, { opacity: 0 })
      .forever()
      .start();
  }

  /** Draws an arrow from the edge of the first target to the second, along which the hand moves. */
  private playHandAnimNode1ToNode2(from: Node, to: Node): void {
    if (this.isHandMoving) return;
    this.isHandMoving = true;
    const { _hand, _handPoint, _handMovePoint, _nodeArrow, _arrow } = this.$ui;
    const [start, end] = [from, to].map((node) => middleOf(node.transform!.worldRect));
    const way = { x: end.x - start.x, y: end.y - start.y };
    const { width, height } = from.transform!.worldRect;
    const radius = Math.hypot(width, height) / 2;
    const { scaleX: scale } = this.$ui._handScale;
    const handWay = { x: way.x / scale, y: way.y / scale };
    _handPoint.active = false;
    _nodeArrow.active = _handMovePoint.active = true;
    _nodeArrow.angle = ((Math.atan2(way.y, way.x) * 180) / Math.PI + 360) % 360;
    _arrow.x = radius;
    _arrow.width = Math.max(0, Math.hypot(way.x, way.y) - radius);
    _handMovePoint.position = handWay;
    tween(_hand)
      .set({ x: 0, y: 0, opacity: 0 })
      .to(0.2, { opacity: 255 })
      .delay(0.2)
      .to(0.8, handWay, 'sineInOut')
      .delay(0.2)
      .to(0.2, { opacity: 0 })
      .forever()
      .start();
  }

  private stopHandAnim(): void {
    this.isHandMoving = false;
    stopTweens(this.$ui._hand);
    this.$ui._nodeGuideClick.active = false;
  }

  // ---- Touches

  _onNodeClickTouchStart(_node: Node, event: NodeTouchEvent): void {
    const { touch } = event;
    this.touchStartNode = null;
    if (!textOf(this.guideRow.ui)) return;
    const candidates = this.isDrag ? this.nodeFingerList.slice(0, 1) : this.nodeFingerList;
    const target = candidates.find((node) => node.activeInHierarchy && this.isHit(node, touch.location));
    if (!target) return;
    passOn(event, target);
    if (this.isDrag || this.guideRow.move === 1) {
      this.touchStartNode = target;
      // No list around the target shall take the drag for its own.
      if (this.isDrag) touch.claim(this.$ui._nodeClick);
    } else {
      send(TouchType.End, event, target);
      this.targetUsed();
    }
  }

  _onNodeClickTouchMove(_node: Node, event: NodeTouchEvent): void {
    if (this.isDrag && this.touchStartNode) passOn(event, this.touchStartNode);
  }

  _onNodeClickTouchEnd(_node: Node, event: NodeTouchEvent): void {
    const { touch } = event;
    const target = this.touchStartNode;
    this.touchStartNode = null;
    if (!textOf(this.guideRow.ui)) this.targetUsed();
    if (!target?.isValid) return;
    const isDone = this.isDrag
      ? this.isHit(this.nodeFingerList[1], touch.location)
      : touch.distance <= STILL && this.isHit(target, touch.location);
    if (isDone) {
      passOn(event, target);
      this.targetUsed(this.guideRow.type === StepType.guideStaying && !this.isDrag);
    } else this.giveBack(event, target);
  }

  _onNodeClickTouchCancel(_node: Node, event: NodeTouchEvent): void {
    if (event.simulated) return;
    if (this.touchStartNode?.isValid) this.giveBack(event, this.touchStartNode);
    this.touchStartNode = null;
  }

  /** What a drag has taken along returns to where it was: the step begins there again. */
  private giveBack(event: NodeTouchEvent, target: Node): void {
    const { touch } = event;
    if (this.isDrag) touch.moveTo(touch.start, touch.windowStart);
    send(TouchType.Cancel, event, target);
  }

  private isHit(node: Node, point: Vec2): boolean {
    const { x, y, width, height } = node.transform!.worldRect;
    const margin = this.isDrag ? DRAG_MARGIN : 0;
    if (Math.abs(point.x - x - width / 2) > width / 2 - margin) return false;
    if (Math.abs(point.y - y - height / 2) > height / 2 - margin) return false;
    // Some targets are only a part of their rectangle.
    return this.isDrag || node.components.every((part) => part.letsTouch?.(point) !== false);
  }

  /**
   * The step has done its work: the guide goes on, at once or when the event comes that the step names. With that
   * event the target may have closed the overlay already.
   */
  @isComponentValid()
  private targetUsed(staysVisible = false): void {
    if (!staysVisible) {
      this.guideMgr.stepState.isTargetUsed = true;
      this.unschedule(this._updateNodeClickSchedule);
      this.stopHandAnim();
      this.$ui._nodeRoot.active = false;
    }
    if (!textOf(this.guideRow.nextCondition)) this.nextGuide();
  }

  /** What the target was to bring hasn't come: the step still waits for it. */
  private pointAgain(): void {
    const { stepState } = this.guideMgr;
    if (!stepState.isTargetUsed) return;
    stepState.isTargetUsed = false;
    this.$ui._nodeRoot.active = true;
    this.setGuideClick();
  }

  nextGuide(): void {
    this.guideMgr.nextRow();
  }
}

/** An x that counts from the middle (0), the left edge (1) or the right edge of the window (2). */
const fromEdge = (x: number, anchor = 0): number =>
  anchor === 1 ? x - view.width / 2 : anchor === 2 ? view.width / 2 - x : x;

const middleOf = ({ x, y, width, height }: Rect): Vec2 => ({ x: x + width / 2, y: y + height / 2 });

/** Sends the player's own touch on, marked. */
function passOn(event: NodeTouchEvent, target: Node): void {
  target.dispatch(Object.assign(event, { simulate_click: true, guideClick: true }));
  // What lies beneath the overlay must not get the touch twice.
  event.through = false;
}

function send(type: TouchType, { touches, touch, bubbles }: NodeTouchEvent, target: Node): void {
  const event = makeTouchEvent(type, touches, bubbles);
  event.touch = touch;
  target.dispatch(event);
}
