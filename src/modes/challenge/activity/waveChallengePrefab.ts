import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { showOwnRank } from '@/rankings/ownPlace';
import { bandOf } from '@/rankings/rankList';
import { showTopThree } from '@/rankings/topThree';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { getActivityRank, type RankEntry } from '@/timed/activityRequests';
import { type ActivityInfo, ActivityType } from '@/timed/activityTypes';
import '@/player/Reminder';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { openScreen } from '@/ui/screens/openScreen';
import { rewardBubble } from '@/ui/widgets/rewardBubble';
import { waveBattleHelper } from './waveBattleHelper';
import { SETTLEMENT, waveChallengeHelper } from './waveChallengeHelper';
import { waveChallengeNet } from './waveChallengeNet';
import './waveChallengeDailyRewardPrefab';
import './waveChallengeTimesRewardsPrefab';
import type { rankSinglePrefab } from '@/rankings/rankSinglePrefab';
import type { waveChallengeHelpPrefab } from './waveChallengeHelpPrefab';
import { RewardStatus } from './waveRecord';

interface Ranking {
  rankList: RankEntry[];
  myRank: Pick<RankEntry, 'rank' | 'integral' | 'integral2'>;
}

const FOLDER = 'mainScene/prefabs/ActivityPrefab/waveChallenge/';
const RANKING = 'mainScene/prefabs/rankSinglePrefab/rankSinglePrefab';

/** The wave assistance: its runs, the help of others, the rewards for waves and who has won most of them. */
@component('waveChallengePrefab')
export class waveChallengePrefab extends ActivityPanel<ActivityType.waveChallenge> {
  private ranking?: Ranking;
  /** The waves that the ranking knows of. */
  private ranked?: number;

  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.WAVECHALLENGE_UPDATE, this.updateUI, this);
    rewardBubble(this, `${FOLDER}waveChallengeDailyRewardPrefab`, (bubble) =>
      bubble.$waveChallengeDailyRewardPrefab.setData(this.activityId),
    );
  }

  protected opened({ activityId }: ActivityInfo): void {
    const { _btnHelp, _btnReward, _btnChallenge } = this.$ui;
    _btnHelp.$Reminder.refreshReminder(Red.WaveChallengeHelpSuccessReward, activityId);
    _btnReward.$Reminder.refreshReminder(Red.WaveChallengeDailyReward, activityId);
    _btnChallenge.$Reminder.refreshReminder(Red.WaveChallenge, activityId);
  }

  protected show({ activityId }: ActivityInfo): void {
    const { $ui } = this;
    const total = waveChallengeHelper.getTotalWaveNum();
    const helpers = [waveChallengeHelper.getHelpedNum(), waveChallengeHelper.getHelpNeeded(activityId)];
    $ui._labTotal.$i18nLabel.init('9_wavechallenge_24', [total]);
    $ui._labHelpers.$i18nLabel.init('9_wavechallenge_10', helpers);
    $ui._labHelpLeft.$i18nLabel.init('9_wavechallenge_11', [waveChallengeHelper.getLeftHelpNum()]);
    $ui._labTries.$i18nLabel.init('9_wavechallenge_14', [waveChallengeHelper.getChallengeNum(activityId)]);
    $ui._labBuff.$i18nLabel.init('9_wavechallenge_28', waveChallengeHelper.getHelpSuccessBuffDes(activityId));
    $ui._rewarded.active = waveChallengeHelper.getWaveChallengeData()?.dayRewardStatus === RewardStatus.claimed;
    $ui._timesRewards.$waveChallengeTimesRewardsPrefab.setData(activityId);
    this.showPhase();
    if (total !== this.ranked) this.askRanking(total);
  }

  private showPhase(): void {
    const { _timeCoutdown, _labPhase } = this.$ui;
    const isSettled = this.isOver(SETTLEMENT);
    _labPhase.$i18nLabel.init(isSettled ? '7_guild175' : '9_wavechallenge_17');
    if (isSettled) this.showTimeLeft(_timeCoutdown);
    else {
      const keys = ['7_activity130', '7_activity131', '7_activity132'] as const;
      this.showTimeLeft(_timeCoutdown, { before: SETTLEMENT, keys, ended: () => this.updateUI() });
    }
  }

  private askRanking(total: number): void {
    this.ranked = total;
    askUntilKnown(this, (answered) =>
      getActivityRank(ActivityType.waveChallenge, this.activityId, ({ result }) => {
        if (answered()) this.showRanking(result);
      }),
    );
  }

  private showRanking(ranking: Ranking): void {
    this.ranking = ranking;
    const { rankList, myRank } = ranking;
    const band = bandOf(waveChallengeHelper.getRankRewards(this.activityId), myRank.rank);
    showTopThree(this.$ui, rankList);
    showOwnRank(this.$ui._labMyRank, myRank.rank);
    this.$ui._rankRewards.$ScrollViewE.setScrollviewDatas(band?.reward ?? []);
  }

  // ---- Buttons

  _onBtnChallengeTouchEnd(): void {
    waveBattleHelper.goEmbattle(this.activityId);
  }

  _onBtnHelpTouchEnd(): void {
    openScreen<waveChallengeHelpPrefab>(`${FOLDER}waveChallengeHelpPrefab`, 'Canvas', this.activityId);
  }

  /** Claims the daily reward; until it can be claimed, a bubble tells what it is. */
  _onBtnRewardTouchEnd(): void {
    if (waveChallengeHelper.getEnableGetDailyReward()) waveChallengeNet.sendMsg_getDailyReward(this.activityId);
    else Invoke.Event.emit(EventKeyEnum.PVEMF_CLOSE_REWARD, { index: 0, obj: this.$ui._btnReward });
  }

  _onBtnRankTouchEnd(): void {
    if (!this.ranking) return;
    const { rankList, myRank } = this.ranking;
    const bands = waveChallengeHelper.getRankRewards(this.activityId);
    openScreen<rankSinglePrefab>(RANKING, 'TopFullScreen', rankList, bands, myRank, { scoreName: '7_adventure16' });
  }
}
