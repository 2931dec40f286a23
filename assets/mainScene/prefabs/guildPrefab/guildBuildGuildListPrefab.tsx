/*
 * Shows other guilds as a page inside the guild screen: a search field with its button above a
 * list in two columns, and a message for an empty result.
 */
import { color, IconButton, Input, List, Text } from '@kit';
import { guildBuildGuildListPrefab } from '@/guild/core/guildBuildGuildListPrefab';
import guildBuildGuildListItemPrefab, { WIDTH } from './guildBuildGuildListItemPrefab';

/**
 * Two columns of 580 and a gap of 20 make the list 1180 wide, so its left edge is at -590, nearly
 * in line with the search field at -592. The message starts inactive.
 */
export default (
  <node name="guildBuildGuildListPrefab" width={1280} height={600} is={guildBuildGuildListPrefab}>
    <Input name="_editSearch" hint="guild_searchHint" maxLength={14} width={360} x={-412} y={246} />
    <IconButton name="_btnSearch" icon="iconNext" width={52} height={52} x={-200} y={246} />
    <List
      name="_guilds"
      columns={2}
      width={2 * WIDTH + 20}
      height={500}
      space={108}
      y={-40}
      cell={guildBuildGuildListItemPrefab}
    />
    <Text name="_labEmpty" lan="guild_empty" tint={color.soft} active={false} />
  </node>
);
