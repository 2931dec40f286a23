/*
 * Lays out one button for each of QUICK_ENTRIES in a grid, with a home button below. The key names
 * the frame and the text and also picks the caption, so a new entry needs a matching quick_ text
 * and an icon. Window and grid grow with the number of rows.
 */
import { color, Frame, font, Image, Text, TextButton } from '@kit';
import { BlockInput, Button, Layout, type NodeProps, type Piece, part } from '@/engine';
import { QUICK_ENTRIES, type QuickEntry } from '@/guidance/quickEntry/quickEntries';
import { quickJumpPrefab } from '@/guidance/quickEntry/quickJumpPrefab';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

const WIDTH = 112;
const CELL = 92;
const COLUMNS = 4;
/**
 * Rounds up so that a part row still gets its full height: 9 entries make 3 rows.
 */
const ROWS = Math.ceil(QUICK_ENTRIES.length / COLUMNS);
const art = (name: string): string => `mainScene/img/city/${name}`;

const Entry = ({ entry: { key, icon } }: NodeProps & { entry: QuickEntry }): Piece => (
  <Frame name={`_img_${key}`} look="row" width={WIDTH - 8} height={CELL - 8}>
    {[part(Button), part(ButtonScaler)]}
    <Image path={art(icon)} width={42} height={42} y={12} />
    <Text name={`_txt_${key}`} lan={`quick_${key}`} size={font.tiny} bold y={-26} width={WIDTH - 14} />
    <Image name="img_red" path="kit/dot" width={20} height={20} x={46} y={36} />
  </Frame>
);

/**
 * With 3 rows the window is 372 high, and 16 units stay free above the grid, below it and under
 * the home button. Four cells of 104 and three gaps of 8 fill the grid width of 440.
 */
export default (
  <Frame look="window" width={WIDTH * COLUMNS + 32} height={CELL * ROWS + 96} is={quickJumpPrefab}>
    <BlockInput />
    <node name="_img_mu_dib" width={WIDTH * COLUMNS - 8} height={CELL * ROWS} y={32}>
      <Layout type="grid" columns={COLUMNS} spacingX={8} spacingY={8} resize={false} />
      {QUICK_ENTRIES.map((entry) => (
        <Entry entry={entry} />
      ))}
    </node>
    <TextButton name="_img_mu_fhuidat_anniu" lan="quick_home" width={240} height={48} y={-(CELL * ROWS) / 2 - 8}>
      <Image path={art('home')} tint={color.accent} width={26} height={26} x={-88} />
    </TextButton>
  </Frame>
);
