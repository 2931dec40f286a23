/*
 * Combines the kit's claim dialog and claim row, setting the title, the row's props and the two
 * component classes.
 */
import { ClaimDialog, ClaimRow } from '@kit';
import { simulateTaskItemPrefab, simulateTaskPrefab } from '@/modes/challenge/simulate/simulateTaskPrefab';

const row = <ClaimRow name="simulateTaskItemPrefab" text="_kind" ahead="_ahead" is={simulateTaskItemPrefab} />;

export default <ClaimDialog title="simulate_tasks" cell={row} is={simulateTaskPrefab} />;
