/*
 * Makes the equipment row a prefab of its own.
 */
import { EquipRow } from './varkonEquipPrefab';

export default <EquipRow />;
