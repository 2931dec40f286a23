/*
 * Composes the guild boss screen from a large animated boss, a panel with its name, health and
 * skills, a box of fight buttons and a strip of bosses along the bottom. Each part is a small
 * function or constant placed around the centre of the screen, and guildBossPrefab on the root
 * drives the named nodes.
 */
import { Bar, color, Frame, font, IconButton, Image, List, Row, Screen, SkillIcon, Text, TextButton } from '@kit';
import { Skeleton, Widget } from '@/engine';
import { guildBossPrefab } from '@/guild/boss/guildBossPrefab';
import guildBossHurtItemPrefab from './guildBossHurtItemPrefab';

/**
 * The Widget pins the row 20 from the right and 12 from the top, so the buttons keep to the corner
 * at other screen sizes.
 */
const bar = (
  <Row name="bar" gap={10}>
    <Widget right={20} top={12} />
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} />
    <IconButton name="_btnHome" icon="iconHome" width={48} height={48} />
  </Row>
);

/**
 * Name, health bar and skills all start at -374: the bar is 748 wide around 0, and the list is 320
 * wide around -214. The name ends at 46 and the danger label begins at 174, so they cannot
 * collide. The health text comes after the bar in order to be drawn on it.
 */
const Boss = () => (
  <node name="_panel" width={760} height={150} x={70} y={206}>
    <Text name="_labName" lan="" size={font.title} bold align="left" outline={color.deep} x={-374} y={42} width={420} />
    <Text
      name="_labDanger"
      lan=""
      tint={color.bad}
      bold
      align="right"
      outline={color.deep}
      x={374}
      y={42}
      width={200}
    />
    <Bar name="_barHp" width={748} height={20} tint={color.bad} y={6} />
    <Text name="_labHp" size={font.small} bold outline={color.deep} y={6} />
    <List
      name="_skills"
      horizontal
      width={320}
      height={80}
      space={78}
      x={-214}
      y={-52}
      cell={<SkillIcon size={68} />}
    />
  </node>
);

/**
 * _btnSweep and _btnSweep1 have the same place, size and text, and the second is a faded twin at
 * opacity 120. Move or resize them together, or the button will seem to jump when one replaces the
 * other.
 */
const Fight = () => (
  <Frame name="_fight" width={268} height={330} x={490} y={-28}>
    <node name="_supportBadge" width={240} height={44} y={136}>
      <Image path="mainScene/img/city/pve" width={40} height={40} x={-98} />
      <Text name="_labSupport" bold tint={color.good} align="left" x={-70} width={70} />
      <Text name="_labSupportTime" lan="" size={font.small} align="right" x={112} width={108} />
    </node>
    <TextButton name="_support" lan="guildBoss_support" width={220} y={78} />
    <Text name="_labTries" lan="" size={font.small} tint={color.soft} y={22} width={244} />
    <TextButton name="_btnChallenge" lan="guildBoss_challenge" kind="main" width={220} height={64} y={-32} />
    <TextButton name="_btnSweep" lan="guildBoss_sweep" width={220} y={-102} />
    <TextButton name="_btnSweep1" lan="guildBoss_sweep" width={220} y={-102} opacity={120} />
  </Frame>
);

/**
 * The skeleton comes first so that panels and buttons lie over it. _ranks is an empty holder of
 * 300 by 452, the same size as the frame in guildBossRankPrefab. In the strip, cells 96 wide at a
 * spacing of 100 let twelve fit into 1210.
 */
export default (
  <Screen title="4_guild141" background="public/img/bg/guildBoss" bar={bar} is={guildBossPrefab}>
    <node name="_boss" x={60} y={-190}>
      <Skeleton />
    </node>
    <node name="_ranks" width={300} height={452} x={-474} y={42} />
    <Boss />
    <Fight />
    <TextButton name="_btnVideo" lan="guildBoss_video" size={font.small} width={130} height={44} x={278} y={-202} />
    <Frame name="_strip" look="row" width={1240} height={124} y={-290}>
      <List name="_bosses" horizontal width={1210} height={112} space={100} cell={guildBossHurtItemPrefab} />
    </Frame>
  </Screen>
);
