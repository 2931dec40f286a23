/*
 * The page for the carrier's supporting robots. Two slots stand one above the other at the left,
 * with a button between them to change, and the robots to pick from are listed at the right.
 */
import { color, Frame, font, IconButton, Image, List, QueueMark, Stars, Text, TextButton } from '@kit';
import { battleCfgCarrierSupport } from '@/battle/ui/config/battleCfgCarrierSupport';
import { battleCfgCarrierSupportItem } from '@/battle/ui/config/battleCfgCarrierSupportItem';
import { Mask, type Piece, Sprite } from '@/engine';

/**
 * At y 160 and -160 these slots leave a gap of 50 in the middle, just enough for the _change
 * button of 48.
 */
const SLOT = { width: 260, height: 270 };
/**
 * Shared by the buttons to set and to remove, which take the same place in a row.
 */
const order = { width: 130, height: 48, size: font.small, x: 340 };

/**
 * Index 0 is the upper slot and 1 the lower. The plus lies under _heroNode, so it belongs to an
 * empty slot. The mask is a little smaller than the slot and keeps the picture inside its border;
 * name, stars and level are outside the mask and are not cut.
 */
const Slot = ({ index }: { index: number }): Piece => (
  <Frame name={`_kuang${index}`} {...SLOT} y={index ? -160 : 160}>
    <Image path="kit/iconPlus" tint={color.soft} width={48} height={48} />
    <node name="_heroNode" {...SLOT}>
      <node name="mask" width={248} height={258}>
        <Mask />
        <node name="_imgRobot" width={236} height={236} y={10}>
          <Sprite />
        </node>
      </node>
      <node name="_imgName" width={240} height={46} y={-104}>
        <Sprite />
      </node>
      <Text name="_labName" lan="" size={font.small} bold outline={color.deep} y={-98} width={220} />
      <Stars size={20} y={-70} />
      <Text
        name="_labLv"
        lan=""
        size={font.small}
        bold
        tint={color.gold}
        outline={color.deep}
        align="left"
        x={-118}
        y={114}
      />
    </node>
  </Frame>
);

/**
 * A robot in the list. The colour is 92 wide and the icon 84, so a rim of 4 shows around it; the
 * lock's shade of 88 covers the icon.
 */
const Robot = (
  <Frame name="battleCfgCarrierSupportItem" look="row" width={850} height={112} is={battleCfgCarrierSupportItem}>
    <node name="_img_color" width={92} height={92} x={-366}>
      <Sprite />
    </node>
    <node name="_icon" width={84} height={84} x={-366}>
      <Sprite />
    </node>
    <Image name="_imgLock" path="kit/white" tint={{ ...color.deep, a: 170 }} width={88} height={88} x={-366}>
      <Image path="kit/iconLock" width={38} height={38} />
    </Image>
    <Text name="_labName" lan="" bold align="left" x={-304} y={28} width={260} />
    <Stars size={20} x={-40} y={28} />
    <Image path="kit/iconPower" width={20} height={20} x={-294} y={-22} />
    <Text name="_labPower" size={font.small} bold tint={color.gold} align="left" x={-278} y={-22} width={180} />
    <QueueMark x={206} />
    <TextButton name="_btnSet" lan="battleCfg_use" kind="main" {...order} />
    <TextButton name="_btnRemove" lan="battleCfg_remove" {...order} />
  </Frame>
);

/**
 * Rows of 112 step by 122, a gap of 10.
 */
export default (
  <node name="battleCfgCarrierSupport" width={1240} height={620} is={battleCfgCarrierSupport}>
    <node name="_leftLayer" width={260} height={600} x={-470}>
      <Slot index={0} />
      <Slot index={1} />
      <IconButton name="_change" icon="iconReset" width={48} height={48} />
    </node>
    <List name="_scrollviewR" width={860} height={600} x={130} space={122} cell={Robot} />
  </node>
);
