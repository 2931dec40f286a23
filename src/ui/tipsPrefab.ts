import { LoaderManager } from '@/core/loader/LoaderManager';
import { component } from '@/engine';
import { type ConfirmParam, MessageBox } from './MessageBox';

const PREFAB = 'mainScene/prefabs/commonPrefab/tipsPrefab';

/**
 * The question of the main scene; unlike `Confirm`, a tap beside it always closes it.
 *
 *     tipsPrefab.show({ strTip: '5_shop3', itemId: 3, num: 200, cbClickR: () => this.buy() });
 */
@component('tipsPrefab')
export class tipsPrefab extends MessageBox {
  static show(params: ConfirmParam): void {
    LoaderManager.getInstance().loadPrefab(PREFAB, params.isModal ? 'Modal' : 'Canvas', (node) =>
      node.getComponent(tipsPrefab)!.setData(params),
    );
  }

  protected show(params: ConfirmParam): void {
    super.show(params);
    if (params.horizontalAlign) this.$ui._labTip.$RichText.horizontalAlign = params.horizontalAlign;
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
