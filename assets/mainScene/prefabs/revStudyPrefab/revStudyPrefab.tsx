/*
 * Lays out the artifact study screen: a scrolling grid of artifacts on the left, and on the right
 * a panel with the picture, power, attributes, skill text, partners and buttons of one artifact.
 * The code here holds no logic; the revStudyPrefab component bound to the screen drives the named
 * nodes. Empty `lan` values mark captions without a fixed language key here.
 */
import {
  AmountStrip,
  ARTIFACT,
  Artifact,
  AttrLine,
  color,
  Frame,
  font,
  HomeButton,
  Image,
  List,
  Rich,
  Row,
  Screen,
  Stars,
  Tab,
  Text,
  TextButton,
} from '@kit';
import { Mask, type Piece, part, ref, ScrollView, Sprite, ToggleGroup } from '@/engine';
import { revStudyPrefab } from '@/fleet/artifacts/revStudyPrefab';
import { Reminder } from '@/player/Reminder';

/**
 * Size of the visible skill text. The frame around it adds 20 both ways, giving 320 by 170, which
 * leaves a rim of 10.
 */
const TEXT = { width: 300, height: 150 };

/**
 * One partner slot. The number k ends every node name, so slot 2 holds `_img_role2` and
 * `_txt_roleStar2`. The star spans x -20 to -4 and its count starts at -4, so the two read as one.
 */
const Partner = ({ k }: { k: number }): Piece => (
  <node name={`_img_fetter_role${k}`} width={76} height={84}>
    <Frame look="field" width={70} height={70} y={6}>
      <node name={`_img_role${k}`} width={62} height={62}>
        <Sprite />
      </node>
    </Frame>
    <Image name={`_img_star${k}`} path="kit/iconStar" tint={color.gold} width={16} height={16} x={-12} y={-34} />
    <Text name={`_txt_roleStar${k}`} size={font.tiny} bold x={8} y={-34} width={24} />
  </node>
);

/**
 * The rich text hangs from its top edge at y 75 and grows downwards, while the mask cuts it to the
 * frame. ScrollView finds it by name through `ref`, so a rename must be made in both places. The
 * unlock button spans y -214 to -154 and overlaps the star button (-180 to -120) and the level
 * button (-254 to -194): its place suits an artifact still to be unlocked, theirs one that can be
 * raised.
 */
export default (
  <Screen title="revStudy_title" background="public/img/bg/laboratory" bar={<HomeButton />} is={revStudyPrefab}>
    <Text name="_txt_collectProgress" lan="" tint={color.soft} align="left" x={-610} y={256} width={400} />
    <Frame look="panel" width={580} height={560} x={-330} y={-50} />
    <List
      name="_scrollview"
      width={4 * 138}
      height={536}
      space={ARTIFACT.height + 10}
      columns={4}
      x={-330}
      y={-50}
      cell={<Artifact name="revStudyItem" showRedPoint />}
    />
    <Frame look="panel" width={640} height={606} x={300} y={-28}>
      <Text name="_txt_pilotName" lan="" size={font.head} bold x={-170} y={264} width={260} />
      <node name="_img_pilot" width={260} height={260} x={-170} y={106}>
        <Sprite />
      </node>
      <Text
        name="_txt_powerLb"
        size={font.head}
        bold
        tint={color.gold}
        outline={color.deep}
        x={-70}
        y={216}
        width={80}
      />
      <Stars size={26} x={-170} y={-40} />
      <Image path="kit/iconPower" tint={color.gold} width={24} height={24} x={-216} y={-78} />
      <Text name="_txt_powerValue" bold tint={color.gold} align="left" x={-196} y={-78} />
      <AttrLine name="_attr1" width={290} x={-160} y={-120} />
      <AttrLine name="_attr2" width={290} x={-160} y={-164} />
      <node x={146} y={262}>
        <ToggleGroup />
        <Tab name="_toggle1" lan="revStudy_special" size={font.small} width={150} height={46} x={-80} />
        <Tab name="_toggle2" lan="revStudy_bonds" size={font.small} width={150} height={46} x={80} />
      </node>
      <Frame name="_scrollViewExpain" look="row" width={TEXT.width + 20} height={TEXT.height + 20} x={146} y={146}>
        <ScrollView vertical content={ref('_txt_skillSpecDes')} />
        <node {...TEXT}>
          <Mask />
          <Rich
            name="_txt_skillSpecDes"
            size={font.small}
            align="left"
            anchorY={1}
            width={TEXT.width}
            x={-TEXT.width / 2}
            y={TEXT.height / 2}
          />
        </node>
      </Frame>
      <Row name="_layout_fetter" gap={14} x={146} y={8}>
        <Partner k={1} />
        <Partner k={2} />
        <Partner k={3} />
      </Row>
      <AmountStrip name="_unlockCost" width={300} x={146} y={-120} />
      <TextButton name="_btnManufacture" lan="revStudy_unlock" kind="main" width={240} height={60} x={146} y={-184}>
        {part(Reminder)}
      </TextButton>
      <TextButton name="_btnStarUp" lan="revStudy_starUp" width={240} height={60} x={146} y={-150}>
        {part(Reminder)}
      </TextButton>
      <TextButton name="_btnLevUp" label="_txt_levUp" lan="" kind="main" width={240} height={60} x={146} y={-224}>
        {part(Reminder)}
      </TextButton>
    </Frame>
  </Screen>
);
