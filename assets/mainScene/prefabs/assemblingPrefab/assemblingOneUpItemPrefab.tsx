/*
 * Makes the row of the star plan dialog available as a prefab of its own.
 */
import { PlanRow } from './assemblingOneUpPrefab';

export default <PlanRow />;
