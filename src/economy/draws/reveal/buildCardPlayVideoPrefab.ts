import type { Draw } from '@/economy/draws/drawTypes';
import { component, VIDEO_COMPLETED } from '@/engine';
import { device } from '@/engine/platform/device';
import { Diza } from '@/ui/screens/Diza';
import { showDrawn } from './drawing';

/**
 * A video between a draw and what came of it; it lies within the container that ends with it. Browsers play it once the
 * player has tapped its poster, and let it be skipped.
 */
@component('buildCardPlayVideoPrefab')
export class buildCardPlayVideoPrefab extends Diza {
  private drawn?: Draw;
  private hasLeft = false;

  setData(draw: Draw): void {
    this.drawn = draw;
  }

  start(): void {
    const { _video, _poster, _tip, _skip } = this.$ui;
    _video.on(VIDEO_COMPLETED, this.clicked, this);
    _poster.active = _skip.active = device.isBrowser;
    if (!device.isBrowser) this.playVideo();
    else this.schedule(() => (_tip.active = !_tip.active), 0.5);
  }

  playVideo(): void {
    const { $VideoPlayer } = this.$ui._video;
    if ($VideoPlayer.clip) $VideoPlayer.play();
    else this.clicked();
  }

  _onPosterTouchEnd(): void {
    this.$ui._poster.active = false;
    this.playVideo();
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
