import { Invoke } from '@/core/services';
import type { DizaView } from '@/ui/screens/DizaView';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent<DizaView>('pilotItemPrefab')!.setData(Invoke.heroData.getDataByIdAlias('h_1')),
);
