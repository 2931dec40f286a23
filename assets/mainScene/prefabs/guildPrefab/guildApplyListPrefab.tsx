/*
 * Lists the applications to a guild in a dialog, with a message that takes the list's place when
 * there are none.
 */
import { color, Dialog, List, Text } from '@kit';
import { guildApplyListPrefab } from '@/guild/core/guildApplyListPrefab';
import guildApplyListItemPrefab, { WIDTH } from './guildApplyListItemPrefab';

/**
 * The message shares the list's centre and starts inactive, so it stays hidden until something
 * turns it on.
 */
export default (
  <Dialog title="guild_applications" width={760} height={540} is={guildApplyListPrefab}>
    <List name="_applicants" width={WIDTH} height={410} space={94} y={-30} cell={guildApplyListItemPrefab} />
    <Text name="_labEmpty" lan="guild_noApplications" tint={color.soft} y={-30} active={false} />
  </Dialog>
);
