/*
 * Draws the infinite challenge panel and the cells of its orders from what the helper knows. The
 * panel gives each cell its activity, id and order, plus one flag that says whether fighting is
 * still possible; the cell looks up its own stage, score and lock. The ranking is the one part
 * that has to be requested: it is asked for when the total score differs from the last one asked
 * with, and drawn when the reply is in.
 */
import { explained } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showTopThree } from '@/rankings/topThree';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { askToOpen } from '@/ui/askToOpen';
import '@/bag/itemIconPrefab';
import type { rankSinglePrefab } from '@/rankings/rankSinglePrefab';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { infiniteChallengeHelper as helper, LAST_HOURS, OrderKind } from './infiniteChallengeHelper';

const RANKING = 'mainScene/prefabs/rankSinglePrefab/rankSinglePrefab';
/** What the cells are told when nobody can fight any more. */
const [FIGHTING, SHOWN_ONLY] = [0, 1];

/** The infinite challenge: its orders, the player's buff there, and the best scores. */
@component('infiniteChallengePrefab')
export class infiniteChallengePrefab extends ActivityPanel<ActivityType.infiniteChallenge> {
  /** The score that the ranking knows of. */
  private ranked?: number;

  /**
   * Redraws everything from the current state, so it can be called again after a battle or when
   * the countdown reaches the last hours.
   */
  protected show(): void {
    const { activityId } = this;
    const { _scrollview, _count, _score, _timeCoutdown } = this.$ui;
    const orders = helper.getOrders(activityId).map(({ id, order }) => ({ activityId, id, order }));
    const isOver = helper.isInLastHours(activityId);
    _scrollview.$ScrollViewE.setScrollviewDatas(orders, isOver ? SHOWN_ONLY : FIGHTING);
    const left = `${helper.getLeaveRewardCount(activityId)}/${helper.getRewardCountTotal(activityId)}`;
    _count.$i18nLabel.init('5_infiniteChallenge6', [left]);
    this.showBuff();
    const score = helper.getScoreTotal(activityId);
    _score.$Label.string = `${score}`;
    // Outside the last hours the countdown is given `LAST_HOURS` and a redraw for its end. That
    // redraw finds `isOver` true, tells the cells to show only, and starts the plain countdown.
    if (isOver) this.showTimeLeft(_timeCoutdown);
    else this.showTimeLeft(_timeCoutdown, { before: LAST_HOURS, ended: () => this.updateUI() });
    // `ranked` begins undefined, so the first drawing asks even with a score of 0. Later redraws
    // with an unchanged score send no request.
    if (score !== this.ranked) this.askRanking(score);
  }

  private showBuff(): void {
    const { _buff, _buffNext } = this.$ui;
    const level = helper.getBuffLevel(this.activityId);
    const exp = helper.getBuffExp(this.activityId);
    // The level's own row gives the present bonus and the row after it the next one: level 3 reads
    // rows 3 and 4. A missing row counts as a bonus of 0.
    const [now, next] = [level, level + 1].map((id) => Invoke.Config.getRowInfo('infi_challenge_buff', 'id', id, true));
    // At the highest level there is no next row, so the experience stands in for its own goal: 500
    // is shown against 500, and the line about the next level is hidden.
    _buff.$i18nLabel.init('event_infi_challenge_bonus', [level, now?.atk ?? 0, now?.hp ?? 0, exp, next?.exp ?? exp]);
    _buffNext.active = Boolean(next);
    if (next) _buffNext.$i18nLabel.init('event_infi_challenge_bonus_2', ['', next.id, next.atk, next.hp, next.exp]);
  }

  private askRanking(score: number): void {
    // Noted before the reply comes, so that a redraw in the meantime doesn't ask again for the
    // same score.
    this.ranked = score;
    askUntilKnown(this, (answered) => helper.requestRank(this.activityId, () => answered() && this.showRanking()));
  }

  /**
   * Called from the reply to `requestRank`, which stores the ranking before it calls back; that is
   * why the data can be taken as present.
   */
  private showRanking(): void {
    const { rankList, myRank } = helper.getRankData()!;
    showTopThree(this.$ui, rankList);
    // A rank of 0 or none has no number to show and gets a text instead.
    if (myRank.rank) this.$ui._rank.$Label.string = `${myRank.rank}`;
    else this.$ui._rank.$i18nLabel.init('5_infiniteChallenge9');
  }

  /**
   * Asks afresh instead of using the stored ranking, and drops the reply if the screen is no
   * longer wanted by then.
   */
  _onBtnDetailTouchEnd(): void {
    askToOpen((isWanted) =>
      helper.requestRank(this.activityId, () => {
        if (!isWanted()) return;
        const { rankList, myRank } = helper.getRankData()!;
        openScreen<rankSinglePrefab>(RANKING, 'TopFullScreen', rankList, [], myRank, { scoreName: '7_activity12' });
      }),
    );
  }
}

interface OrderAt {
  activityId: number;
  id: number;
  order: number;
}

/** An order with the player's best score. */
@component('infiniteChallengeItem')
export class infiniteChallengeItem extends DizaView<OrderAt, number> {
  /**
   * Found by order within the activity's stages on each access. The cell's data comes from the
   * same list, so a match is expected.
   */
  private get row() {
    return helper.getOrders(this.data!.activityId).find(({ order }) => order === this.data!.order)!;
  }

  protected show({ activityId, order }: OrderAt): void {
    const { row: stage } = this;
    const { _txt_title, _caption, _score, _scrollview, _btnGo, _labGo } = this.$ui;
    const score = helper.getOrderScore(activityId, order);
    const isLimited = stage.type === OrderKind.limited;
    _txt_title.$i18nLabel.init(stage.name);
    // A limited order has one reward for the first score and another for those after it; the
    // caption and the list below switch together once a score exists.
    _caption.$i18nLabel.init(isLimited && !score ? '5_infiniteChallenge12' : '5_infiniteChallenge13');
    // With a score of 150 and a ceiling of 230 this reads 150/230; an open order shows just 150.
    _score.$Label.string = isLimited ? `${score}/${helper.getCeiling(stage)}` : `${score}`;
    const rewards = isLimited ? explained(score ? stage.after_reward : stage.first_reward) : this.possible;
    _scrollview.$ScrollViewE.setScrollviewDatas(rewards);
    _labGo.$i18nLabel.init(this.other === SHOWN_ONLY ? '7_guild175' : '1_activityTab_plotchallenge_100001');
    // `showLock` does two things: it draws the mask and its text, and its result decides whether
    // the button is there.
    _btnGo.active = this.showLock(stage.unlock_desc);
  }

  /** What an order without a ceiling may bring; how much depends on the score. */
  private get possible() {
    const { id, order } = this.data!;
    const reward = Invoke.Config.getRowAttrByPrimaryKey2('infi_challenge_reward_2', 'id', id, 'order', order, 'reward');
    // The amount is left out of the items on purpose of display: just the id goes to the icon, and
    // a touch shows what it is.
    return (reward ?? []).map((item) => ({ id: item.id, isClickShowInfo: true }));
  }

  /** Says what the order waits for; true for one that is open. */
  private showLock(unlockDesc: string): boolean {
    const { activityId, id, order } = this.data!;
    const { _img_Mask, _txt_unlock } = this.$ui;
    // The story is checked first and its text wins: an order that lacks both the story and the
    // previous score shows `unlockDesc`. The text about the previous order appears once the story
    // is far enough.
    const isTold = helper.isUnlock(id, order);
    const isOpen = isTold && helper.isUnlockLast(activityId, id, order);
    _img_Mask.active = !isOpen;
    if (!isOpen) _txt_unlock.$i18nLabel.init(isTold ? '5_infiniteChallenge11' : unlockDesc);
    return isOpen;
  }

  _onBtnGoTouchEnd(): void {
    // The button stays on open orders in the last hours, but then answers with a message instead
    // of leading to the line-up.
    if (this.other === SHOWN_ONLY) TooltipText.i18nShow('7_activity11');
    else helper.goEmbattle(this.data!.activityId, this.row);
  }
}
