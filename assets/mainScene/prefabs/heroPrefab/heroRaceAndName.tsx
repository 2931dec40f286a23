/*
 * Makes the kit's race and name line available as a prefab.
 */
import { RaceAndName } from '@kit';

export default <RaceAndName name="heroRaceAndName" />;
