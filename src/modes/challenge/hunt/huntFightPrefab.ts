/*
 * Shows an ordinary event of a map before the fight: its title, what is strong and weak there, its
 * pictures and rewards. The two ids find the event's record, and that one's eventId finds the row
 * that fills the view.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { HuntFight } from './HuntFight';
import { huntData } from './huntData';
import { huntRules } from './huntRules';

interface Place {
  mapId: number;
  eventIncId: number;
}

/** Who waits at an event of a map. */
@component('huntFightPrefab')
export class huntFightPrefab extends HuntFight<Place> {
  /**
   * Not the map's leader, so no final event is named.
   */
  protected readonly finalEventId = 0;

  protected get eventIncId(): number {
    return this.data!.eventIncId;
  }

  protected show({ mapId, eventIncId }: Place): void {
    const eventId = huntData.getEventInfo(mapId, eventIncId)?.eventId;
    const event = Invoke.Config.getRowInfo('fb_hunt_event', 'event_id', eventId);
    // Without a row nothing is filled in, the rewards included.
    if (!event) return;
    const { _lblTitle, _txtAdd, _txtReduce, _imgIcon, _imgRace } = this.$ui;
    _lblTitle.$i18nLabel.init(event.event_name);
    _txtAdd.$i18nLabel.init(event.advantage_desc);
    _txtReduce.$i18nLabel.init(event.weak_desc);
    Invoke.Loader.loadSpriteFrame(huntRules.getEventIcon(event.event_type), _imgIcon.$Sprite);
    Invoke.Loader.loadSpriteFrame(huntRules.getRaceIcon(event.race_icon), _imgRace.$Sprite);
    this.showRewards(event.event_type);
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
