import { Invoke } from '@/core/services';
import { component, view } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import '@/core/loader/LoaderManager';
import { Diza } from '@/ui/screens/Diza';
import type { UnitChoice, varkonHeroSelectPrefab } from './varkonHeroSelectPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $varkonSelectHeroLayerPrefab: varkonSelectHeroLayerPrefab;
  }
}

/** A page of the hub that shows what is collected, and not single units. */
export const COLLECTION = 'sjsj';

const LIST = 'mainScene/prefabs/varkonPrefab/varkonHeroSelectPrefab';
const [DELAY, SLIDE] = [0.15, 0.5];

/** Holds the list of units, which comes and goes with the pages of the hub. */
@component('varkonSelectHeroLayerPrefab')
export class varkonSelectHeroLayerPrefab extends Diza {
  private list: varkonHeroSelectPrefab | null = null;
  private choice: UnitChoice | null = null;
  private mode = '';

  onLoad(): void {
    Invoke.Loader.loadPrefab(LIST, this.node, (node) => {
      this.list = node.$varkonHeroSelectPrefab;
      this.list.setData(this.mode);
      this.offerChoice();
    });
  }

  setData(choice: UnitChoice): void {
    this.choice = choice;
    this.offerChoice();
  }

  private offerChoice(): void {
    if (!this.list || !this.choice) return;
    this.list.setData('select', this.choice);
    this.choice = null;
  }

  showAnimate(pageIndex: number, opacity: number, tag = ''): void {
    if (tag === COLLECTION) {
      this.setType('collect');
      return;
    }
    const isFirst = pageIndex === 1;
    stopTweens(this.node);
    // It would bring the list back, unseen over what units wear, as soon as the window changes its size.
    this.node.$Widget.enabled = false;
    tween(this.node)
      .delay(DELAY)
      .to(SLIDE, { x: isFirst ? 0 : -view.width }, 'quadInOut')
      .call(() => {
        this.node.$Widget.enabled = isFirst;
      })
      .start();
    if (this.list) tween(this.list.node).delay(DELAY).to(SLIDE, { opacity }).start();
    this.setType('');
  }

  showHide(isShown: boolean): void {
    if (this.list) this.list.node.active = isShown;
  }

  setType(mode: string): void {
    this.mode = mode;
    this.list?.setData(mode);
  }
}
