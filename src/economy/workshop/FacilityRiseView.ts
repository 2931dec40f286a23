import { itemIconMinClick } from '@/bag/itemIconMinClick';
import { basisInPercent } from '@/core/MathTool';
import { ResultView } from '@/ui/screens/ResultView';

/** The base of news that a facility has become faster. */
export abstract class FacilityRiseView<T> extends ResultView<T> {
  /** What has risen, and by how much it speeds production up, each before and now. */
  protected showRise(itemId: number, levels: readonly [number, number], ratios: readonly [number, number]): void {
    const { _imgIcon, _labLastLeve, _labLeve, _labLastSpeed, _labSpeed } = this.$ui;
    _imgIcon.addComponent(itemIconMinClick).id = itemId;
    _labLastLeve.$Label.string = `${levels[0]}`;
    _labLeve.$Label.string = `${levels[1]}`;
    _labLastSpeed.$Label.string = basisInPercent(ratios[0]);
    _labSpeed.$Label.string = basisInPercent(ratios[1]);
  }
}
