/*
 * Shows the guilds a player can apply to, on a screen with a search field, a button to create one
 * instead, and a list in two columns.
 */
import { color, font, IconButton, Input, List, Screen, Text, TextButton } from '@kit';
import { guildListPrefab } from '@/guild/core/guildListPrefab';
import { Navigation } from '../navigationPrefab';
import guildListItemPrefab, { WIDTH } from './guildListItemPrefab';

/**
 * Keeps the search field and both buttons on one line.
 */
const LINE = { y: 246 };

/**
 * The list is 2 * 560 + 24 = 1144 wide and ends at 572, about where the create button does at 570.
 * Navigation comes last, so it is drawn over the list.
 */
export default (
  <Screen title="guild_list" background="public/img/bg/deck" is={guildListPrefab}>
    <Input name="_editSearch" hint="guild_searchHint" maxLength={14} width={360} x={-382} {...LINE} />
    <IconButton name="_btnSearch" icon="iconNext" width={52} height={52} x={-170} {...LINE} />
    <TextButton name="_btnCreate" lan="guild_create" kind="main" width={180} height={52} x={480} {...LINE} />
    <List
      name="_guilds"
      columns={2}
      width={2 * WIDTH + 24}
      height={476}
      space={108}
      y={-30}
      cell={guildListItemPrefab}
    />
    <Text name="_labEmpty" lan="guild_empty" size={font.head} tint={color.soft} y={-30} />
    <Navigation />
  </Screen>
);
