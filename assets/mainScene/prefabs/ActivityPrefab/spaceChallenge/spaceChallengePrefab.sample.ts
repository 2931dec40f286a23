import { ActivityHelper, ActivityTag, ActivityType } from '@/activities/framework/ActivityHelper';
import { ActivityPanel } from '@/activities/framework/ActivityPanel';
import { spaceChallengeHelper } from '@/modes/challenge/activity/spaceChallengeHelper';
import { sample } from '../../../../../tools/preview/sample';

const type = ActivityType.spaceChallenge;
const tiers = [30, 60, 120].map((id) => ({ id, reward: [{ id: 1102, num: id / 30 }] }));

/** As it would look if it were open. */
export default sample((node) => node.getComponent(ActivityPanel)!.setActivityId(type), {
  prepare() {
    const activity = { activityId: type, type, tag: ActivityTag.wonderfulActivity, name: '', dataList: {} };
    ActivityHelper.activityList = [...ActivityHelper.activityList, activity];
    spaceChallengeHelper.getCrackDashBasic = () => tiers;
  },
});
