import { orderBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { isFree } from '@/units/gear/wearable';
import type { HeroOfSlot, WearableChip } from './cardWearChipListItem';

const powerOf = (id: number): number => Invoke.Config.getRowAttr('tactics_chip_attr', 'id', id, 'power') ?? 0;

/** The chips that a unit can put on in one of its slots, the strongest first; closes with the choice. */
@component('cardWearChipPrefab')
export class cardWearChipPrefab extends PopupView<HeroOfSlot> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.drop_chip, () => this.node.destroy(), this);
    super.start();
  }

  protected show(heroData: HeroOfSlot): void {
    const { chipData, heroData: units } = Invoke;
    const entry = units.getHeroWearChipInfo(heroData, heroData.selectIndex);
    const worn = entry && chipData.getDataByIdAlias(entry.idAlias, true);
    const ncombat = worn ? powerOf(worn.id) : 0;
    const free = orderBy(chipData.getDatas().filter(isFree), [({ id }) => powerOf(id), 'id'], ['desc', 'asc']);
    const list: WearableChip[] = free.map((chip) => ({ heroData, chipData: { ...chip, ncombat } }));
    this.$ui._items.$ScrollViewE.setScrollviewDatas(list);
    this.$ui._labEmpty.active = list.length === 0;
  }
}
