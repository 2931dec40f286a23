/*
 * Repeats the animation of a missile's skeleton while other code moves the node. Data and start
 * may come in either order: the later one sets off the loading, and the animation begins once that
 * is over. When the battle pauses or resumes, the tweens of the missile do too.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { component, type Skeleton, vec3 } from '@/engine';
import { pauseTweens, resumeTweens } from '@/engine/tween';
import type { MissileRow } from '../battleTables';
import { EFFECT_PATH, SpineView } from './SpineView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dMissile: battle3dMissile;
  }
}

export interface MissileLook {
  missileCfg: MissileRow;
  /** The animation that repeats as long as it flies. */
  skillName: string;
}

/** Missiles of this kind lie flat in the air. */
const FLAT = 4;

/** A missile that whoever fires it moves: `missile.setData({ missileCfg, skillName: 'skill0' })`. */
@component('battle3dMissile')
export class battle3dMissile extends SpineView {
  data: MissileLook | null = null;
  protected readonly logName = 'battle3dMissile';

  get skeleton(): Skeleton {
    return this.$ui._spineMissile.$Skeleton;
  }

  protected get owner(): string {
    return `spinePath=${EFFECT_PATH}${this.data?.missileCfg.res}`;
  }

  setData(data: MissileLook): void {
    this.data = data;
    if (this.isStarted) this.playMissile();
  }

  start(): void {
    EventManager.Event.on(EventKeyEnum.battle_pause, this.onEventBattlePause, this);
    EventManager.Event.on(EventKeyEnum.battle_resume, this.onEventBattleResume, this);
    // The flight type is looked at only here, so data set after the start changes the skeleton but
    // not the tilt.
    if (this.data?.missileCfg.flyType === FLAT) this.$ui._content.rotation = vec3(-90, 0, 0);
    this.playMissile();
  }

  private playMissile(): void {
    if (!this.data) return;
    const { missileCfg, skillName } = this.data;
    // Needs no `cbEnd`: nobody waits for a loop, and if the animation is missing, `begin` just
    // logs it.
    this.loadSpine(EFFECT_PATH + missileCfg.res, () => this.begin({ animName: skillName, loop: true }));
  }

  private onEventBattlePause(): void {
    // This stops just the tweens of these two nodes; the skeleton's own animation isn't touched
    // here.
    for (const node of [this.node, this.$ui._spineMissile]) pauseTweens(node);
  }

  private onEventBattleResume(): void {
    for (const node of [this.node, this.$ui._spineMissile]) resumeTweens(node);
  }
}
