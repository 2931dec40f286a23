import { hubPanel, PageViewType } from '@/units/hub/hubPanel';

export default hubPanel({
  path: 'mainScene/prefabs/handbookPrefab/handbookCollectPrefab',
  view: PageViewType.HeroHandBookInfo,
  area: '_node_handbook',
});
