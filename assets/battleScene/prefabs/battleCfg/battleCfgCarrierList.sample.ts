import { battleCfgCarrierList } from '@/battle/ui/config/battleCfgCarrierList';
import { lineUpSample } from '../../../../tools/preview/lineUp';

/** The frame's own sample shows the skills, this one their order. */
export default lineUpSample((node) => {
  const panel = node.getComponent(battleCfgCarrierList)!;
  panel.scheduleOnce(() => panel.openTechSkillSort(), 0.1);
});
