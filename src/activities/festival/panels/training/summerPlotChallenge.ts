/*
 * Shows the training in two tabs, the chain of stages and the ranking of the challenge, the second
 * only once all stages are won. `show` draws the stages at once and asks for the ranking when the
 * number of fought challenges has changed; the answer is kept in `ranking` and drawn by another
 * `updateUI`. The challenge button checks time, stages and tries before it opens the formation.
 */
import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { showOwnRank } from '@/rankings/ownPlace';
import { bandOf, getLocalRankList, type RankListResult } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { showTopThree } from '@/rankings/topThree';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { getActivityRank } from '@/timed/activityRequests';
import type { ActivityType } from '@/timed/activityTypes';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { useTabs } from '@/ui/widgets/tabs';
import './summerChallengeItem';
import type { rankSinglePrefab } from '@/rankings/rankSinglePrefab';
import { summerFestivalHelper } from './summerFestivalHelper';

/** The challenge closes so long before the activity. */
const LAST_HOURS = 7_200_000;
/**
 * Opened for the full ranking; the panel itself asks for three places only.
 */
const RANKING = 'mainScene/prefabs/rankSinglePrefab/rankSinglePrefab';

/** The training of the summer festival: its stages, and the ranking of the challenge that follows them. */
@component('summerPlotChallenge')
export class summerPlotChallenge extends ActivityPanel<ActivityType.training> {
  private ranking?: RankListResult;
  /** The tries at the challenge that the ranking knows of. */
  private tries?: number;

  protected opened(): void {
    const { _tabs, _scrollview, _rankLayer } = this.$ui;
    const isDone = () => summerFestivalHelper.isDone(this.activityId);
    // `isDone` is a function because the last stage may be won while the panel lives; each change
    // of tab asks anew.
    useTabs(_tabs, isDone() ? '_btn2' : '_btn1', (name) => {
      const isRanking = name === '_btn2' && isDone();
      if (name === '_btn2' && !isRanking) {
        TooltipText.i18nShow('7_activity202');
        // Puts the toggle back on the stages. The lines below still run and show the stages, as
        // `isRanking` is false.
        _tabs.getChildByName('_btn1')!.$Toggle.isChecked = true;
      }
      _scrollview.active = !isRanking;
      _rankLayer.active = isRanking;
    });
  }

  private askRanking(): void {
    askUntilKnown(this, (answered) =>
      getLocalRankList({ type: RankType.training, count: 3 }, (ranking) => {
        // Kept even if the panel is not redrawn now, so that the next `show` can use it.
        this.ranking = ranking;
        if (answered()) this.updateUI();
      }),
    );
  }

  protected show(): void {
    const { _scrollview, _challengeNum, _timeCoutdown } = this.$ui;
    const { battleNum = 0 } = this.state;
    // `tries` starts undefined, so the first drawing after the last stage asks even with
    // `battleNum` 0. It is set before the request, as the answer calls `updateUI` and would
    // otherwise ask again without end.
    if (battleNum !== this.tries && summerFestivalHelper.isDone(this.activityId)) {
      this.tries = battleNum;
      this.askRanking();
    }
    _scrollview.$ScrollViewE.setScrollviewDatas(summerFestivalHelper.getStages(this.activityId), () => this.updateUI());
    _challengeNum.$i18nLabel.init('9_guild_14', [summerFestivalHelper.getTries(this.activityId)]);
    // Past the closing of the challenge the label counts down to the activity's own end; before
    // that, to the closing, and then it redraws.
    if (this.isOver(LAST_HOURS)) this.showTimeLeft(_timeCoutdown);
    else {
      const keys = ['7_activity130', '7_activity131', '7_activity132'] as const;
      this.showTimeLeft(_timeCoutdown, { before: LAST_HOURS, keys, ended: () => this.updateUI() });
    }
    if (this.ranking) this.showRanking(this.ranking);
  }

  private showRanking({ rankList, rank, integral, integral2 }: RankListResult): void {
    const { _rank, _myScore, _scrollviewRewords } = this.$ui;
    const bands = summerFestivalHelper.getBands(this.activityId);
    const score = integral || integral2 || 0;
    showTopThree(this.$ui, rankList);
    showOwnRank(_rank, rank);
    _myScore.$Label.string = `${score}`;
    // A place picks its band. Without a place, a score of 500 still gets the last band, while a
    // score of 0 gets none and leaves the list empty.
    const band = rank ? bandOf(bands, rank) : score ? bands.at(-1) : undefined;
    _scrollviewRewords.$ScrollViewE.setScrollviewDatas(explained(band?.reward ?? []));
  }

  /**
   * The first reason that applies is the one told: closed, stages left, no tries left.
   */
  _onChallengeBtnTouchEnd(): void {
    const { activityId } = this;
    if (this.isOver(LAST_HOURS)) TooltipText.i18nShow('7_activity11');
    else if (!summerFestivalHelper.isDone(activityId)) TooltipText.i18nShow('7_activity202');
    else if (summerFestivalHelper.getTries(activityId) <= 0) TooltipText.i18nShow('9_wavechallenge_36');
    else summerFestivalHelper.goChallenge(activityId);
  }

  _onRankDetailTouchEnd(): void {
    const { activityId } = this;
    getActivityRank(RankType.training, activityId, ({ result: { rankList, myRank } }) => {
      // `integral` stands after the spread so that it replaces the one in `myRank`, with
      // `integral2` filling in for a 0 as in the panel.
      const own = { ...myRank, integral: myRank.integral || myRank.integral2, showRewards: true };
      const bands = summerFestivalHelper.getBands(activityId);
      openScreen<rankSinglePrefab>(RANKING, 'TopFullScreen', rankList, bands, own, { scoreName: '7_activity12' });
    });
  }
}
