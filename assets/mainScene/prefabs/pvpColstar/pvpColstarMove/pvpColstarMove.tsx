/*
 * Fills the shared team picker with the rows, texts and component for choosing a team to march.
 */
import { pvpColstarMove, pvpColstarMoveItem } from '@/modes/pvp_cross/star_map/pvpColstarMove';
import { OwnTeamRow, TeamPickerDialog } from '../teamRow';

const row = <OwnTeamRow name="pvpColstarMoveItem" is={pvpColstarMoveItem} act="colstar_march" />;

export default <TeamPickerDialog title="colstar_pickMove" is={pvpColstarMove} row={row} stuck="colstar_noMove" />;
