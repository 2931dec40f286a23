import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { hubPanel, PageViewType } from '../hub/hubPanel';

export default hubPanel({
  path: 'mainScene/prefabs/varkonPrefab/varkonSmallUpStarPrefab',
  view: PageViewType.HeroUpgradeStar,
  area: '_node_upStar',
  tab: '_toggle2',
  lan: 'varkon_tabStar',
  isOffered: ({ c_isTry }) => !c_isTry,
  reds: [ReminderProfessionType.MainHeroStarUpByHeroIdAlias],
});
