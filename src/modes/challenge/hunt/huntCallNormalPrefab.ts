/*
 * Shows the recruits on offer and the time until others come. Starting asks for the list, the
 * answer redraws the screen, and the redraw sets the countdown; when that ends, it asks again, and
 * so the circle goes on while the screen is open.
 */
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { countdown } from '@/ui/widgets/countdown';
import { HuntOffers } from './HuntOffers';
import './huntCallNormalItemPrefab';
import { huntData } from './huntData';
import { huntNet } from './huntNet';
import { huntRules } from './huntRules';

/** Recruits for the hunt; their list also renews itself. */
@component('huntCallNormalPrefab')
export class huntCallNormalPrefab extends HuntOffers {
  protected readonly renewal = 'call_refresh';

  start(): void {
    super.start();
    this.enter();
  }

  private enter(): void {
    askUntilKnown(this, (answered) => huntNet.enterGeneralHeroCall(() => answered() && this.updateUI()));
  }

  protected get renewed(): number {
    return huntData.getHuntInfo()?.callRefreshNum ?? 0;
  }

  protected renew(done: () => void): void {
    huntNet.generalHeroCallRefresh(done);
  }

  protected updateUI(): void {
    // Without a record the list is simply empty.
    const { generalCallHeroMap = {} } = huntData.getHuntInfo() ?? {};
    const { _list, _time } = this.$ui;
    _list.$ScrollViewE.setScrollviewDatas(Object.values(generalCallHeroMap));
    // The end is callRefreshTime plus the setting in milliseconds: 3600 seconds would add
    // 3,600,000.
    countdown(_time, huntData.getCallRenewal(), {
      words: (left) => ({ str: '9_hunt_26', params: [TimeTool.getStrHHmmss(left)] }),
      ended: () => this.enter(),
    });
    this.showRenewal();
  }

  _onBtnLookTouchEnd(): void {
    huntRules.showRoster();
  }
}
