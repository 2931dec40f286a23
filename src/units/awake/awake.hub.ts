import { Invoke } from '@/core/services';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { hubPanel, PageViewType } from '@/units/hub/hubPanel';
import './HeroAwakeManager';

export default hubPanel({
  path: 'mainScene/prefabs/varkonPrefab/varkonAwakePrefab',
  view: PageViewType.HeroAwake,
  area: '_node_awake',
  tab: '_toggle4',
  lan: 'varkon_tabAwake',
  isOffered: (unit) => !unit.c_isTry && Invoke.HeroAwakeManager.isAwakening(unit),
  reds: [ReminderProfessionType.VARKONCANAWAKESINGLE],
  help: { strTitle: 'varkon_tabAwake', isI18nTitle: true, strText: 'varkon_helpAwake', isI18nText: true },
});
