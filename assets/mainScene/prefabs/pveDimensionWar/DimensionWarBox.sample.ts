/*
 * Previews the box with the first star reward and an empty list.
 */
import { DimensionWarHelper } from '@/modes/pve/dimension_war/DimensionWarHelper';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample((node) => giving(DimensionWarHelper.GetStarRewardList()[0], 12, [], 0)(node));
