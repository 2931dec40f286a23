/*
 * Previews the awakening dialog for pilot 8101 with a maximum of five stars.
 */
import { remainsAwakenPreviewPrefab } from '@/fleet/relic/remainsAwakenPreviewPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(remainsAwakenPreviewPrefab)!.setData({ id: 8101, name: 'pilot_8101', max_star: 5 }),
);
