/*
 * Lays out the relic screen: two tabs and a scrolling list of relics on the left, the details of
 * one pilot on the right. Relics are grouped by quality, and each list cell is a line of four with
 * room for a quality heading. The cells are built from Relic up to Line, and the screen takes Line
 * as its list cell.
 */
import {
  AmountStrip,
  color,
  Frame,
  font,
  HelpAndHome,
  IconButton,
  Image,
  ItemIcon,
  List,
  MaxStars,
  RelicGains,
  Screen,
  Tab,
  Text,
  TextButton,
} from '@kit';
import { part, Sprite, ToggleGroup } from '@/engine';
import { remainsItem } from '@/fleet/relic/remainsItem';
import { remainsItems } from '@/fleet/relic/remainsItems';
import { remainsPrefab } from '@/fleet/relic/remainsPrefab';
import { Reminder } from '@/player/Reminder';

/**
 * Six narrower than the step of 130, which keeps a gap between neighbours.
 */
const CELL = { width: 124, height: 130 };
/**
 * Four relics at a step of 130 make 520. The heading offsets and the panel are derived from this,
 * but the relic positions in Line are not and must be changed along with it.
 */
const WIDTH = 4 * 130;

/**
 * The lock is a child of the mask, so hiding the mask hides both. Two icons are present: the large
 * _relicIcon and a small one under the default name at the upper right. The reminder has a node of
 * its own, the size of the cell and last in order, so its mark lies above the selection frame.
 */
const Relic = ({ x }: { x: number }) => (
  <node name="remainsItem" {...CELL} x={x} is={remainsItem}>
    <ItemIcon name="_relicIcon" size={92} y={14} />
    <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={90} height={90} y={14}>
      <Image path="kit/iconLock" tint={color.soft} width={30} height={30} />
    </Image>
    <ItemIcon size={38} x={36} y={44} />
    <MaxStars size={15} y={-17} />
    <Text name="_txt_roleName" lan="" size={font.tiny} y={-45} width={112} height={36} />
    <Frame name="_img_roleSel" look="select" tint={color.accent} {...CELL} />
    <node name="_reminder" {...CELL}>
      {part(Reminder)}
    </node>
  </node>
);

/**
 * The relics land at -195, -65, 65 and 195, centred on the line. Four nodes exist in each line
 * whatever the data holds. The heading is set from the edges: the colour strip at 10 - 260 = -250,
 * the quality name at -236 and the count at 250.
 */
const Line = (
  <node name="remainsItems" width={WIDTH} height={178} is={remainsItems}>
    <node name="_qualityLayer" width={WIDTH} height={36} y={66}>
      <Image name="_qualityColor" path="kit/white" width={6} height={24} x={10 - WIDTH / 2} />
      <Text name="_txt_quality" lan="" bold align="left" x={24 - WIDTH / 2} width={280} />
      <Text name="_txt_count" lan="" size={font.small} tint={color.soft} align="right" x={WIDTH / 2 - 10} />
    </node>
    <node name="_itemLayer" width={WIDTH} height={130}>
      {[0, 1, 2, 3].map((i) => (
        <Relic x={-195 + 130 * i} />
      ))}
    </node>
  </node>
);

/**
 * The overview and job level buttons have the same place and size, so they would cover each other
 * if both were active. The list step equals the line height of 178, so the lines follow one
 * another without a gap.
 */
export default (
  <Screen title="pilot_relics" bar={<HelpAndHome />} is={remainsPrefab}>
    <node x={-350} y={250}>
      <ToggleGroup />
      <Tab name="_toggle1" lan="pilot_general" width={180} x={-130}>
        {part(Reminder)}
      </Tab>
      <Tab name="_toggle2" lan="pilot_exclusive" width={180} x={70}>
        {part(Reminder)}
      </Tab>
    </node>
    <Frame look="panel" width={WIDTH + 24} height={554} x={-340} y={-54} />
    <List name="_scrollview" width={WIDTH} height={530} x={-340} y={-54} space={178} cell={Line} />
    <node name="_detail" x={280} y={-30}>
      <Frame look="panel" width={660} height={620} />
      <node name="_img_quality" width={300} height={110} x={-170} y={240}>
        <Sprite />
      </node>
      <node name="_img_pilot" width={230} height={230} x={-170} y={90}>
        <Sprite />
      </node>
      <IconButton name="_img_voice" icon="iconNews" width={40} height={40} x={-290} y={-30} />
      <Text name="_txt_pilotName" lan="" size={font.head} bold x={-170} y={262} width={280} />
      <Text name="_labFetterHero" lan="" size={font.small} tint={color.gold} x={-170} y={228} width={280} />
      <MaxStars size={24} x={-170} y={-50} />
      <Image path="kit/iconPower" tint={color.gold} width={24} height={24} x={-216} y={-90} />
      <Text name="_powerLb" bold tint={color.gold} align="left" x={-196} y={-90} />
      <TextButton name="_btnPilotSummon" lan="pilot_summon" width={150} height={50} x={-240} y={-150} />
      <TextButton name="_btnZonglan" lan="pilot_overview" width={150} height={50} x={-80} y={-150} />
      <TextButton name="_btnJobLevel" lan="1_remains_3" width={150} height={50} x={-80} y={-150}>
        {part(Reminder)}
      </TextButton>
      <RelicGains width={330} x={150} y={286} />
      <AmountStrip name="_unlockCost" width={330} x={150} y={-110} />
      <TextButton name="_btnManufacture" lan="pilot_unlock" kind="main" width={240} height={58} x={150} y={-170} />
      <TextButton name="_btnStarUp" label="_txt_starUp" lan="" width={240} height={58} x={150} y={-246}>
        {part(Reminder)}
      </TextButton>
    </node>
  </Screen>
);
