/*
 * Lays out a dialog with a horizontal list of privilege cards over a purchase area. _btnBuy and
 * _time lie at the same height and overlap, one with a price, the other with a time and a renewal
 * button, so chargePrivilegePrefab has to show one of them.
 */
import { color, Dialog, Frame, font, List, Text, TextButton } from '@kit';
import { chargePrivilegeItem } from '@/economy/privileges/chargePrivilegeItem';
import { chargePrivilegePrefab } from '@/economy/privileges/chargePrivilegePrefab';
import { Sprite } from '@/engine';

/**
 * Three cards on a step of 256 take 752 of the 760 wide list.
 */
const CELL = { width: 240, height: 230 };

/**
 * Both sprites are given no picture here, so chargePrivilegeItem has to set them.
 */
const cell = (
  <Frame name="chargePrivilegeItem" look="row" {...CELL} is={chargePrivilegeItem}>
    <node name="_bg" width={220} height={120} y={46}>
      <Sprite />
    </node>
    <node name="_icon" width={56} height={56} x={-46} y={46}>
      <Sprite />
    </node>
    <Text name="_labNum" size={font.title} bold tint={color.gold} outline={color.deep} x={26} y={46} />
    <Text name="_labName" lan="" size={font.body} bold y={-42} width={220} />
    <Text name="_labText" lan="" size={font.small} tint={color.soft} y={-78} width={224} />
  </Frame>
);

/**
 * The duration text ends at -134, 14 units left of the buy button's edge.
 */
export default (
  <Dialog title="privilege_charge" width={840} height={480} is={chargePrivilegePrefab}>
    <List name="_scrollview" horizontal width={760} height={CELL.height} space={256} y={20} cell={cell} />
    <TextButton name="_btnBuy" label="_labPrice" lan="" kind="main" width={240} height={60} y={-170}>
      <Text lan="privilege_15days" size={font.body} tint={color.gold} align="right" x={-134} width={240} />
    </TextButton>
    <node name="_time" width={600} height={60} y={-170}>
      <Text name="_labTime" lan="" size={font.body} tint={color.gold} align="right" x={-20} width={280} />
      <TextButton name="_btnRenew" label="_labRenewPrice" lan="" kind="main" width={220} height={58} x={130} />
    </node>
  </Dialog>
);
