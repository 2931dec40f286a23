import { Invoke } from '@/core/services';
import { type Component, component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { ItemType } from './itemKinds';
import './itemInfo';

interface Detail {
  root: string;
  path: string;
}

/** Kinds of items with a preview of their own. */
const DETAILS: Partial<Record<ItemType, Detail>> = {
  [ItemType.driver]: { root: '_rootPilot', path: 'mainScene/prefabs/bagPrefab/itemPilot' },
  [ItemType.equip]: { root: '_rootEquip', path: 'mainScene/prefabs/CardDetails/cardEquip/equipPreview' },
  [ItemType.chip]: { root: '_rootChip', path: 'public/prefabs/chipPreview' },
  [ItemType.robot]: { root: '_rootPibro', path: 'mainScene/prefabs/pibro/pibroInfoPreview' },
};
const ROOTS = ['_itemInfo', ...Object.values(DETAILS).map(({ root }) => root)];

/** The panel beside a choice of items that explains the one that was tapped last. */
@component('itemInfoRight')
export class itemInfoRight extends Diza {
  /** The last one of each kind: the player may tap on while its preview is still to come. */
  private readonly latest: Partial<Record<ItemType, number>> = {};

  onLoad(): void {
    this.showOnly('');
  }

  explain(id: number): void {
    const type: ItemType = Invoke.Config.getRowAttr('item', 'id', id, 'itemType') ?? 0;
    const detail = DETAILS[type];
    if (detail) this.showDetail(detail, id, type);
    else this.showGeneral(id);
  }

  private showGeneral(id: number): void {
    this.showOnly('_itemInfo');
    this.$ui._itemInfo.$itemInfo.setData({ id, idAlias: '' });
  }

  private showDetail({ root, path }: Detail, id: number, type: ItemType): void {
    this.showOnly(root);
    this.latest[type] = id;
    const name = path.slice(path.lastIndexOf('/') + 1);
    Invoke.Loader.loadPrefabSingle(path, this.$ui[root], name, (node) => {
      const item = { id: this.latest[type] };
      // As parts of the panel they go without what surrounds them as pop-ups.
      const data = type === ItemType.driver ? [item, true] : [{ ...item, hideMask: true }];
      node.getComponent<Component & { setData(...data: unknown[]): void }>(name)!.setData(...data);
    });
  }

  private showOnly(name: string): void {
    for (const root of ROOTS) this.$ui[root].active = root === name;
  }
}
