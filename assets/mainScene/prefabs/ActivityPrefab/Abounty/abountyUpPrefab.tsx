/*
 * Exchange shop of the capsule activity: the kit's exchange dialog repeats one `ExchangeRow` as
 * its cell.
 */
import { ExchangeDialog, ExchangeRow } from '@kit';
import { abountyUpItemsPrefab, abountyUpPrefab } from '@/activities/capsules/abountyUpPrefab';

const cell = <ExchangeRow name="abountyUpItemsPrefab" is={abountyUpItemsPrefab} />;

export default <ExchangeDialog title="draws_exchange" cell={cell} is={abountyUpPrefab} />;
