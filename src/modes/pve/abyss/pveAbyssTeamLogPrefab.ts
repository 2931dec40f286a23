/*
 * Lists the events of an abyss team and lets the player look into its battles. The popup sorts the
 * entries and hands each to a row, which picks its text and buttons by the entry's type. The
 * buttons use the battle's uuid, for a statistics screen or a replay.
 */
import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import type { battleStatistics } from '@/battle/ui/config/battleStatistics';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import type { AbyssTeamLogEntry } from './pveAbyssHelper';

const BATTLE = 4;
const STATISTICS = 'battleScene/prefabs/battleStatistics';

/** What has happened to a team, the latest first. */
@component('pveAbyssTeamLogPrefab')
export class pveAbyssTeamLogPrefab extends PopupView<{ logMap: Record<string, AbyssTeamLogEntry> }> {
  protected show({ logMap }: { logMap: Record<string, AbyssTeamLogEntry> }): void {
    // Object.values makes a new array, so sorting in place leaves logMap as it was.
    const entries = Object.values(logMap).sort((a, b) => b.timeStamp - a.timeStamp);
    this.$ui._entries.$ScrollViewE.initScrollview(entries, 'pveAbyssTeamLogItemPrefab');
  }
}

@component('pveAbyssTeamLogItemPrefab')
export class pveAbyssTeamLogItemPrefab extends DizaView<AbyssTeamLogEntry> {
  protected show({ type, nickname, difficulty = 0, bWin, timeStamp }: AbyssTeamLogEntry): void {
    const { _labText, _labTime, _won, _lost, _btnDetail, _btnVideo } = this.$ui;
    const isBattle = type === BATTLE;
    // A battle that was won takes text 5 and a lost one text 4; any other entry takes its own type
    // as the number, with a name in place of the difficulty.
    if (isBattle) _labText.$i18nLabel.init(`abyssBattle_log${bWin ? 5 : 4}`, [difficulty]);
    else _labText.$i18nLabel.init(`abyssBattle_log${type}`, [asName(nickname)]);
    _labTime.$Label.string = Invoke.userData.getServerMomentBy(timeStamp).format('YYYY.MM.DD HH:mm:ss');
    _btnDetail.active = _btnVideo.active = isBattle;
    // The type is tested too, since an entry without a battle has no bWin and would otherwise show
    // as lost.
    _won.active = isBattle && Boolean(bWin);
    _lost.active = isBattle && !bWin;
  }

  _onBtnDetailTouchEnd(): void {
    const uuid = this.data?.battleUuid;
    if (!uuid) return;
    BattleRecordMgr.getBattleRecordByUuid(uuid, '', (failed, report) => {
      if (!failed && report) openScreen<battleStatistics>(STATISTICS, 'Canvas', report);
    });
  }

  _onBtnVideoTouchEnd(): void {
    const uuid = this.data?.battleUuid;
    if (uuid) BattleRecordMgr.playBattleVideo(uuid);
  }
}
