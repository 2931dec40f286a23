/*
 * Shows one recruit on offer with traits and price, and carries out the call. A successful call
 * shows the recruit and then emits 'normalCall', which every such cell hears and redraws on. They
 * all must, because one call can end the free offer and so change the price of the others.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/needNum';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';
import './huntCallHeroPrefab';
import { huntData } from './huntData';
import { huntNet } from './huntNet';
import { huntRules } from './huntRules';
import './huntTraits';
import { huntTreasureHelper } from './huntTreasureHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.HUNT_NORAML_CALL]: [what: 'normalCall', heroId: number];
  }
}

interface Candidate {
  heroId: number;
  buffArr: readonly number[];
}

/**
 * Worked out anew at each use, so a tap is checked against the price of that moment and not the
 * one last drawn. The cost is 0 as long as generalCallHeroCount is 0; treasures then act on the
 * number, never on the kind of item.
 */
const price = (): ItemAmount => {
  const { id, num } = huntData.getCallCost();
  return { id, num: huntTreasureHelper.callCostEffect(num) };
};

/** Somebody to recruit, with the traits that come along. */
@component('huntCallNormalItemPrefab')
export class huntCallNormalItemPrefab extends DizaView<Candidate> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.HUNT_NORAML_CALL, this.hear, this);
    super.start();
  }

  /**
   * A change of layout only arranges the traits again; the data stay as drawn.
   */
  private hear(kind: 'updateLayout' | 'normalCall'): void {
    if (kind === 'normalCall') this.updateUI();
    else this.$ui._traits.$Layout.arrange();
  }

  protected show({ heroId, buffArr }: Candidate): void {
    const { _huntCallHeroPrefab, _role, _traits, _btnCall, _called } = this.$ui;
    // Being in heroMap is what counts as recruited; without a record nobody is.
    const isCalled = Boolean(huntData.getHuntInfo()?.heroMap?.[heroId]);
    _huntCallHeroPrefab.$huntCallHeroPrefab.setData({ heroId });
    _huntCallHeroPrefab.$huntCallHeroPrefab.showMask(isCalled);
    _role.$i18nLabel.init('9_hunt_25', [`<LAN>${Invoke.Card.GetLocationById(heroId)}</LAN>`]);
    _traits.$huntTraits.setData(buffArr);
    GrayTool.enableButton(_btnCall, !isCalled);
    _called.active = isCalled;
    this.showPrice(isCalled);
  }

  private showPrice(isCalled: boolean): void {
    const { _needNum, _free } = this.$ui;
    const cost = price();
    // Price and "free" exclude each other, and a recruit already called shows neither.
    _needNum.active = !isCalled && cost.num > 0;
    _free.active = !isCalled && cost.num === 0;
    _needNum.$needNum.setData({ ...cost, normalColor: '#ffffff', lessColor: '#ff3e2a' });
  }

  _onBtnCallTouchEnd(): void {
    const { heroId } = this.data!;
    // The time limit comes first, so that during it no tip about a missing price appears.
    if (huntRules.isInLimitTimeWithTip() || !huntRules.canPayOrTip(price())) return;
    huntNet.generalHeroCall(heroId, () => {
      huntRules.showCommonGetHerosView([heroId]);
      Invoke.Event.emit(EventKeyEnum.HUNT_NORAML_CALL, 'normalCall', heroId);
    });
  }

  _onBtnLookTouchEnd(): void {
    const { heroId, buffArr } = this.data!;
    // The traits go along to the details, which are closed during the limit too.
    if (!huntRules.isInLimitTimeWithTip()) huntRules.showHerosDetails(heroId, buffArr);
  }
}
