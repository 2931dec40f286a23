/*
 * Previews the team window on its second tab, with the player entered as a commander.
 */
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { guildWarTeamPrefab } from '@/guild/war/guildWarTeamPrefab';
import { inSeason } from '../../../../../tools/preview/guildWar';

/** The teams that a commander has. */
export default inSeason((node) => {
  const { userId } = Invoke.userData.getUserInfo();
  // Entered before setData, so the panel already finds the player in the commander map.
  Invoke.guildData.setChangeData({ guildGVGData: { commanderMap: { [userId!]: 1 } } });
  const panel = node.getComponent(guildWarTeamPrefab)!;
  panel.setData({ id_x: 10, id_y: 21, strategic_type: 2 });
  // Waits half a second after the data is set, then changes tab through a tap.
  panel.scheduleOnce(() => tap(panel.$ui._commandTeam), 0.5);
});
