/*
 * Builds the trial's task dialog from the kit's ClaimDialog, passing it a ClaimRow template that
 * keeps its default progress bar setting.
 */
import { ClaimDialog, ClaimRow } from '@kit';
import { openserverTrialTaskItemPrefab } from '@/activities/open_server/trial/openserverTrialTaskItemPrefab';
import { openserverTrialTaskPrefab } from '@/activities/open_server/trial/openserverTrialTaskPrefab';

const cell = <ClaimRow name="openserverTrialTaskItemPrefab" ahead="_ahead" is={openserverTrialTaskItemPrefab} />;

export default <ClaimDialog title="trial_tasks" cell={cell} is={openserverTrialTaskPrefab} />;
