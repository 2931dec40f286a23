import { Invoke } from '@/core/services';
import { hubPanel, PageViewType } from '@/units/hub/hubPanel';

export default hubPanel({
  path: 'mainScene/prefabs/handbookPrefab/handbookInfoDataPrefab',
  view: PageViewType.HeroHandBookInfo,
  area: '_node_handbookInfo',
  dataOf: ({ id }) => ({ config: Invoke.Config.getRowInfo('heroIndex', 'id', id) }),
});
