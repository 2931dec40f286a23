import { DizaView } from '@/ui/screens/DizaView';
import { DayMode, halfMonthGiftHelper, type ListedDay, type Pack } from './halfMonthGiftHelper';

export interface PackInfo {
  pack: Pack;
  mode: DayMode;
}

/** The base of the days of a pack: which day it is, and whether it is due, claimed or still to come. */
export abstract class HalfMonthDay extends DizaView<ListedDay, PackInfo> {
  /** Says whether the day can be claimed: what only a purchase would clear needs no dot. */
  protected showDay({ id, index }: ListedDay): boolean {
    const { _day, _overlay, _tick, _claimed } = this.$ui;
    const { pack, mode } = this.other!;
    const isLive = mode === DayMode.live;
    const hasCome = halfMonthGiftHelper.getOpenDay() > index;
    const isClaimed = isLive && hasCome && id in halfMonthGiftHelper.getExchangeMap(pack);
    _day.$i18nLabel.init('2_halfMoonGift_1', [index + 1]);
    _overlay.active = isLive && (isClaimed || !hasCome);
    _tick.active = _claimed.active = isClaimed;
    return isLive && halfMonthGiftHelper.isClaimable(pack, id);
  }
}
