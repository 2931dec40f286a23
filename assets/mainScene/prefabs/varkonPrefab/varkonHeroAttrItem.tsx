/*
 * Makes the attribute row a prefab of its own.
 */
import { AttrRow } from './varkonHeroAttrPrefab';

export default <AttrRow />;
