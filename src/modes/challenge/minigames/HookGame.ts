import { pull } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { instantiate, type Node, type NodeData, type NodeTouchEvent, type Vec2 } from '@/engine';
import { Confirm } from '@/ui/overlays/Confirm';
import { FullScreen } from '@/ui/screens/FullScreen';
import { PopupManager } from '@/ui/screens/PopupManager';
import { DriftingOre } from './DriftingOre';
import { HookLine } from './HookLine';
import { type JoinRect, type OreField, REACH } from './OreField';

const COUNTDOWN = 3;
const REST_LENGTH = 50;
/** How near an ore must come to the hook, beside its own radius. */
const HOOK_R = 24;
/** How far outside the window ores come in. */
const OUTSIDE = 128;
/** Seconds for the way back of a line that has reached its end. */
const BACK = 0.4;
const SECOND = 1000;

/**
 * The base of games in which a hook catches ores that drift by: touch the field to fire it. The screen ends with
 * `getReward`, once, whatever has ended the game.
 *
 *     class MinerPrefab extends HookGame {
 *       protected readonly field = MinerMgr.getInstance();
 *       protected pulledIn(ore: DriftingOre) { this.addScore(ore.row.value); super.pulledIn(ore); }
 *       protected getReward() { … }
 *     }
 */
export abstract class HookGame<Ore extends DriftingOre = DriftingOre> extends FullScreen {
  static readonly settings = ['pfbOre'];
  /** One ore, with the component that it moves by. */
  pfbOre: NodeData | null = null;

  protected abstract readonly field: OreField;
  /** In the order of their coming. */
  protected readonly nodeOreList: Ore[] = [];
  protected line!: HookLine;
  protected hook: 'idle' | 'out' | 'back' = 'idle';
  protected hookHitOre: Ore | null = null;
  protected isPlaying = false;
  protected isOver = false;

  private joinOreIdList: number[] = [];
  private startTime = COUNTDOWN;
  private startServerTime = 0;
  /** The player is asked whether to leave; the game goes on meanwhile. */
  private isAsking = false;
  private isCovered = false;

  start(): void {
    const { _line, _hook, _labTime } = this.$ui;
    this.line = new HookLine(_line, _hook, REST_LENGTH);
    this.generateInitialOre();
    this.scheduleStart();
    PopupManager.getInstance().holdWhileOpen(this.node);
    _labTime.active = this.field.timeLimit > 0;
    if (_labTime.active) this.scheduleLevelTime();
  }

  onOpacityByFullScreen(opacity: number): void {
    this.isCovered = opacity === 0;
  }

  update(seconds: number): void {
    if (this.isCovered) return;
    for (const ore of this.nodeOreList) ore.step(seconds);
    this.line.step(seconds);
    if (this.isPlaying) {
      this.checkHookOutScene();
      this.checkHit();
    }
    this.updateHitOrePos();
  }

  // ---- What sets one game apart from others

  protected abstract getReward(): void;

  protected canCatch(_ore: Ore): boolean {
    return true;
  }

  /** The ore has left the field; the next one comes in. */
  protected pulledIn(_ore: Ore): void {
    this.generateJoinOre();
  }

  protected cameBackEmpty(): void {}

  // ---- From the countdown to the end

  private scheduleStart(): void {
    this.$ui._labStart.$Label.string = `${COUNTDOWN}`;
    this.schedule(this.countDown, 1, COUNTDOWN + 1);
  }

  private readonly countDown = (): void => {
    this.startTime--;
    this.$ui._labStart.$Label.string = this.startTime < 0 ? '' : `${this.startTime}`;
    if (this.startTime === 0) this.startGame();
  };

  protected startGame(): void {
    this.isPlaying = true;
    this.startServerTime = Invoke.userData.getServerTime();
    for (const ore of this.nodeOreList) ore.startAction(ore.node, ore.node.angle);
  }

  private scheduleLevelTime(): void {
    this.schedule(this.showTime, 1);
    this.showTime();
  }

  private readonly showTime = (): void => {
    const passed = this.isPlaying ? Invoke.userData.getServerTime() - this.startServerTime : 0;
    const left = this.field.timeLimit * SECOND - passed;
    this.$ui._labTime.$Label.string = TimeTool.getStrmmss(left);
    if (left <= 0) this.endGame();
  };

  protected endGame(): void {
    if (this.isOver) return;
    this.isOver = true;
    this.isPlaying = false;
    this.unschedule(this.countDown);
    this.unschedule(this.showTime);
    this.$ui._labStart.$Label.string = '';
    if (!this.isAsking) this.getReward();
  }

  /** After the end only a failed report keeps the screen open. */
  _onBtnBackTouchEnd(): void {
    if (this.isOver) {
      this.getReward();
      return;
    }
    this.isAsking = true;
    const [stay, leave] = [false, true].map((isLeaving) => () => this.answer(isLeaving));
    Confirm.show({ strTip: '9_hunt_124', cbClickL: stay, cbClickR: leave });
  }

  private answer(isLeaving: boolean): void {
    if (!this.isValid) return;
    this.isAsking = false;
    if (this.isOver) this.getReward();
    else if (isLeaving) this.endGame();
  }

  // ---- The hook

  _onFieldTouchStart(_node: Node, { touch }: NodeTouchEvent): void {
    if (this.isPlaying && this.hook === 'idle') this.hookToDest(touch.location);
  }

  private hookToDest(touched: Vec2): void {
    const { _hookRoot, _lineHolder } = this.$ui;
    _lineHolder.angle = this.field.getAngleByTwoPos({ x: 0, y: 0 }, _hookRoot.toLocal(touched));
    this.hook = 'out';
    this.line.moveTo(REACH, this.field.clawShootSpeed, () => this.pullBack((REACH - REST_LENGTH) / BACK));
  }

  /** Whatever hangs on it comes along. */
  protected pullBack(speed: number): void {
    this.hook = 'back';
    this.line.moveTo(REST_LENGTH, speed, () => this.cameBack());
  }

  private cameBack(): void {
    this.hook = 'idle';
    const ore = this.hookHitOre;
    if (!ore) {
      this.cameBackEmpty();
      return;
    }
    this.hookHitOre = null;
    pull(this.nodeOreList, [ore]);
    this.pulledIn(ore);
    ore.node.destroy();
  }

  /** Where the hook is on the field. */
  private get hookPosition(): Vec2 {
    return this.$ui._oreLayer.toLocal(this.$ui._hook.worldPosition);
  }

  private checkHookOutScene(): void {
    if (this.hook === 'out' && this.field.isOutSceneRect(this.hookPosition)) this.pullBack(this.field.clawShootSpeed);
  }

  private checkHit(): void {
    if (this.hook === 'idle' || this.hookHitOre) return;
    const { x, y } = this.hookPosition;
    const ore = this.nodeOreList.find(
      (near) => Math.hypot(near.node.x - x, near.node.y - y) <= HOOK_R + near.getOreR() && this.canCatch(near),
    );
    if (!ore) return;
    ore.stopAction();
    this.hookHitOre = ore;
    this.pullBack(ore.row.pull_speed);
  }

  private updateHitOrePos(): void {
    if (this.hookHitOre) this.hookHitOre.node.position = this.hookPosition;
  }

  // ---- The ores

  private addOre(oreId: number, bJoinRoe: boolean, { x, y }: Vec2): Ore {
    const node = instantiate(this.pfbOre!);
    const ore = node.getComponent(DriftingOre) as Ore;
    ore.setData({ oreId, bJoinRoe });
    node.setPosition(x, y);
    this.$ui._oreLayer.addChild(node);
    this.nodeOreList.push(ore);
    return ore;
  }

  /** They lie still until the game starts. */
  protected generateInitialOre(): void {
    const cells = this.field.getRectList();
    for (const [i, id] of this.field.getInitialOreIdList().entries()) {
      const place = this.field.randPositionByRect(cells[i % cells.length]);
      this.addOre(id, false, place).node.angle = Math.random() * 360;
    }
  }

  protected generateJoinOre(): void {
    if (this.joinOreIdList.length === 0) this.joinOreIdList = this.field.getJoinOreIdList();
    const id = this.joinOreIdList.shift();
    if (id === undefined) return;
    const entry = this.findJoinRectInfo();
    const beside = ({ joinRect }: JoinRect): Vec2 => {
      const { x, y } = this.field.randPositionByRect(joinRect);
      return { x: x + (entry.i === 0 ? -OUTSIDE : OUTSIDE), y };
    };
    const [from, to] = [beside(entry), beside(this.field.randJoinOreEndRectInfo(entry))];
    this.addOre(id, true, from).startAction(from, this.field.getAngleByTwoPos(from, to));
  }

  /** Not where all ores are already. */
  private findJoinRectInfo(): JoinRect {
    const entries = this.field.getJoinRectInfoList();
    const holdsAll = ({ joinRect: { x, y, width, height } }: JoinRect): boolean =>
      this.nodeOreList.every(({ node }) => node.x >= x && node.x <= x + width && node.y >= y && node.y <= y + height);
    return entries.find((entry) => !holdsAll(entry)) ?? entries[0];
  }
}
