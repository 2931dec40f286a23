/*
 * Lays out a dialog with two tabs above two lists, one of members and one of log lines, and a tip
 * that floats over both. The tabs share a ToggleGroup, so choosing one releases the other.
 */
import { Dialog, List, Tab } from '@kit';
import { ToggleGroup } from '@/engine';
import { guildAdventureRecordPrefab } from '@/guild/adventure/guildAdventureRecordPrefab';
import guildAdventureRecordItemPrefab, { WIDTH } from './guildAdventureRecordItemPrefab';
import guildAdventureRecordLogPrefab from './guildAdventureRecordLogPrefab';
import { FightsTip } from './guildAdventureRecordTipPrefab';

/**
 * The two lists have the same size and position, so they are meant to be shown one at a time. The
 * tip comes last in order to lie over them.
 */
export default (
  <Dialog title="adventure_records" width={840} height={600} is={guildAdventureRecordPrefab}>
    <node name="_tabs" width={340} height={54} y={200}>
      <ToggleGroup />
      <Tab name="members" lan="guild_members" x={-84} />
      <Tab name="log" lan="adventure_log" x={84} />
    </node>
    <List name="_members" width={WIDTH} height={440} space={90} y={-58} cell={guildAdventureRecordItemPrefab} />
    <List name="_log" width={WIDTH} height={440} space={54} y={-58} cell={guildAdventureRecordLogPrefab} />
    <FightsTip name="_tip" />
  </Dialog>
);
