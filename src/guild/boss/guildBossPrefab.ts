/*
 * Shows the guild's bosses in a strip, with the health, skills, tries and support of the selected
 * one, beside the ranks of the present one. `selected` is the shared state: a tap in the strip
 * sets it, and a refresh puts it back on the present boss. Guild updates and the player's own
 * battles arrive as events and lead to a refresh, whereas `follow` keeps the selection if it can.
 * The rules and prices of fights, sweeps and support lie in bossTries and fireSupport.
 */
import type { BattleResultData } from '@/battle/BattleInfo';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { playClearanceVideo } from '@/battle/clearanceVideo';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { monstersOf } from '@/formation/enemyLineUp';
import '@/units/skills/skillPrefab';
import { getItems } from '@/bag/getItems';
import { whenOutdated } from '@/net/missed';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { type Panels, slideIn, slideOut } from '@/ui/screens/slide';
import { countdown } from '@/ui/widgets/countdown';
import type { GuildBossEntry } from '../core/GuildBosses';
import { guildHelper } from '../core/guildHelper';
import { challengeBoss, sweepBoss, triesAt } from './bossTries';
import { buySupport, runningSupport } from './fireSupport';
import './guildBossHurtItemPrefab';
import { guildBossRankPrefab } from './guildBossRankPrefab';

const RANKS = 'mainScene/prefabs/guildPrefab/guildBossRankPrefab';
const MODEL = '$bundleBattle/spine/heroSpine/';
const STEP = 100;
/** The boss comes from this near. */
const NEAR = 4.23;

/** The bosses that the guild fights one after another. Only the present one can be fought. */
@component('guildBossPrefab')
export class guildBossPrefab extends FullScreen {
  /** The index in the strip. */
  private selected = 0;
  /**
   * Unset until its prefab has been loaded, which may be after the first guild update.
   */
  private ranks?: guildBossRankPrefab;

  start(): void {
    // An unfinished battle takes precedence: the screen goes away before it listens to anything or
    // slides in.
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.GUILD_BOSS)) {
      this.node.destroy();
      return;
    }
    Invoke.Event.on(Event.GUILD_BOSS, this.select, this);
    Invoke.Event.on(Event.GUILD_BOSS_BATTLE, this.onBattle, this);
    Invoke.Event.on(Event.GUILD_UPDATE_FLAG, this.refresh, this);
    whenOutdated(this, this.follow);
    this.refresh();
    this.scheduleOnce(() => this.scrollToCurrent(), 0.1);
    this.appear();
  }

  private appear(): void {
    slideIn(this.panels);
    const { _boss } = this.$ui;
    _boss.setScale(NEAR, NEAR, 1);
    _boss.opacity = 0;
    tween(_boss).to(0.4, { scale: 1, opacity: 255 }, 'cubicIn').start();
    // Calls of showRanks before this point do nothing, so the ranks have to be filled once here
    // when they arrive.
    Invoke.Loader.loadPrefab(RANKS, this.$ui._ranks, (node) => {
      this.ranks = node.getComponent(guildBossRankPrefab)!;
      this.showRanks();
    });
  }

  /**
   * The ranks belong to the present boss, whichever one is selected in the strip.
   */
  @isComponentValid()
  private showRanks(): void {
    const boss = Invoke.guildData.getGuildBossData(Invoke.guildData.getGuildBossId());
    if (boss && this.ranks?.isValid) this.ranks.setData(boss);
  }

  /**
   * Used for sliding in and out alike, so a new panel needs its side only here.
   */
  private get panels(): Panels {
    const { _ranks, _strip, _panel, _fight } = this.$ui;
    return [
      [_ranks, 'left'],
      [_strip, 'bottom'],
      [_panel, 'top'],
      [_fight, 'right'],
    ];
  }

  _onBtnBackTouchEnd(): void {
    tween(this.$ui._boss).to(0.1, { scale: NEAR, opacity: 0 }, 'cubicOut').start();
    slideOut(this, this.panels);
  }

  // ---- The strip

  /** Returns to the present boss. */
  private refresh(): void {
    // The index is read on both sides of getAllGuildBossData, because a difference between the two
    // means that the next boss has come and the ranks must change too.
    const before = Invoke.guildData.getNowBossIndex();
    const bosses = Invoke.guildData.getAllGuildBossData();
    this.selected = Invoke.guildData.getNowBossIndex();
    this.showSelected(bosses);
    if (this.selected !== before) this.showRanks();
    this.scrollToCurrent();
  }

  /** The boss that the player looks at stays, unless the next one has come. */
  private follow(): void {
    const before = Invoke.guildData.getNowBossIndex();
    const bosses = Invoke.guildData.getAllGuildBossData();
    // The index has already moved when refresh makes its own comparison, so refresh may see no
    // difference; that is why the ranks are shown below in either case.
    if (Invoke.guildData.getNowBossIndex() === before) this.showSelected(bosses);
    else this.refresh();
    this.showRanks();
  }

  /**
   * Strip and details are taken from the same list, so the index means the same boss in both. If
   * the list has none at that index, the old details stay.
   */
  private showSelected(bosses: readonly GuildBossEntry[]): void {
    this.showStrip(bosses);
    const boss = bosses[this.selected];
    if (boss) this.showBoss(boss);
  }

  private showStrip(bosses: readonly GuildBossEntry[]): void {
    this.$ui._bosses.$ScrollViewE.setScrollviewDatas(bosses, { selected: this.selected });
  }

  private scrollToCurrent(): void {
    const index = Invoke.guildData.getNowBossIndex();
    const { $ScrollView } = this.$ui._bosses;
    // The first two bosses need no scrolling.
    if (index <= 1) return;
    // Half a step less leaves part of the boss before in view: index 4 gives 300 - 50 = 250, but
    // with a largest offset of 220 it gives 170.
    const x = Math.min(STEP * (index - 1), $ScrollView.maxScrollOffset.x) - STEP / 2;
    $ScrollView.scrollToOffset({ x, y: 0 }, 0.01);
  }

  private select(index: number): void {
    // Another tap on the selected boss would only load its model and skills again.
    if (index === this.selected) return;
    this.selected = index;
    this.showSelected(Invoke.guildData.getAllGuildBossDatas());
  }

  // ---- The selected boss

  private showBoss(boss: GuildBossEntry): void {
    const { id, monsterID, level } = boss;
    const { _boss, _labName, _labDanger, _barHp, _labHp } = this.$ui;
    const model = Invoke.Config.getRowAttr('hero', 'id', monsterID, 'spineBones');
    Invoke.Loader.loadSpineSkeleton(`${MODEL}${model}`, _boss.$Skeleton);
    _boss.$Skeleton.setAnimation(0, 'idle', true);
    _labName.$i18nLabel.init(Invoke.Card.GetNameById(monsterID));
    _labDanger.$i18nLabel.init('4_guild128', [level]);
    const share = hpShare(id);
    _barHp.$ProgressBar.progress = share;
    // Turning the text back into a number drops trailing zeros: 600 of 900 gives 66.67%, 90 of 900
    // gives 10% and not 10.00%.
    _labHp.$Label.string = `${Number((share * 100).toFixed(2))}%`;
    this.showSkills(boss);
    this.showTries(id);
  }

  private showSkills({ monsterGroup }: GuildBossEntry): void {
    // Only the first monster of the group has its skills shown; an empty group clears the list.
    const [heroID] = monstersOf(monsterGroup);
    const skills = heroID ? Invoke.Card.GetMonsterSkillArryById(heroID) : [];
    const shown = skills.map((skillId, index) => {
      return { index, heroID, hero_star: 1, hero_level: 1, isMonster: true, skillId };
    });
    this.$ui._skills.$ScrollViewE.initScrollview(shown, 'skillPrefab');
  }

  private showTries(bossId: number): void {
    const { _fight, _labTries, _btnSweep, _btnSweep1 } = this.$ui;
    _fight.active = !Invoke.guildData.getIsKillBoss(bossId);
    // For a beaten boss the fight panel is hidden, so its texts needn't be brought up to date.
    if (!_fight.active) return;
    const { used, free, freeLeft, paidLeft } = triesAt(bossId);
    // With 2 free and 2 paid tries a day, of which 3 are used, this shows "0/2" and 1.
    _labTries.$i18nLabel.init('11_guild26', [`${freeLeft}/${free}`, paidLeft]);
    // Just one of the two sweep buttons is visible. A sweep repeats the best earlier fight, so
    // before the first one the other button merely explains itself with a message.
    _btnSweep.active = used > 0;
    _btnSweep1.active = used === 0;
    this.showSupport();
  }

  private showSupport(): void {
    const { _supportBadge, _labSupport, _labSupportTime } = this.$ui;
    const support = runningSupport();
    _supportBadge.active = support !== null;
    // No support is running, and the badge is hidden, so there is nothing to count down.
    if (!support) return;
    _labSupport.$Label.string = `${support.percent}%`;
    const words = (left: number) => ({ str: TimeTool.getStrHHmmss(left), params: [] });
    countdown(_labSupportTime, support.end, { words });
  }

  /** The player's own battle is over. */
  private onBattle({ userData1 }: BattleResultData): void {
    // Battles of others must not throw the player back to the present boss.
    if (userData1?.userId !== Invoke.userData.getUserInfo().userId) return;
    this.renew();
  }

  private renew(): void {
    this.refresh();
    // The refresh loads the ranks only when the boss changes, but the player's damage alters them
    // under the same boss as well.
    this.showRanks();
  }

  // ---- Buttons

  _onBtnChallengeTouchEnd(): void {
    challengeBoss();
  }

  _onBtnSweepTouchEnd(): void {
    // The request goes out only after the player has agreed to the question, and to the price if
    // there is one.
    sweepBoss(() =>
      guildHelper.sweep({}, ({ result }) => {
        // The screen may have been closed before the answer came; then neither rewards nor ranks
        // are shown.
        if (!this.isValid) return;
        getItems.show({ getItemList: result?.rewardData });
        this.showRanks();
      }),
    );
  }

  _onBtnSweep1TouchEnd(): void {
    TooltipText.i18nShow('4_guild138');
  }

  _onSupportTouchEnd(): void {
    buySupport();
  }

  _onBtnVideoTouchEnd(): void {
    // The video is that of the selected boss, so beaten ones can be watched too.
    const boss = Invoke.guildData.getAllGuildBossDatas()[this.selected];
    if (boss) playClearanceVideo(BATTLE_SCENE.GUILD_BOSS, boss.id);
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '4_guild141', isI18nTitle: true, strText: 'guild_boss_help', isI18nText: true });
  }
}

/** What is left of a boss; the server counts from the first hit on. */
function hpShare(bossId: number): number {
  // Bosses still to come can't be selected in the strip, so any other boss shown is a beaten one
  // with nothing left.
  if (bossId !== Invoke.guildData.getGuildBossId()) return 0;
  const { hp = 0, hpMax = 0 } = Invoke.guildData.getData()?.guildBossMap?.bossHpMap ?? {};
  // Missing or zero health counts as full, because a boss that hasn't been hit has no numbers yet;
  // this also avoids dividing by 0.
  return hp && hpMax ? hp / hpMax : 1;
}
