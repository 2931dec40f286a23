/*
 * Draws one blessing's picture and turns a tap into TRAVEL_BLESS_ICON_CLICK with its id. The icon
 * doesn't explain anything itself; travelBlessList hears the event and does so.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { TravelBlessInfo } from '../travelData';
import { travelHelper } from '../travelHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.TRAVEL_BLESS_ICON_CLICK]: [id: number];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $travelBlessIcon: travelBlessIcon;
  }
}

/** A blessing that lasts. */
@component('travelBlessIcon')
export class travelBlessIcon extends DizaView<TravelBlessInfo> {
  protected show({ blessId }: TravelBlessInfo): void {
    Invoke.Loader.loadSpriteFrame(travelHelper.getBlessBigPic(blessId), this.$ui._imgIcon.$Sprite);
  }

  _onTouchEnd(): void {
    // In auto mode a tap gives just a hint, and since no event is sent, the list opens no
    // explanation.
    if (travelHelper.isAuto) TooltipText.i18nShow('kingdom_travel_tips2');
    else Invoke.Event.emit(EventKeyEnum.TRAVEL_BLESS_ICON_CLICK, this.data!.blessId);
  }
}
