import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { DizaView } from '@/ui/screens/DizaView';

/**
 * The base of widgets that tell how many of an item the player has. They are shown anew when that count changes, and
 * only then.
 */
export abstract class CountView<T> extends DizaView<T> {
  /** The item that is counted. */
  protected itemOf(data: T): number | undefined {
    return (data as { id?: number }).id;
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.change_bag_propertyList, this.hear, this);
    super.start();
  }

  protected countChanged(): void {
    this.updateUI();
  }

  private hear(changed: readonly string[]): void {
    if (this.data && changed.includes(String(this.itemOf(this.data)))) this.countChanged();
  }
}
