/*
 * Lays out the rebirth tab, with the altar unit on the left and the returned items, a tip, the
 * price and the button on the right.
 */
import { color, Frame, font, ItemList, Text, TextButton } from '@kit';
import { heroAltarRebirth } from '@/units/altar/heroAltarRebirth';
import { AltarUnit } from './altarUnit';
import { RebirthPrice } from './rebirthPrice';

/**
 * The empty label shares y 50 with the item list. The price ends at y -190, exactly where the 60
 * high button begins, so neither can grow without moving the other.
 */
export default (
  <node width={1280} height={720} is={heroAltarRebirth}>
    <AltarUnit />
    <Frame look="panel" width={480} height={520} x={320} y={-40}>
      <Text lan="heroAltar_returns" size={font.head} bold tint={color.gold} y={220} />
      <ItemList name="_scrollview" columns={4} lines={3} size={92} y={50} />
      <Text name="_labEmpty" lan="heroAltar_nothing" tint={color.soft} y={50} width={420} />
      <Text name="_labTip" lan="" size={font.small} tint={color.soft} y={-138} width={440} />
      <RebirthPrice y={-170} />
      <TextButton name="_qure" kind="main" lan="heroAltar_rebirth" width={230} height={60} y={-220} />
    </Frame>
  </node>
);
