import { LoaderManager } from '@/core/loader/LoaderManager';
import type { Node } from '@/engine';
import { openWanted } from '../screens/openScreen';

/**
 * Shows one panel at a time, such as behind tabs: of several that are asked for, only the last one comes.
 *
 *     private readonly panel = new PanelPlace();
 *     this.panel.show(path, this.$ui._content, (node) => …);
 */
export class PanelPlace {
  /** Whatever is on its way there goes with it. */
  private room: Node | null = null;

  show(path: string, parent: Node, opened?: (panel: Node) => void, failed?: () => void): void {
    this.clear();
    const room = LoaderManager.getInstance().addSlot(parent, path.slice(path.lastIndexOf('/') + 1));
    this.room = room;
    openWanted(path, room, opened, () => {
      if (this.room === room) failed?.();
    });
  }

  clear(): void {
    this.room?.destroy();
    this.room = null;
  }
}
