/*
 * Previews the chip page with a chip that holds both its present attributes and a second, reloaded
 * set.
 */
import { Invoke } from '@/core/services';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { activitySample } from '../../../../../tools/preview/activity';

const attr = (id: string, value: number) => ({ id, value });

/** With a chip that waits for a decision. */
export default {
  ...activitySample(ActivityType.christmasSet, ActivityTag.halloween),
  // Stands after the spread, so it replaces a `prepare` that `activitySample` may bring.
  prepare: () => {
    const [activity] = ActivityHelper.getActivitysInfoByType(ActivityType.christmasSet, ActivityTag.halloween);
    const chipData = {
      id: 6003,
      attr: [attr('hp_max', 2400), attr('atk', 260), attr('def', 90)],
      skill: [6101, 6104],
      reloadAttr: [attr('hp_max', 3100), attr('atk', 210), attr('def', 120)],
      reloadSkill: [],
    };
    // The entry is keyed by type and activity id, so the sample's activity must exist before this
    // runs.
    const key = `${ActivityType.christmasSet}-${activity.activityId}`;
    Invoke.userData.getUserInfo().activityData![key] = { point: 130, chipData };
  },
};
