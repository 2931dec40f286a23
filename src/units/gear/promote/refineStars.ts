import '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { hex, type Node } from '@/engine';

const LIT = '$bundleRes/public/preload/star/UI_Icon_Star_22';
const WHITE = hex('#ffffff');
const MOST_STARS = 5;

/** Lights as many of the five stars "…1" to "…5" as the piece has; the others keep the look of their prefab. */
export function lightStars(ui: Readonly<Record<string, Node>>, prefix: string, star: number): void {
  for (let place = 1; place <= Math.min(star, MOST_STARS); place++) {
    const { $Sprite } = ui[prefix + place];
    $Sprite.color = WHITE;
    Invoke.Loader.loadSpriteFrame(LIT, $Sprite);
  }
}
