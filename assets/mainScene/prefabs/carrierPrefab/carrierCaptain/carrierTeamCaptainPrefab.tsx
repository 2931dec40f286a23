/*
 * Lays out the captain screen: portrait, name plate and three buttons at the left, power and
 * attributes at the upper right, training at the lower right. The pieces Captain and Training are
 * plain functions without state that are used once and split the tree for reading. Texts and
 * pictures that depend on the captain are left open here and have node names under which they can
 * be filled.
 */
import {
  AttrLine,
  Bar,
  Column,
  color,
  Frame,
  font,
  HelpAndHome,
  Image,
  OwnedCost,
  Rich,
  Row,
  Screen,
  Text,
  TextButton,
} from '@kit';
import { type Piece, part, Skeleton, Sprite } from '@/engine';
import { carrierTeamCaptainPrefab } from '@/fleet/carrier/captain/carrierTeamCaptainPrefab';
import { Reminder } from '@/player/Reminder';

/**
 * Shared by the two frames at the right so that their edges line up, from x 100 to 600. Their
 * heights are given apart: the upper one ends at y 3 and the lower one begins at -19, a gap of 22.
 */
const PANEL = { width: 500, x: 350 };

/**
 * Returns a fragment, so these nodes become direct children of the screen and their x counts from
 * its centre; hence the repeated -300. The name plate comes after the portrait and covers its
 * lower part.
 */
const Captain = (): Piece => (
  <>
    <Image path="kit/glow" tint={{ ...color.accent, a: 90 }} width={760} height={640} x={-300} />
    <node name="_img_halfPic" width={480} height={560} x={-300} y={-10}>
      <Sprite />
    </node>
    <Frame look="window" width={440} height={104} x={-300} y={-226}>
      <node name="_headIcon" width={76} height={76} x={-168}>
        <Sprite />
      </node>
      <Text name="_txt_top_carrierName" size={font.head} bold align="left" x={-118} y={20} width={220} />
      <Text
        name="_txt_top_carrier_profession"
        lan=""
        size={font.small}
        tint={color.gold}
        align="left"
        x={-118}
        y={-20}
        width={220}
      />
      <node name="_img_user_carrierJx" width={84} height={84} x={162}>
        <Sprite />
      </node>
    </Frame>
    <Row gap={14} x={-300} y={-314}>
      <TextButton name="_btnStepUp" lan="captain_promote" kind="main" width={140}>
        {part(Reminder)}
      </TextButton>
      <TextButton name="_btnSkin" lan="captain_skins" width={140}>
        {part(Reminder)}
      </TextButton>
      <TextButton name="_btnSkill" lan="captain_skill" width={140}>
        {part(Reminder)}
      </TextButton>
    </Row>
  </>
);

/**
 * Holds several states in one frame: the level and cost nodes for training, the _txt_maxLv and
 * _img_max_tip texts, and the _txt_openLimit text. They overlap, so whoever switches states must
 * hide the ones that don't apply. The old level ends at x -36 and the new one starts at 36, so
 * both grow away from the arrow whatever their length. The light is a child of the bar, so its
 * position counts within the bar.
 */
const Training = (): Piece => (
  <Frame {...PANEL} height={310} y={-174}>
    <Text lan="captain_training" size={font.head} bold tint={color.gold} y={126} />
    <node name="_node_level" width={440} height={80} y={64}>
      <Text name="_txt_leftLv" size={font.head} bold align="right" x={-36} y={18} />
      <Image name="_img_jiantou" path="kit/iconNext" tint={color.good} width={28} height={28} y={18} />
      <Text name="_txt_rightLv" size={font.head} bold tint={color.good} align="left" x={36} y={18} />
      <Bar name="_img_progress" width={420} height={16} y={-20}>
        <Image name="_img_progress_light" path="kit/glow" width={60} height={40} />
        <Text name="_txt_progress_val" size={font.tiny} bold outline={color.deep} />
      </Bar>
    </node>
    <node name="_node_openLv" width={440} height={130} y={-72}>
      <Row gap={40} y={38}>
        <OwnedCost icon="_img_cost_icon1" count="_txt_cost_num1" />
        <OwnedCost icon="_img_cost_icon2" count="_txt_cost_num2" />
      </Row>
      <Row gap={24} y={-28}>
        <TextButton name="_btnOneKeyTrain" lan="captain_trainAll" width={200} />
        <TextButton name="_btnTrain" lan="captain_train" kind="main" width={200}>
          {part(Reminder)}
        </TextButton>
      </Row>
    </node>
    <Text name="_txt_maxLv" size={40} bold tint={color.gold} y={20} />
    <Text name="_img_max_tip" lan="captain_maxLevel" tint={color.soft} y={-34} />
    <Rich name="_txt_openLimit" tint={color.soft} width={420} />
  </Frame>
);

/**
 * The upgrade effect comes last to play over the training frame, and it starts inactive so that it
 * doesn't show when the screen opens. It lies at the panels' x of 350, written out again, so it
 * has to follow if PANEL moves.
 */
export default (
  <Screen title="carrier_captain" background="public/img/bg/deck" bar={<HelpAndHome />} is={carrierTeamCaptainPrefab}>
    <Captain />
    <Frame {...PANEL} height={270} y={138}>
      <Row gap={10} y={98}>
        <Image path="kit/iconPower" width={32} height={32} />
        <Text name="_txt_card_power" size={font.title} bold tint={color.gold} align="left" />
      </Row>
      <Column gap={6} y={-26}>
        {[0, 1, 2, 3].map((i) => (
          <AttrLine name={`_node_attr${i}`} width={450} />
        ))}
      </Column>
    </Frame>
    <Training />
    <node name="_spine_upEffect" x={350} y={-120} active={false}>
      <Skeleton path="$bundleRes/public/spine/UI_upgrade" />
    </node>
  </Screen>
);
