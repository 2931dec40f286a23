import { component } from '@/engine';
import { SpineView } from './SpineView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $motherShipSkill: motherShipSkill;
  }
}

/** The effect of a ship's skill; each one has a skeleton of its own, which loads when the skill is cast. */
@component('motherShipSkill')
export class motherShipSkill extends SpineView {
  playSpineAnimation(skeleton: string, ...animation: Parameters<SpineView['playAnimation']>): void {
    this.pending = animation;
    this.loadSpineSkeleton(skeleton);
  }

  loadSpineSkeleton(skeleton: string): void {
    this.load(`$bundleBattle/spine/effectSpine/${skeleton}`);
  }
}
