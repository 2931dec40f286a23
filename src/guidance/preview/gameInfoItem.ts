import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

interface Subjects {
  selectId: number;
  /** Another subject was chosen. */
  cb(id: number): void;
}

/** A subject of the handbook, in one of its two looks. */
@component('gameInfoItem')
export class gameInfoItem extends DizaView<{ id: number }, Subjects> {
  protected show({ id }: { id: number }): void {
    const { _lab1, _lab2, _select0, _select1 } = this.$ui;
    const name = Invoke.Config.getRowAttr('strategyTips', 'id', id, 'tips_name') ?? '';
    for (const label of [_lab1, _lab2]) label.$i18nLabel.init(name);
    _select1.active = this.other?.selectId === id;
    _select0.active = !_select1.active;
  }

  _onTouchEnd(): void {
    const { data, other } = this;
    if (!data || !other || other.selectId === data.id) return;
    other.selectId = data.id;
    other.cb(data.id);
  }
}
