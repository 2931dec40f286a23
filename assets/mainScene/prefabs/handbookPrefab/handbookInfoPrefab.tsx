/*
 * Lays out the full screen for one unit, with its figure on the left and a panel of facts on the
 * right. The panel runs from race, name and stars through power and attributes to the skills, and
 * ends in four buttons.
 */
import {
  AttrLine,
  color,
  Frame,
  font,
  HomeButton,
  Image,
  Line,
  List,
  RaceAndName,
  Row,
  Screen,
  SkillIcon,
  Stars,
  Text,
  TextButton,
} from '@kit';
import { Skeleton, Sprite } from '@/engine';
import { handbookInfoPrefab } from '@/units/handbook/handbookInfoPrefab';

/**
 * The skeleton and the still picture share x -300, and only the picture starts active, so showing
 * the skeleton means hiding the picture as well. The four attribute lines form two columns, with
 * the parity of the index choosing the column and i < 2 the row: index 2 lands at x -126, y 56.
 */
export default (
  <Screen title="handbook_title" background="mainScene/img/varkon/bay" bar={<HomeButton />} is={handbookInfoPrefab}>
    <node name="_lihuiSpine" x={-300} y={-260} active={false}>
      <Skeleton />
    </node>
    <node name="_imgHeroStand" width={540} height={620} x={-300} y={-36}>
      <Sprite />
    </node>
    <Frame look="panel" width={540} height={590} x={330} y={-36}>
      <RaceAndName x={-90} y={244} />
      <Stars size={26} anchorX={0} x={-244} y={186} />
      <Text name="_txt_location" lan="" size={font.small} tint={color.soft} align="right" x={246} y={186} width={240} />
      <Image path="kit/iconPower" width={28} height={28} x={-232} y={146} />
      <Text name="_txt_power" size={26} bold tint={color.gold} align="left" x={-210} y={146} width={220} />
      <Text lan="handbook_best" size={font.small} tint={color.soft} align="right" x={246} y={146} width={240} />
      {[0, 1, 2, 3].map((i) => (
        <AttrLine name={`_node_attr${i}`} width={244} x={i % 2 ? 126 : -126} y={i < 2 ? 100 : 56} />
      ))}
      <Line width={500} y={22} />
      <List
        name="_skills"
        width={500}
        height={130}
        y={-52}
        space={108}
        horizontal
        settings={{ center: true }}
        cell={<SkillIcon size={80} room={106} />}
      />
      <Row gap={20} y={-172}>
        <TextButton name="_btnProfile" lan="handbook_profile" width={230} />
        <TextButton name="_btnView" lan="handbook_view" width={230} />
      </Row>
      <Row gap={20} y={-242}>
        <TextButton name="_btnTry" lan="handbook_try" width={230} />
        <TextButton name="_btnIntroduction" kind="main" lan="handbook_introduction" width={230} />
      </Row>
    </Frame>
  </Screen>
);
