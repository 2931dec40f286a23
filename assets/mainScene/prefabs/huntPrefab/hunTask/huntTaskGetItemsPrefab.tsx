/*
 * Fits the common reward screen with the hunt task's own cell and component.
 */
import { huntTaskGetItemsPrefab } from '@/modes/challenge/hunt/huntTaskGetItemsPrefab';
import { RewardsScreen } from '../../../../public/prefabs/getItems';
import { TaskReward } from './taskReward';

export default <RewardsScreen cell={<TaskReward />} size={{ width: 124, height: 124 }} is={huntTaskGetItemsPrefab} />;
