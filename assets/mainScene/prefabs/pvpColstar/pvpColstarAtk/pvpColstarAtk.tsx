/*
 * Fills the shared team picker with the rows, texts and component for choosing an attacking team.
 */
import { pvpColstarAtk, pvpColstarAtkItem } from '@/modes/pvp_cross/star_map/pvpColstarAtk';
import { OwnTeamRow, TeamPickerDialog } from '../teamRow';

const row = <OwnTeamRow name="pvpColstarAtkItem" is={pvpColstarAtkItem} act="colstar_attack" />;

export default <TeamPickerDialog title="colstar_pickAttack" is={pvpColstarAtk} row={row} stuck="colstar_noAttack" />;
