import { component, hex } from '@/engine';
import '@/player/Reminder';
import { DizaView } from '@/ui/screens/DizaView';
import { FAMILIES, familyOf, TASK_PASSES } from './passFamilies';
import type { PassModel } from './passModel';

const [CHECKED, PLAIN] = [hex('#3e4854'), hex('#ffffff')];

interface Tabs {
  readonly selectIndex: number;
  choose(index: number): void;
}

/** The tab of a pass, or of a family of them. */
@component('warOrderTagItemPrefab')
export class warOrderTagItemPrefab extends DizaView<PassModel, Tabs> {
  protected show({ id }: PassModel): void {
    const family = familyOf(id);
    const { name = `pass_name_${family}`, red } = FAMILIES[family] ?? { red: TASK_PASSES[family] };
    this.$ui._title.$i18nLabel.init(name);
    this.node.$Reminder.refreshReminder(red === undefined ? [] : red, id);
    this.showCheck(this.index === this.other!.selectIndex);
  }

  showCheck(isChecked: boolean): void {
    const { _checkmark, _background, _title } = this.$ui;
    _checkmark.active = isChecked;
    _background.active = !isChecked;
    _title.$Label.color = isChecked ? CHECKED : PLAIN;
  }

  _onTouchEnd(): void {
    this.other!.choose(this.index);
  }
}
