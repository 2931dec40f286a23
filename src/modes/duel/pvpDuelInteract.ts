import { BATTLE_SCENE } from '@/battle/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import '@/core/SensitiveWordFilter';
import { asWritten } from '@/core/written';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { formationPosHelper } from '@/formation/formationPosHelper';
import { serverListHelper } from '@/net/login/serverListHelper';
import { getItems } from '@/player/bag/getItems';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { eliteConfig } from '@/ui/widgets/Bullets';
import '@/ui/widgets/headPrefab';
import { playMatchVideo } from '../live/matchVideo';
import { DuelStatusPage } from './DuelStatusPage';
import './pvpDuelChat';
import { BETTING, pvpDuelHelper } from './pvpDuelHelper';
import { pvpDuelInteractHero } from './pvpDuelInteractHero';
import type { DuelLineUp, DuelPlayer, GussInfo } from './records';
import { showCoin } from './showCoin';

const PREFABS = 'mainScene/prefabs/pvpDuelInteract/';
const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** The match that goes on: both duellists with their line-ups, its phases, bets, cheers and what spectators say. */
@component('pvpDuelInteract')
export class pvpDuelInteract extends DuelStatusPage {
  private lastStatus: number | null = null;
  private lastCoin1 = 0;
  private lastCoin2 = 0;
  private sendChatCD = 10;
  private lastSendChatTime = 0;

  start(): void {
    const { _bgChat, _editBoxChat, _spineStatusChange, _spineSupportL, _spineSupportR } = this.$ui;
    this.node.opacity = 0;
    tween(this.node).to(0.5, { opacity: 255 }).start();
    for (const node of [_bgChat, _spineStatusChange, _spineSupportL, _spineSupportR]) node.active = false;
    _editBoxChat.$EditBox.maxLength = eliteConfig('pveElite_textLength')[0] ?? 0;
    this.sendChatCD = eliteConfig('pveElite_messageSpeed')[0] ?? this.sendChatCD;
    Invoke.Event.on(EventKeyEnum.pvpDuelInteract_update, this.onEventUpdate, this);
    this.updateGussInfo();
  }

  /** What was pushed while another page showed. */
  onEnable(): void {
    if (this.isStarted) this.updateGussInfo();
  }

  private get info(): GussInfo {
    return pvpDuelHelper.getGussInfo() ?? {};
  }

  private updateGussInfo(): void {
    this.lastCoin1 = pvpDuelHelper.getGussCoin1();
    this.lastCoin2 = pvpDuelHelper.getGussCoin2();
    this.updateUserInfo();
    this.updateResult();
    this.updateGuss();
    this.updateBattleHero();
    this.updatePhase();
    this.updateBtnHelpCount();
  }

  private onEventUpdate(push: string): void {
    if (!this.node.activeInHierarchy) return;
    if (push === 'all') this.updateGussInfo();
    if (push === 'on_arena_level_battle_change') {
      this.updateUserInfo();
      this.updateBattleHero();
      this.updateResult();
    }
    if (push === 'on_arena_level_battle_result_change') this.updateResult();
    if (push === 'on_arena_level_status_change') {
      this.updatePhase();
      this.updateResult();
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
    const { $ui } = this;
    const [name, head] = [$ui[`_nickName${place}`]!, $ui[`_head${place}`]!];
    head.active = Boolean(player);
    $ui[`_headNull${place}`]!.active = !player;
    $ui[`_combat${place}`]!.$Label.string = `${player?.combat ?? 0}`;
    if (!player) {
      name.$i18nLabel.string = '';
      return;
    }
    const server = `<LAN>${serverListHelper.getServerNameById(player.gameId ?? 0)}</LAN>`;
    name.$i18nLabel.init(`5_pvpDuel${52 + place}`, [server, asWritten(player.nickname)]);
    head.$headPrefab.setData({ ...player, isClickShowInfo: !player.bRobot });
  }

  private updateBattleHero(): void {
    const { userA = null, userB = null, userABattleDataArr = [], userBBattleDataArr = [] } = this.info;
    showLineUp(this.$ui._layoutL, userABattleDataArr[0], true, userA);
    showLineUp(this.$ui._layoutR, userBBattleDataArr[0], false, userB);
  }

  private updateResult(): void {
    const { winTeamId, battleUuid } = this.info;
    const { _bgWinL, _bgWinR, _bgLoseL, _bgLoseR, _layoutL, _layoutR, _btnVideo } = this.$ui;
    _bgWinL.active = _bgLoseR.active = winTeamId === 1;
    _bgWinR.active = _bgLoseL.active = winTeamId === 2;
    GrayTool.grayNode(_layoutL, winTeamId === 2);
    GrayTool.grayNode(_layoutR, winTeamId === 1);
    _btnVideo.active = Boolean(battleUuid);
  }

  _onBtnVideoTouchEnd(): void {
    const { battleUuid, gameId, supportUserId } = this.info;
    playMatchVideo(BATTLE_SCENE.PVP_DUEL, { battleUuid, gameId }, supportUserId || null);
  }

  // ---- The phases

  private updatePhase(): void {
    const { status = -1, round, wave } = this.info;
    const { _labSchedule, _spineStatusChange } = this.$ui;
    const step = pvpDuelHelper.getScheduleRoundNameI18n(status, round, wave);
    _labSchedule.$i18nLabel.init(step.string, step.params);
    this.updateStatus();
    if (status === this.lastStatus) return;
    this.lastStatus = status;
    _spineStatusChange.active = true;
    _spineStatusChange.$Skeleton.setAnimation(0, 'skill0');
    this.unschedule(this.hideChange);
    this.scheduleOnce(this.hideChange, 2);
  }

  private hideChange(): void {
    this.$ui._spineStatusChange.active = false;
  }

  // ---- Bets

  private updateGuss(): void {
    const { supportANum = 0, supportBNum = 0, oddsA = 0, oddsB = 0 } = this.info;
    const { $ui } = this;
    $ui._labSupportL.$Label.string = `${supportANum}`;
    $ui._labSupportR.$Label.string = `${supportBNum}`;
    const all = supportANum + supportBNum;
    $ui._ProgressBar.$ProgressBar.progress = all ? supportANum / all : 0.5;
    $ui._labOddsL.$i18nLabel.init('duel_odds', [oddsA]);
    $ui._labOddsR.$i18nLabel.init('duel_odds', [oddsB]);
    showCoin($ui._icon, pvpDuelHelper.getCoin1Id());
    showCoin($ui._icon2, pvpDuelHelper.getCoin2Id());
    $ui._labCoin1.$Label.string = `${pvpDuelHelper.getGussCoin1()}`;
    $ui._labCoin2.$Label.string = `${pvpDuelHelper.getGussCoin2()}`;
    this.updateEnableBet();
  }

  /** One bet in each coin for each match. */
  private updateEnableBet(): void {
    const { userA, userB, status } = this.info;
    const isOpen = Boolean(userA && userB) && status === BETTING;
    const isOpen1 = isOpen && pvpDuelHelper.getGussBetCoin1() === 0;
    const isOpen2 = isOpen && pvpDuelHelper.getGussBetCoin2() === 0;
    for (const side of ['L', 'R']) {
      enable(this.$ui[`_btnSupport${side}`]!, isOpen1);
      enable(this.$ui[`_btnScore${side}`]!, isOpen2);
      const effect = this.$ui[`_spineSupport${side}`]!;
      if (isOpen1 && !effect.active) effect.$Skeleton.setAnimation(0, side === 'L' ? 'skill0' : 'skill1', true);
      effect.active = isOpen1;
    }
  }

  /** Coins that come while the player watches. */
  private showGain(): void {
    const [coin1, coin2] = [pvpDuelHelper.getGussCoin1(), pvpDuelHelper.getGussCoin2()];
    const gains = [
      { id: pvpDuelHelper.getCoin1Id(), num: coin1 - this.lastCoin1 },
      { id: pvpDuelHelper.getCoin2Id(), num: coin2 - this.lastCoin2 },
    ].filter(({ num }) => num > 0);
    Object.assign(this, { lastCoin1: coin1, lastCoin2: coin2 });
    if (gains.length > 0) getItems.show({ getItemList: gains });
  }

  private support(player: DuelPlayer | null | undefined, odds: number | undefined, coin: 1 | 2): void {
    if (player) openScreen(`${PREFABS}pvpDuelInteractBet`, 'Canvas', player, odds, coin);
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
    const { encourageCount = 0, userAEncourageLayer = 0, userBEncourageLayer = 0 } = this.info;
    this.$ui._labHelpL.$i18nLabel.init('duel_layers', [userAEncourageLayer]);
    this.$ui._labHelpR.$i18nLabel.init('duel_layers', [userBEncourageLayer]);
    this.$ui._labHelp.$i18nLabel.init('duel_cheers', [encourageCount]);
  }

  _onBtnHelpTouchEnd(): void {
    openScreen(`${PREFABS}pvpDuelInteractPlayer`, 'Canvas');
  }

  _onBtnHelpLTouchEnd(): void {
    openScreen(`${PREFABS}pvpDuelInteractEncourageTip`, 'Canvas', 1, this.$ui._btnHelpL);
  }

  _onBtnHelpRTouchEnd(): void {
    openScreen(`${PREFABS}pvpDuelInteractEncourageTip`, 'Canvas', 2, this.$ui._btnHelpR);
  }

  // ---- Chat

  _onBtnChatTouchEnd(): void {
    this.$ui._bgChat.active = true;
  }

  _onBgChatTouchEnd(): void {
    this.$ui._bgChat.active = false;
  }

  _onBtnSendChatTouchEnd(): void {
    const { $EditBox } = this.$ui._editBoxChat;
    const wait = this.sendChatCD - Math.max(0, Date.now() - this.lastSendChatTime) / 1000;
    if (wait > 0) {
      TooltipText.i18nShow('5_pvpEliteTip17', [Math.ceil(wait)]);
      return;
    }
    if (!$EditBox.string) return;
    this.lastSendChatTime = Date.now();
    pvpDuelHelper.requestChat(Invoke.SensitiveWordFilter.replaceSensitiveWord($EditBox.string), () => {
      if (!this.isValid) return;
      $EditBox.string = '';
      this.$ui._bgChat.active = false;
    });
  }
}

function enable(button: Node, isOpen: boolean): void {
  button.$Button.interactable = isOpen;
  GrayTool.grayNode(button, !isOpen);
}

function showLineUp(layout: Node, lineUp: DuelLineUp | undefined, isL: boolean, player: DuelPlayer | null): void {
  for (const slot of SLOTS) {
    const hero = lineUp && formationPosHelper.getHeroDataByFormationPos(lineUp.formationId, slot, lineUp.heroArr);
    layout
      .getChildByName(`hero_${slot}`)!
      .getComponent(pvpDuelInteractHero)!
      .setData(hero ?? null, isL, player);
  }
}
