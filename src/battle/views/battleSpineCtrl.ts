import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Component, component } from '@/engine';
import { BattleData } from '../BattleData';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleSpineCtrl: battleSpineCtrl;
  }
}

/** Has the skeleton beside it play at the speed of the battle. Units hold still while a skill fills the screen. */
@component('battleSpineCtrl')
export class battleSpineCtrl extends Component {
  private isHeroSpine = false;
  private isHeroSpineStop = false;

  /** It is a unit's. */
  setHeroSpine(): void {
    this.isHeroSpine = true;
  }

  onLoad(): void {
    const { Event: events } = EventManager;
    events.on(Event.battle_timeScale, this.keepPace, this);
    events.on(Event.battle_stop_skill, () => this.hold(true), this);
    events.on(Event.battle_play_skill, () => this.hold(false), this);
    this.keepPace();
  }

  onDestroy(): void {
    EventManager.Event.removeAll(this);
  }

  private hold(isHeld: boolean): void {
    this.isHeroSpineStop = this.isHeroSpine && isHeld;
    this.keepPace();
  }

  private keepPace(): void {
    this.node.$Skeleton.timeScale = this.isHeroSpineStop ? BattleData.timeScaleStop : BattleData.timeScale;
  }
}
