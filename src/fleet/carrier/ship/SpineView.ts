import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import type { SkeletonEvent, TrackEntry } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

type OnEvent = (entry: TrackEntry, event: SkeletonEvent) => void;
type OnEnd = (entry: TrackEntry) => void;

/** The track on which others turn bones while an animation plays. */
const BONE_TRACK = 2;

/** Shows a skeleton in `_spine` and plays its animations; what is asked for before it is there plays then. */
export abstract class SpineView extends Diza {
  private isLoadSpineSkeleton = false;
  /** Plays as soon as a skeleton has loaded. */
  protected pending: Parameters<SpineView['playAnimation']> | null = null;

  playAnimation(name: string, loop = false, onEvent?: OnEvent | null, onEnd?: OnEnd | null): void {
    if (!this.isLoadSpineSkeleton) {
      this.pending = [name, loop, onEvent, onEnd];
      return;
    }
    const { $Skeleton } = this.$ui._spine;
    $Skeleton.setEmptyAnimation(BONE_TRACK);
    const entry = $Skeleton.findAnimation(name) && $Skeleton.setAnimation(0, name, loop);
    if (!entry) {
      logger.error(this, `there is no animation "${name}"`);
      return;
    }
    entry.onComplete = () => onEnd?.(entry);
    entry.onEvent = (_, event) => {
      logger.log(this, `${name}: ${event.name} ${event.stringValue}`);
      onEvent?.(entry, event);
    };
  }

  /** Animations that are asked for meanwhile wait for the new skeleton. */
  protected load(path: string): void {
    this.isLoadSpineSkeleton = false;
    Invoke.Loader.loadSpineSkeleton(path, this.$ui._spine.$Skeleton, () => {
      this.isLoadSpineSkeleton = true;
      this.$ui._spine.active = true;
      if (this.pending) this.playAnimation(...this.pending);
    });
  }
}
