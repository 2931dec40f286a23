import { zevroRoadLev } from '@/tasks/road/zevroRoadLev';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(zevroRoadLev)!.setData({ lev: 3, curLev: 3, desc: 'zevroRoad_level3' }),
);
