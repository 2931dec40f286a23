import { sampleBattle } from '../../../tools/preview/battle';
import { sample } from '../../../tools/preview/sample';

export default sample(
  ({ $battle3dMain: field }) => {
    // The sweep closes it before everything has come.
    Promise.all([field.loadMap(), field.loadPlayer()]).catch(() => {});
  },
  { prepare: sampleBattle, mode: 'TopFullScreen', settle: 1 },
);
