import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { weekGiftItemPrefab } from './weekGiftItemPrefab';
import { welfarePrefabHelper } from './welfarePrefabHelper';

const CARD = 'mainScene/prefabs/ActivityPrefab/welfare/weekGiftItemPrefab';

/** A card for each day of the weekend. */
@component('weekGiftPrefab')
export class weekGiftPrefab extends Diza {
  /** Containers of activities tell their panels which one it is; this is always the same. */
  setActivityId(): void {}

  start(): void {
    for (const [i, row] of welfarePrefabHelper.getWeekConfig().entries()) {
      Invoke.Loader.loadPrefab(CARD, this.$ui._itemLayer, (card) => {
        card.setPosition((i * 1.15 + 0.5) * card.width, 0);
        card.getComponent(weekGiftItemPrefab)!.setData(row, i);
        card.setScale(0, 0, 1);
        tween(card)
          .delay(0.06 * i)
          .to(0.2, { scale: 1 }, 'cubicIn')
          .start();
      });
    }
  }
}
