import { Invoke } from '@/core/services';
import { hubPanel, PageViewType } from '../hub/hubPanel';

export default hubPanel({
  path: 'mainScene/prefabs/varkonPrefab/varkonReformPrefab',
  view: PageViewType.HeroReform,
  area: '_node_reform',
  tab: '_toggle5',
  lan: 'varkon_tabReform',
  isOffered: ({ id }) => Boolean(Invoke.Config.get('reform_inlay')?.getRowsFromColName('id', id).length),
});
