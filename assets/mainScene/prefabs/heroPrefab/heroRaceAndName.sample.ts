/*
 * Shows the race and name line in the preview for one unit.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$heroRaceAndName.setData({ id: 23401 }));
