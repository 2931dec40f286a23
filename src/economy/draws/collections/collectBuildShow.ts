import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { collectPreview } from '@/units/collections/room/collectPreview';

declare module '@/engine/core/node' {
  interface Node {
    readonly $collectBuildShow: collectBuildShow;
  }
}

/** A piece in the window of a pool; a tap explains it. */
@component('collectBuildShow')
export class collectBuildShow extends DizaView<{ id: number }> {
  protected show({ id }: { id: number }): void {
    showItemPicture(this.$ui._icon.$Sprite, id);
    this.$ui._labName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
  }

  _onTouchEnd(): void {
    openScreen<collectPreview>('mainScene/prefabs/collect/collectRoom/collectPreview', 'Canvas', { id: this.data!.id });
  }
}
