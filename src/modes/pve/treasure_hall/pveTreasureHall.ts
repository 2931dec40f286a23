import { explained } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_MODE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { newPrivilegeHelper, PRIVILEGID } from '@/pay/newPrivilegeHelper';
import { whenDayTurns } from '@/player/whenDayTurns';
import { showOwnRank } from '@/rankings/ownPlace';
import { getLocalRankList, type RankListResult } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { ownEntry, showRanking } from '@/rankings/showRanking';
import { showTopThree } from '@/rankings/topThree';
import '@/bag/itemIconPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { UIHelper } from '@/ui/UIHelper';
import { showBossFigure } from '../hub/bossFigure';
import { pveRecording } from '../hub/pveRecording';
import '../hub/starConditions';
import type { pveFARankPrefab } from '@/rankings/pveFARankPrefab';
import type { pveTreasureHallDesc } from './pveTreasureHallDesc';
import { pveTreasureHallHelper as hall, levelOf, Phase, SCENES } from './pveTreasureHallHelper';

const FOLDER = 'mainScene/prefabs/pveTreasureHall/';
const RECORDS = 'mainScene/prefabs/pveRecording/pveRecording';
const BANDS = 'mainScene/prefabs/pveFortressAssault/pveFARankPrefab';
const NAMES = { [Phase.unreal]: '13_pveTreasureHall2', [Phase.real]: '13_pveTreasureHall3' };

/** The treasure hall: the floor that is to be fought or, behind the last one, the boss that is fought for damage. */
@component('pveTreasureHall')
export class pveTreasureHall extends FullScreen {
  private phase = Phase.unreal;
  private floor = 1;

  start(): void {
    if (Object.values(SCENES).some((scene) => BattlingDataMgr.checkBackBattling(scene))) {
      this.node.destroy();
      return;
    }
    hall.isRedFirst = true;
    Invoke.Event.on(Event.REFRESH_PVEMF, this.refreshUI, this);
    Invoke.Event.on(Event.EXCLUSIVEPRIVILEGEFLUSH, this.showTries, this);
    UIHelper.addButtonClickSound(this.$ui._btnBack, musicType.btn_return);
    UIHelper.addButtonClickSound(this.$ui._btnChallenge, musicType.battle_btn_challenge);
    whenDayTurns(this, this.renew);
    this.refreshUI();
  }

  /** It isn't open on every day. */
  private renew(): void {
    if (hall.isOpen()) this.refreshUI();
    else this.node.destroy();
  }

  refreshUI(): void {
    this.updateUI();
    this.showTries();
    hall.getList({ type: this.phase }, ({ battleNum = 0 }) => {
      hall.setBattleNum(battleNum);
      this.showTries();
    });
  }

  @isComponentValid()
  private showTries(): void {
    const free = hall.getFreeNum();
    const left = Math.max(0, free - hall.getBattleNum());
    this.$ui._sweepLb.$i18nLabel.init('13_pveTreasureHall14', [`${left}/${free}`]);
    this.$ui._imgExclusive.active = newPrivilegeHelper.isInForce(PRIVILEGID.EXCLUSIVEPRIVILEGE);
  }

  // ---- What is fought

  private get level() {
    return levelOf(this.phase, this.floor);
  }

  protected updateUI(): void {
    this.phase = hall.getFbWorldBossType();
    this.floor = hall.getFloor();
    const { level } = this;
    const { _realView, _unRealView, _labName, _btnDifficulty, _heroSp } = this.$ui;
    const isReal = this.phase === Phase.real;
    _realView.active = isReal;
    _unRealView.active = !isReal;
    _labName.$i18nLabel.init(NAMES[this.phase]);
    // Who has gone back to the first floor can leave it again.
    _btnDifficulty.active = !isReal && hall.getProgress() > 1;
    if (level) showBossFigure(_heroSp, level.boss_id);
    if (isReal) this.showReal();
    else this.showUnreal();
  }

  private showUnreal(): void {
    const { _labLevel, _labMax, _labTitle, _conditionLayer } = this.$ui;
    const { cond_info = [], dun_id = 0, reward = [] } = this.level ?? {};
    _labTitle.$i18nLabel.init('treasure_floorReward');
    _labLevel.$i18nLabel.init('13_pveTreasureHall12', [this.floor]);
    _labMax.$i18nLabel.init('13_pveTreasureHall13', [hall.getMaxFloor()]);
    _conditionLayer.$starConditions.setData({ ids: cond_info, met: hall.getBattleMap()[dun_id] });
    this.showRewards(reward);
  }

  private showReal(): void {
    const lowest = Invoke.Config.getRowInfo('fb_ownboss_damage', 'id', 1);
    this.$ui._labTitle.$i18nLabel.init('treasure_damageFrom', [lowest?.hurt ?? 0]);
    this.showRewards(lowest?.reward ?? []);
    getLocalRankList({ type: RankType.treasureHall }, (ranking) => this.showBest(ranking));
  }

  private showRewards(rewards: Parameters<typeof explained>[0]): void {
    this.$ui._rewards.$ScrollViewE.initScrollview(explained(rewards), 'itemIconPrefab');
  }

  @isComponentValid()
  private showBest(ranking: RankListResult): void {
    showTopThree(this.$ui, ranking.rankList);
    showOwnRank(this.$ui._labMyRank, ownEntry(ranking).rank);
  }

  // ---- Buttons

  /** Whoever has left the last battle of the day goes on with it. */
  _onBtnChallengeTouchEnd(): void {
    const { phase, floor, level } = this;
    if (!level || BattlingDataMgr.checkBackBattling(SCENES[phase])) return;
    if (!hall.getSweepDataRed()) {
      TooltipText.i18nShow('4_MA16');
      return;
    }
    CurEmbattleMgr.goEmbattle({
      battleScene: SCENES[phase],
      battleMode: BATTLE_MODE.ATTACK,
      pveSceneParam: { pveSubType: phase, pveFloor: floor },
      npcGroup: level.unit_id,
      race_limit: [],
      job_limit: [],
    });
  }

  _onBtnRecordingTouchEnd(): void {
    const { phase, level } = this;
    if (!level) return;
    openWanted(RECORDS, 'Canvas', (node) => node.getComponent(pveRecording)!.updateReCord(SCENES[phase], level.id));
  }

  _onBtnRankTouchEnd(): void {
    showRanking(this, RankType.treasureHall, { scoreName: '7_activity12' });
  }

  _onBtnDifficultyTouchEnd(): void {
    openScreen(`${FOLDER}pveTreasureHallFloors`, 'Canvas');
  }

  _onBtnBossTouchEnd(): void {
    openScreen(`${FOLDER}pveTreasureHallBoss`, 'Canvas');
  }

  _onBtnHelpTouchEnd(): void {
    openScreen<pveTreasureHallDesc>(`${FOLDER}pveTreasureHallDesc`, 'Canvas', {
      name: 'treasure_rules',
      key: 'fb_ownboss_rules',
    });
  }

  _onBtnRewardTouchEnd(): void {
    openScreen<pveFARankPrefab>(BANDS, 'Canvas', 'treasureHall', true);
  }
}
