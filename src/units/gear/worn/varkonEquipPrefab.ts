/*
 * Lists the pieces for one place of a unit: those that are free and those the unit wears itself.
 * The sorted records go to the scroll view along with the unit and the place, which the rows need
 * for their requests. A changed equipment list or a finished change of gear draws the list again.
 */
import { orderBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { isFree } from '@/units/gear/wearable';
import '@/bag/BagManager';
import { PopupView } from '@/ui/screens/Popup';
import { hear, unitNow } from '@/units/unitNews';
import './varkonEquipItem';

/** A unit, and the place for which it needs something. */
export interface EquipPlace {
  heroInfo: HeroRecord;
  equipPos: number;
}

/** The pieces that a unit can put on at a place, the best first. */
@component('varkonEquipPrefab')
export class varkonEquipPrefab extends PopupView<EquipPlace> {
  start(): void {
    hear(EventKeyEnum.VARKONUPDATEUPDATEEQUIP, this, { updateResetEquipShowUI: () => this.updateUI() });
    Invoke.Event.on(EventKeyEnum.change_bag_equipList, this.updateUI, this);
    super.start();
  }

  protected show({ heroInfo: shown, equipPos }: EquipPlace): void {
    // Asked for anew at each drawing, because the filter below depends on what the unit wears now.
    const heroInfo = unitNow(shown);
    const { Bag, equipData } = Invoke;
    const pieces = equipData
      .getDatas()
      .filter((piece) => Bag.GetEquipPosById(piece.id) === equipPos)
      .filter((piece) => isFree(piece) || piece.idAlias in heroInfo.wearEquipMap);
    // Worn pieces lead whatever their colour, then colour decides, then strength. A worn piece of
    // colour 3 stands before free ones of colour 5, and of those a strength of 20 comes before 10.
    // An unknown colour counts as 0.
    const sorted = orderBy(
      pieces,
      ['isWear', ({ id }) => Bag.GetColorById(id) ?? 0, 'strong'],
      ['desc', 'desc', 'desc'],
    );
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(sorted, { heroInfo, equipPos });
    this.$ui._labEmpty.active = sorted.length === 0;
  }
}
