/*
 * Lays out one city on the board: a picture, a name plate, an enter button and two tip bubbles.
 * The button and both bubbles start inactive, so at first just the picture and the name can show.
 */
import { color, Frame, font, Text, TextButton } from '@kit';
import { tradeItemCityPrefab } from '@/economy/trade/tradeItemCityPrefab';
import { type Piece, Sprite } from '@/engine';

/**
 * The side goes into the names, not the position: Left yields _cellTipBgLeft and _tipLabelLeft,
 * and is placed at x 98 below.
 */
const Bubble = ({ side, x }: { side: 'Left' | 'Right'; x: number }): Piece => (
  <node name={`_cellTipBg${side}`} width={104} height={36} x={x} y={13} active={false}>
    <Sprite />
    <Text name={`_tipLabel${side}`} lan="" size={font.tiny} bold y={3} width={96} />
  </node>
);

export default (
  <node width={130} height={110} is={tradeItemCityPrefab}>
    <node name="_sp" width={116} height={96} y={22}>
      <Sprite />
    </node>
    <Frame
      name="_cityNameBg"
      look="plate"
      border={8}
      tint={{ ...color.deep, a: 225 }}
      width={104}
      height={22}
      anchorY={0}
      x={65}
      y={32}
    />
    <Text name="_cityName" lan="" size={font.tiny} bold x={65} y={43} width={98} />
    <TextButton
      name="_trade"
      lan="trade_enter"
      kind="main"
      size={font.small}
      width={92}
      height={34}
      x={93.5}
      y={9}
      active={false}
    />
    <Bubble side="Left" x={98} />
    <Bubble side="Right" x={-94.5} />
  </node>
);
