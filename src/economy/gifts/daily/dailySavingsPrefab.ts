import { OfferPanel } from '@/economy/recharge/OfferPanel';
import { component } from '@/engine';
import { countdown } from '@/ui/widgets/countdown';
import { dailySavingsHelper } from './dailySavingsHelper';
import './dailySavingsItem';

/** So many steps fit into the panel; the current one is at least the last of them. */
const IN_SIGHT = 4;

/** The steps of the daily savings. */
@component('dailySavingsPrefab')
export class dailySavingsPrefab extends OfferPanel {
  start(): void {
    const list = this.$ui._scrollview.$ScrollViewE;
    super.start();
    const step = dailySavingsHelper.getdailySavingsDay();
    if (step > IN_SIGHT) list.scrollToIndex(step - IN_SIGHT, 0.1);
  }

  protected show(): void {
    const { _scrollview, _string, _timeCoutdown } = this.$ui;
    const steps = dailySavingsHelper.getSteps();
    _scrollview.$ScrollViewE.setScrollviewDatas(steps);
    _string.$i18nLabel.init('8_dailySavings_4', [`${dailySavingsHelper.getReached()}/${steps.length}`]);
    countdown(_timeCoutdown, dailySavingsHelper.getEnd());
  }
}
