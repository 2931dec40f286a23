import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { instantiate, type Node, type NodeData, type Vec3 } from '@/engine';
import { BattleData } from '../BattleData';
import type { BattleUnitData } from '../BattleInfo';
import type { MissileRow } from '../battleTables';
import type { Done, EffectSpineInfo, OnEnd, OnEvent } from '../play/roles';
import type { battle3dSpine } from './battle3dSpine';
import { EFFECT_PATH, type PlayAnimInfo, SpineView, UNIT_PATH } from './SpineView';
import { effectScale } from './unitTables';

const MUZZLE = { x: 50, y: 170 };

/**
 * Somebody who acts in a battle: a figure that shows effects and fires missiles. What is asked of it before the figure
 * is there, or while the battle is held, comes later; only the latest counts.
 */
export abstract class ActorView extends SpineView {
  heroData: BattleUnitData | null = null;
  /** The prefab of effects, written out in place. */
  battle3dSpine: NodeData | null = null;
  cbSpineLoadSucc: Done | null = null;
  lastLoadSpinePath = '';
  pausedPlayAnimInfo: PlayAnimInfo | null = null;

  abstract playAnimation(animName: string, loop: boolean, cbEvent?: OnEvent | null, cbEnd?: OnEnd | null): void;

  protected get owner(): string {
    return `heroId=${this.heroData?.heroId}`;
  }

  onLoad(): void {
    super.onLoad();
    this.skeleton.node.$battleSpineCtrl.setHeroSpine();
    EventManager.Event.on(EventKeyEnum.battle_resume, this.onEventBattleResume, this);
  }

  // ---- The figure

  /** Called whenever the figure is there, also when it was before. */
  setSpineLoadSuccCb(loaded: Done | null): void {
    this.cbSpineLoadSucc = loaded;
  }

  /** `ready` is called only if it isn't there already. */
  protected loadFigure(name: string, ready: Done): void {
    if (UNIT_PATH + name === this.lastLoadSpinePath) {
      // Not yet: the caller still has to say whom to tell.
      queueMicrotask(() => this.isValid && this.cbSpineLoadSucc?.());
      return;
    }
    this.showFigure(name, () => {
      ready();
      this.cbSpineLoadSucc?.();
    });
  }

  protected showFigure(name: string, ready: Done): void {
    const path = UNIT_PATH + name;
    this.loadSpine(path, () => {
      this.lastLoadSpinePath = path;
      ready();
    });
  }

  /** Keeps what can't be played yet. */
  protected mustWait(wish: PlayAnimInfo): boolean {
    if (BattleData.bPause) this.pausedPlayAnimInfo = wish;
    else if (!this.isLoadSpineSkeleton) this.waitingPlayAnimInfo = wish;
    else return false;
    return true;
  }

  /** Plays what has waited for the figure; false if nothing has. */
  protected playWaiting(): boolean {
    const wish = this.waitingPlayAnimInfo;
    this.waitingPlayAnimInfo = null;
    if (wish) this.replay(wish);
    return wish !== null;
  }

  @isComponentValid()
  onEventBattleResume(): void {
    const wish = this.pausedPlayAnimInfo;
    this.pausedPlayAnimInfo = null;
    if (wish) this.replay(wish);
  }

  protected replay({ animName, loop, cbEvent, cbEnd }: PlayAnimInfo): void {
    this.playAnimation(animName, loop, cbEvent, cbEnd);
  }

  // ---- Effects

  /** An effect on the figure; it faces the other way when an enemy causes it. */
  playAttackEffect(info: EffectSpineInfo, isSameTeam: boolean, cbEvent?: OnEvent | null, cbEnd?: OnEnd | null): void {
    const { _nodeAtk, _nodeAtkB } = this.$ui;
    this.playEffect(info.down ? _nodeAtkB : _nodeAtk, info, isSameTeam, cbEvent, cbEnd);
  }

  protected playEffect(
    parent: Node,
    { spineName, animName }: EffectSpineInfo,
    isSameTeam: boolean,
    cbEvent?: OnEvent | null,
    cbEnd?: OnEnd | null,
  ): void {
    const effect = this.newEffect(parent);
    const { node } = effect;
    const scale = effectScale(spineName) * Math.abs(node.scaleX);
    node.setScale(this.heroData && !isSameTeam ? -scale : scale, scale, scale);
    effect.setData({ spinePath: EFFECT_PATH + spineName });
    effect.playAnimation(animName, false, cbEvent, (entry) => {
      cbEnd?.(entry);
      node.destroy();
    });
  }

  protected newEffect(parent: Node): battle3dSpine {
    const node = instantiate(this.battle3dSpine!);
    parent.addChild(node);
    return node.$battle3dSpine;
  }

  // ---- Missiles

  /** Has the next missile leave where its table says. */
  setMuzzlePos({ id, muzzle, offset }: MissileRow): void {
    const { x, y } = this.muzzlePoint(id, muzzle);
    const [dx, dy, ...more] = (offset ?? '').split(',').map(Number.parseFloat);
    const isMoved = dy !== undefined && more.length === 0;
    this.placeMuzzle(x + (isMoved ? dx || 0 : 0), y + (isMoved ? dy || 0 : 0));
  }

  getMuzzleWorldPos(): Vec3 {
    return this.$ui._nodeMuzzle.worldPosition;
  }

  protected resetMuzzle(): void {
    this.placeMuzzle(MUZZLE.x, MUZZLE.y);
  }

  private placeMuzzle(x: number, y: number): void {
    this.$ui._nodeMuzzle.setPosition(this.heroData?.teamId === 2 ? -x : x, y, 0);
  }

  private muzzlePoint(missileId: number, name: string): { x: number; y: number } {
    const bone = name ? this.skeleton.findBone(name) : null;
    if (bone) return { x: bone.worldX, y: bone.worldY };
    const whose = name ? `${this.owner} has no bone "${name}"` : `missile ${missileId} names no bone`;
    logger.error(this, `mechaPrefab.setMuzzlePos() ${whose}`);
    return MUZZLE;
  }
}
