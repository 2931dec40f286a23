import { Invoke } from '@/core/services';
import { sample } from '../../../../tools/preview/sample';
import { become } from '../../../../tools/preview/units';

export default sample((node) => node.$pilotListPrefab.setData(Invoke.heroData.getDataByIdAlias('h_1')), {
  prepare: () => become('h_1', { pilotIdAlias: 'js_9701' }),
});
