import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import { HOUR } from '@/core/TimeTool';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { whenOutdated } from '@/net/missed';
import { rankPrefab } from '@/rankings/rankPrefab';
import { shopPrefab } from '@/shops/shopPrefab';
import { Diza } from '@/ui/screens/Diza';
import { openWanted } from '@/ui/screens/openScreen';
import { eliteConfig } from '@/ui/widgets/eliteConfig';
import { isFirstToday } from './eliteMarks';
import { showPodium } from './pvpElite123Item';
import { pvpEliteHelper } from './pvpEliteHelper';
import type { EliteRank123 } from './records';

const PREFABS = 'mainScene/prefabs/';
const SHOP = 107;

/** Where the championship stands, who was best in the last one, and all ways from there. */
@component('pvpEliteHall')
export class pvpEliteHall extends Diza {
  onLoad(): void {
    this.fitScreenDigging(this.$ui._NodeFitDigging);
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.pvpEliteInteract_update, this.onEventUpdate, this);
    // Nothing was heard while the connection was lost, and each day has its own championship.
    whenOutdated(this, this.lookAgain);
    this.updateUI();
  }

  onEnable(): void {
    if (this.isStarted) this.updateUI();
  }

  private lookAgain(): void {
    if (this.node.activeInHierarchy) this.updateUI();
  }

  private updateUI(): void {
    pvpEliteHelper.requestLobbyInfo(() => {
      if (!this.isValid) return;
      this.updateLobbyInfo();
      this.checkJoinMatch();
      this.requestRank();
    });
  }

  private requestRank(): void {
    pvpEliteHelper.requestRank123((result) => {
      if (!this.isValid) return;
      this.updateRank123(result);
      this.updateRank(result.rank);
    });
  }

  private onEventUpdate(push: string): void {
    if (push !== 'on_pve_elite_status_change' || !this.node.activeInHierarchy) return;
    this.updateLobbyInfo();
    this.requestRank();
  }

  private updateLobbyInfo(): void {
    const info = pvpEliteHelper.getLobbyInfo();
    if (!info) return;
    const { _labCurArea, _labCurSchedule, _labCondition, _labTime } = this.$ui;
    _labCurArea.$i18nLabel.init(info.crossStatus ? '5_pvpElite6' : '5_pvpElite5');
    const stage = pvpEliteHelper.getScheduleNameI18n(info);
    _labCurSchedule.$i18nLabel.init(stage.string, stage.params);
    const [condition, limit] = info.pvpCrossStatus
      ? ['5_pvpElite20', 'pveElite_enrollRank_cross']
      : ['5_pvpElite19', 'pveElite_enrollRank'];
    _labCondition.$i18nLabel.init(condition, [`${eliteConfig(limit)[0]}`]);
    const times = pvpEliteHelper.getEliteMatchTimeInfo();
    if (!times) return;
    const [start, end] = [times.startTime, times.endTime].map((ms) => Invoke.userData.getServerMomentBy(ms));
    _labTime.$Label.string = `${start.format('MM.DD HH:mm')} - ${end.format('HH:mm')}`;
  }

  /** Tells a player who has to watch so, once a day. */
  private checkJoinMatch(): void {
    const { pvpRank = 0 } = pvpEliteHelper.getLobbyInfo() ?? {};
    if (pvpRank && pvpRank <= pvpEliteHelper.getEnrollRank()) return;
    if (!pvpEliteHelper.isAcitvityTime() || !isAfterReset() || !isFirstToday('pvpEliteNotMatch')) return;
    openWanted(`${PREFABS}pvpElite/pvpEliteNotMatch`, 'Canvas');
  }

  private updateRank123(result: EliteRank123): void {
    const { status } = pvpEliteHelper.getLobbyInfo() ?? {};
    showPodium(this.$ui._layoutRank123, result, status === -1 ? result.rankList : []);
  }

  private updateRank(rank = 0): void {
    if (rank) this.$ui._labMyRank.$Label.string = `${rank}`;
    else this.$ui._labMyRank.$i18nLabel.init('5_pvpElite21');
  }

  // ---- Ways from here

  _onBtnShopTouchEnd(): void {
    shopPrefab.show(SHOP);
  }

  _onBtnRecordsTouchEnd(): void {
    openWanted(`${PREFABS}pvpEliteRecord/pvpEliteRecord`, 'Canvas');
  }

  /** The line-up is saved only: the server fights with it. */
  _onBtnEmbattleTouchEnd(): void {
    const battleMode = BATTLE_MODE.ATTACK;
    CurEmbattleMgr.goEmbattle({ battleScene: BATTLE_SCENE.PVP_ELITE, battleMode, attackOnlySave: true });
  }

  _onBtnRankTouchEnd(): void {
    rankPrefab.open('pvpEliteRankLocal', 'pvpElite');
  }

  _onLabLookRankTouchEnd(): void {
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVP_ING)) return;
    openWanted(`${PREFABS}pvpPointsRace/pvpPointsRace`, 'TopFullScreen');
  }
}

/** Places of the points race count once the day has been reset. */
function isAfterReset(): boolean {
  const midnight = Invoke.userData.getServerMoment().startOf('day').valueOf();
  return Invoke.userData.getServerTime() > midnight + (publicValue('refreshTimeDelay')?.[0] ?? 0) * HOUR;
}
