import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import '@/core/SensitiveWordFilter';
import { tween } from '@/engine/tween';
import { formationPosHelper } from '@/formation/formationPosHelper';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';
import { eliteConfig } from '@/ui/widgets/eliteConfig';
import '@/player/headPrefab';
import type { LiveHero } from './LiveHero';
import { LiveStatusPage } from './LiveStatusPage';
import type { LiveLineUp, LiveMatch, LiveUser } from './liveRecords';
import { playMatchVideo } from './matchVideo';

const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9];
/** Seconds for which a new phase is announced. */
const ANNOUNCED = 2;

/**
 * The base of the pages on which players watch a match, bet on it and talk about it. The kit has their parts as
 * `LivePlayer`, `LivePhase` and `LiveChatBox`.
 */
export abstract class LiveMatchPage extends LiveStatusPage {
  /** The name of the component that shows a unit. */
  protected abstract readonly slot: string;
  /** The screen that the page is part of. */
  protected abstract readonly screen: string;
  private lastStatus: number | null = null;
  private sendChatCD = 10;
  private lastSendChatTime = 0;
  private knownCoins: readonly ItemAmount[] = [];

  /** What the viewer has to bet with. */
  protected abstract coins(): readonly ItemAmount[];
  protected abstract requestChat(text: string, done: () => void): void;

  start(): void {
    const { _bgChat, _editBoxChat, _spineStatusChange, _spineStatusDjs } = this.$ui;
    this.node.opacity = 0;
    tween(this.node).to(0.5, { opacity: 255 }).start();
    for (const node of [_bgChat, _spineStatusChange, _spineStatusDjs]) node.active = false;
    _editBoxChat.$EditBox.maxLength = eliteConfig('pveElite_textLength')[0] ?? 0;
    this.sendChatCD = eliteConfig('pveElite_messageSpeed')[0] ?? this.sendChatCD;
  }

  // ---- The two who play

  protected showHead(place: 1 | 2, player: LiveUser | null | undefined): void {
    const { $ui } = this;
    const head = $ui[`_head${place}`];
    head.active = Boolean(player);
    $ui[`_headNull${place}`].active = !player;
    $ui[`_combat${place}`].$Label.string = `${player?.combat ?? 0}`;
    if (player) head.$headPrefab.setData({ ...player, isClickShowInfo: !player.bRobot });
  }

  private slotOf(side: 'L' | 'R', slot: number): LiveHero {
    return this.$ui[`_layout${side}`].getChildByName(`hero_${slot}`)!.getComponent<LiveHero>(this.slot)!;
  }

  protected showLineUp(side: 'L' | 'R', lineUp: LiveLineUp | null = null, player: LiveUser | null = null): void {
    for (const slot of SLOTS) {
      const hero = lineUp && formationPosHelper.getHeroDataByFormationPos(lineUp.formationId, slot, lineUp.heroArr);
      this.slotOf(side, slot).setData(hero ?? null, side === 'L', player);
    }
  }

  protected showWinner({ winTeamId }: LiveMatch): void {
    const { _bgWinL, _bgWinR, _bgLoseL, _bgLoseR } = this.$ui;
    _bgWinL.active = _bgLoseR.active = winTeamId === 1;
    _bgWinR.active = _bgLoseL.active = winTeamId === 2;
    for (const slot of SLOTS) {
      this.slotOf('L', slot).setOut(winTeamId === 2);
      this.slotOf('R', slot).setOut(winTeamId === 1);
    }
  }

  /** Whoever has gone on to another screen isn't called back for a battle. */
  protected isWatched(): boolean {
    return Invoke.Loader.findPrefabNode(this.screen)?.opacity !== 0;
  }

  /** What the viewer was about to say waits, or it would lie over the battle. */
  protected readonly playMatch: typeof playMatchVideo = (...match) => {
    this.$ui._bgChat.active = false;
    playMatchVideo(...match);
  };

  // ---- The phases

  /** Says in which phase the match is, and plays the change to another one. */
  protected showPhase(stage: { string: string; params: string[] }, status: number): void {
    this.$ui._labSchedule.$i18nLabel.init(stage.string, stage.params);
    this.updateStatus();
    if (status === this.lastStatus) return;
    this.lastStatus = status;
    const { _spineStatusChange } = this.$ui;
    _spineStatusChange.active = true;
    _spineStatusChange.$Skeleton.setAnimation(0, 'skill0');
    this.unschedule(this.hideChange);
    this.scheduleOnce(this.hideChange, ANNOUNCED);
  }

  private hideChange(): void {
    this.$ui._spineStatusChange.active = false;
  }

  // ---- Bets

  protected showSupport({ supportANum = 0, supportBNum = 0 }: LiveMatch): void {
    const { _labSupportL, _labSupportR, _ProgressBar } = this.$ui;
    _labSupportL.$Label.string = `${supportANum}`;
    _labSupportR.$Label.string = `${supportBNum}`;
    const all = supportANum + supportBNum;
    _ProgressBar.$ProgressBar.progress = all ? supportANum / all : 0.5;
  }

  /** The viewer knows of the coins that are there now. */
  protected noteCoins(): void {
    this.knownCoins = this.coins();
  }

  /** Coins that come while the player watches; they wait for the end of the battle, which they would give away. */
  protected showGain(): void {
    const known = this.knownCoins;
    this.noteCoins();
    const gains = this.knownCoins.map(({ id, num }, i) => ({ id, num: num - (known[i]?.num ?? 0) }));
    const getItemList = gains.filter(({ num }) => num > 0);
    if (getItemList.length === 0) return;
    PopupManager.getInstance().addPopupList(PopupType.battleEnd, (report) => {
      getItems.show({ getItemList, outlivesPages: true });
      report(null);
    });
  }

  /** The button of each side, with an effect while bets can be made; later it says on whom the viewer has bet. */
  protected enableBets(isOpen: boolean, { userA, userB, supportUserId }: LiveMatch): void {
    for (const [i, side] of ['L', 'R'].entries()) {
      const button = this.$ui[`_btnSupport${side}`];
      const isBacked = Boolean(supportUserId) && [userA, userB][i]?.userId === supportUserId;
      button.getChildByName('label')!.$i18nLabel.string = isBacked ? 'live_backed' : 'live_support';
      GrayTool.enableButton(button, isOpen);
      const effect = this.$ui[`_spineSupport${side}`];
      if (isOpen && !effect.active) effect.$Skeleton.setAnimation(0, `skill${i}`, true);
      effect.active = isOpen;
    }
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
    this.requestChat(Invoke.SensitiveWordFilter.replaceSensitiveWord($EditBox.string), () => {
      if (!this.isValid) return;
      $EditBox.string = '';
      this.$ui._bgChat.active = false;
    });
  }
}
