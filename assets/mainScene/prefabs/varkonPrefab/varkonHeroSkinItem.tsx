/*
 * Offers `SkinCell` as a layout of its own, without props or data.
 */
import { SkinCell } from './varkonHeroSkinPrefab';

export default <SkinCell />;
