import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $remainsStarsPrefab: remainsStarsPrefab;
  }
}

const PICTURES = '$bundleRes/public/preload/star1/img_xingxing_';
const SLOTS = ['_star_gray', '_star_gray1', '_star_gray2'];

/** Up to three stars in a row, red ones once awakened. */
@component('remainsStarsPrefab')
export class remainsStarsPrefab extends Diza {
  static readonly settings = ['userType'];
  /** 0 shows all three places, anything else only those of the stars. */
  userType = 0;
  private star = 0;
  private isAwakened = false;

  setStar(star: number, isAwakened = false): void {
    [this.star, this.isAwakened] = [star, isAwakened];
    if (this.isStarted) this.draw();
  }

  start(): void {
    this.draw();
  }

  private draw(): void {
    const places = this.userType === 0 ? SLOTS.length : Math.max(1, this.star);
    for (const [i, name] of SLOTS.entries()) {
      const slot = this.$ui[name];
      const star = slot.getChildByName('star')!;
      slot.active = i < places;
      star.active = i < this.star;
      Invoke.Loader.loadSpriteFrame(`${PICTURES}${this.isAwakened ? 'hong' : 'da'}`, star.$Sprite);
    }
  }
}
