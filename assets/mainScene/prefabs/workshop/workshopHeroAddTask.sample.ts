/*
 * Previews the task-rise result going from level 0 to 1, with the old speeds worked out from an
 * empty list and the new ones from a single id.
 */
import { taskAddSpeeds } from '@/economy/workshop/facilitySpeeds';
import { workshopHeroAddTask } from '@/economy/workshop/workshopHeroAddTask';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(workshopHeroAddTask)!.setData({
    facilitiesId: 1,
    addSpeedItemId: 2,
    lastTaskLevelOld: 0,
    lastTaskLevelNew: 1,
    taskAddSpeedListOld: taskAddSpeeds(1, []),
    taskAddSpeedListNew: taskAddSpeeds(1, [16_111]),
  }),
);
