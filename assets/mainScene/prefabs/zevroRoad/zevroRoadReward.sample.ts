/*
 * Previews the floating reward with 200 of item 3.
 */
import { zevroRoadReward } from '@/tasks/road/zevroRoadReward';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(zevroRoadReward)!.setData({ id: 3, num: 200 }));
