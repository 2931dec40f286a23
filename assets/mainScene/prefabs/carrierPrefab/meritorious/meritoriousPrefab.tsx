/*
 * Builds the merit screen: the rank with its progress and upgrade button in the middle, the ship's
 * attributes and three links on the left, and four skills on the right. The upgrade button carries
 * a `Reminder` as an added part. The side panels are held 20 from the screen's edges by their
 * `Widget`, so they give a width but no x.
 */
import {
  AmountStrip,
  AttrLine,
  Bar,
  Column,
  color,
  Frame,
  font,
  Image,
  MeritSkillIcon,
  PurseBar,
  SlidingScreen,
  Text,
  TextButton,
} from '@kit';
import { part, Sprite, Widget } from '@/engine';
import { meritoriousPrefab } from '@/fleet/merit/rank/meritoriousPrefab';
import { Reminder } from '@/player/Reminder';

/**
 * Holds only what both panels share; the left one is 340 wide and the right one 190.
 */
const PANEL = { height: 540, y: -30 };

/**
 * The attribute lines get no names, so within `_layout_node` their order is what tells them apart,
 * whereas the skills are named `_skill0` to `_skill3`. `_img_max_tip` and `_img_msg_cost` lie
 * almost on top of each other, at y -192 and -188, and both start active.
 */
export default (
  <SlidingScreen title="merit_title" background="public/img/bg/deck" bar={<PurseBar />} is={meritoriousPrefab}>
    <node name="_centerLayer" width={500} height={600} y={-30}>
      <Image path="kit/glow" tint={{ ...color.accent, a: 90 }} width={620} height={560} y={30} />
      <node name="_icon" width={250} height={250} y={104}>
        <Sprite />
      </node>
      <Text name="_desc" lan="" size={34} bold tint={color.gold} outline={color.deep} y={-54} width={420} />
      <Text name="_level" lan="" size={font.head} bold y={-98} width={420} />
      <Bar name="_progressBar" width={420} height={20} y={-136}>
        <Text name="_labProgress" size={font.small} bold outline={color.deep} />
      </Bar>
      <Text name="_img_max_tip" lan="merit_top" size={font.head} tint={color.soft} y={-192} width={420} />
      <node name="_img_msg_cost" width={420} height={44} y={-188}>
        <AmountStrip name="_costLayer" width={400} />
      </node>
      <TextButton name="_btnUp" lan="merit_step" kind="main" width={260} height={62} y={-250}>
        {part(Reminder)}
      </TextButton>
    </node>
    <Frame name="_leftLayer" {...PANEL} width={340}>
      <Widget left={20} />
      <Text lan="merit_shipGets" size={font.head} bold y={230} />
      <Column name="_layout_node" gap={10} y={104}>
        {[0, 1, 2, 3].map(() => (
          <AttrLine width={308} />
        ))}
      </Column>
      <Column gap={14} y={-150}>
        <TextButton name="_btnMaterials" lan="merit_materials" width={300} />
        <TextButton name="_shop" lan="merit_shop" width={300} />
        <TextButton name="_btnExp" lan="merit_heirs" width={300} />
      </Column>
    </Frame>
    <Frame name="_rightLayer" {...PANEL} width={190}>
      <Widget right={20} />
      <Text lan="merit_skills" size={font.head} bold y={230} width={170} />
      <Column name="_effectLayer" gap={10} y={-24}>
        {[0, 1, 2, 3].map((i) => (
          <MeritSkillIcon name={`_skill${i}`} />
        ))}
      </Column>
    </Frame>
  </SlidingScreen>
);
