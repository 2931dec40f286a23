/*
 * Binds a hub page to its prefab, page type and area node.
 */
import { hubPanel, PageViewType } from '@/units/varkon/hub/hubPanel';

export default hubPanel({
  path: 'mainScene/prefabs/handbookPrefab/handbookCollectPrefab',
  view: PageViewType.HeroHandBookInfo,
  area: '_node_handbook',
});
