import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { shineFor, showFigure } from './robotFigure';

declare module '@/engine/core/node' {
  interface Node {
    readonly $reinforceBuildBgItem: reinforceBuildBgItem;
  }
}

/** One of the robots behind the draws; it only moves while it isn't paused. */
@component('reinforceBuildBgItem')
export class reinforceBuildBgItem extends DizaView<number> {
  private isPaused = true;
  private isLoaded = false;
  private hasShone = false;

  protected show(robot: number): void {
    showFigure(this.$ui._spine, robot, () => {
      this.isLoaded = true;
      this.setPause(this.isPaused);
    });
  }

  setPause(isPaused: boolean): void {
    this.isPaused = isPaused;
    if (!this.isLoaded || !this.isValid) return;
    const { _spine, _spineEffectBack, _spineEffectFront } = this.$ui;
    _spine.$Skeleton.timeScale = isPaused ? 0 : 1;
    _spineEffectBack.active = _spineEffectFront.active = !isPaused;
    if (isPaused || this.hasShone) return;
    this.hasShone = true;
    shineFor(this.data!, _spineEffectBack, _spineEffectFront);
  }
}
