import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { BattleData } from '../BattleData';
import { run } from '../play/pace';

/** Where an effect that fills the screen plays. */
enum PlayLayer {
  behindUnits = 2,
  overAll = 3,
}

export interface MaskSpine {
  spinePath: string;
  animName: string;
  playLayer: number;
  bFlip: boolean;
}

const DARK = 170;

/** Darkens the field behind the units while one of them shows what it can, and plays the effects that go with it. */
@component('battle3dMask')
export class battle3dMask extends Diza {
  start(): void {
    const { Event: events } = Invoke;
    this.$ui._dark.opacity = 0;
    events.on(Event.battle3dMask_fadeInMask, (seconds) => this.fade(seconds, DARK), this);
    events.on(Event.battle3dMask_fadeOutMask, (seconds) => this.fade(seconds, 0), this);
    events.on(Event.battle3dMask_PlaySpine, this.playSpine, this);
    events.on(Event.battle_timeScale, this.keepPace, this);
  }

  private fade(seconds: number, opacity: number): void {
    const { _dark } = this.$ui;
    if (_dark.opacity !== opacity) run(tween(_dark).to(seconds, { opacity }));
  }

  private keepPace(): void {
    const { _effectsBehind, _effectsOver } = this.$ui;
    for (const holder of [_effectsBehind, _effectsOver]) holder.$Skeleton.timeScale = BattleData.timeScale;
  }

  private playSpine({ spinePath, animName, playLayer, bFlip }: MaskSpine): void {
    const { _effectsBehind, _effectsOver } = this.$ui;
    const holder: Node = playLayer === PlayLayer.behindUnits ? _effectsBehind : _effectsOver;
    const { $Skeleton: skeleton } = holder;
    holder.scaleX = Math.abs(holder.scaleX) * (bFlip ? -1 : 1);
    holder.active = true;
    Invoke.Loader.loadSpineSkeleton(spinePath, skeleton);
    skeleton.timeScale = BattleData.timeScale;
    skeleton.setAnimation(0, animName)!.onComplete = () => {
      holder.active = false;
    };
  }
}
