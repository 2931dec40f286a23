import { plotTipsType } from '@/battle/plotTipsType';
import { plotTipsPrefab } from '@/mainline/events/plotTipsPrefab';
import { sample } from '../../../tools/preview/sample';

export default sample(
  (node) => node.getComponent(plotTipsPrefab)!.setData({ event_id: 101, plotType: plotTipsType.MAIN }),
  { settle: 2 },
);
