/*
 * Makes the dialog's star row a prefab of its own.
 */
import { StarRow } from './varkonAwakeEqpActInfoPrefab';

export default <StarRow />;
