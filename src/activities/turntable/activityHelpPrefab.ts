import { Invoke } from '@/core/services';
import '@/economy/wishing/wishHelpPrefab';
import { component } from '@/engine';
import { activityRows } from '@/timed/activityRows';
import { PopupView } from '@/ui/screens/Popup';
import { activityTurntableHelper } from './activityTurntableHelper';

/** The headings of the four pools. */
const POOLS = ['event_roulette_1_4', 'event_roulette_1_5', 'event_roulette_1_6', 'event_roulette_1_7'];

/** How likely each reward of a wheel is. */
@component('activityHelpPrefab')
export class activityHelpPrefab extends PopupView<number> {
  protected show(activityId: number): void {
    const { assure_draw_type_1 = 0 } = activityTurntableHelper.getConfig(activityId) ?? {};
    const entries = activityRows(activityId, 'eventItemDraw');
    const rows = POOLS.flatMap((title, i) => [
      { title, rate: '' },
      ...entries
        .filter(({ pool_type }) => pool_type === i + 1)
        .map(({ pool_item: [item], pool_getweight: weight }) => ({
          title: Invoke.Bag.GetNameById(item.id),
          // Written in hundredths of a percent.
          rate: weight ? `${weight / 100}%` : '',
        })),
    ]);
    this.$ui._desc.$i18nLabel.init('event_roulette_1_2', [assure_draw_type_1]);
    this.$ui._titleLayer.$ScrollViewE.initScrollview(rows, 'wishHelpItem');
  }
}
