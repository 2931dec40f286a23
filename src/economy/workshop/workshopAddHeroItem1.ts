import { component } from '@/engine';
import { FacilitySlot } from './FacilitySlot';

/** A facility's slot while the player chooses its units. */
@component('workshopAddHeroItem1')
export class workshopAddHeroItem1 extends FacilitySlot {}
