/*
 * Lists players to cheer for in a dialog, with a help button and a text for the empty list. Each
 * row has a head, name, level, three captioned figures and a cheer button;
 * `pvpDuelInteractPlayerItem` runs the row and `pvpDuelInteractPlayer` the dialog.
 */
import { color, Dialog, Frame, font, Head, IconButton, List, Text, TextButton } from '@kit';
import { pvpDuelInteractPlayer, pvpDuelInteractPlayerItem } from '@/modes/duel/encourage';

const ROW = { width: 800, height: 88 };
/**
 * Node name of the figure, text key of its caption, and x within the row. The x values are set by
 * hand because the gaps differ: 90, then 106.
 */
const FACTS = [
  ['_labRank', 'record_rank', 0],
  ['_labLayer', 'duel_layersTitle', 90],
  ['_labCount', 'duel_cheerers', 196],
] as const;

/**
 * The captions are fixed by their keys and need no name; the figures below them are named and
 * empty, to be filled per row.
 */
const Row = (
  <Frame name="pvpDuelInteractPlayerItem" look="row" {...ROW} is={pvpDuelInteractPlayerItem}>
    <Head x={-350} scaleX={0.7} scaleY={0.7} />
    <Text name="_labName" bold align="left" x={-300} y={14} width={220} />
    <Text name="_labLevel" size={font.tiny} tint={color.soft} align="left" x={-300} y={-14} width={120} />
    {FACTS.map(([name, lan, x]) => (
      <node x={x}>
        <Text lan={lan} size={font.tiny} tint={color.soft} y={16} width={100} />
        <Text name={name} bold y={-12} width={96} />
      </node>
    ))}
    <TextButton name="_btnEncourage" lan="duel_cheer" kind="main" size={font.small} width={120} height={46} x={326} />
  </Frame>
);

/**
 * Rows step by 88 + 8 = 96, so five of them need 472 of the list's 490.
 */
export default (
  <Dialog title="duel_cheerTitle" width={880} height={620} is={pvpDuelInteractPlayer}>
    <IconButton name="_btnHelp" icon="iconHelp" width={44} height={44} x={-396} y={268} />
    <List name="_scrollview" width={ROW.width} height={490} y={-34} space={ROW.height + 8} cell={Row} />
    <Text name="_tip" lan="duel_noPlayers" tint={color.soft} width={600} />
  </Dialog>
);
