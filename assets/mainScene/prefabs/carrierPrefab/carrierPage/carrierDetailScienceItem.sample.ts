/*
 * Fills the card with skill 181 for a preview, setting the data before the redraw.
 */
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  node.$carrierDetailScienceItem.setData({ skill_id: 181 }, 1);
  node.$carrierDetailScienceItem.updateUI();
});
