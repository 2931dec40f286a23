/*
 * Shows the guild's members as a page: a count and a button for applications above one long list.
 */
import { List, Text, TextButton } from '@kit';
import { guildBuildManagePrefab } from '@/guild/core/guildBuildManagePrefab';
import { Reminder } from '@/player/Reminder';
import guildManageItemPrefab, { WIDTH } from './guildManageItemPrefab';

/**
 * Both ends of the top line follow WIDTH: the count starts at -590, and the button, 170 wide and
 * centred 85 before the edge, ends at 590. They stay flush with the rows if WIDTH changes.
 */
export default (
  <node name="guildBuildManagePrefab" width={1280} height={600} is={guildBuildManagePrefab}>
    <Text name="_labCount" bold align="left" x={-WIDTH / 2} y={246} width={260} />
    <TextButton
      name="_btnApplications"
      is={Reminder}
      lan="guild_applications"
      kind="main"
      width={170}
      height={48}
      x={WIDTH / 2 - 85}
      y={246}
    />
    <List name="_members" width={WIDTH} height={500} space={92} y={-40} cell={guildManageItemPrefab} />
  </node>
);
