import type { Draw } from '@/economy/draws/drawTypes';
import { component, VIDEO_COMPLETED } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { showDrawn } from './drawing';

/** A video between a draw and what came of it; a tap skips it. It lies within the container that ends with it. */
@component('buildCardPlayVideoPrefab')
export class buildCardPlayVideoPrefab extends Diza {
  private drawn?: Draw;
  private hasLeft = false;

  setData(draw: Draw): void {
    this.drawn = draw;
  }

  start(): void {
    this.$ui._video.on(VIDEO_COMPLETED, this.clicked, this);
    this.playVideo();
  }

  playVideo(): void {
    this.$ui._video.$VideoPlayer.play();
  }

  _onSkipTouchEnd(): void {
    this.clicked();
  }

  clicked(): void {
    if (this.hasLeft || !this.drawn) return;
    this.hasLeft = true;
    showDrawn(this.drawn, () => this.node.parent?.destroy());
  }
}
