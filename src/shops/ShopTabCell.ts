import { DizaView } from '@/ui/screens/DizaView';

/** The base of the shop screen's tabs: a tap chooses one, and the chosen one can't be tapped. */
export abstract class ShopTabCell<T> extends DizaView<T> {
  protected abstract isChosen(data: T): boolean;
  protected abstract choose(data: T): void;

  protected show(data: T): void {
    const isChosen = this.isChosen(data);
    this.$ui._on.active = isChosen;
    this.$ui._labOn.active = isChosen;
    this.$ui._labOff.active = !isChosen;
  }

  _onTouchEnd(): void {
    if (this.data && !this.isChosen(this.data)) this.choose(this.data);
  }
}
