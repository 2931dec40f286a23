import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { formationHelper } from '../formationHelper';
import type { SyncTarget } from './formationSync';

/** A line-up to tick. */
@component('formationSyncItem')
export class formationSyncItem extends DizaView<SyncTarget> {
  protected show({ scene, bSelect }: SyncTarget): void {
    this.$ui._labName.$i18nLabel.init(formationHelper.getSceneName(scene));
    this.$ui._imgSelect.active = bSelect;
  }

  _onTouchEnd(): void {
    this.data!.bSelect = !this.data!.bSelect;
    this.updateUI();
  }
}
