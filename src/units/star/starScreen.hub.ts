import { hubPanel, PageViewType } from '../hub/hubPanel';

export default hubPanel({
  path: 'mainScene/prefabs/varkonPrefab/varkonUpStarPrefab',
  view: PageViewType.HeroUpgradeStar,
  area: '_node_upStar',
});
