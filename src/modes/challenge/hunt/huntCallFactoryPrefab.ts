/*
 * Plays the factory's animation once, then gives way to the screen of recruits, which gets the
 * single hero as a list of one.
 */
import { component } from '@/engine';
import { playOnce } from '@/ui/motion/playOnce';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { huntCallGetHerosPrefab } from './huntCallGetHerosPrefab';

const RECRUITS = 'mainScene/prefabs/huntPrefab/huntCall/huntCallGetHerosPrefab';

/** The factory hands over a new recruit. */
@component('huntCallFactoryPrefab')
export class huntCallFactoryPrefab extends DizaView<number> {
  protected show(heroId: number): void {
    playOnce(this.$ui._spine, '$bundleRes/public/spine/hunt_factory', 'skill0', () => {
      // The view may be gone before the animation ends; then no recruits are shown.
      if (!this.isValid) return;
      this.node.destroy();
      openScreen<huntCallGetHerosPrefab>(RECRUITS, 'Canvas', [heroId]);
    });
  }
}
