/*
 * Draws the live room from the betting info that pvpEliteHelper caches and opens the bet dialog,
 * the tasks and the replay. A full redraw follows each answer to requestGussInfo, which is sent on
 * start, when the page is shown again and after a new login. In between, pushes redraw just the
 * parts they touch. The page keeps no copy of the match, so each handler reads it anew through
 * getGussInfo.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { exact } from '@/core/exact';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { eliteConfig } from '@/ui/widgets/eliteConfig';
import { LiveMatchPage } from '../live/LiveMatchPage';
import './pvpEliteChat';
import { ELITE_SCREEN, pvpEliteHelper } from './pvpEliteHelper';
import { BETTING, type pvpEliteInteractBet } from './pvpEliteInteractBet';
import './pvpEliteInteractHero';
import type { ElitePlayer, GussInfo } from './records';

const PREFABS = 'mainScene/prefabs/';
/**
 * Keyed by the match status. -1 stands in for a missing one, and 1 is the BETTING status in which
 * bets are taken.
 */
const PHASES: Record<number, string> = {
  [-1]: '5_pvpElite750',
  0: '5_pvpElite751',
  1: '5_pvpElite752',
  2: '5_pvpElite753',
  3: '5_pvpElite754',
};

/** The match that is on, live: both line-ups, the phases, bets and what the viewers say. */
@component('pvpEliteInteract')
export class pvpEliteInteract extends LiveMatchPage {
  protected readonly phases = PHASES;
  /**
   * Handed over without its class, which works as requestChat doesn't use this.
   */
  protected readonly requestChat = pvpEliteHelper.requestChat;
  protected readonly slot = 'pvpEliteInteractHero';
  protected readonly screen = ELITE_SCREEN;
  /**
   * 0 until start has read the config; coins and the icon depend on it.
   */
  private scripItemId = 0;

  protected phase(): { status?: number; endTime: number } {
    const { status, endTime = 0 } = pvpEliteHelper.getGussInfo() ?? {};
    return { status, endTime };
  }

  start(): void {
    super.start();
    const { _btnTask } = this.$ui;
    // With no tasks configured the button is hidden altogether.
    _btnTask.active = eliteConfig('pveElite_task', true).length > 0;
    _btnTask.$Reminder.refreshReminder(Red.pvpEliteTask);
    this.scripItemId = eliteConfig('pveElite_scripItem')[0] ?? 0;
    // The three differ in effort: a push redraws parts, a claimed task redraws all from the cache,
    // and a login asks the server again because pushes sent meanwhile may be lost.
    Invoke.Event.on(EventKeyEnum.pvpEliteInteract_update, this.onEventUpdate, this);
    Invoke.Event.on(EventKeyEnum.pvpElite_updateTask, this.updateGussInfo, this);
    Invoke.Event.on(EventKeyEnum.login_succ, this.updateUI, this);
    this.updateUI();
  }

  /** Shows what was pushed meanwhile, and asks for the coins: nobody tells what other pages have spent. */
  onEnable(): void {
    // Draws from the cache at once, since pushes are ignored while the page is hidden; the request
    // after it then brings the server's numbers.
    if (this.isStarted) this.updateGussInfo();
    this.updateUI();
  }

  @isComponentValid()
  updateUI(): void {
    // The page may be destroyed before the answer comes, hence the second check inside the
    // callback.
    if (this.isStarted) pvpEliteHelper.requestGussInfo(() => this.isValid && this.updateGussInfo());
  }

  private updateGussInfo(): void {
    const match = pvpEliteHelper.getGussInfo();
    // Nothing is drawn until the first answer is there.
    if (!match) return;
    this.noteCoins();
    const picture = Invoke.Config.getRowAttr('item', 'id', this.scripItemId, 'img');
    if (picture) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIconMin/${picture}`, this.$ui._icon.$Sprite);
    this.updatePlayers(match);
    this.updateResult(match);
    this.showPhase(pvpEliteHelper.getScheduleNameI18n(match), match.status ?? -1);
    this.updateBets(match);
  }

  private onEventUpdate(push: string): void {
    const match = pvpEliteHelper.getGussInfo();
    // A hidden page skips the drawing. Nothing is lost, as the helper has merged the push already
    // and onEnable draws from there.
    if (!match || !this.node.activeInHierarchy) return;
    if (push === 'on_pve_elite_battle_change') {
      this.updatePlayers(match);
      this.updateResult(match);
      // The bet buttons depend on both players being known, so new players can switch them on or
      // off.
      this.updateEnableBet(match);
    } else if (push === 'on_pve_elite_battle_result_change') {
      this.updateResult(match);
      // The replay starts by itself on a new result just if the page is being watched; otherwise
      // the button remains.
      if (this.isWatched()) this.playVideo(match);
    } else if (push === 'on_pve_elite_status_change') {
      this.showPhase(pvpEliteHelper.getScheduleNameI18n(match), match.status ?? -1);
      this.updateResult(match);
      // Betting opens and closes with the status, so the buttons follow it here.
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
    this.showLineUp('L', userABattleData, userA);
    this.showLineUp('R', userBBattleData, userB);
  }

  private showPlayer(place: 1 | 2, player?: ElitePlayer | null): void {
    this.$ui[`_nickName${place}`].$Label.string = player ? playerName(player.nickname) : '';
    this.showHead(place, player);
  }

  private updateResult(match: GussInfo): void {
    const { battleUuid, status = -1 } = match;
    this.showWinner(match);
    // Needs a battle to play and a status past betting: with status 1 the button stays hidden even
    // if battleUuid is set, with 2 or 3 it shows.
    this.$ui._btnVideo.active = Boolean(battleUuid) && status > BETTING;
  }

  /** Seen from the side of whom the viewer supports. */
  private playVideo(match: GussInfo): void {
    // A match without a scene of its own is played in the championship's, and without a bet no
    // side is passed.
    this.playMatch(match.scene ?? BATTLE_SCENE.PVP_ELITE, match, match.supportUserId ?? null);
  }

  _onBtnVideoTouchEnd(): void {
    const match = pvpEliteHelper.getGussInfo();
    if (match) this.playVideo(match);
  }

  // ---- Bets

  private updateBets(match: GussInfo): void {
    const { oddsA = 0, oddsB = 0 } = match;
    const { _labOddsL, _labOddsR, _labItemCount } = this.$ui;
    this.showSupport(match);
    // asPercent shows odds of 0.25 as 25. In floating point 0.29 * 100 is 28.999999999999996,
    // which Math.floor alone would cut to 28, so the product goes through exact first.
    _labOddsL.$i18nLabel.init('5_pvpEliteTip14', [asPercent(oddsA)]);
    _labOddsR.$i18nLabel.init('5_pvpEliteTip14', [asPercent(oddsB)]);
    // There are none while nobody plays.
    _labOddsL.active = _labOddsR.active = oddsA + oddsB > 0;
    _labItemCount.$Label.string = `${pvpEliteHelper.getGussCoin()}`;
    this.updateEnableBet(match);
  }

  private updateEnableBet(match: GussInfo): void {
    // Both players must be known and the status must be BETTING. Even then, a betCoin above 0
    // keeps the buttons off, so after a first bet of 50 no second one can be started here.
    const isOpen = Boolean(match.userA && match.userB) && match.status === BETTING;
    this.enableBets(isOpen && pvpEliteHelper.getGussBetCoin() === 0, match);
  }

  protected coins(): ItemAmount[] {
    return [{ id: this.scripItemId, num: pvpEliteHelper.getGussCoin() }];
  }

  private support(player?: ElitePlayer | null): void {
    // An empty place or a bet already made ends the tap without a word; a closed betting phase is
    // explained by a tooltip.
    if (!player?.userId || pvpEliteHelper.getGussBetCoin() > 0) return;
    if (pvpEliteHelper.getGussInfo()?.status !== BETTING) TooltipText.i18nShow('5_pvpElite760');
    else
      openScreen<pvpEliteInteractBet>(`${PREFABS}pvpEliteInteract/pvpEliteInteractBet`, 'Canvas', {
        gussUserId: player.userId,
      });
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
}

/** Cut to whole numbers. */
export const asPercent = (odds: number): number => Math.floor(exact(odds * 100));
