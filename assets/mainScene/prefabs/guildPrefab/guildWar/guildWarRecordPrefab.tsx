/*
 * Lays out the dialog of war records: a scrolling list with an icon and a line of rich text per
 * row, and a notice for when there is nothing to list. The notice starts hidden, so the component
 * has to switch it on.
 */
import { color, Dialog, Frame, font, List, Rich, Text } from '@kit';
import { i18nSprite } from '@/core/i18nSprite';
import { part, Sprite } from '@/engine';
import { guildWarRecordItemPrefab, guildWarRecordPrefab } from '@/guild/war/guildWarRecordPrefab';

/**
 * The row and the list share this width. The list's space of 72 leaves 8 between rows 64 high.
 */
const ROW = { width: 760, height: 64 };

const Record = (
  <Frame name="guildWarRecordItemPrefab" look="row" {...ROW} is={guildWarRecordItemPrefab}>
    <node name="_titleSp" width={44} height={44} x={-326}>
      <Sprite />
      {part(i18nSprite)}
    </node>
    <Rich name="_tip" size={font.small} align="left" x={-272} width={630} />
  </Frame>
);

export default (
  <Dialog title="gvg_records" width={840} height={600} is={guildWarRecordPrefab}>
    <List name="_scrollview" width={ROW.width} height={470} y={-36} space={72} cell={Record} />
    <Text name="_tip" lan="gvg_noRecords" tint={color.soft} active={false} />
  </Dialog>
);
