/*
 * Previews the label with the config row of level 3, while curLev is 3 as well.
 */
import { Invoke } from '@/core/services';
import { zevroRoadLev } from '@/tasks/road/zevroRoadLev';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(zevroRoadLev)!.setData({ ...Invoke.Config.getRowInfo('zevro_road', 'lev', 3)!, curLev: 3 }),
);
