/*
 * Lists recorded battles and adds who fought them once that is known. The records are drawn as
 * soon as they arrive; a second request, made from their user ids, then brings the players, and
 * the list is drawn again. Both answers end in the same drawing method, which reads the two
 * fields. A tap on a row's video button plays its battle.
 */
import dayjs from 'dayjs';
import { ANYBODY, BattleRecordMgr } from '@/battle/BattleRecordMgr';
import { type Clearance, playClearanceVideoList } from '@/battle/clearanceVideo';
import type { BATTLE_SCENE } from '@/core/BattleGNS';
import type { Written } from '@/core/written';
import { component } from '@/engine';
import { ask } from '@/net/ask';
import type { PlayerHead } from '@/player/headPrefab';
import { playerName } from '@/player/playerName';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';

/** Who has fought a recorded battle. */
type Player = PlayerHead & { userId: number; nickname: Written; level: number };
type Players = ReadonlyMap<number, Player>;

/** The battles in which players have cleared a level, to be watched. */
@component('pveRecording')
export class pveRecording extends Popup {
  /**
   * Null until the first answer, which is not the same as an empty list: `_none` appears for the
   * empty one alone.
   */
  private records: Clearance[] | null = null;
  private players = new Map<number, Player>();

  start(): void {
    this.showRecords();
  }

  updateReCord(scene: BATTLE_SCENE, levelId: number): void {
    askUntilKnown(this, (answered) =>
      playClearanceVideoList(scene, levelId, (records) => answered() && this.take(records)),
    );
  }

  private take(records: Clearance[]): void {
    this.records = records;
    this.showRecords();
    // A player with several records is asked for once: user ids 7, 7 and 9 become [7, 9].
    const userIdArr = [...new Set(records.map(({ userId }) => userId))];
    if (userIdArr.length === 0) return;
    askUntilKnown(this, (answered) =>
      ask<{ userBaseDataArr?: Player[] }>('game.currencyHandler.getUserBaseDataList', { userIdArr }, (result) => {
        if (!answered()) return;
        for (const player of result?.userBaseDataArr ?? []) this.players.set(player.userId, player);
        this.showRecords();
      }),
    );
  }

  private showRecords(): void {
    // The records may arrive before the screen has started; then nothing is drawn here, and
    // `start` draws them later.
    if (!this.isStarted || !this.records) return;
    this.$ui._records.$ScrollViewE.setScrollviewDatas(this.records, this.players);
    this.$ui._none.active = this.records.length === 0;
  }
}

@component('pveRecordingItem')
export class pveRecordingItem extends DizaView<Clearance, Players> {
  protected show({ userId, combatArr, createTime }: Clearance): void {
    const { _headPrefab, _labName, _labLv, _labCombat, _labDay, _labTime } = this.$ui;
    const player = this.other?.get(userId);
    // Rows are first drawn before the players are known, so these nodes stay hidden until a later
    // drawing finds the id in the map.
    for (const node of [_headPrefab, _labName, _labLv]) node.active = Boolean(player);
    if (player) {
      _headPrefab.$headPrefab.setData(player);
      _labName.$Label.string = playerName(player.nickname);
      _labLv.$i18nLabel.init('6_carrier_10013', [player.level]);
    }
    _labCombat.$Label.string = `${combatArr[0] ?? 0}`;
    const time = dayjs(createTime);
    _labDay.$Label.string = time.format('YYYY/MM/DD');
    _labTime.$Label.string = time.format('H:m:s');
  }

  _onBtnVideoTouchEnd(): void {
    if (this.data) BattleRecordMgr.playBattleVideo(this.data.battleUuid, false, true, ANYBODY);
  }
}
