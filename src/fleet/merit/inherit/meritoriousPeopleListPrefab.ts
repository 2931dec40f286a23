import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { InheritSide, type InheritUserSummary, meritoriousCaptainHelper } from '../meritoriousCaptainHelper';
import { bondsOf, placesOf } from './bonds';
import './meritoriousPeopleListItemPrefab';

/** Who can be invited to a bond. */
@component('meritoriousPeopleListPrefab')
export class meritoriousPeopleListPrefab extends PopupView<InheritSide> {
  private candidates: readonly InheritUserSummary[] = [];

  start(): void {
    Invoke.Event.on(EventKeyEnum.MERITORIOUS_PEOPLEUP, this.bondsChanged, this);
    super.start();
  }

  protected show(side: InheritSide): void {
    this.$ui._title.$i18nLabel.string = side === InheritSide.inherit ? '7_meritorious6' : '7_meritorious24';
    meritoriousCaptainHelper.getEnableInheritList({ type: side }, ({ result }) => this.list(result?.userDataArr ?? []));
  }

  @isComponentValid()
  private list(candidates: readonly InheritUserSummary[]): void {
    this.candidates = candidates;
    this.$ui._scrollvew.$ScrollViewE.setScrollviewDatas(candidates, { side: this.data });
  }

  /** Somebody has accepted. */
  private bondsChanged(): void {
    const bonds = bondsOf(this.data!);
    if (bonds.length >= placesOf(this.data!)) this.node.destroy();
    else this.list(this.candidates.filter(({ userId }) => !bonds.some((bond) => bond.userId === userId)));
  }
}
