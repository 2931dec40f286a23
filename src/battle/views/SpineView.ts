import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import type { Skeleton, TrackEntry } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import type { Done, OnEnd, OnEvent } from '../play/roles';
import { battleSpineCtrl } from './battleSpineCtrl';

export const EFFECT_PATH = '$bundleBattle/spine/effectSpine/';
export const UNIT_PATH = '$bundleBattle/spine/heroSpine/';
/** The tracks of a skeleton: what it does, and over that what it aims with. */
export const MAIN = 0;
export const AIM = 2;

/** An animation that somebody wants to see. */
export interface PlayAnimInfo {
  animName: string;
  loop: boolean;
  cbEvent?: OnEvent | null;
  cbEnd?: OnEnd | null;
}

/** Shows one skeleton, that of its node `_spine`, at the speed of the battle. */
export abstract class SpineView extends Diza {
  isLoadSpineSkeleton = false;
  /** What to play once the skeleton is there: only the latest wish counts. */
  protected waitingPlayAnimInfo: PlayAnimInfo | null = null;

  /** What the log calls it. */
  protected abstract readonly logName: string;
  /** Whose skeleton it is, for the log. */
  protected abstract get owner(): string;

  get skeleton(): Skeleton {
    return this.$ui._spine.$Skeleton;
  }

  onLoad(): void {
    this.skeleton.node.addComponent(battleSpineCtrl);
  }

  /** Calls back in the end also without a skeleton, of which the loader tells: the battle goes on without the picture. */
  protected loadSpine(path: string, ready: Done): void {
    this.isLoadSpineSkeleton = false;
    const loaded = () => {
      if (!this.isValid) return;
      this.isLoadSpineSkeleton = true;
      ready();
    };
    Invoke.Loader.loadSpineSkeleton(path, this.skeleton, loaded, loaded);
  }

  /** What the skeleton can't play is over at once, so that nobody waits for it. */
  protected begin({ animName, loop, cbEvent, cbEnd }: PlayAnimInfo): TrackEntry | null {
    const { skeleton } = this;
    const entry = skeleton.findAnimation(animName) && skeleton.setAnimation(MAIN, animName, loop);
    if (!entry) {
      logger.error(this, `------------${this.logName} findAnimation(${animName}) is null, ${this.owner}`);
      cbEnd?.();
      return null;
    }
    entry.onEvent = (_, event) => cbEvent?.(entry, event);
    entry.onComplete = () => cbEnd?.(entry);
    return entry;
  }

  protected logEvent(animName: string, event: { name: string; stringValue: string }): void {
    const { name, stringValue } = event;
    logger.log(
      this,
      `-----------${this.logName} animName: ${animName}  eventName: ${name}  stringValue: ${stringValue}`,
    );
  }
}
