import { type AmountChoice, AmountDialog } from '@/bag/AmountDialog';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.NEW_WORLD_RECOVERY]: [choice: { id: number; buyCount: number }];
  }
}

const PATH = 'mainScene/prefabs/mainLinePrefab/newWorld/newWorldBuyPrefab';

interface Choice extends AmountChoice {
  /** Which entry asks. */
  index: number;
}

/** Asks how many of an item are to be handed in. */
@component('newWorldBuyPrefab')
export class newWorldBuyPrefab extends AmountDialog<Choice> {
  static show(data: Choice): void {
    openScreen<newWorldBuyPrefab>(PATH, 'Canvas', data);
  }

  protected choose(buyCount: number): void {
    if (buyCount === 0) {
      TooltipText.i18nShow('3_common6');
      return;
    }
    Invoke.Event.emit(EventKeyEnum.NEW_WORLD_RECOVERY, { ...this.data!, buyCount });
    this.node.destroy();
  }
}
