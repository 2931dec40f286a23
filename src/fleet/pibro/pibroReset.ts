import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { PopupView } from '@/ui/screens/Popup';
import { recordOf } from './pibroData';
import { pibroHelper } from './pibroHelper';

/** Takes a companion robot back to its beginning, after a look at what that returns. */
@component('pibroReset')
export class pibroReset extends PopupView<{ pibroIdAlias: string }> {
  protected show(robot: { pibroIdAlias: string }): void {
    const { id = 0, idAlias = '' } = recordOf(robot.pibroIdAlias) ?? {};
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id, idAlias });
    pibroHelper.initPibroPreview(robot, ({ previewDropArr = [] }) => this.isValid && this.showReturns(previewDropArr));
  }

  private showReturns(items: readonly ItemAmount[]): void {
    this.$ui._scrollview.$ScrollViewE.setDatas(explained(items));
    this.$ui._labEmpty.active = items.length === 0;
  }

  _onQureTouchEnd(): void {
    pibroHelper.initPibro(this.data!, ({ dropArr }) => {
      getItems.show({ getItemList: dropArr });
      if (this.isValid) this.node.destroy();
    });
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}
