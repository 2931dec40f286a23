/*
 * Fills the preview of the star-rise result with a rise from 3 to 11 stars, each speed list
 * holding one helper entry that differs only in its second argument, 20401 or 20405.
 */
import { workshopHelper } from '@/economy/workshop/workshopHelper';
import { workshopHeroAddStar } from '@/economy/workshop/workshopHeroAddStar';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(workshopHeroAddStar)!.setData({
    facilitiesId: 1,
    addSpeedItemId: 2,
    starSumOld: 3,
    starSumNew: 11,
    heroAddSpeedListOld: [workshopHelper.getHeroAddSpeedInfo(1, 20401, 1)],
    heroAddSpeedListNew: [workshopHelper.getHeroAddSpeedInfo(1, 20405, 1)],
  }),
);
