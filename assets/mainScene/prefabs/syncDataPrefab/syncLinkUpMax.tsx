/*
 * Shows what buying several link levels brings: the present and next level, one row for each gain,
 * a count, the costs and a buy button.
 */
import { AmountStrip, color, Dialog, Frame, font, Image, Text, TextButton } from '@kit';
import type { Piece } from '@/engine';
import { syncLinkUpMax } from '@/units/sync/link/syncLinkUpMax';

/**
 * Each name is both a text key and a node name ending: atk_per yields _lab_atk_per and
 * _more_atk_per.
 */
const GAINS = ['atk_per', 'def_per', 'hp_max_per', 'speed'];

const Gain = ({ name, y }: { name: string; y: number }): Piece => (
  <Frame look="row" width={520} height={38} y={y}>
    <Text lan={name} size={font.small} tint={color.soft} align="left" x={-246} width={200} />
    <Text name={`_lab_${name}`} bold align="right" x={120} width={130} />
    <Text name={`_more_${name}`} tint={color.good} align="right" x={246} width={116} />
  </Frame>
);

/**
 * Gains step down by 44 from 124, so the fourth lies at 124 - 3 * 44 = -8.
 */
export default (
  <Dialog title="sync_link_more" width={620} height={560} is={syncLinkUpMax}>
    <Text name="_labLevel" size={font.title} bold tint={color.gold} x={-90} y={178} />
    <Image path="kit/iconNext" tint={color.accent} width={26} height={26} y={178} />
    <Text name="_labLevelNext" size={font.title} bold tint={color.good} x={90} y={178} />
    {GAINS.map((name, i) => (
      <Gain name={name} y={124 - i * 44} />
    ))}
    <Text name="_labCount" size={font.head} bold y={-66} />
    <AmountStrip name="_costs" width={500} y={-112} />
    <TextButton name="_btnBuy" lan="sync_buy" kind="main" width={220} height={58} y={-200} />
  </Dialog>
);
