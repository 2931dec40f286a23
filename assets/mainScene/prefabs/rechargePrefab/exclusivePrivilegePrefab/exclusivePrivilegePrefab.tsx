/*
 * Lists privileges as rows with texts, reward icons and one action on the right, above a top-up
 * button. The inner list of each row shows its items, and exclusivePrivilegeItem works the row's
 * nodes.
 */
import { color, Frame, font, ItemIcon, List, Text, TextButton } from '@kit';
import { exclusivePrivilegeItem } from '@/economy/privileges/exclusivePrivilegeItem';
import { exclusivePrivilegePrefab } from '@/economy/privileges/exclusivePrivilegePrefab';

const ROW = { width: 940, height: 122 };
/**
 * Spread into the buy button, the claim button and the claimed text, which puts all three on one
 * spot, so the row script has to show one at a time.
 */
const button = { width: 170, height: 54, x: 366 };

/**
 * Three icons on a step of 84 take 246 of the 300 wide item list; a fourth would need 330 and has
 * to be scrolled to.
 */
const row = (
  <Frame name="exclusivePrivilegeItem" look="row" {...ROW} is={exclusivePrivilegeItem}>
    <Text name="_labName" lan="" size={font.head} bold align="left" x={-446} y={30} width={380} />
    <Text name="_labText" lan="" size={font.small} tint={color.soft} align="left" x={-446} y={-6} width={400} />
    <Text name="_labTime" lan="" size={font.small} tint={color.gold} align="left" x={-446} y={-38} width={300} />
    <List
      name="_items"
      horizontal
      width={300}
      height={84}
      x={106}
      space={84}
      cell={<ItemIcon name="itemIconPrefab" size={78} />}
    />
    <TextButton name="_btnBuy" label="_labPrice" lan="" kind="main" {...button} />
    <TextButton name="_btnReceive" lan="activity_claim" kind="main" {...button} />
    <Text name="_received" lan="activity_claimed" size={font.body} tint={color.good} {...button} />
  </Frame>
);

export default (
  <node width={960} height={530} is={exclusivePrivilegePrefab}>
    <List name="_scrollview" width={ROW.width} height={450} y={35} space={132} cell={row} />
    <TextButton name="_btnTopUp" lan="privilege_charge" width={280} height={54} y={-226} />
  </node>
);
