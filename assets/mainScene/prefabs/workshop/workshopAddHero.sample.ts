/*
 * Shows the unit chooser for facility 1, set directly on the component.
 */
import { workshopAddHero } from '@/economy/workshop/workshopAddHero';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(workshopAddHero)!.setFacilitiesId(1));
