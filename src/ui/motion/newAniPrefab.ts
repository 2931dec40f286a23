import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

const SECONDS = 0.75;

/** The badge of what is new: its picture bobs, and a light on it blinks. */
@component('newAniPrefab')
export class newAniPrefab extends Diza {
  start(): void {
    const { _img_new_1, _img_new_2 } = this.$ui;
    tween(_img_new_1)
      .to(SECONDS, { position: { x: 0, y: -15, z: 0 } })
      .to(SECONDS, { position: { x: 0, y: 0, z: 0 } })
      .forever()
      .start();
    tween(_img_new_2.$UIOpacity).to(SECONDS, { opacity: 255 }).to(SECONDS, { opacity: 0 }).forever().start();
  }
}
