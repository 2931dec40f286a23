import { Invoke } from '@/core/services';
import { reserchHelper } from '@/units/research/reserchHelper';
import { giving, sample } from '../../../../../tools/preview/sample';

const PLOT = 2;

/** The experiment that runs there: its price follows from the time that it still takes. */
export default sample((node) => {
  const { item: id, item_rand } = reserchHelper.getExperimenCost()[1];
  const { finishTime } = Invoke.userData.getUserInfo().experimentData?.slotMap?.[PLOT] ?? {};
  giving({ id, item_rand, finishTime, tableId: PLOT })?.(node);
});
