/*
 * Shows an activity's boss, the damage done to it, a chest for each damage tier and the ranking.
 * The boss is drawn on opening, while show draws the chests, the damage and the reminder from
 * bossChallengeData. It also asks for the ranking, but only if the damage differs from that of the
 * last request, and the answer goes straight to the ranking's own view. The buttons pass the
 * activity's id on to the battle or to a popup.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/modes/pve/mobile_fortress/pveMFHurtRewardPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityInfo, ActivityType } from '@/timed/activityTypes';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Help } from '@/ui/overlays/Help';
import { openScreen } from '@/ui/screens/openScreen';
import { rewardBubble } from '@/ui/widgets/rewardBubble';
import { bossChallengeData } from './bossChallengeData';
import { bossChallengeHelper } from './bossChallengeHelper';
import './bossChallengeItemPrefab';
import './bossChallengeRankPrefab';
import type { bossChallengeRewardsPrefab } from './bossChallengeRewardsPrefab';
import type { bossChallengeTaskPrefab } from './bossChallengeTaskPrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/boosChallenge/';
const FIGURES = '$bundleBattle/spine/heroSpine/';

/** An activity's boss: the fight, the chests for the damage done, and who has done most. */
@component('bossChallengePrefab')
export class bossChallengePrefab extends ActivityPanel<ActivityType.boosChallenge> {
  /** The damage that the ranking knows of. */
  private ranked?: number;

  onLoad(): void {
    // The id is read inside the callback, so the bubble follows the activity that the panel has at
    // that time. The index selects the tier from the same list that show turns into chests, so the
    // two must keep the same order.
    rewardBubble(this, `${FOLDER}bossChallengetTipPrefab`, (bubble, index) =>
      bubble.$bossChallengetTipPrefab.setData(bossChallengeData.getRewardItems(this.activityId)[index], 'boss'),
    );
  }

  protected opened({ activityId }: ActivityInfo<ActivityType.boosChallenge>): void {
    this.$ui._btnTasks.$Reminder.refreshReminder(Red.bossChallengeTask, activityId);
    this.showBoss();
  }

  private askRanking(): void {
    const { activityId } = this;
    askUntilKnown(this, (answered) =>
      bossChallengeData.requestRank(activityId, () => {
        // An answer for which answered() returns false is dropped and draws nothing.
        if (answered()) this.$ui._ranks.$bossChallengeRankPrefab.setData(activityId);
      }),
    );
  }

  private showBoss(): void {
    const monster = Invoke.Config.getRowInfo('monster', 'bid', bossChallengeData.getCurrentIDMonster(this.activityId));
    // Without a row for the monster, the name and the figure stay as they are.
    if (!monster) return;
    const { _boss, _labName } = this.$ui;
    _labName.$i18nLabel.init(monster.name);
    Invoke.Loader.loadSpineSkeleton(`${FIGURES}${monster.spine}`, _boss.$Skeleton);
    _boss.$Skeleton.setAnimation(0, 'idle', true);
  }

  protected show(): void {
    const damage = bossChallengeData.getBossDamage(this.activityId);
    const chests = bossChallengeData.getRewardItems(this.activityId).map((tier) => {
      // Exactly the tier's damage is enough: with 500 done, the tiers of 300 and 500 are reached
      // and that of 800 is not. Both flags get the same value, as a reached chest counts as
      // received with no claim in between.
      const isGet = tier.damage <= damage;
      return { damage: tier.damage, isGet, isReceive: isGet };
    });
    this.$ui._chests.$ScrollViewE.setScrollviewDatas(chests);
    this.$ui._labDamage.$Label.string = `${damage}`;
    // Rewards that are due light it, too: they are claimed elsewhere.
    const isDue = bossChallengeHelper.getSaveLastBattleTime(this.activityId) > 0;
    // With the empty list the button has no reminder to follow once today's battle is fought.
    this.$ui._btnChallenge.$Reminder.refreshReminder(isDue ? Red.bossChallenge : [], this.activityId);
    this.showTimeLeft(this.$ui._timeCoutdown);
    // ranked is undefined at first, so the first drawing asks even when the damage is 0. Later
    // drawings with the same damage send nothing.
    if (damage === this.ranked) return;
    // Noted before the request, so that a redraw while the answer is still under way doesn't ask a
    // second time.
    this.ranked = damage;
    this.askRanking();
  }

  // ---- Buttons

  _onBtnChallengeTouchEnd(): void {
    bossChallengeHelper.goEmbattle(this.activityId);
  }

  _onBtnTasksTouchEnd(): void {
    openScreen<bossChallengeTaskPrefab>(`${FOLDER}bossChallengeTaskPrefab`, 'Canvas', this.activityId);
  }

  _onBtnTiersTouchEnd(): void {
    openScreen<bossChallengeRewardsPrefab>(`${FOLDER}bossChallengeRewardsPrefab`, 'Canvas', this.activityId);
  }

  _onBtnExplainTouchEnd(): void {
    const text = 'event_boss_challenge_tips';
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: text, isI18nText: true });
  }
}
