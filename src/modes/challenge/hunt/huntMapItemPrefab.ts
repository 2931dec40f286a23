/*
 * Draws one event on a hunt map with its icon, name and whether it is done. An event is found by
 * map and running id, which lead to the event id used in the tables. The map's leader takes his
 * name from a different table than the others and is drawn larger, with a frame.
 */
import '@/units/data/monsterRow';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { huntData } from './huntData';
import { HuntEventType } from './huntRecords';
import { huntRules } from './huntRules';

declare module '@/engine/core/node' {
  interface Node {
    readonly $huntMapItemPrefab: huntMapItemPrefab;
  }
}

/** An event on a map. */
export interface HuntPlace {
  mapId: number;
  eventIncId: number;
  /** It is the map's leader. */
  isFinal: boolean;
}

const LEADER = 1.25;
/** How much of its picture shows. */
const [OPEN, DONE] = [255, 120];

/** An event as it lies on its map. */
@component('huntMapItemPrefab')
export class huntMapItemPrefab extends DizaView<HuntPlace> {
  /**
   * Read from the hunt's data at each call, so it is right even before the cell is redrawn.
   */
  get isDone(): boolean {
    return Boolean(this.data && huntData.getEventInfo(this.data.mapId, this.data.eventIncId)?.bFinished);
  }

  get type(): HuntEventType {
    // The leader's type comes from his place, not from a row; an event without a row counts as a
    // fight.
    return this.data?.isFinal ? HuntEventType.Boss : (this.row?.event_type ?? HuntEventType.Fight);
  }

  private get row() {
    const { mapId, eventIncId } = this.data!;
    return Invoke.Config.getRowInfo('fb_hunt_event', 'event_id', huntData.getEventInfo(mapId, eventIncId)?.eventId);
  }

  protected show({ mapId, eventIncId, isFinal }: HuntPlace): void {
    const { _icon, _name, _done, _frame } = this.$ui;
    // Undefined for ordinary events, which sends both the icon and the name down their usual path.
    const leader = isFinal ? huntData.getEventInfo(mapId, eventIncId)?.eventId : undefined;
    const head = leader && Invoke.Config.getRowAttr('monster', 'bid', huntData.getMonsterId(leader), 'head', true);
    // An empty head is passed as undefined, the same as having none.
    Invoke.Loader.loadSpriteFrame(huntRules.getEventIcon(this.type, head || undefined), _icon.$Sprite);
    const name = leader
      ? Invoke.Config.getRowAttr('fb_hunt_finalevent', 'event_id', leader, 'event_name')
      : this.row?.event_name;
    _name.$i18nLabel.init(name ?? '');
    _frame.active = isFinal;
    _done.active = this.isDone;
    _icon.opacity = this.isDone ? DONE : OPEN;
    const scale = isFinal ? LEADER : 1;
    // Set for ordinary events too, so that a reused cell doesn't keep the leader's 1.25.
    this.node.setScale(scale, scale, 1);
  }
}
