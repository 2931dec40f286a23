import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import type { WorldBossRow, WorldDamageRow } from '@/battle/ui/effects/battleBossHurt';
import { leaderOf } from '@/battle/ui/effects/monsterSigns';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { askUntilKnown } from '@/ui/askUntilKnown';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { whenDayTurns } from '@/player/whenDayTurns';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import { UIHelper } from '@/ui/UIHelper';
import { countdown } from '@/ui/widgets/countdown';
import { showBossFigure } from '../hub/bossFigure';
import type { HurtTier } from '../mobile_fortress/pveMFHurts';
import { pveMobileFortressHelper } from '../mobile_fortress/pveMobileFortressHelper';
import { damageRows, tiersOf } from './campaignTiers';
import { leftIn, openHelp } from './pveBossCampaign';
import { pveBossCampaignHelper as boss, type CampaignBattle } from './pveBossCampaignHelper';

declare module '@/battle/ui/effects/battleBossHurt' {
  interface WorldBossRow {
    /** Pairs: a race and what it gains against the boss. */
    camp_buff: readonly number[] | '';
    show_reward: readonly number[] | '';
  }
}

const CAMPS = 3;
const IN_SIGHT = 3;

/** The boss of the present campaign. */
@component('pveBossCampaignBattle')
export class pveBossCampaignBattle extends FullScreen {
  private battle: CampaignBattle | null = null;

  start(): void {
    for (const event of [Event.endBattle_callback, Event.BOSSCAMPAIGN_REWARD, Event.BOSSCAMPAIGN_SWEEP]) {
      Invoke.Event.on(event, this.refreshUI, this);
    }
    whenDayTurns(this, this.refreshUI);
    this.$ui._btnChallenge.$Reminder.refreshReminder(Red.bossCampaign);
    UIHelper.addButtonClickSound(this.$ui._btnBack, musicType.btn_return);
    UIHelper.addButtonClickSound(this.$ui._btnChallenge, musicType.battle_btn_challenge);
    // It takes one of the day's battles, and lies beneath the rewards of the last sweep.
    this.$ui._btnSweep.awaitsRest = true;
    this.refreshUI();
  }

  refreshUI(): void {
    askUntilKnown(this, (answered) => boss.getList((battle) => answered() && this.showBattle(battle)));
  }

  private get level(): WorldBossRow | undefined {
    return this.battle ? pveMobileFortressHelper.getLevel(this.battle.type, this.battle.floor) : undefined;
  }

  private get battlesLeft(): number {
    return Math.max(0, boss.getFreeNum() - (this.battle?.battleNum ?? 0));
  }

  @isComponentValid()
  private showBattle(battle: CampaignBattle): void {
    this.battle = battle;
    const { level } = this;
    if (!level) return;
    const { _sweepLb, _bossNmae, _bossLev, _sp, _labTime, _btnSweep, _rewards } = this.$ui;
    _sweepLb.$i18nLabel.init('13_pveBossCampaign5', [`[${this.battlesLeft}/${boss.getFreeNum()}]`]);
    _bossNmae.$i18nLabel.init(Invoke.Config.getRowAttr('fb_worlboss_type', 'type', battle.type, 'boss_name') ?? '');
    _bossLev.$Label.string = `Lv.${battle.floor}`;
    showBossFigure(_sp, leaderOf(level.unit_id));
    countdown(_labTime, battle.endTime, { words: leftIn('13_pveTreasureHall4'), ended: () => this.node.destroy() });
    GrayTool.grayNode(_btnSweep, battle.maxHurt <= 0);
    const shown = (level.show_reward || []).map((id) => ({ id, isClickShowInfo: true }));
    _rewards.$ScrollViewE.initScrollview(shown, 'itemIconPrefab');
    this.showCamps(level);
    this.showTiers(tiersOf(battle));
  }

  private showCamps({ camp_buff }: WorldBossRow): void {
    const camps = (camp_buff || []).filter((_, i) => i % 2 === 0);
    this.$ui._attrBg.active = camps.length > 0;
    nodes(this.$ui, '_camp_', CAMPS).forEach((icon, i) => {
      icon.active = camps[i] !== undefined;
      if (icon.active) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/race/${camps[i]}`, icon.$Sprite);
    });
  }

  private showTiers(tiers: readonly HurtTier[]): void {
    const { $ScrollViewE } = this.$ui._scrollviewHurts;
    $ScrollViewE.initScrollview(tiers, 'pveBossCampaignHurtRewardPrefab');
    const begun = tiers.filter(({ rate }) => rate > 0).length;
    if (begun > IN_SIGHT) $ScrollViewE.scrollToIndex(begun - IN_SIGHT, 0.01);
  }

  // ---- Buttons

  /** Says why nothing can be fought now. */
  private refuse(isSweep: boolean): boolean {
    const reason =
      (boss.isSettle() && 'fb_worldboss_stop') ||
      (isSweep && this.battle!.maxHurt <= 0 && 'fb_worldboss_tips3') ||
      (this.battlesLeft === 0 && 'fb_worldboss_tips2');
    if (reason) TooltipText.i18nShow(reason);
    return Boolean(reason);
  }

  /** Whoever has left the last battle of the day goes on with it. */
  _onBtnChallengeTouchEnd(): void {
    const { level } = this;
    if (!level || BattlingDataMgr.checkBackBattling(BATTLE_SCENE.BOSSCAMPAIGN) || this.refuse(false)) return;
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.BOSSCAMPAIGN,
      battleMode: BATTLE_MODE.ATTACK,
      pveSceneParam: { pveSubType: level.type, pveFloor: level.floor },
      npcGroup: level.unit_id,
      race_limit: [],
      job_limit: [],
    });
  }

  _onBtnSweepTouchEnd(): void {
    if (!this.battle || this.refuse(true)) return;
    boss.sweep((getItemList) => {
      getItems.show({ getItemList });
      Invoke.Event.emit(Event.BOSSCAMPAIGN_SWEEP);
    });
  }

  _onBtnRewardTouchEnd(): void {
    const { level: line, battle } = this;
    if (!line || !battle) return;
    const { maxHurt, damage } = battle;
    openScreen<pveBossCampaignReward>('mainScene/prefabs/pveBossCampaign/pveBossCampaignReward', 'Canvas', {
      line,
      maxHurt,
      damage,
    });
  }

  _onBtnRankTouchEnd(): void {
    openScreen('mainScene/prefabs/rankPrefab/pveRankPrefab/pveRankPrefab', 'TopFullScreen');
  }

  _onBtnHelpTouchEnd(): void {
    openHelp();
  }
}

interface CampaignDamage {
  line: WorldBossRow;
  maxHurt: number;
  damage: number;
}

interface DamageReward {
  title: string;
  row: WorldDamageRow;
  done: number;
}

/** What damage brings: the most in one battle, and all of it together. */
@component('pveBossCampaignReward')
export class pveBossCampaignReward extends PopupView<CampaignDamage> {
  private track: 0 | 1 = 0;

  protected show({ line, maxHurt, damage }: CampaignDamage): void {
    const [rows, title, done] = this.track
      ? ([damageRows('fb_world_damage2', line.damage_reward2), '13_pveBossCampaign19', damage] as const)
      : ([damageRows('fb_world_damage', line.damage_reward1), '13_pveBossCampaign18', maxHurt] as const);
    const entries = rows.map((row): DamageReward => ({ title, row, done }));
    this.$ui._btn1.$Toggle.isChecked = this.track === 0;
    this.$ui._btn2.$Toggle.isChecked = this.track === 1;
    this.$ui._scrollView.$ScrollViewE.initScrollview(entries, 'pveBossCampaignRewardItem');
  }

  private choose(track: 0 | 1): void {
    this.track = track;
    this.updateUI();
  }

  _onBtn1TouchEnd(): void {
    this.choose(0);
  }

  _onBtn2TouchEnd(): void {
    this.choose(1);
  }
}

@component('pveBossCampaignRewardItem')
export class pveBossCampaignRewardItem extends DizaView<DamageReward> {
  protected show({ title, row, done }: DamageReward): void {
    const { _lab, _labeProgress, _rewards } = this.$ui;
    _lab.$i18nLabel.init(title, [boss.getHurtStr(row.hurt)]);
    _labeProgress.$Label.string = `${boss.getHurtStr(done)}/${boss.getHurtStr(row.hurt)}`;
    _rewards.$ScrollViewE.initScrollview(explained(row.reward), 'itemIconPrefab');
  }
}
