/*
 * Lays out the screen for the captain's skins: the list at the left, a large portrait in the
 * middle and the skill of the skin at the right. The Sprites name no picture here and stay blank
 * until one is set. _labName occurs twice, in the cell and in _captainSkinInfo, so a search by
 * name has to start from the right parent.
 */
import { color, Frame, font, HomeButton, Image, List, Rich, Screen, Tag, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { captainSkin } from '@/fleet/carrier/skin/captainSkin';
import { captainSkinItem } from '@/fleet/carrier/skin/captainSkinItem';

/**
 * The list steps by CELL.height + 10 = 114, so its height of 570 shows exactly five cells.
 */
const CELL = { width: 380, height: 104 };

/**
 * The select frame has the full size of the cell and is drawn over the plain one but under the
 * portrait and the texts. The two tags sit in opposite upper corners, so both can show at once.
 */
const cell: Piece = (
  <node name="captainSkinItem" {...CELL} is={captainSkinItem}>
    <Frame {...CELL} />
    <Frame name="_bgItem1" look="select" tint={color.accent} {...CELL} />
    <node name="_headIcon" width={78} height={78} x={-138}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" bold align="left" x={-88} y={20} width={190} />
    <Text name="_labDesc" lan="" size={font.tiny} tint={color.soft} align="left" x={-88} y={-18} width={260} />
    <Tag name="_bgUse" lan="captain_worn" tint={color.good} x={146} y={32} />
    <Tag name="_imgNew" lan="captain_new" tint={color.gold} x={-150} y={38} width={50} height={20} />
  </node>
);

/**
 * The glow is written before the portrait to stay behind it, and the lock after it, to lie over
 * its lower edge.
 */
export default (
  <Screen title="captain_skins" background="public/img/bg/deck" bar={<HomeButton />} is={captainSkin}>
    <List name="_scrollview" width={CELL.width} height={570} space={CELL.height + 10} x={-420} y={-40} cell={cell} />
    <Image path="kit/glow" tint={{ ...color.accent, a: 90 }} width={760} height={640} x={40} />
    <node name="_img_portrait" width={480} height={560} x={40} y={6}>
      <Sprite />
    </node>
    <Image name="_imgLock" path="kit/iconLock" width={80} height={80} x={40} y={-250} />
    <TextButton name="_btnSet" lan="captain_wear" kind="main" width={220} x={40} y={-300} />
    <Frame name="_captainSkinInfo" width={300} height={420} x={460} y={-10}>
      <Text lan="captain_skinSkill" size={font.head} bold tint={color.gold} y={176} />
      <node name="_iconSkill" width={92} height={92} y={96}>
        <Sprite />
      </node>
      <Rich name="_labSkillDesc" size={font.small} width={260} y={16} />
      <node name="_img_MotherShip" width={200} height={112} y={-90}>
        <Sprite />
      </node>
      <Text name="_labName" lan="" size={font.small} tint={color.soft} y={-164} width={260} />
    </Frame>
  </Screen>
);
