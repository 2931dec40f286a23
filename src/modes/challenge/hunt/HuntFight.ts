import { explained } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import '@/bag/itemIconPrefab';
import { PopupView } from '@/ui/screens/Popup';
import { huntBattleHelper } from './huntBattleHelper';
import { huntData } from './huntData';
import type { HuntEventType } from './huntRecords';
import { huntRules } from './huntRules';

/** The line-up covers the pop-up by then. */
const CLOSES = 0.2;

/** The base of pop-ups that offer a fight on a map, to be played or skipped; they close once it is won. */
export abstract class HuntFight<T extends { mapId: number }> extends PopupView<T> {
  protected abstract readonly eventIncId: number;
  /** 0 for an event that isn't the last. */
  protected abstract readonly finalEventId: number;

  start(): void {
    Invoke.Event.on(EventKeyEnum.HUNT_MAP_EVENT, this.closeWhenDone, this);
    super.start();
  }

  private closeWhenDone(): void {
    if (huntData.getEventInfo(this.data!.mapId, this.eventIncId)?.bFinished) this.node.destroy();
  }

  protected showRewards(type: HuntEventType): void {
    this.$ui._toggle.active = huntRules.isAllowJump();
    this.$ui._rewards.$ScrollViewE.initScrollview(explained(huntData.getHuntReward(type)), 'itemIconPrefab');
  }

  _onBtnFightTouchEnd(): void {
    if (!this.data || huntRules.isInLimitTimeWithTip()) return;
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_HUNT)) return;
    const event = [this.data.mapId, this.eventIncId, this.finalEventId] as const;
    const { _toggle } = this.$ui;
    if (_toggle.active && _toggle.$Toggle.isChecked) huntBattleHelper.skipBattle(...event);
    else {
      huntBattleHelper.goHuntEmbattle(...event);
      this.scheduleOnce(() => this.node.destroy(), CLOSES);
    }
  }
}
