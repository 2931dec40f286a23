/*
 * Shows what the unit in one slot of a facility adds to its speed, as a percentage on one of two
 * labels, depending on whether the facility features that unit. A tap on the unit or on the empty
 * place opens the picker for the same facility.
 */
import { basisInPercent } from '@/core/MathTool';
import { component } from '@/engine';
import { openWanted } from '@/ui/screens/openScreen';
import { type FacilityPlace, FacilitySlot } from './FacilitySlot';
import { ratioOf } from './facilitySpeeds';
import { workshopAddHero } from './workshopAddHero';

/** A facility's slot with what its unit adds; a tap lets the player choose the units. */
@component('workshopFacilitiesHero')
export class workshopFacilitiesHero extends FacilitySlot {
  protected show(place: FacilityPlace): void {
    super.show(place);
    const { _labAdd, _labUpAdd, _imgUp } = this.$ui;
    const { hero } = place;
    _imgUp.active = false;
    _labUpAdd.active = Boolean(hero?.isUP);
    _labAdd.active = hero !== null && !hero.isUP;
    // For an empty slot both labels are off, so their old text may stay.
    if (hero) (hero.isUP ? _labUpAdd : _labAdd).$Label.string = `+${basisInPercent(ratioOf(hero))}`;
  }

  _onNodeHeroTouchEnd(): void {
    this.openPicker();
  }

  _onImgNullTouchEnd(): void {
    this.openPicker();
  }

  private openPicker(): void {
    const { facilitiesId } = this.data!;
    openWanted('mainScene/prefabs/workshop/workshopAddHero', 'Canvas', (node) =>
      node.getComponent(workshopAddHero)!.setFacilitiesId(facilitiesId),
    );
  }
}
