/*
 * Puts a button for the team order into the shared match page, at its lower left.
 */
import { ArenaMatchPage, font, TextButton } from '@kit';
import { pvpPeakMatch } from '@/modes/arena/ArenaMatch';

export default (
  <ArenaMatchPage is={pvpPeakMatch}>
    <TextButton name="_btnSwitchTeam" lan="arena_order" size={font.small} width={150} height={48} x={-535} y={-292} />
  </ArenaMatchPage>
);
