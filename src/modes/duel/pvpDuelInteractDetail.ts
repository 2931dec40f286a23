/*
 * Lists the player's bets with their outcome. The popup requests the records, sorts them and hands
 * them to a scroll view, and the row class draws a single record: both duellists, the coin, the
 * round and then the result. A record without battle winners counts as not fought yet, and that
 * one test decides the score, the title, the coin icon and the video button together.
 */
import { showItemPicture } from '@/bag/itemPicture';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { askUntilKnown } from '@/ui/askUntilKnown';
import '@/ui/list/ScrollViewE';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import '@/player/headPrefab';
import { playMatchVideo } from '../live/matchVideo';
import { pvpDuelHelper } from './pvpDuelHelper';
import type { BetRecord, DuelPlayer } from './records';

const TITLES = 'mainScene/img/pvpDuel/supportTitle_';

/** The player's bets, the newest first. */
@component('pvpDuelInteractDetail')
export class pvpDuelInteractDetail extends Popup {
  start(): void {
    const { _scrollviewVs, _tip } = this.$ui;
    // The hint for an empty list stays hidden until a reply has shown that there are no bets.
    _tip.active = false;
    askUntilKnown(this, (answered) =>
      pvpDuelHelper.gussBattleRecord(({ gussRecordArr = [] }) => {
        if (!answered()) return;
        _tip.active = gussRecordArr.length === 0;
        // `toSorted` makes a new array, so the reply's own keeps its order.
        _scrollviewVs.$ScrollViewE.setScrollviewDatas(gussRecordArr.toSorted((a, b) => b.recTime - a.recTime));
      }),
    );
  }
}

/** A bet: on whom, how the match has ended, and what came back. */
@component('pvpDuelInteractDetailVs')
export class pvpDuelInteractDetailVs extends DizaView<BetRecord> {
  protected show(record: BetRecord): void {
    const { $ui } = this;
    const { userA, userB, supportUserId, gussScoreType = 0, round, wave } = record;
    this.showPlayer('A', userA, supportUserId === userA.userId);
    // Side A takes precedence: should both sides carry the backed id, only A is marked.
    this.showPlayer('B', userB, supportUserId === userB.userId && supportUserId !== userA.userId);
    const isFirst = gussScoreType > 0;
    const coin = isFirst ? pvpDuelHelper.getCoin1Id() : pvpDuelHelper.getCoin2Id();
    showItemPicture($ui._icon.$Sprite, coin, true);
    $ui._labType.$i18nLabel.init(isFirst ? '7_pvpDuel_23' : '7_pvpDuel_12');
    const step = pvpDuelHelper.getScheduleRoundNameI18n(2, round, wave);
    $ui._labRound.$i18nLabel.init(step.string, step.params);
    this.showResult(record);
  }

  private showPlayer(side: 'A' | 'B', player: DuelPlayer, isBacked: boolean): void {
    const { $ui } = this;
    $ui[`_head${side}`].$headPrefab.setData({ ...player, showLevel: true, isClickShowInfo: !player.bRobot });
    $ui[`_labName${side}`].$Label.string = playerName(player.nickname);
    $ui[`_support${side}`].active = isBacked;
  }

  /**
   * Counts the battles of each side: [1, 2, 1] gives "2 : 1" and marks A as the winner. Every
   * entry other than 1 counts for B, and equal counts mark neither side.
   */
  private showResult({ winTeamIdArr = [], getCoin = 0 }: BetRecord): void {
    const { _winA, _winB, _labScore, _icon, _btnVideo, _labCoin, _labTitle, _imgTitle } = this.$ui;
    const isFought = winTeamIdArr.length > 0;
    const winsA = winTeamIdArr.filter((team) => team === 1).length;
    const winsB = winTeamIdArr.length - winsA;
    _winA.active = winsA > winsB;
    _winB.active = winsB > winsA;
    _labScore.$Label.string = isFought ? `${winsA} : ${winsB}` : '- : -';
    _icon.active = _btnVideo.active = isFought;
    _labCoin.$Label.string = isFought ? `+${getCoin}` : `${getCoin}`;
    // While nothing has been fought the picture is 2, whatever `getCoin` says. After that it is 1
    // if coins came back and 0 if none did.
    const [title, picture] = !isFought ? ['7_guild189', 2] : getCoin > 0 ? ['7_pvpDuel_10', 1] : ['7_pvpDuel_11', 0];
    _labTitle.$i18nLabel.init(title);
    Invoke.Loader.loadSpriteFrame(`${TITLES}${picture}`, _imgTitle.$Sprite);
  }

  _onBtnVideoTouchEnd(): void {
    const { uuid, userA } = this.data ?? {};
    // The game id is that of `userA`, whichever side the player has backed.
    playMatchVideo(BATTLE_SCENE.PVP_DUEL, { battleUuid: uuid, gameId: userA?.gameId });
  }
}
