import { BATTLE_SCENE } from '@/battle/BattleGNS';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { huntBattleHelper } from './huntBattleHelper';
import { huntData } from './huntData';
import { HuntEventType } from './huntRecords';
import { huntRules } from './huntRules';

interface HuntFight {
  mapId: number;
  eventIncId: number;
}

/** The line-up covers it by then. */
const CLOSES = 0.2;

/** Who waits at an event of a map; the fight can be played or skipped. */
@component('huntFightPrefab')
export class huntFightPrefab extends DizaView<HuntFight> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.HUNT_MAP_EVENT, this.closeWhenDone, this);
    super.start();
  }

  private closeWhenDone(): void {
    const { mapId, eventIncId } = this.data!;
    if (huntData.getEventInfo(mapId, eventIncId)?.bFinished) this.node.destroy();
  }

  protected show({ mapId, eventIncId }: HuntFight): void {
    const eventId = huntData.getEventInfo(mapId, eventIncId)?.eventId;
    const event = Invoke.Config.getRowInfo('fb_hunt_event', 'event_id', eventId);
    if (!event) return;
    const { _lblTitle, _txtAdd, _txtReduce, _imgIcon, _imgRace, _toggle, _rewards } = this.$ui;
    _lblTitle.$i18nLabel.init(event.event_name);
    _txtAdd.$i18nLabel.init(event.advantage_desc);
    _txtReduce.$i18nLabel.init(event.weak_desc);
    Invoke.Loader.loadSpriteFrame(huntRules.getEventIcon(event.event_type), _imgIcon.$Sprite);
    Invoke.Loader.loadSpriteFrame(huntRules.getRaceIcon(event.race_icon), _imgRace.$Sprite);
    _toggle.active = huntRules.isAllowJump();
    const rewards = huntData.getHuntReward(HuntEventType.Elite).map((item) => ({ ...item, isClickShowInfo: true }));
    _rewards.$ScrollViewE.initScrollview(rewards, 'itemIconPrefab');
  }

  _onBtnFightTouchEnd(): void {
    if (!this.data || huntRules.isInLimitTimeWithTip()) return;
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_HUNT)) return;
    const { mapId, eventIncId } = this.data;
    const { _toggle } = this.$ui;
    if (_toggle.active && _toggle.$Toggle.isChecked) huntBattleHelper.skipBattle(mapId, eventIncId, 0);
    else {
      huntBattleHelper.goHuntEmbattle(mapId, eventIncId, 0);
      this.scheduleOnce(() => this.node.destroy(), CLOSES);
    }
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
