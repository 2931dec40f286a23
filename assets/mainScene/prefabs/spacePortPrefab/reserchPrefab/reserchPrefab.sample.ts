import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { reserchPrefab } from '@/units/research/reserchPrefab';
import { sample } from '../../../../../tools/preview/sample';

/** With the panel that a free plot brings up. */
export default sample((node) => {
  node.getComponent(reserchPrefab)!.scheduleOnce(() => Invoke.Event.emit(EventKeyEnum.RESERCH_CLICK, true), 0.2);
});
