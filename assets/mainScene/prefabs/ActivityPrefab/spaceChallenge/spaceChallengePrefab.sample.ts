/*
 * Previews the page with a made-up activity and tier table, so it does not depend on the activity
 * being open.
 */
import { spaceChallengeHelper } from '@/modes/challenge/activity/spaceChallengeHelper';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { sample } from '../../../../../tools/preview/sample';

const type = ActivityType.spaceChallenge;
/**
 * The amount follows the tier id: 30, 60 and 120 give 1, 2 and 4 items.
 */
const tiers = [30, 60, 120].map((id) => ({ id, reward: [{ id: 1102, num: id / 30 }] }));

/** As it would look if it were open. */
export default sample((node) => node.getComponent(ActivityPanel)!.setActivityId(type), {
  prepare() {
    // The type doubles as the activity id, matching what setActivityId receives.
    const activity = { activityId: type, type, tag: ActivityTag.wonderfulActivity, name: '', dataList: {} };
    ActivityHelper.activityList = [...ActivityHelper.activityList, activity];
    // Replaces the method on the shared helper, and nothing here restores it.
    spaceChallengeHelper.getCrackDashBasic = () => tiers;
  },
});
