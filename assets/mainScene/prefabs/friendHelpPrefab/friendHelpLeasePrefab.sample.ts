/*
 * Opens the lease dialog for the first hero of the main list.
 */
import { friendHelpData } from '@/units/data/friendHelpData';
import { giving, type Sample } from '../../../../tools/preview/sample';

/**
 * The hero is looked up inside give, not on import, so the data must be loaded and the list must
 * hold a hero by then.
 */
const sample: Sample = {
  give: (node) => giving({ heroId: friendHelpData.getMainHeroList()[0].heroId })(node),
};
export default sample;
