/*
 * Loads a unit's skeleton and plays animations on it, whatever the order in which the two are
 * asked for. playAnimation stores the request and plays it at once only if the figure is already
 * there; otherwise showFigure plays it when loading ends. Only the latest request is kept, so an
 * earlier one made during loading is never played.
 */
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import type { SkeletonEvent, TrackEntry } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

interface Animation {
  name: string;
  loop: boolean;
  onEvent?: (entry: TrackEntry, event: SkeletonEvent) => void;
  onEnd?: (entry: TrackEntry) => void;
}

/** The base of what shows a unit's figure, `_spine`; it can be told to move before its skeleton is there. */
export abstract class FigureView extends Diza {
  /**
   * True from the end of loading until the figure is hidden or another one is loaded.
   */
  isLoadSpineSkeleton = false;
  /** A figure that is hidden while it loads stays so. */
  private isWanted = false;
  private spineName = '';
  /** The last animation that was asked for. */
  private wanted: Animation | null = null;

  setScale(scale: number): void {
    this.node.setScale(scale, scale, scale);
  }

  /** The figure of a unit, in the skin that it wears. */
  protected loadUnit({ id, skin = 0 }: { id: number; skin?: number }): void {
    const { spineBones = '', model_scale = 1 } = Invoke.Config.getRowInfo('hero', 'id', id) ?? {};
    this.playAnimation('idle', true);
    // A skin replaces the skeleton name only for a unit that has one: with skin 8 the name is "8",
    // with skin 0 it is the unit's own. A scale of 0 counts as 1.
    this.loadFigure(String((spineBones && skin) || spineBones), model_scale || 1);
  }

  protected loadFigure(spineName: string, size = 1): void {
    this.spineName = spineName;
    const { _spine } = this.$ui;
    _spine.setScale(size, size, size);
    // hideFigure clears isWanted, so the flag has to be set after it; the other way round,
    // showFigure would return early and the figure would stay hidden.
    this.hideFigure();
    this.isWanted = true;
    const path = `$bundleBattle/spine/heroSpine/${spineName}`;
    Invoke.Loader.loadSpineSkeleton(path, _spine.$Skeleton, () => this.showFigure());
  }

  protected hideFigure(): void {
    this.isLoadSpineSkeleton = this.isWanted = false;
    this.$ui._spine.active = false;
  }

  @isComponentValid()
  private showFigure(): void {
    if (!this.isWanted) return;
    this.isLoadSpineSkeleton = true;
    this.$ui._spine.active = true;
    if (this.wanted) this.play(this.wanted);
  }

  playAnimation(name: string, loop: boolean, onEvent?: Animation['onEvent'], onEnd?: Animation['onEnd']): void {
    if (!this.node.isValid) return;
    this.wanted = { name, loop, onEvent, onEnd };
    if (this.isLoadSpineSkeleton) this.play(this.wanted);
  }

  private play({ name, loop, onEvent, onEnd }: Animation): void {
    const { $Skeleton } = this.$ui._spine;
    // The name is looked up first, so an unknown animation ends in a log entry and whatever was
    // playing goes on.
    const entry = $Skeleton.findAnimation(name) ? $Skeleton.setAnimation(0, name, loop) : null;
    if (!entry) {
      logger.error(this, `findAnimation("${name}") is null (spineBones=${this.spineName})`);
      return;
    }
    // Spine reports completion at the end of every round, so for a looping animation onEnd runs
    // again and again.
    entry.onComplete = () => onEnd?.(entry);
    entry.onEvent = (_entry, event) => {
      logger.log(this, name, event.name, event.stringValue);
      onEvent?.(entry, event);
    };
  }
}
