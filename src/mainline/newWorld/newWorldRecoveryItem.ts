import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { RecoveryEntry } from './recoveryRules';

/** What the screen does with a tap. */
interface Taps {
  choose(entry: RecoveryEntry, index: number): void;
}

/** Something that can be handed in, with how many of it are chosen. */
@component('newWorldRecoveryItem')
export class newWorldRecoveryItem extends DizaView<RecoveryEntry, Taps> {
  protected show({ id, num, hero, select, buyCount, isKept = false }: RecoveryEntry): void {
    const { _itemIconPrefab, _select, _labChosen, _imgKept } = this.$ui;
    const star = hero?.fixedStar ?? hero?.star;
    _itemIconPrefab.$itemIconPrefab.setData(
      star === undefined ? { id, num } : { id, idAlias: hero?.idAlias, fixedStar: star },
    );
    _select.active = select;
    _imgKept.active = isKept;
    _labChosen.$Label.string = hero ? '' : `${buyCount}`;
  }

  _onTouchEnd(): void {
    if (this.data) this.other?.choose(this.data, this.index);
  }
}
