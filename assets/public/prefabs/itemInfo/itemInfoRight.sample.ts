import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { engine } from '@/engine';
import { sample } from '../../../../tools/preview/sample';

export default sample(() => engine.nextFrame(() => Invoke.Event.emit(EventKeyEnum.itemUse_showItemInfo, 1022)));
