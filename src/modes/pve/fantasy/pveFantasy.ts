/*
 * The main screen of the mode: it shows the boss that is there now with its stars, health, buffs,
 * rewards and remaining time, and leads to the fight, the call for help, the map, the tasks and
 * the help list. The data lives in the helper; the screen keeps only the id of the boss it last
 * drew and redraws itself whenever the public or the user data changes. When the countdown ends,
 * or a button finds the boss gone, it asks for the boss again.
 */
import { explained } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import '@/player/Reminder';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import { showBossFigure } from '../hub/bossFigure';
import { showBuffs, showHpLeft, showStarRows } from './bossView';
import { shareBoss } from './fantasyCallHelper';
import { type FantasyHelpEntry, FOLDER, pveFantasyHelper as fantasy } from './pveFantasyHelper';

/** The boss that haunts the player now, and the ways to all others. */
@component('pveFantasy')
export class pveFantasy extends FullScreen {
  /**
   * The boss whose figure is on screen, 0 before the first one. Redraws for a change of health or
   * stars thus do not load the same figure again.
   */
  private shownBoss = 0;

  start(): void {
    const { _btnMap, _btnTask, _btnHelpList } = this.$ui;
    _btnMap.$Reminder.refreshReminder(Red.pveFantasyStarReward);
    _btnTask.$Reminder.refreshReminder(Red.pveFantasyStarTask);
    _btnHelpList.$Reminder.refreshReminder(Red.pveFantasyStarHelp);
    Invoke.Event.on(Event.pveFantasyPublicChange, this.updateUI, this);
    onUserChange(this, ['fantasyBattleData', 'guildId'], this.updateUI);
    // Draws what is already known, then asks for the boss; the listeners above are in place by
    // then to catch the change.
    this.updateUI();
    this.askForBoss();
  }

  private askForBoss(): void {
    askUntilKnown(this, fantasy.enter);
  }

  protected updateUI(): void {
    const boss = fantasy.getCurBoss();
    this.$ui._labStars.$Label.string = `${fantasy.getOwnStarCount()}`;
    // Without a boss both its figure and its facts are hidden, while the star total stays up to
    // date.
    this.$ui._boss.active = this.$ui._facts.active = boss !== undefined;
    if (boss) this.showBoss(boss);
  }

  private showBoss(boss: FantasyHelpEntry): void {
    const { bossId, bossStar, bossFlushTime, randomAbility, hpPercent } = boss;
    const { $ui } = this;
    if (this.shownBoss !== bossId) showBossFigure($ui._sp, bossId);
    this.shownBoss = bossId;
    $ui._bossNmae.$i18nLabel.init(Invoke.Config.getRowAttr('monster', 'bid', bossId, 'name') ?? '');
    showStarRows($ui, bossStar);
    showHpLeft($ui, hpPercent);
    // Only the first random ability decides the second buff.
    const buffId2 = fantasy.getBossBuffId2(bossId, bossStar, randomAbility[0]);
    showBuffs($ui, { bossId, bossStar, buffId2 });
    $ui._rewards.$ScrollViewE.initScrollview(explained(fantasy.getCurBossReward(bossId, bossStar)), 'itemIconPrefab');
    this.showState(boss);
    // The helper gives the time left, but countdown wants the moment of the end, so the server
    // time is added: 90,000 left ends a minute and a half from now.
    const left = fantasy.getBossLeaveTime(bossId, bossStar, bossFlushTime);
    // The same moment is worded in two ways: a living boss leaves then, and after a beaten one the
    // next arrives.
    const key = hpPercent > 0 ? '12_pveFantasy17' : 'fantasy_next';
    countdown($ui._labTime, Invoke.userData.getServerTime() + left, {
      words: (ms) => ({ str: key, params: [TimeTool.getStrHHmmss(ms)] }),
      ended: () => this.askForBoss(),
    });
  }

  /** A beaten boss leaves nothing to do until the next one comes. */
  private showState({ hpPercent, bHelp }: FantasyHelpEntry): void {
    const { _sp, _beaten, _btnFight, _btnAsk, _labAsk } = this.$ui;
    const isBeaten = hpPercent <= 0;
    _sp.opacity = isBeaten ? 90 : 255;
    _beaten.active = isBeaten;
    _btnFight.active = _btnAsk.active = !isBeaten;
    _labAsk.$i18nLabel.init(bHelp ? 'fantasy_asked' : 'fantasy_ask');
    // Grey once help was asked for, or while the boss is too healthy. With a share of 50, a boss
    // at 60 percent is grey and one at exactly 50 is not.
    GrayTool.grayNode(_btnAsk, bHelp || hpPercent > fantasy.getPercentageShare(), 1);
  }

  // ---- Buttons

  /** The boss, if it is still there; otherwise the next one is due. */
  private presentBoss(): FantasyHelpEntry | undefined {
    // The helper may still hold a boss whose time has run out, so its presence alone is not
    // enough.
    const boss = fantasy.getCurBoss();
    if (boss && fantasy.getBossLeaveTime(boss.bossId, boss.bossStar, boss.bossFlushTime) > 0) return boss;
    TooltipText.i18nShow('12_pveFantasy27');
    this.askForBoss();
    return undefined;
  }

  _onBtnFightTouchEnd(): void {
    // A battle still running in this scene takes precedence over a new line-up.
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_FANTASY)) return;
    const boss = this.presentBoss();
    if (boss) fantasy.goEmbattle(boss);
  }

  /**
   * Having asked already ends the tap silently, while a missing guild or a boss above the share is
   * explained in a tooltip. These checks repeat the grey state of the button, which only changes
   * its look here. The chat message is sent from the callback of askHelp, not by the tap itself.
   */
  _onBtnAskTouchEnd(): void {
    const boss = this.presentBoss();
    if (!boss || boss.bHelp) return;
    if (!Invoke.userData.getUserInfo().guildId) TooltipText.i18nShow('1_chat_100007');
    else if (boss.hpPercent > fantasy.getPercentageShare()) {
      TooltipText.i18nShow('12_pveFantasy25', [`${fantasy.getPercentageShare()}%`]);
    } else fantasy.askHelp(() => shareBoss(boss));
  }

  _onBtnMapTouchEnd(): void {
    openScreen(`${FOLDER}pveFantasyBossMap`, 'Canvas');
  }

  _onBtnTaskTouchEnd(): void {
    openScreen(`${FOLDER}pveFantasyTask`, 'Canvas');
  }

  _onBtnHelpListTouchEnd(): void {
    openScreen(`${FOLDER}pveFantasyHelp`, 'Canvas');
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '12_pveFantasy10', isI18nTitle: true, strText: 'fantasy_rules', isI18nText: true });
  }
}
