/*
 * Previews the purchase prefab with a fixed shopId and goodsId.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ shopId: 33, goodsId: 1 }));
