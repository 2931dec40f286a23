import { engine } from '../core/engine';
import { fault } from '../core/fault';
import type { Tween } from './tween';

/** The running tweens. */
class Tweens {
  private list: Tween[] = [];

  /** Only `start` calls this. */
  add(tween: Tween): void {
    if (tween.scheduled) return;
    tween.scheduled = true;
    this.list.push(tween);
  }

  /** Only the engine calls this, once a frame. */
  step(seconds: number): void {
    const { list } = this;
    let ended = 0;
    // A tween started meanwhile begins with the next frame.
    for (let i = 0, count = list.length; i < count; i++) {
      const tween = list[i];
      try {
        tween.advance(seconds);
      } catch (error) {
        fault('a tween', error);
        tween.stop();
      }
      if (!tween.isRunning) ended++;
    }
    if (ended > 0) this.sweep();
  }

  visit(target: object, act: (tween: Tween) => void): void {
    for (const tween of this.list) tween.visit(target, act);
  }

  private sweep(): void {
    const { list } = this;
    let kept = 0;
    for (const tween of list) {
      if (tween.isRunning) list[kept++] = tween;
      else tween.scheduled = false;
    }
    list.length = kept;
  }
}

export const tweens = new Tweens();
engine.at('tweens', (seconds) => tweens.step(seconds));

/** Stops every tween of the target, also as a part of another's; no completion is called. */
export const stopTweens = (target: object): void => tweens.visit(target, (tween) => tween.stop());

export const pauseTweens = (target: object): void => tweens.visit(target, (tween) => tween.pause());

export const resumeTweens = (target: object): void => tweens.visit(target, (tween) => tween.resume());
