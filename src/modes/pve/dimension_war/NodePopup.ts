import { Popup } from '@/ui/screens/Popup';
import { DimensionWarHelper } from './DimensionWarHelper';

/** The base of the pop-ups of nodes. They can also be looked at from afar, but act only where the player can go. */
export abstract class NodePopup extends Popup {
  protected row = 0;
  protected movable = false;

  start(): void {
    this.updateUI();
  }

  protected abstract updateUI(): void;

  protected give(row: number, movable: boolean): void {
    [this.row, this.movable] = [row, movable];
    if (this.isStarted) this.updateUI();
  }

  /** For replies that take the player onto the node. */
  protected readonly done = (): void => {
    if (this.isValid) this.node.destroy();
  };

  protected finish(): void {
    DimensionWarHelper.finish({ mapId: '0', index: this.row }, this.done);
  }
}
