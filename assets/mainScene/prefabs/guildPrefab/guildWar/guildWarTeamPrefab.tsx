/*
 * Lays out the window with the player's own teams and those under command, as two tabs over one
 * list. Row, width and spacing come from guildWarClearItemPrefab, so both tabs show the same kind
 * of row. The count sits right of the tabs, and the notice for an empty list starts hidden.
 */
import { color, Frame, font, List, Tab, Text } from '@kit';
import { ToggleGroup } from '@/engine';
import { guildWarTeamPrefab } from '@/guild/war/guildWarTeamPrefab';
import guildWarClearItemPrefab, { TEAM_ROW } from './guildWarClearItemPrefab';

export default (
  <Frame name="guildWarTeamPrefab" look="window" width={610} height={620} is={guildWarTeamPrefab}>
    <node name="_tabs" width={380} height={50} x={-96} y={268}>
      <ToggleGroup />
      <Tab name="_myTeam" lan="gvg_myTeams" size={font.small} width={170} height={46} x={-90} />
      <Tab name="_commandTeam" lan="gvg_commandedTeams" size={font.small} width={170} height={46} x={90} />
    </node>
    <Text name="_teamNum" lan="" size={font.small} tint={color.soft} align="right" x={282} y={268} width={180} />
    <List
      name="_scrollview"
      width={TEAM_ROW.width}
      height={510}
      y={-32}
      space={TEAM_ROW.space}
      cell={guildWarClearItemPrefab}
    />
    <Text name="_tipLayer" lan="gvg_noEntrusted" tint={color.soft} active={false} />
  </Frame>
);
