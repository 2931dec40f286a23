/*
 * Lays out the page with the base's slots and its raising. The left panel lists the slots, the
 * middle shows the carrier picture, and the right panel holds step, level, progress, attributes,
 * costs and the raise button. Slot and Attribute are templates that the two lists take as cells;
 * both carry their own component, while reinforceBase sits on the page's root.
 */
import {
  AmountStrip,
  AttrLine,
  Bar,
  color,
  Frame,
  font,
  IconButton,
  Image,
  List,
  RobotSlot,
  Text,
  TextButton,
} from '@kit';
import { part, Skeleton } from '@/engine';
import { reinforceBase } from '@/fleet/reinforce/base/reinforceBase';
import { reinforceBaseAttr } from '@/fleet/reinforce/base/reinforceBaseAttr';
import { reinforceBasePos } from '@/fleet/reinforce/base/reinforceBasePos';
import { Reminder } from '@/player/Reminder';

const LINE = { width: 420, height: 38 };

const Slot = (
  <RobotSlot name="reinforceBasePos" is={reinforceBasePos}>
    <Frame name="_cur" look="select" tint={color.accent} width={112} height={112} />
  </RobotSlot>
);

/**
 * _effect starts inactive and its Skeleton names no path, so the markup alone shows no animation
 * here.
 */
const Attribute = (
  <node name="reinforceBaseAttr" {...LINE} is={reinforceBaseAttr}>
    <AttrLine name="_attr" {...LINE} />
    <node name="_effect" active={false}>
      <Skeleton />
    </node>
  </node>
);

/**
 * In _scrollviewAttr, height must follow the LINE spread, or LINE's 38 would replace 264. At a
 * spacing of 44 that height holds six rows. _labMax at y -180 falls inside _btnUp, which spans
 * -236 to -176, so the two can't be read together.
 */
export default (
  <node width={1120} height={640} is={reinforceBase}>
    <Image path="$bundleRes/public/carrierPic/_img_MotherShip001" width={420} height={420} x={-130} y={40} />
    <Frame look="panel" width={150} height={560} x={-450}>
      <Text lan="reinforce_slots" size={font.small} tint={color.soft} width={130} y={256} />
      <List name="_scrollviewPos" width={116} height={480} y={-10} space={120} cell={Slot} />
    </Frame>
    <Text lan="reinforce_slotsTip" size={font.small} tint={color.soft} width={420} x={-130} y={-240} />
    <Frame look="panel" width={480} height={560} x={310}>
      <Text name="_labStep" lan="" size={font.head} bold tint={color.gold} align="left" x={-210} y={240} width={240} />
      <Text name="_labLevel" size={font.head} bold align="right" x={156} y={240} />
      <IconButton name="_btnLevels" icon="iconHelp" width={44} height={44} x={194} y={240} />
      <Bar name="_progress" width={420} y={204} />
      <List name="_scrollviewAttr" {...LINE} height={264} y={52} space={44} cell={Attribute} />
      <AmountStrip name="_costs" width={420} y={-126} />
      <TextButton name="_btnUp" lan="reinforce_raise" kind="main" width={240} height={60} y={-206}>
        {part(Reminder)}
      </TextButton>
      <Text name="_labMax" lan="reinforce_top" tint={color.gold} y={-180} />
    </Frame>
  </node>
);
