/*
 * Fills the shared `ReturnDialog` with a line naming the core to be reset.
 */
import { Rich } from '@kit';
import { varkonAwakeResetPrefab } from '@/units/awake/varkonAwakeResetPrefab';
import { ReturnDialog } from './returnDialog';

export default (
  <ReturnDialog title="varkonAwake_resetCore" is={varkonAwakeResetPrefab}>
    <Rich name="_txt_core" width={520} y={86} />
  </ReturnDialog>
);
