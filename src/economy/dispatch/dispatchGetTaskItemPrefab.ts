import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { setAutoQuality } from './autoDispatch';
import { asPart } from './qualities';

interface QualityChoice {
  event_quality: number;
  qualityname: string;
  isSelected: boolean;
}

const CHOSEN = hex('#b9df1b');
const OTHER = hex('#7b7b7b');

/** A quality from which on missions can start by themselves. */
@component('dispatchGetTaskItemPrefab')
export class dispatchGetTaskItemPrefab extends DizaView<QualityChoice> {
  protected show({ qualityname, isSelected }: QualityChoice): void {
    const { _label, _checkmark } = this.$ui;
    _label.$i18nLabel.init('7_dispatch_2', [asPart(qualityname)]);
    _label.$Label.color = isSelected ? CHOSEN : OTHER;
    _checkmark.active = isSelected;
  }

  _onToggleTouchEnd(): void {
    const { isSelected, event_quality } = this.data!;
    if (isSelected) return;
    setAutoQuality(event_quality);
    Invoke.Event.emit(EventKeyEnum.DispatchTask_Refresh);
  }
}
