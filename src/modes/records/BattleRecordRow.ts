import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import type { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { asNow } from '@/player/asNow';
import { playerName } from '@/player/playerName';
import { sharePvpBattleVideo } from '@/social/chat/sharePvpBattleVideo';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import type { battleStatistics } from '@/battle/ui/config/battleStatistics';
import { showServer } from '@/player/showServer';
import { openScreen } from '@/ui/screens/openScreen';
import type { PvpBattleRecord, PvpBattleSide } from './PvpBattleRecord';

const STATISTICS = 'battleScene/prefabs/battleStatistics';

/**
 * The base of the rows of battle records: both players, who won, and buttons to watch the battle, to see its figures
 * and to share it. A mode says what it ranks by:
 *
 *     @component('pvpQualifyingRecordItem')
 *     export class pvpQualifyingRecordItem extends BattleRecordRow {
 *       protected readonly scene = BATTLE_SCENE.PVP_QUALIFYING;
 *       protected rankOf({ rank }: PvpBattleSide) { return rank; }
 *     }
 *
 * The kit has the look as `BattleRecord`.
 */
export abstract class BattleRecordRow extends DizaView<PvpBattleRecord> {
  /** What kind of battle others are told of. */
  protected abstract readonly scene: BATTLE_SCENE;
  /** Battles between others count as won if the attacker has won; else as lost. */
  protected readonly followsAttacker: boolean = false;

  protected abstract rankOf(side: PvpBattleSide): number | undefined;

  protected combatOf({ combat }: PvpBattleSide): number | undefined {
    return combat;
  }

  protected show({ winTeamId, atkUserInfo, defUserInfo }: PvpBattleRecord): void {
    const own = Invoke.userData.getUserInfo().userId;
    const others = this.followsAttacker ? 1 : 0;
    const side = atkUserInfo.userId === own ? 1 : defUserInfo.userId === own ? 2 : others;
    this.$ui._imgBgWin.active = winTeamId === side;
    this.$ui._imgBgLose.active = winTeamId !== side;
    this.showSide(1, atkUserInfo);
    this.showSide(2, defUserInfo);
  }

  protected showSide(place: 1 | 2, side: PvpBattleSide): void {
    const { $ui } = this;
    const { flag, headFrame, userId, npcId, gameId, nickname } = asNow(side);
    const isClickShowInfo = place === 1 || !npcId;
    const head = place === 1 ? $ui._headPrefab : $ui._headPrefab1;
    head.$headPrefab.setData({ flag, headFrame, userId, isClickShowInfo });
    showServer($ui[`_labServerId_${place}`], gameId, '5_serverName');
    $ui[`_labNick_${place}`].$Label.string = playerName(nickname);
    $ui[`_labCombat_${place}`].$Label.string = `${this.combatOf(side) ?? 0}`;
    $ui[`_labRank_${place}`].$Label.string = `${this.rankOf(side) ?? 0}`;
  }

  _onBtnVideoTouchEnd(): void {
    if (this.data?.uuid) BattleRecordMgr.playBattleVideo(this.data.uuid);
  }

  _onBtnStatisticsTouchEnd(): void {
    if (!this.data?.uuid) return;
    BattleRecordMgr.getBattleRecordByUuid(this.data.uuid, '', (_failed, report) => {
      if (report) openScreen<battleStatistics>(STATISTICS, 'Canvas', report);
    });
  }

  _onBtnShareTouchEnd(): void {
    const { uuid, atkUserInfo, defUserInfo } = this.data ?? {};
    if (!uuid) return;
    sharePvpBattleVideo({
      sharerNick: playerName(Invoke.userData.getUserInfo().nickname),
      scene: this.scene,
      nickL: playerName(atkUserInfo?.nickname),
      nickR: playerName(defUserInfo?.nickname),
      uuid,
    });
  }
}
