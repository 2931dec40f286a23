/*
 * Offers three items side by side, of which the player takes one and confirms. The group on the
 * row keeps the toggles exclusive.
 */
import { color, Dialog, Frame, font, ItemIcon, Row, Text, TextButton } from '@kit';
import { travelPitChoice } from '@/economy/travel/pit/travelPitChoice';
import { type Piece, ref, Toggle, ToggleGroup } from '@/engine';

const CARD = { width: 160, height: 190 };

/**
 * The check mark is found by name through `ref`, hence the number in `on1` to `on3`. The first
 * card starts out checked, so there is a choice from the beginning.
 */
const Choice = ({ k }: { k: number }): Piece => (
  <Frame name={`_toggle${k}`} look="field" {...CARD}>
    <Toggle checkMark={ref(`on${k}`)} isChecked={k === 1} />
    <Frame name={`on${k}`} look="select" tint={color.accent} {...CARD} />
    <ItemIcon name="itemIconPrefab" />
  </Frame>
);

export default (
  <Dialog title="travel_pitChoose" width={680} height={470} is={travelPitChoice}>
    <Text lan="travel_pitChooseHint" size={font.small} tint={color.soft} y={138} width={560} />
    <Row gap={24} y={16}>
      <ToggleGroup />
      <Choice k={1} />
      <Choice k={2} />
      <Choice k={3} />
    </Row>
    <TextButton name="_btnOk" lan="3_common2" kind="main" width={220} height={58} y={-162} />
  </Dialog>
);
