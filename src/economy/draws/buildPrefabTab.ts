import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { DizaView } from '@/ui/screens/DizaView';
import { buildEnmu } from './buildHelper';
import type { DrawTabInfo } from './drawTabs';

/** What all tabs share. */
export interface TabChoice {
  selectId: number;
  cbSelect(id: number): void;
}

/** A tab of the recruitment. */
@component('buildPrefabTab')
export class buildPrefabTab extends DizaView<DrawTabInfo, TabChoice> {
  protected show({ id, type, tabBg0, name, desc, red, clickParam, redParams = clickParam }: DrawTabInfo): void {
    const { _bg0, _bg1, _labName, _labDesc, _redRoot, _label } = this.$ui;
    _bg1.active = this.other?.selectId === id;
    _label.active = type === buildEnmu.advanceBuild;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/buildPrefab/tabBg/${tabBg0}`, _bg0.$Sprite);
    _labName.$i18nLabel.init(name);
    _labDesc.$i18nLabel.init(desc);
    if (red) _redRoot.$Reminder.refreshReminder(red, redParams);
    else _redRoot.$Reminder.removeReminder();
  }

  _onBg0TouchEnd(): void {
    const { data, other } = this;
    if (!data || !other) return;
    other.selectId = data.id;
    other.cbSelect(data.id);
  }
}
