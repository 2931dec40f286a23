import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ActivityHelper, type ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { sampleBossBattle } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

const ID = 5001;
const dataList = { damageReward: [1000, 3000, 6000].map((damage) => ({ damage })) };

export default sample(
  (node) => {
    const hit = () => Invoke.Event.emit(EventKeyEnum.battle_damage_activity_boss, 2000, { x: 900, y: 300 });
    node.$battleHpActivityBoss.scheduleOnce(hit, 0.5);
  },
  {
    prepare() {
      const activity = { type: ActivityType.boosChallenge, activityId: ID, dataList } as unknown as ActivityInfo;
      ActivityHelper.activityList = [...ActivityHelper.activityList, activity];
      sampleBossBattle(`500_${ID}_1`);
    },
  },
);
