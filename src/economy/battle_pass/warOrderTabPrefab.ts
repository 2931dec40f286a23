import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/player/Reminder';
import { DizaView } from '@/ui/screens/DizaView';
import { FAMILIES, familyOf } from './passFamilies';
import type { PassModel } from './passModel';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.TAG_WARORDER]: [place: number];
  }
}

interface Member {
  data: PassModel;
  select: boolean;
}

/** The passes of a family side by side. */
@component('warOrderTabPrefab')
export class warOrderTabPrefab extends DizaView<readonly Member[]> {
  protected show(members: readonly Member[]): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(members);
  }
}

const [CHOSEN, OTHER] = [hex('#ffffff'), hex('#e7e8ea')];

/** One of them. */
@component('warOrderBtnItemPrefab')
export class warOrderBtnItemPrefab extends DizaView<Member> {
  protected show({ data: { id }, select }: Member): void {
    const { _label, _select } = this.$ui;
    _label.$i18nLabel.init('11_handbook8', [this.index + 1]);
    _label.$Label.color = select ? CHOSEN : OTHER;
    _select.active = select;
    this.node.$Reminder.refreshReminder(FAMILIES[familyOf(id)]?.ownRed ?? [], id);
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.TAG_WARORDER, this.index);
  }
}
