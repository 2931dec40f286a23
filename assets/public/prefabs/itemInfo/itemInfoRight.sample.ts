import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { timers } from '@/engine';
import { sample } from '../../../../tools/preview/sample';

/** The panel hears of choices once it has started. */
export default sample((node) =>
  timers.schedule(null, () => node.isValid && Invoke.Event.emit(EventKeyEnum.itemUse_showItemInfo, 1022), 0.1, 1),
);
