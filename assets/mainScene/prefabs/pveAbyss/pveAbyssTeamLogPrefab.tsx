/*
 * Lays out the team log: a dialog with a list whose rows carry a text, a time, a result and two
 * buttons for battle details and video.
 */
import { color, Dialog, Frame, font, List, Text, TextButton } from '@kit';
import { pveAbyssTeamLogItemPrefab, pveAbyssTeamLogPrefab } from '@/modes/pve/abyss/pveAbyssTeamLogPrefab';

const ROW = { width: 720, height: 72 } as const;
/**
 * The origin is the row's centre, so this is -360: texts start at -340, and the buttons sit at 180
 * and 294.
 */
const left = -ROW.width / 2;

/**
 * `_won` and `_lost` take the same place, so a row can show only one of them legibly.
 */
const Entry = (
  <Frame name="pveAbyssTeamLogItemPrefab" look="row" {...ROW} is={pveAbyssTeamLogItemPrefab}>
    <Text name="_labText" lan="" align="left" x={left + 20} y={12} width={330} />
    <Text name="_labTime" size={font.tiny} tint={color.soft} align="left" x={left + 20} y={-16} width={330} />
    <Text name="_won" lan="record_won" bold tint={color.good} x={60} width={110} />
    <Text name="_lost" lan="record_lost" bold tint={color.bad} x={60} width={110} />
    <TextButton name="_btnDetail" lan="record_figures" size={font.small} width={104} height={46} x={-left - 180} />
    <TextButton name="_btnVideo" lan="record_watch" size={font.small} width={104} height={46} x={-left - 66} />
  </Frame>
);

export default (
  <Dialog title="abyss_log" width={800} height={520} is={pveAbyssTeamLogPrefab}>
    <List name="_entries" width={ROW.width} height={390} y={-28} space={ROW.height + 8} cell={Entry} />
  </Dialog>
);
