/*
 * Shows link levels as a table with one heading and one text in each row for every entry of
 * COLUMNS. Headings and row texts both take their place from x, which keeps them lined up.
 */
import { color, Dialog, Frame, font, List, Text } from '@kit';
import type { Piece } from '@/engine';
import { syncLinkHelp } from '@/units/sync/link/syncLinkHelp';
import { syncLinkHelpItem } from '@/units/sync/link/syncLinkHelpItem';

const ROW = { width: 860, height: 44 };
/**
 * Each entry is used twice, as a heading's text key and, after _lab_, as a node name.
 */
const COLUMNS = ['hp_max', 'atk', 'def', 'speed', 'hp_max_per', 'atk_per'];
/**
 * Column 0 is at -260 and column 5 at -260 + 5 * 124 = 360.
 */
const x = (column: number): number => -260 + column * 124;

const row = (
  <node name="syncLinkHelpItem" {...ROW} is={syncLinkHelpItem}>
    <Frame name="_imgPlain" look="row" {...ROW} />
    <Frame name="_imgReached" look="plate" border={8} tint={{ ...color.accent, a: 90 }} {...ROW} />
    <Text name="_labLevel" bold tint={color.gold} x={-374} width={100} />
    {COLUMNS.map((name, i) => (
      <Text name={`_lab_${name}`} x={x(i)} width={116} />
    ))}
  </node>
);

const Heading = ({ lan, column }: { lan: string; column: number }): Piece => (
  <Text lan={lan} size={font.small} tint={color.soft} x={x(column)} y={164} width={120} />
);

export default (
  <Dialog title="sync_link_help" width={940} height={560} is={syncLinkHelp}>
    {COLUMNS.map((lan, column) => (
      <Heading lan={lan} column={column} />
    ))}
    <List name="_list" width={880} height={390} y={-56} space={50} cell={row} />
  </Dialog>
);
