/*
 * Lays out the dialog that shows one hero: portrait or picture, name and stars on the left, power,
 * attributes, skills and gear on the right. The userHeroInfo component on the dialog receives the
 * data and finds the parts by their node names, so a renamed node must be renamed there too.
 */
import {
  AttrLine,
  ChipIcon,
  color,
  Dialog,
  font,
  Image,
  ItemIcon,
  List,
  RaceAndName,
  SkillIcon,
  Stars,
  Text,
} from '@kit';
import { Skeleton, Sprite } from '@/engine';
import { userHeroInfo } from '@/units/info/userHeroInfo';

const SLOTS = [0, 1, 2, 3];
const ATTRS = [0, 1, 2, 3, 4, 5, 6, 7];

/**
 * The empty slot behind an equip or chip. It has the icon's size and position and comes before it
 * among the siblings, so the icon covers it.
 */
const Place = ({ x, y }: { x: number; y: number }) => (
  <Image path="kit/slotBack" tint={color.line} width={76} height={76} x={x} y={y} />
);

/**
 * Attributes fill two columns row by row: i = 5 gives x = 90 + 264 = 354 and y = 198 - 2 * 44 =
 * 110. Gear slots are 90 apart, so slot 3 is at x = 274, with the equip above its chip.
 */
export default (
  <Dialog width={1080} height={620} is={userHeroInfo}>
    <node name="_portrait" x={-330} y={-230}>
      <Skeleton />
    </node>
    <node name="_picture" width={440} height={440} x={-330} y={0}>
      <Sprite />
    </node>
    <RaceAndName x={-330} y={250} />
    <Text name="_labLevel" bold outline={color.deep} align="left" x={-500} y={-240} width={120} />
    <Stars size={26} x={-330} y={-240} />
    <Text name="_imgTry" lan="userHero_try" size={font.small} tint={color.gold} x={-190} y={-240} width={100} />
    <Image path="kit/iconPower" tint={color.gold} width={30} height={30} x={-40} y={250} />
    <Text name="_labCombat" size={font.head} bold tint={color.gold} align="left" x={-16} y={250} width={240} />
    <node name="_attrs">
      {ATTRS.map((i) => (
        <AttrLine width={254} x={90 + (i % 2) * 264} y={198 - Math.floor(i / 2) * 44} />
      ))}
    </node>
    <List name="_skills" horizontal width={520} height={92} space={88} x={220} y={-22} cell={<SkillIcon size={80} />} />
    {SLOTS.map((slot) => (
      <>
        <Place x={4 + slot * 90} y={-122} />
        <ItemIcon name={`_equip${slot}`} size={76} x={4 + slot * 90} y={-122} />
        <Place x={4 + slot * 90} y={-214} />
        <ChipIcon name={`_chip${slot}`} x={4 + slot * 90} y={-214} size={76} />
      </>
    ))}
  </Dialog>
);
