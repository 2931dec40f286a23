import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttribute } from '@/player/attrLine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.card_star_up]: [idAlias?: string];
  }
}

/** Attributes, and the unit whose they are. */
type Properties = Readonly<Record<string, number | string>> & { readonly idAlias?: string };

/** One attribute in a grid of two columns, which all share their data. */
@component('card_property_item')
export class card_property_item extends DizaView<Properties> {
  protected show({ idAlias, ...attributes }: Properties): void {
    const { _imgBg1, _imgBg2, _icon, _labName, _labValue } = this.$ui;
    const [name, value] = Object.entries(attributes)[this.index] ?? [];
    if (name === undefined) return;
    showAttribute(Invoke.PropertyMgr.toLowerCase(name), _icon, _labName);
    _labValue.$Label.string = `${value}`;
    // Both columns and all lines alternate.
    _imgBg1.active = [1, 2].includes(this.index % 4);
    _imgBg2.active = !_imgBg1.active;
  }

  _onBtnSelectTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.card_star_up, this.data?.idAlias);
  }
}
