import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { PopupView } from '@/ui/screens/Popup';
import { KIND } from './FortStore';
import { MODELS, type Model, pveSpaceWarpHelper } from './pveSpaceWarpHelper';

/** Brings what the player's floor gives without a fight. */
@component('pveSweepPrefab')
export class pveSweepPrefab extends PopupView<Model> {
  protected show(model: Model): void {
    const { store } = MODELS[model];
    const { _labTitle, _labProgress, _labSweeps, _rewards } = this.$ui;
    const { lastFinishFbId } = store.progressOf(KIND);
    const last = store.rowsOf(KIND).find(({ fb_id }) => fb_id === lastFinishFbId);
    _labTitle.$i18nLabel.init('fort_sweepTitle', [last?.floor ?? 0]);
    _labProgress.$i18nLabel.init('4_wish101', [`${last?.wave ?? 0}/${store.getMaxWave()}`]);
    _labProgress.active = model === 0;
    _labSweeps.$Label.string = `[${pveSpaceWarpHelper.getSweepsLeft(model)}/${store.getSweepMax()}]`;
    _rewards.$ScrollViewE.initScrollview(explained(store.getCurHookItemsByType(KIND)), 'itemIconPrefab');
  }

  _onQureTouchEnd(): void {
    const { data: model } = this;
    if (model === null || model === undefined) return;
    MODELS[model].store.sweep((getItemList) => {
      getItems.show({ getItemList });
      if (!this.isValid) return;
      this.updateUI();
      if (pveSpaceWarpHelper.getSweepsLeft(model) === 0) this.node.destroy();
    });
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}
