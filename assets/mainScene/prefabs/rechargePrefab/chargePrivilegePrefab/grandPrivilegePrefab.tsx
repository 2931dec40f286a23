/*
 * Lays out privileges in two columns, with rules, preview and purchase controls below. _btnBuy and
 * _time overlap, so grandPrivilegePrefab has to show one of them; the buttons in both end at x
 * 460, which keeps the right edge steady when they swap. _desc starts inactive and, once shown,
 * covers the lower left of the list.
 */
import { color, Frame, font, Image, List, Text, TextButton } from '@kit';
import { grandPrivilegeItem } from '@/economy/privileges/grandPrivilegeItem';
import { grandPrivilegePrefab } from '@/economy/privileges/grandPrivilegePrefab';
import { Sprite } from '@/engine';

/**
 * Two columns take 920 of the 944 wide list, and a row step of 116 leaves 10 between cells.
 */
const CELL = { width: 460, height: 106 };

/**
 * The name stops at x 160, short of the text below it, because the star begins at 190.
 */
const cell = (
  <Frame name="grandPrivilegeItem" look="row" {...CELL} is={grandPrivilegeItem}>
    <node name="_icon" width={72} height={72} x={-180}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.body} bold align="left" x={-130} y={20} width={290} />
    <Text name="_labText" lan="" size={font.small} tint={color.soft} align="left" x={-130} y={-16} width={340} />
    <Image name="_best" path="kit/iconStar" tint={color.gold} width={28} height={28} x={204} y={32} />
  </Frame>
);

export default (
  <node width={960} height={530} is={grandPrivilegePrefab}>
    <List name="_scrollview" width={944} height={400} y={56} space={116} columns={2} cell={cell} />
    <TextButton name="_btnLook" lan="privilege_look" size={font.small} width={150} height={52} x={-390} y={-210} />
    <TextButton name="_btnDesc" lan="monthlyCard_rules" size={font.small} width={120} height={52} x={-240} y={-210} />
    <TextButton name="_btnBuy" label="_labPrice" lan="" kind="main" width={240} height={62} x={340} y={-210}>
      <Text lan="privilege_days" size={font.body} tint={color.gold} align="right" x={-134} width={260} />
    </TextButton>
    <node name="_time" width={520} height={62} x={200} y={-210}>
      <Text name="_labTime" lan="" size={font.body} tint={color.gold} align="right" x={20} width={260} />
      <TextButton name="_btnRenew" label="_labRenew" lan="" kind="main" width={220} height={58} x={150} />
    </node>
    <Frame name="_desc" look="window" width={560} height={150} x={-180} y={-90} active={false}>
      <Text lan="privilege_desc" size={font.small} width={500} overflow="resizeHeight" />
    </Frame>
  </node>
);
