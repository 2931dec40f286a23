/*
 * Drives one hero or monster by a state machine that the manager ticks. The conditions in
 * configure choose the state, and the update of that state asks the manager for a path, a free
 * cell or an enemy and starts a tween or a strike. Strikes run beside the machine as actions,
 * which the manager steps after it has ticked the figures. The flags isMove and isAttack tie these
 * together: they are set at the start, cleared at the end, and block a second start in between.
 * init has to come before the first updateLogic, since it supplies the manager and builds the
 * machine.
 */
import { randomInt } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { cloneNode, component, Node, Skeleton, type Vec2 } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { UIHelper } from '@/ui/UIHelper';
import { ActionManager, BaseAction } from './actions';
import type { agentManager, Cell } from './agentManager';
import { Fsm } from './Fsm';

declare module '@/engine/core/node' {
  interface Node {
    readonly $LiveObject: LiveObject;
  }
}

export enum BaseFSMEnum {
  Idle = 0,
  Move = 1,
  Attack = 2,
  TeamMove = 3,
}
const { Idle, Move, Attack, TeamMove } = BaseFSMEnum;

const FOLDER = '$bundleRes/public/adventureMap/';
const HERO = `${FOLDER}heroSpine/sd_asta`;
const MONSTER = `${FOLDER}monsterSpine/monster_0001`;
const RACES = 5;

/** Seconds for a cell, and between those who follow each other. */
const MOVE_TIME = 0.5;
const TEAM_INTERVAL = 0.35;
const MAX_HP = 300;
/** In cells: how near a fight begins, and how near it goes on. */
const ATTACK_DISTANCE = 2;
const STRIKE_DISTANCE = 1;
const FADE = 0.5;
const EFFECT_SCALE = 0.3;

/** Logic steps from a strike to its hit, and to the next one. */
const HIT_AFTER = 4;
const NEXT_AFTER = 14;

/** A strike: it flies, hits whoever is still the enemy then, and takes its time. */
class Strike extends BaseAction {
  /**
   * The manager steps actions right after the figures, so a new strike counts 1 in the tick that
   * began it. With ticks of 0.1 seconds the hit falls 0.3 seconds later, and the next strike can
   * begin 1.4 seconds after this one.
   */
  private steps = 0;

  constructor(
    private readonly hit: () => void,
    private readonly ended: () => void,
  ) {
    super();
  }

  updateLogic(): void {
    this.steps++;
    if (this.steps === HIT_AFTER) this.hit();
    if (this.steps < NEXT_AFTER) return;
    // The list drops the strike only at the end of its step, so switching it off here is enough
    // and leaves the running loop intact.
    this.enable = false;
    this.ended();
  }
}

/** A figure on a map of cells. A team follows its leader to the monsters, and fights them cell by cell. */
@component('LiveObject')
export class LiveObject extends Diza {
  id = 0;
  lockedAttackUnit: LiveObject | null = null;
  /** Where it is going. */
  nextCell: Cell | null = null;
  readonly actions = new ActionManager();
  readonly fsm = new Fsm();
  private isHero = false;
  private manager!: agentManager;
  /** Where strikes are seen. */
  private effects!: Node;
  private isMove = false;
  private isAttack = false;
  private curHp = MAX_HP;
  /** Of the leader: the way to the monsters, the next cell, and when it is reached. */
  private path: Cell[] = [];
  private targetTiledPos: Cell | null = null;
  /**
   * In milliseconds of server time; the followers read it from the leader to work out their own
   * arrival.
   */
  private arriveServerTime = 0;

  init(manager: agentManager, effects: Node, isHero: boolean, id: number): void {
    this.manager = manager;
    this.effects = effects;
    this.isHero = isHero;
    this.id = id;
    const { _spine, _txtMark, _imgRace, _progressBarHP1 } = this.$ui;
    _txtMark.$Label.string = String(id);
    _imgRace.active = !isHero;
    _progressBarHP1.$ProgressBar.progress = 1;
    // The upper bound of randomInt is exclusive, so this picks 1 to 5.
    if (!isHero)
      Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/race/${randomInt(1, RACES + 1)}`, _imgRace.$Sprite);
    Invoke.Loader.loadSpineSkeleton(isHero ? HERO : MONSTER, _spine.$Skeleton);
    _spine.$Skeleton.setAnimation(0, 'zm_run', true);
    // The conditions capture the manager, so it must be set by now, and the states must be
    // configured before the machine starts.
    this.configure();
    this.fsm.start(Idle);
  }

  updateLogic(): void {
    this.fsm.tick(true);
  }

  get currentTiledPos(): Cell {
    return this.manager.getTiledPos(this.node);
  }

  // ---- Decisions

  private configure(): void {
    const { fsm, manager } = this;
    // Without a leader this is false for every state, so the followers stay idle.
    const leaderIs = (state: BaseFSMEnum) => manager.getLeader()?.fsm.getCurrentStateIdentifier() === state;
    const isLeader = () => manager.getLeader() === this;
    const when = (from: BaseFSMEnum, to: BaseFSMEnum, condition: () => boolean) =>
      void fsm.configTransitionInfo(from, to).SetTransition(condition, true);

    if (this.isHero) {
      // Out of Idle only the leader judges by its own sight; the others copy its state, which
      // keeps the team together.
      when(Idle, TeamMove, () => (isLeader() ? !manager.seesMonster(this) : leaderIs(TeamMove)));
      when(TeamMove, Idle, () => manager.monsters.length === 0);
      when(TeamMove, Move, () => manager.seesMonster(this));
    }
    when(Idle, Move, () => (isLeader() ? manager.seesMonster(this) : leaderIs(Move)));
    when(Move, Idle, () => this.isIdle());
    when(Move, Attack, () => this.isWithin(ATTACK_DISTANCE) && manager.posIsEmpty(this));
    when(Attack, Idle, () => this.isIdle());
    // A running strike holds the figure in Attack. A hero two cells away may enter Attack and
    // strike once; when that strike ends, 2 is more than STRIKE_DISTANCE, so it goes back to Move
    // and closes in.
    when(Attack, Move, () => !this.isAttack && !(this.isWithin(STRIKE_DISTANCE) && manager.posIsEmpty(this)));

    // A change of state may come in the middle of a cell. Clearing isMove allows a new step at
    // once, and clearing the path forces a new search, as the old way may start somewhere else.
    const setOut = (): void => {
      this.isMove = false;
      this.path = [];
      this.pausedAni(false);
    };
    fsm
      .configStateInfo(TeamMove)
      .AddOnEnter(setOut)
      .AddOnUpdate(() => this.followTeam());
    fsm
      .configStateInfo(Move)
      .AddOnEnter(setOut)
      .AddOnUpdate(() => this.approach());
    fsm
      .configStateInfo(Attack)
      .AddOnEnter(() => this.stand())
      .AddOnUpdate(() => this.strike());
  }

  private isIdle(): boolean {
    // After a kill the enemy is gone at once, but the hero turns idle only when its strike has run
    // out.
    return !this.isAttack && (this.manager.monsters.length === 0 || !this.lockedAttackUnit);
  }

  /** The enemy stands so near, but not on the same cell. */
  private isWithin(distance: number): boolean {
    const [dx, dy] = this.cellsToEnemy();
    // Each axis counts by itself, so a diagonal neighbour is at distance 1, and an enemy 2 across
    // and 1 down is within 2 but not within 1. Without an enemy both are 0, which gives false.
    return dx + dy !== 0 && dx <= distance && dy <= distance;
  }

  private cellsToEnemy(): [dx: number, dy: number] {
    if (!this.lockedAttackUnit) return [0, 0];
    const [own, other] = [this.currentTiledPos, this.lockedAttackUnit.currentTiledPos];
    return [Math.abs(other.x - own.x), Math.abs(other.y - own.y)];
  }

  // ---- On the way

  /** The leader takes cell by cell towards the first monster; the others come after, one behind the other. */
  private followTeam(): void {
    const { manager } = this;
    const leader = manager.getLeader();
    if (this.isMove || !leader) return;
    const now = Invoke.userData.getServerTime();
    if (leader !== this) {
      const place = manager.heroes.indexOf(this);
      // A follower heads for the leader's current cell and arrives 0.35 seconds later per place.
      // If the leader has just set out, the hero at index 2 takes 0.5 + 0.7 = 1.2 seconds. Time
      // already past makes the sum shrink, hence the floor of 0.
      const seconds = (leader.arriveServerTime - now) / 1000 + TEAM_INTERVAL * place;
      if (leader.targetTiledPos) this.step(leader.targetTiledPos, Math.max(0, seconds));
      return;
    }
    const [monster] = manager.monsters;
    if (!monster) return;
    // The way is searched once and used up cell by cell. If none is found, the target becomes
    // null, the followers get no new step either, and the next tick searches again.
    if (this.path.length === 0) this.path = manager.getSearch(this.currentTiledPos, monster.currentTiledPos);
    this.targetTiledPos = this.path.shift() ?? null;
    if (!this.targetTiledPos) return;
    this.arriveServerTime = now + MOVE_TIME * 1000;
    this.step(this.targetTiledPos, MOVE_TIME);
  }

  /** Takes a cell towards the enemy, or to a free one beside it. */
  private approach(): void {
    if (this.isMove) return;
    const { manager } = this;
    // This locks enemies for all figures that have none, not just for this one.
    if (!this.lockedAttackUnit) manager.lockAttackUnit();
    const enemy = this.lockedAttackUnit;
    if (!enemy) return;
    const [dx, dy] = this.cellsToEnemy();
    const isNear = dx <= ATTACK_DISTANCE && dy <= ATTACK_DISTANCE;
    // From afar the enemy's own cell is the goal. Close by it must be a neighbouring cell that
    // nobody stands on or heads for; if there is none, the figure waits for the next tick.
    const goal = isNear ? manager.getAroundNearestEmpty(enemy, this) : enemy.currentTiledPos;
    // Only the first cell is used, since the enemy and the free cells may have changed by the next
    // one.
    const [next] = goal ? manager.getSearch(this.currentTiledPos, goal) : [];
    if (next) this.step(next, MOVE_TIME);
  }

  private step(cell: Cell, seconds: number): void {
    const { node } = this;
    const { x, y } = this.manager.getMapPos(cell);
    this.setAniState({ x, y });
    // An older tween would pull the node elsewhere and clear isMove too early.
    stopTweens(node);
    this.isMove = true;
    // The manager reads this to keep others from choosing the same cell.
    this.nextCell = cell;
    tween(node)
      .to(seconds, { x, y })
      .call(() => {
        this.isMove = false;
        this.nextCell = null;
      })
      .start();
  }

  /** Looks towards a place: up, down or sideways. */
  private setAniState({ x, y }: Vec2): void {
    const { _spine } = this.$ui;
    // Rounding keeps tiny offsets from counting as a direction.
    const [dx, dy] = [Math.sign(Math.round(x - this.node.x)), Math.sign(Math.round(y - this.node.y))];
    // Up and to the right gives dy 1 and dx 1, so "bcm_run"; straight down gives "zm_run", and so
    // does no movement at all. Left uses the same animations, mirrored by scaleX.
    const way = ['z', '', 'b'][dy + 1] + (dx ? 'c' : '');
    const animation = `${way || 'z'}m_run`;
    // Setting the same animation again would restart the run at every cell.
    if (_spine.$Skeleton.animation !== animation) _spine.$Skeleton.setAnimation(0, animation, true);
    _spine.scaleX = Math.abs(_spine.scaleX) * (dx < 0 ? -1 : 1);
    this.pausedAni(false);
  }

  private pausedAni(isPaused: boolean): void {
    this.$ui._spine.$Skeleton.paused = isPaused;
  }

  // ---- Fighting

  private stand(): void {
    stopTweens(this.node);
    this.isMove = false;
    this.nextCell = null;
    if (this.lockedAttackUnit) this.setAniState(this.lockedAttackUnit.node);
    // Has to come last, because setAniState lets the animation run again.
    this.pausedAni(true);
  }

  /** Monsters only stand their ground. */
  private strike(): void {
    const enemy = this.lockedAttackUnit;
    if (!this.isHero || this.isAttack || !enemy) return;
    this.isAttack = true;
    const { x, y } = enemy.node;
    this.addAtkEffectSpine('0011_mxgj', this.node, { x, y });
    const hit = (): void => {
      // Another hero may have killed the enemy since the strike began; then this one ends without
      // a hit. If a new enemy has been locked meanwhile, that one is hurt, while the effect still
      // shows at the old place.
      if (!this.lockedAttackUnit) return;
      this.addAtkEffectSpine('0012_mxgwsj', { x, y });
      // Gives even numbers from 100 to 198, so 300 points last two or three hits. The critical
      // flag changes only how the number looks.
      this.lockedAttackUnit.hurt(2 * randomInt(50, 100), Math.random() < 0.5);
    };
    this.actions.addAction(
      new Strike(hit, () => {
        this.isAttack = false;
      }),
    );
  }

  private addAtkEffectSpine(name: string, { x, y }: Vec2, facing?: Vec2): void {
    const node = new Node(name);
    const skeleton = node.addComponent(Skeleton);
    this.effects.addChild(node);
    node.setPosition(x, y, 0);
    node.setScale(facing && facing.x <= x ? -EFFECT_SCALE : EFFECT_SCALE, EFFECT_SCALE, 1);
    Invoke.Loader.loadSpineSkeleton(`spine/uiSpine/${name}`, skeleton);
    skeleton.setAnimation(0, 'run')!.onComplete = () => node.destroy();
    UIHelper.playAudioById(musicType.ui_idle_hero_atk);
  }

  private hurt(damage: number, isCritical: boolean): void {
    this.curHp -= damage;
    this.$ui._progressBarHP1.$ProgressBar.progress = Math.max(0, this.curHp / MAX_HP);
    this.showDamage(damage, isCritical);
    // Heroes are not in this list and so cannot die, and a monster leaves it on its first death,
    // so dieAction runs once.
    if (this.curHp <= 0 && this.manager.monsters.includes(this)) this.dieAction();
  }

  private showDamage(damage: number, isCritical: boolean): void {
    const { _nodeHp, _normalHurt, _critHurt } = this.$ui;
    const number = cloneNode(isCritical ? _critHurt : _normalHurt);
    const size = isCritical ? 1.5 : 1;
    _nodeHp.addChild(number);
    number.active = true;
    number.$Label.string = `-${damage}`;
    number.setScale(0.9 * size, 0.9 * size, 1);
    tween(number)
      .to(0.05, { y: 30, scale: 1 })
      .to(0.313, { x: 100 * size, scale: 0.3 * size })
      .to(0.622, { x: 150 * size, y: -20 })
      .call(() => number.destroy())
      .start();
    // Runs beside the movement and ends at 0.94 seconds, just before the number is destroyed at
    // 0.985.
    tween(number).delay(0.72).to(0.22, { opacity: 0 }).start();
  }

  private dieAction(): void {
    const { node } = this;
    // Removal comes before the fade: the figure is no longer ticked, so no step can stop the
    // tween, and the heroes are free to take another enemy.
    this.manager.remove(this);
    stopTweens(node);
    tween(node)
      .to(FADE, { opacity: 0 })
      .call(() => {
        // The position has to be read before the node is destroyed.
        Invoke.Event.emit(EventKeyEnum.adventureFly, node.worldPosition);
        node.destroy();
      })
      .start();
  }
}
