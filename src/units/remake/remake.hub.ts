import { hubPanel, PageViewType } from '../hub/hubPanel';

const FIRST_STAR = 10;

export default hubPanel({
  path: 'mainScene/prefabs/varkonReMakePrefab/varkonReMakePrefab',
  view: PageViewType.HeroReform,
  area: '_node_reform',
  tab: '_toggle3',
  lan: 'varkon_tabRemake',
  isOffered: ({ star, c_isTry }) => !c_isTry && star >= FIRST_STAR,
});
