import { DizaView } from '@/ui/screens/DizaView';

/** The base of cards with a row of stars. */
export abstract class UnitCard<T, Info = unknown> extends DizaView<T, Info> {
  private shownStar: number | undefined;

  protected showStar(star: number): void {
    if (star === this.shownStar) return;
    this.shownStar = star;
    this.$ui._starsPrefab.$starsPrefab.setStar(star);
  }
}
