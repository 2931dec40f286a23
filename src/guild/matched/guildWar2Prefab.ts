import { AppConst } from '@/core/AppConst';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { asWritten } from '@/core/written';
import { component, type Node, type NodeData, Prefab } from '@/engine';
import { onceADay } from '@/player/onceADay';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { rankPrefab } from '@/rankings/rankPrefab';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { type Panels, slideIn, slideOut } from '@/ui/screens/slide';
import { countdown } from '@/ui/widgets/countdown';
import type { GuildWar2PairData } from './GuildMatchWar';
import { guildWar2Helper, type MatchWarPairs } from './guildWar2Helper';
import { guildWar2ItemPrefab } from './guildWar2ItemPrefab';
import './guildWar2NoticetPrefab';
import type { guildWar2EnemyPrefab } from './guildWar2EnemyPrefab';
import { HIT_POINTS } from './hitPoints';
import { combatOf, loadWarTeam } from './matchLineUp';
import { membersOf, pagesOf, startPage } from './matchPages';

export const MATCH_FOLDER = 'mainScene/prefabs/guildPrefab/guildwar2/';
const ENEMY = `${MATCH_FOLDER}guildWar2EnemyPrefab`;
/** What a point of morale adds, in percent. */
const MORALE = 0.5;

/** The war against another guild: whom to fight, and how both sides stand. */
@component('guildWar2Prefab')
export class guildWar2Prefab extends FullScreen {
  pagePrefab: NodeData | null = null;
  private kills = -1;

  start(): void {
    slideIn(this.panels);
    this.$ui._btnRewards.$Reminder.refreshReminder(Red.GuildNewWarReward);
    this.initTime();
    this.refreshUI();
    this.makePages();
    this.showTip();
    onUserChange(this, ['userNewGVGData'], this.showChanllengeNum);
    Invoke.Event.on(Event.GUILD_NEW_WAR_UPDATE, this.refreshUI, this);
    Invoke.Event.on(Event.GUILD_NEW_WAR_NEW, this.refreshAll, this);
    Invoke.Event.on(Event.GUILD_NEW_WAR_CLOSE, () => this.node.destroy(), this);
  }

  /** Another enemy. */
  private refreshAll(): void {
    this.kills = -1;
    this.initTime();
    this.refreshUI();
    this.makePages();
  }

  private refreshUI(): void {
    const pairs = guildWar2Helper.getPairs();
    if (!pairs) return;
    this.initFlag(pairs);
    this.initProgress(pairs);
    this.refreshRecordScrollView(pairs);
    for (const page of this.pages) page.getComponent(guildWar2ItemPrefab)!.refresh(pairs.attack);
  }

  // ---- Both sides

  private initFlag({ attack }: MatchWarPairs): void {
    const { _flagOwn, _flagEnemy, _guildName, _guildName1 } = this.$ui;
    const own = Invoke.guildData.getData()!;
    const { name, flag } = attack.enemyGuildData ?? { name: '', flag: '' };
    _flagOwn.$guildBanner.setData({ guildId: own.guildId, flag: own.flag });
    _flagEnemy.$guildBanner.setData({ flag });
    _guildName.$i18nLabel.init(asWritten(own.name));
    _guildName1.$i18nLabel.init(asWritten(name));
  }

  private initProgress({ attack, defence }: MatchWarPairs): void {
    const show = (pair: GuildWar2PairData, label: string, bar: string): void => {
      const members = membersOf(pair);
      const left = members.reduce((sum, { hp }) => sum + Math.max(0, hp), 0);
      const total = HIT_POINTS * members.length;
      this.$ui[label].$Label.string = `${left}/${total}`;
      this.$ui[bar].$ProgressBar.progress = total ? left / total : 0;
    };
    show(defence, '_allHp', '_bar');
    show(attack, '_allHp1', '_bar1');
    this.$ui._buffAdd.$Label.string = `+${Number((MORALE * (attack.moraleCount ?? 0)).toFixed(4))}%`;
  }

  /** The newest first. */
  private refreshRecordScrollView({ attack, defence }: MatchWarPairs): void {
    const kills = [attack, defence].flatMap(({ killRecordData = {} }) => Object.values(killRecordData));
    if (kills.length === this.kills) return;
    this.kills = kills.length;
    kills.sort((a, b) => b.createTime - a.createTime);
    this.$ui._scrollviewRecord.$ScrollViewE.setScrollviewDatas(kills);
  }

  // ---- Whom to fight

  private get pages(): readonly Node[] {
    return this.$ui._pageview.$PageView.pages;
  }

  /** The player's own strength says where to begin. */
  private makePages(): void {
    loadWarTeam({}, (lineUp) => {
      const pairs = guildWar2Helper.getPairs();
      if (!this.isValid || !pairs) return;
      const { $PageView: view } = this.$ui._pageview;
      for (const page of [...this.pages]) view.removePage(page);
      const pages = pagesOf(membersOf(pairs.attack));
      for (const enemies of pages) {
        const page = Prefab.within(this.pagePrefab!).instantiate();
        page.getComponent(guildWar2ItemPrefab)!.setData(enemies);
        view.addPage(page);
      }
      view.pageIndex = startPage(pages, combatOf(lineUp));
    });
  }

  // ---- Time

  private initTime(): void {
    const { seasonStartTimestamp, seasonEndTimestamp, battlingTime, nextStatTime } = guildWar2Helper.getSeasonTime();
    const { _seasonTime, _fiinishTime } = this.$ui;
    const date = (ms: number): string => Invoke.userData.getServerMomentBy(ms).format('MM/DD');
    _seasonTime.$i18nLabel.init('7_guildwar23', [`${date(seasonStartTimestamp)}-${date(seasonEndTimestamp)}`]);
    this.showChanllengeNum();
    // Looks at the clock again and again: timers stand still while the page sleeps.
    if (nextStatTime > 0) this.scheduleOnce(this.initTime, Math.min(1, nextStatTime / 1000));
    _fiinishTime.active = battlingTime > 0;
    if (battlingTime <= 0) return;
    const words = (left: number) => ({ str: '7_guildwar24', params: [TimeTool.getStrHHmmss(left)] });
    countdown(_fiinishTime, Invoke.userData.getServerTime() + battlingTime, { words, ended: () => this.rest() });
  }

  /** A fighting period is over. */
  private rest(): void {
    this.initTime();
    ReminderProxy.changeValue(Red.GuildNewWarChallenge);
    // The next one may follow at once.
    if (guildWar2Helper.getSeasonTime().battlingTime > 0) return;
    if (LoaderManager.getInstance().isOpenPrefab(ENEMY)) Invoke.Event.emit(Event.GUILD_NEW_WAR_UPDATE_TIP);
    else openScreen<guildWar2EnemyPrefab>(ENEMY, 'Canvas', 1);
  }

  /** Tells who the enemy is: once a day, and always while the war waits for its next fighting period. */
  private showTip(): void {
    const shown = onceADay('guildWar2Prefab');
    const isWaiting = !AppConst.isTestLAN() && guildWar2Helper.getSeasonTime().nextStatTime > 0;
    if (isWaiting) openScreen<guildWar2EnemyPrefab>(ENEMY, 'Canvas', 1);
    else if (!shown.isDone && guildWar2Helper.getPairs()) {
      shown.done();
      openScreen(ENEMY, 'Canvas');
    }
  }

  private showChanllengeNum(): void {
    this.$ui._btnLabel.$i18nLabel.init('7_guildwar34', [guildWar2Helper.getChallenges().join('/')]);
  }

  // ---- Buttons

  _onBtnConditionTouchEnd(): void {
    openScreen(`${MATCH_FOLDER}guildWar2ConditionPrefab`, 'Canvas');
  }

  _onBtnRewardsTouchEnd(): void {
    openScreen(`${MATCH_FOLDER}guildWar2RewardsPrefab`, 'Canvas');
  }

  _onBtnRankTouchEnd(): void {
    rankPrefab.open('guildwar_1', 'guildwar');
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'guild_war', isI18nTitle: true, strText: 'gvg2_explain', isI18nText: true });
  }

  private get panels(): Panels {
    const { _top, _left, _bottom } = this.$ui;
    return [
      [_top, 'top'],
      [_left, 'left'],
      [_bottom, 'bottom'],
    ];
  }

  override _onBtnBackTouchEnd(): void {
    slideOut(this, this.panels);
  }
}
