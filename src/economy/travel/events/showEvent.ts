/*
 * Chooses how a met event is shown: plain rewards at once, the others in a prefab of their own
 * that gets its data after loading. The board waits for TRAVEL_GO_END, so endMove serves as the
 * callback of the reward display, as the answer to a failed load and as the way out for unknown
 * events.
 */
import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import type { Component } from '@/engine';
import { TRAVEL_FOLDER, Travel_event_type, travelHelper } from '../travelHelper';
import type { TravelEventResult } from '../travelNet';

const { Random4Star, Random5Star, Exp, God, Chest, Pandora, Trader, Lucky3, Bless } = Travel_event_type;

export const endMove = (): void => void Invoke.Event.emit(EventKeyEnum.TRAVEL_GO_END);

/** Shows what the token has met; whatever becomes of it, the move then ends. */
export function showEvent(event: TravelEventResult | null | undefined): void {
  // A missing event leaves eventType undefined, which ends in the default case. In the other cases
  // the event must exist, which is why they may use event!.
  const { eventType, eventId } = event?.eventData ?? {};
  switch (eventType) {
    case Random4Star:
    case Random5Star:
    case Exp:
    case God:
      getItems.show({
        getItemList: event!.rewards,
        cbClick: endMove,
        showTime: travelHelper.getRewardShowTime(),
      });
      break;
    case Chest:
    case Pandora:
      open('travelPandora', event);
      break;
    case Trader:
      // The player finds the offers at the trader's button later.
      if (travelHelper.isAuto) endMove();
      else open('travelTraderNew', { eventId });
      break;
    case Lucky3:
      open('travelLucky3', event);
      break;
    case Bless:
      open('travelBless', { blessId: event!.extraData.blessId });
      break;
    default:
      logger.error('travelMap', `unknown event ${eventType}`);
      endMove();
  }
}

function open(name: string, data: unknown): void {
  const opened = (view: Component & { setData(data: unknown): void }): void => view.setData(data);
  // One name serves twice, for the prefab's file and for the component on its node, so both must
  // stay equal.
  Invoke.Loader.loadPrefab(TRAVEL_FOLDER + name, 'Canvas', (node) => opened(node.getComponent(name)!), endMove);
}
