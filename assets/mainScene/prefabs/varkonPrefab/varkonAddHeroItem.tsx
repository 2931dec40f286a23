/*
 * Makes the material cell a prefab of its own.
 */
import { MaterialCell } from './varkonAddHeroPrefab';

export default <MaterialCell />;
