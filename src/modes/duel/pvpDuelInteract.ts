/*
 * Shows the watched match on top of LiveMatchPage, whose methods draw heads, line-ups, winner and
 * phase. No match state is kept here: the update methods read the record in pvpDuelHelper anew
 * through the info getter. A push first changes that record, then its event reaches onEventUpdate,
 * which calls the update methods for the parts concerned. A hidden page skips events, and a full
 * redraw on enabling makes up for them. Taps on bets and cheers open screens of their own.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { showItemPicture } from '@/bag/itemPicture';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { serverListHelper } from '@/net/login/serverListHelper';
import { asName } from '@/player/playerName';
import { GrayTool } from '@/ui/effects/GrayTool';
import { openScreen } from '@/ui/screens/openScreen';
import { LiveMatchPage } from '../live/LiveMatchPage';
import { DUEL_PHASES, duelPhase } from './duelPhases';
import './pvpDuelChat';
import { BETTING, DUEL_SCREEN, pvpDuelHelper } from './pvpDuelHelper';
import './pvpDuelInteractHero';
import type { pvpDuelInteractEncourageTip } from './encourage';
import type { pvpDuelInteractBet } from './pvpDuelInteractBet';
import type { DuelPlayer, GussInfo } from './records';

const PREFABS = 'mainScene/prefabs/pvpDuelInteract/';

/** The match that goes on: both duellists with their line-ups, its phases, bets, cheers and what spectators say. */
@component('pvpDuelInteract')
export class pvpDuelInteract extends LiveMatchPage {
  protected readonly phases = DUEL_PHASES;
  protected readonly phase = duelPhase;
  /**
   * Passed without its class, which works because requestChat doesn't use this.
   */
  protected readonly requestChat = pvpDuelHelper.requestChat;
  protected readonly slot = 'pvpDuelInteractHero';
  protected readonly screen = DUEL_SCREEN;

  start(): void {
    super.start();
    const { _spineSupportL, _spineSupportR } = this.$ui;
    _spineSupportL.active = _spineSupportR.active = false;
    Invoke.Event.on(EventKeyEnum.pvpDuelInteract_update, this.onEventUpdate, this);
    this.updateGussInfo();
  }

  /** What was pushed while another page showed. */
  onEnable(): void {
    if (this.isStarted) this.updateGussInfo();
  }

  private get info(): GussInfo {
    // Before the record is there, an empty object lets each method fall back on its defaults. It
    // is a new one each time, so nothing should be written to it.
    return pvpDuelHelper.getGussInfo() ?? {};
  }

  private updateGussInfo(): void {
    // A full redraw notes the coins and doesn't call showGain; that is left to the push on bets.
    this.noteCoins();
    this.updateUserInfo();
    this.updateResult();
    this.updateGuss();
    this.updateBattleHero();
    this.updatePhase();
    this.updateBtnHelpCount();
  }

  /**
   * Chat has no branch here, as pvpDuelChat names the same event for itself.
   */
  private onEventUpdate(push: string): void {
    if (!this.node.activeInHierarchy) return;
    if (push === 'all') this.updateGussInfo();
    if (push === 'on_arena_level_battle_change') {
      this.updateUserInfo();
      this.updateBattleHero();
      // The push for a new pair also resets the result, so the winner and the video button of the
      // match before have to go.
      this.updateResult();
    }
    if (push === 'on_arena_level_battle_result_change') {
      this.updateResult();
      // A result starts the video by itself, but just if isWatched agrees; the button plays it at
      // any later time.
      if (this.isWatched()) this.playVideo();
    }
    if (push === 'on_arena_level_status_change') {
      this.updatePhase();
      this.updateResult();
      // Whether bets are open depends on the status as well as on the stakes, so this push has to
      // renew the buttons too.
      this.updateEnableBet();
    }
    if (push === 'on_arena_level_encourage_change') this.updateBtnHelpCount();
    if (push === 'on_arena_level_guss_change') {
      this.updateGuss();
      this.showGain();
    }
  }

  // ---- The duellists

  private updateUserInfo(): void {
    this.showPlayer(1, this.info.userA);
    this.showPlayer(2, this.info.userB);
  }

  private showPlayer(place: 1 | 2, player?: DuelPlayer | null): void {
    this.showHead(place, player);
    const name = this.$ui[`_nickName${place}`].$i18nLabel;
    if (!player) {
      // The label is emptied, or the name from the match before would stay.
      name.string = '';
      return;
    }
    const server = `<LAN>${serverListHelper.getServerNameById(player.gameId ?? 0)}</LAN>`;
    // Each side has its own text: place 1 reads 5_pvpDuel53 and place 2 reads 5_pvpDuel54.
    name.init(`5_pvpDuel${52 + place}`, [server, asName(player.nickname)]);
  }

  private updateBattleHero(): void {
    const { userA = null, userB = null, userABattleDataArr = [], userBBattleDataArr = [] } = this.info;
    // The first entry is enough, since a duellist leads one team.
    this.showLineUp('L', userABattleDataArr[0], userA);
    this.showLineUp('R', userBBattleDataArr[0], userB);
  }

  private updateResult(): void {
    this.showWinner(this.info);
    this.$ui._btnVideo.active = Boolean(this.info.battleUuid);
  }

  /** Seen from the side of whom the player backs. */
  private playVideo(): void {
    const { battleUuid, gameId, supportUserId } = this.info;
    // No backed player, be it 0 or undefined, is passed as null.
    this.playMatch(BATTLE_SCENE.PVP_DUEL, { battleUuid, gameId }, supportUserId || null);
  }

  _onBtnVideoTouchEnd(): void {
    this.playVideo();
  }

  // ---- The phases

  private updatePhase(): void {
    // Without a record the status is -1, which can't be mistaken for BETTING.
    const { status = -1, round, wave } = this.info;
    this.showPhase(pvpDuelHelper.getScheduleRoundNameI18n(status, round, wave), status);
  }

  // ---- Bets

  private updateGuss(): void {
    const { oddsA = 0, oddsB = 0 } = this.info;
    const { $ui } = this;
    this.showSupport(this.info);
    $ui._labOddsL.$i18nLabel.init('duel_odds', [oddsA]);
    $ui._labOddsR.$i18nLabel.init('duel_odds', [oddsB]);
    // There are none before it is known who meets.
    $ui._labOddsL.active = $ui._labOddsR.active = oddsA > 0;
    showItemPicture($ui._icon.$Sprite, pvpDuelHelper.getCoin1Id(), true);
    showItemPicture($ui._icon2.$Sprite, pvpDuelHelper.getCoin2Id(), true);
    $ui._labCoin1.$Label.string = `${pvpDuelHelper.getGussCoin1()}`;
    $ui._labCoin2.$Label.string = `${pvpDuelHelper.getGussCoin2()}`;
    this.updateEnableBet();
  }

  /** One bet in each coin for each match. */
  private updateEnableBet(): void {
    const { userA, userB, status, supportScoreUserId } = this.info;
    // Both duellists must be known as well, as a bet names one of them.
    const isOpen = Boolean(userA && userB) && status === BETTING;
    // A stake of 0 in the first coin means that no bet was placed with it. Its buttons are handled
    // by enableBets, those of the second coin by the loop below.
    this.enableBets(isOpen && pvpDuelHelper.getGussBetCoin1() === 0, this.info);
    for (const [i, side] of ['L', 'R'].entries()) {
      const button = this.$ui[`_btnScore${side}`];
      // The check for a backed player comes first: with nobody backed and a side still empty,
      // undefined would equal undefined and mark that side as backed.
      const isBacked = Boolean(supportScoreUserId) && [userA, userB][i]?.userId === supportScoreUserId;
      button.getChildByName('label')!.$i18nLabel.string = isBacked ? 'live_backed' : 'duel_honour';
      // The coins are independent: with 50 staked in the first and 0 in the second, these buttons
      // stay open. A bet in the second closes them on both sides.
      GrayTool.enableButton(button, isOpen && pvpDuelHelper.getGussBetCoin2() === 0);
    }
  }

  protected coins(): ItemAmount[] {
    return [
      { id: pvpDuelHelper.getCoin1Id(), num: pvpDuelHelper.getGussCoin1() },
      { id: pvpDuelHelper.getCoin2Id(), num: pvpDuelHelper.getGussCoin2() },
    ];
  }

  private support(player: DuelPlayer | null | undefined, odds: number | undefined, coin: 1 | 2): void {
    // A side without a player opens nothing. The odds are those at the moment of the tap; the
    // opened screen gets them as a plain number that later pushes don't change.
    if (player) openScreen<pvpDuelInteractBet>(`${PREFABS}pvpDuelInteractBet`, 'Canvas', player, odds, coin);
  }

  _onBtnSupportLTouchEnd(): void {
    this.support(this.info.userA, this.info.oddsA, 1);
  }

  _onBtnSupportRTouchEnd(): void {
    this.support(this.info.userB, this.info.oddsB, 1);
  }

  _onBtnScoreLTouchEnd(): void {
    this.support(this.info.userA, this.info.oddsA, 2);
  }

  _onBtnScoreRTouchEnd(): void {
    this.support(this.info.userB, this.info.oddsB, 2);
  }

  _onBtnBuyTouchEnd(): void {
    openScreen(`${PREFABS}pvpDuelInteractBuyCoin1`, 'Canvas');
  }

  _onBtnDetailTouchEnd(): void {
    openScreen(`${PREFABS}pvpDuelInteractDetail`, 'Canvas');
  }

  // ---- Cheers

  private updateBtnHelpCount(): void {
    // Layers are counted for each duellist, while encourageCount is a single number for the button
    // between them.
    const { encourageCount = 0, userAEncourageLayer = 0, userBEncourageLayer = 0 } = this.info;
    this.$ui._labHelpL.$i18nLabel.init('duel_layers', [userAEncourageLayer]);
    this.$ui._labHelpR.$i18nLabel.init('duel_layers', [userBEncourageLayer]);
    this.$ui._labHelp.$i18nLabel.init('duel_cheers', [encourageCount]);
  }

  _onBtnHelpTouchEnd(): void {
    openScreen(`${PREFABS}pvpDuelInteractPlayer`, 'Canvas');
  }

  _onBtnHelpLTouchEnd(): void {
    // 1 means the left duellist and 2 the right one, as in showPlayer; the button's node goes
    // along with it.
    openScreen<pvpDuelInteractEncourageTip>(`${PREFABS}pvpDuelInteractEncourageTip`, 'Canvas', 1, this.$ui._btnHelpL);
  }

  _onBtnHelpRTouchEnd(): void {
    openScreen<pvpDuelInteractEncourageTip>(`${PREFABS}pvpDuelInteractEncourageTip`, 'Canvas', 2, this.$ui._btnHelpR);
  }
}
