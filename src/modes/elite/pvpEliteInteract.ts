import { BATTLE_SCENE } from '@/battle/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import '@/core/SensitiveWordFilter';
import { TimeTool } from '@/core/TimeTool';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { formationPosHelper } from '@/formation/formationPosHelper';
import { getItems } from '@/player/bag/getItems';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { eliteConfig } from '@/ui/widgets/Bullets';
import '@/ui/widgets/headPrefab';
import { playMatchVideo } from '../live/matchVideo';
import './pvpEliteChat';
import { pvpEliteHelper } from './pvpEliteHelper';
import { BETTING } from './pvpEliteInteractBet';
import { pvpEliteInteractHero } from './pvpEliteInteractHero';
import type { EliteLineUp, ElitePlayer, GussInfo } from './records';

const PREFABS = 'mainScene/prefabs/';
const PHASES: Record<number, string> = {
  [-1]: '5_pvpElite750',
  0: '5_pvpElite751',
  1: '5_pvpElite752',
  2: '5_pvpElite753',
  3: '5_pvpElite754',
};
const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9];
const LAST_SECONDS = 30_000;
const EFFECT = 'skill0';

/** The match that is on, live: both line-ups, the phases, bets and what the viewers say. */
@component('pvpEliteInteract')
export class pvpEliteInteract extends Diza {
  private scripItemId = 0;
  private lastStatus: number | null = null;
  private lastCoin = 0;
  private sendChatCD = 10;
  private lastSendChatTime = 0;
  private lastSecond = 0;

  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.login_succ, this.enterAgain, this);
  }

  private enterAgain(): void {
    pvpEliteHelper.enterChannel(() => this.updateUI());
  }

  start(): void {
    const { _btnTask, _bgChat, _editBoxChat, _spineStatusChange, _spineStatusDjs } = this.$ui;
    this.node.opacity = 0;
    tween(this.node).to(0.5, { opacity: 255 }).start();
    for (const node of [_bgChat, _spineStatusChange, _spineStatusDjs]) node.active = false;
    _btnTask.active = eliteConfig('pveElite_task', true).length > 0;
    _btnTask.$Reminder.refreshReminder(Red.pvpEliteTask);
    _editBoxChat.$EditBox.maxLength = eliteConfig('pveElite_textLength')[0] ?? 0;
    this.sendChatCD = eliteConfig('pveElite_messageSpeed')[0] ?? this.sendChatCD;
    this.scripItemId = eliteConfig('pveElite_scripItem')[0] ?? 0;
    Invoke.Event.on(EventKeyEnum.pvpEliteInteract_update, this.onEventUpdate, this);
    this.schedule(this.updateTime, 0.2);
    this.updateUI();
  }

  onEnable(): void {
    if (this.isStarted) this.updateGussInfo();
  }

  @isComponentValid()
  updateUI(): void {
    if (this.isStarted) pvpEliteHelper.requestGussInfo(() => this.isValid && this.updateGussInfo());
  }

  private updateGussInfo(): void {
    const match = pvpEliteHelper.getGussInfo();
    if (!match) return;
    this.lastCoin = pvpEliteHelper.getGussCoin();
    const picture = Invoke.Config.getRowAttr('item', 'id', this.scripItemId, 'img');
    if (picture) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIconMin/${picture}`, this.$ui._icon.$Sprite);
    this.updatePlayers(match);
    this.updateResult(match);
    this.updateStatus(match);
    this.updateBets(match);
  }

  private onEventUpdate(push: string): void {
    const match = pvpEliteHelper.getGussInfo();
    if (!match || !this.node.activeInHierarchy) return;
    if (push === 'on_pve_elite_battle_change') {
      this.updatePlayers(match);
      this.updateResult(match);
      this.updateEnableBet(match);
    } else if (push === 'on_pve_elite_battle_result_change') {
      this.updateResult(match);
      this.playVideo(match);
    } else if (push === 'on_pve_elite_status_change') {
      this.updateStatus(match);
      this.updateResult(match);
      this.updateEnableBet(match);
    } else if (push === 'on_pve_elite_guss_change') {
      this.updateBets(match);
      this.showGain();
    }
  }

  // ---- The two who play

  private updatePlayers({ userA, userB, userABattleData, userBBattleData }: GussInfo): void {
    this.showPlayer(1, userA);
    this.showPlayer(2, userB);
    showLineUp(this.$ui._layoutL, userABattleData, true, userA);
    showLineUp(this.$ui._layoutR, userBBattleData, false, userB);
  }

  private showPlayer(place: 1 | 2, player?: ElitePlayer | null): void {
    const { $ui } = this;
    $ui[`_nickName${place}`]!.$Label.string = player?.nickname ?? '';
    $ui[`_combat${place}`]!.$Label.string = `${player?.combat ?? 0}`;
    const head = $ui[`_head${place}`]!;
    head.active = Boolean(player);
    $ui[`_headNull${place}`]!.active = !player;
    if (player) head.$headPrefab.setData({ ...player, isClickShowInfo: !player.bRobot });
  }

  private updateResult({ winTeamId, battleUuid, status = -1 }: GussInfo): void {
    const { _bgWinL, _bgWinR, _bgLoseL, _bgLoseR, _layoutL, _layoutR, _btnVideo } = this.$ui;
    _bgWinL.active = _bgLoseR.active = winTeamId === 1;
    _bgWinR.active = _bgLoseL.active = winTeamId === 2;
    GrayTool.grayNode(_layoutL, winTeamId === 2);
    GrayTool.grayNode(_layoutR, winTeamId === 1);
    _btnVideo.active = Boolean(battleUuid) && status > BETTING;
  }

  /** Seen from the side of whom the viewer supports. */
  private playVideo(match: GussInfo): void {
    playMatchVideo(match.scene ?? BATTLE_SCENE.PVP_ELITE, match, match.supportUserId ?? null);
  }

  _onBtnVideoTouchEnd(): void {
    const match = pvpEliteHelper.getGussInfo();
    if (match) this.playVideo(match);
  }

  // ---- The phases

  private updateStatus(match: GussInfo): void {
    const { status = -1 } = match;
    const { _labSchedule, _labSatus, _spineStatusChange } = this.$ui;
    const stage = pvpEliteHelper.getScheduleNameI18n(match);
    _labSchedule.$i18nLabel.init(stage.string, stage.params);
    _labSatus.$i18nLabel.init(PHASES[status] ?? '');
    if (status !== this.lastStatus) {
      _spineStatusChange.active = true;
      _spineStatusChange.$Skeleton.setAnimation(0, EFFECT, false);
      this.unschedule(this.hideChange);
      this.scheduleOnce(this.hideChange, 2);
    }
    this.lastStatus = status;
    this.updateTime();
  }

  private hideChange(): void {
    this.$ui._spineStatusChange.active = false;
  }

  private updateTime(): void {
    const { endTime = 0, status = -1 } = pvpEliteHelper.getGussInfo() ?? {};
    const left = Math.max(0, endTime - Invoke.userData.getServerTime());
    const { _labTime, _spineStatusDjs } = this.$ui;
    const isLast = left <= LAST_SECONDS && status !== -1;
    if (isLast && !_spineStatusDjs.active) {
      _spineStatusDjs.active = true;
      _spineStatusDjs.$Skeleton.setAnimation(0, EFFECT, true);
    } else if (!isLast) _spineStatusDjs.active = false;
    const second = Math.ceil(left / 1000);
    if (isLast && left < LAST_SECONDS && second !== this.lastSecond) {
      tween(_labTime).to(0.05, { scale: 1.8 }).to(0.5, { scale: 1 }).start();
    }
    this.lastSecond = second;
    _labTime.$Label.string = isLast ? `${second}` : TimeTool.getStrHHmmss(left);
  }

  // ---- Bets

  private updateBets(match: GussInfo): void {
    const { supportANum = 0, supportBNum = 0, oddsA = 0, oddsB = 0 } = match;
    const { _labSupportL, _labSupportR, _ProgressBar, _labOddsL, _labOddsR, _labItemCount } = this.$ui;
    _labSupportL.$Label.string = `${supportANum}`;
    _labSupportR.$Label.string = `${supportBNum}`;
    const all = supportANum + supportBNum;
    _ProgressBar.$ProgressBar.progress = all ? supportANum / all : 0.5;
    _labOddsL.$i18nLabel.init('5_pvpEliteTip14', [asPercent(oddsA)]);
    _labOddsR.$i18nLabel.init('5_pvpEliteTip14', [asPercent(oddsB)]);
    _labItemCount.$Label.string = `${pvpEliteHelper.getGussCoin()}`;
    this.updateEnableBet(match);
  }

  private updateEnableBet({ userA, userB, status }: GussInfo): void {
    const isOpen = Boolean(userA && userB) && status === BETTING && pvpEliteHelper.getGussBetCoin() === 0;
    const { _btnSupportL, _btnSupportR, _spineSupportL, _spineSupportR } = this.$ui;
    for (const button of [_btnSupportL, _btnSupportR]) {
      button.$Button.interactable = isOpen;
      GrayTool.grayNode(button, !isOpen);
    }
    for (const [i, effect] of [_spineSupportL, _spineSupportR].entries()) {
      if (isOpen && !effect!.active) effect!.$Skeleton.setAnimation(0, `skill${i}`, true);
      effect!.active = isOpen;
    }
  }

  /** Coins that come while the player watches. */
  private showGain(): void {
    const coins = pvpEliteHelper.getGussCoin();
    const num = coins - this.lastCoin;
    this.lastCoin = coins;
    if (num > 0) getItems.show({ getItemList: [{ id: this.scripItemId, num }] });
  }

  private support(player?: ElitePlayer | null): void {
    if (!player?.userId || pvpEliteHelper.getGussBetCoin() > 0) return;
    if (pvpEliteHelper.getGussInfo()?.status !== BETTING) TooltipText.i18nShow('5_pvpElite760');
    else openScreen(`${PREFABS}pvpEliteInteract/pvpEliteInteractBet`, 'Canvas', { gussUserId: player.userId });
  }

  _onBtnSupportLTouchEnd(): void {
    this.support(pvpEliteHelper.getGussInfo()?.userA);
  }

  _onBtnSupportRTouchEnd(): void {
    this.support(pvpEliteHelper.getGussInfo()?.userB);
  }

  _onBtnTaskTouchEnd(): void {
    openWanted(`${PREFABS}pvpEliteTask/pvpEliteTask`, 'Canvas');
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
    pvpEliteHelper.requestChat(Invoke.SensitiveWordFilter.replaceSensitiveWord($EditBox.string), () => {
      if (!this.isValid) return;
      $EditBox.string = '';
      this.$ui._bgChat.active = false;
    });
  }
}

function showLineUp(layout: Node, lineUp: EliteLineUp | null = null, isL: boolean, player: ElitePlayer | null = null) {
  for (const slot of SLOTS) {
    const hero = lineUp && formationPosHelper.getHeroDataByFormationPos(lineUp.formationId, slot, lineUp.heroArr);
    layout.getChildByName(`hero_${slot}`)!.getComponent(pvpEliteInteractHero)!.setData(hero, isL, player);
  }
}

/** Cut to whole numbers; 1.15 is 115, though no computer can say so exactly. */
export const asPercent = (odds: number): number => Math.floor(odds * 100 + 1e-6);
