/*
 * Edits a filter for the collection list without touching the one in use. Each tick replaces the
 * popup's own data with a changed copy, OK sends that copy to the list, and Cancel drops it.
 */
import { xor } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import type { CollectionFilter } from './handbookPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** The unit whose reward was claimed, or what the lists have to show. */
    [EventKeyEnum.HANDBOOKPREFAB]:
      | [id: number]
      | [what: 'updateHandBookScollView', filter: CollectionFilter]
      | [what: 'updatHeroData', id: number]
      | [what: 'updatHeroCollect', idAlias: string];
  }
}

/** The choices by the names of their boxes: "_race_1" to "_race_6", and so on. */
export const CHOICES = {
  race: { list: 'selectRace', ids: [1, 2, 3, 4, 5, 6] },
  job: { list: 'selectJob', ids: [1, 2, 3, 4, 5] },
  type: { list: 'selecttHarmType', ids: [1, 2] },
} as const;

/** Chooses which units of the collection are listed. */
@component('handbookScreenPrefab')
export class handbookScreenPrefab extends PopupView<CollectionFilter> {
  /**
   * One entry per box, 13 in all; the first is "_race_1" with the list selectRace and the id 1.
   */
  private readonly boxes = Object.entries(CHOICES).flatMap(([kind, { list, ids }]) =>
    ids.map((id) => ({ name: `_${kind}_${id}`, list, id })),
  );

  start(): void {
    super.start();
    for (const { name, list, id } of this.boxes) {
      // xor adds an id that is missing and takes out one that is there: [1, 3] with 3 becomes [1],
      // and with 2 becomes [1, 3, 2].
      this.$ui[name].on(TOGGLED, () => this.change({ [list]: xor(this.data![list], [id]) }));
    }
    // Named like a harm type, this box switches selectIsHave instead, which is why CHOICES stops
    // at type 2.
    this.$ui._type_3.on(TOGGLED, () => this.change({ selectIsHave: !this.data!.selectIsHave }));
  }

  protected show(filter: CollectionFilter): void {
    for (const { name, list, id } of this.boxes) this.$ui[name].$Toggle.isChecked = filter[list].includes(id);
    this.$ui._type_3.$Toggle.isChecked = filter.selectIsHave;
  }

  private change(choice: Partial<CollectionFilter>): void {
    // Sets the data without a redraw, since the box has already changed by itself. The copy keeps
    // the filter of the list, which may be EVERYTHING, as it was.
    this.data = { ...this.data!, ...choice };
  }

  _onBtnClearTouchEnd(): void {
    // Goes through setData, unlike a single tick, because the boxes have to be unticked as well.
    // The list still waits for OK.
    this.setData({ selectRace: [], selectJob: [], selecttHarmType: [], selectIsHave: false });
  }

  _onBtnOkTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.HANDBOOKPREFAB, 'updateHandBookScollView', this.data!);
    this.node.destroy();
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
