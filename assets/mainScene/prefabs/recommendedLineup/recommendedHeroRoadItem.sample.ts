/*
 * Previews a progress row with invented combat figures.
 */
import { recommendedHeroRoadItem } from '@/formation/recommended/recommendedHeroRoadItem';
import { sample } from '../../../../tools/preview/sample';

/**
 * The own value is fractional and about 48% of the highest, so rounding and two unequal bars can
 * be checked.
 */
export default sample((node) =>
  node.getComponent(recommendedHeroRoadItem)!.setData({
    type: 'heroLevelCombat',
    title: 'recommended_level',
    id: 3,
    idAlias: 'h_1',
    data: { combat: 24_860.4, surpassPercent: 72, highestCombat: 51_300 },
  }),
);
