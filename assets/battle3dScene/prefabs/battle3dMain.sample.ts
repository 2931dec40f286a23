import { sampleBattle } from '../../../tools/preview/battle';
import { sample } from '../../../tools/preview/sample';

export default sample(
  ({ $battle3dMain: field }) => {
    void field.loadMap();
    void field.loadPlayer();
  },
  { prepare: sampleBattle, mode: 'TopFullScreen', settle: 1 },
);
