/*
 * Stores the artifact list in the helper, then picks its first entry.
 */
import { revStudyHelper } from '@/fleet/artifacts/revStudyHelper';
import { sample } from '../../../../tools/preview/sample';

export default sample(undefined, {
  prepare() {
    revStudyHelper.setAllPilotsDatas(revStudyHelper.getAllPilotDatas());
    revStudyHelper.setPilotByIndex(0);
  },
});
