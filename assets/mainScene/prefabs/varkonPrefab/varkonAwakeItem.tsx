/*
 * Makes the awakening task row a prefab of its own.
 */
import { AwakeRow } from './varkonAwakePrefab';

export default <AwakeRow />;
