/*
 * Lays out the main screen of the matched war. The score of both guilds runs along the top, times,
 * morale and kills stand at the left, and the pages of enemies fill the rest above a row of
 * buttons. The page view starts empty; the component gets the page prefab to fill it with.
 */
import {
  Bar,
  color,
  Frame,
  font,
  GuildBanner,
  HomeButton,
  IconButton,
  List,
  Row,
  Screen,
  Text,
  TextButton,
} from '@kit';
import { Mask, nodesOf, PageView, PageViewIndicator, type Piece, part, picture, ref } from '@/engine';
import { guildWar2NoticetPrefab } from '@/guild/matched/guildWar2NoticetPrefab';
import { guildWar2Prefab } from '@/guild/matched/guildWar2Prefab';
import { Reminder } from '@/player/Reminder';
import guildWar2ItemPrefab, { SIZE } from './guildWar2ItemPrefab';

interface SideProps {
  /**
   * Both the direction of the offsets and the choice of alignment and bar colour.
   */
  side: -1 | 1;
  /**
   * This and the fields below are node names, not contents.
   */
  flag: string;
  name: string;
  hp: string;
  bar: string;
}

/**
 * Multiplying by side mirrors the layout: the banner stands at -450 or 450, and the texts start at
 * -110 or 110 and run outwards. The bar's inner end, 235 - 125 = 110, lines up with them.
 */
const Side = ({ side, flag, name, hp, bar }: SideProps): Piece => {
  const align = side < 0 ? 'right' : 'left';
  return (
    <>
      <GuildBanner name={flag} x={side * 450} scaleX={0.72} scaleY={0.72} />
      <Text name={name} lan="" size={font.head} bold align={align} x={side * 110} y={22} width={280} />
      <Bar name={bar} tint={side < 0 ? color.accent : color.bad} width={250} height={14} x={side * 235} y={-12} />
      <Text name={hp} size={font.small} tint={color.soft} align={align} x={side * 110} y={-34} width={200} />
    </>
  );
};

const Top = (): Piece => (
  <Frame name="_top" width={1010} height={104} y={232}>
    <Side side={-1} flag="_flagOwn" name="_guildName" hp="_allHp" bar="_bar" />
    <Text text="VS" size={font.title} bold tint={color.gold} />
    <Side side={1} flag="_flagEnemy" name="_guildName1" hp="_allHp1" bar="_bar1" />
  </Frame>
);

/**
 * Two lines, each with a small caption at -156 and a larger text at -86.
 */
const Kill = (
  <node name="guildWar2NoticetPrefab" width={320} height={44} is={guildWar2NoticetPrefab}>
    <Text name="_label1" lan="" size={font.tiny} tint={color.accent} align="left" x={-156} y={10} width={60} />
    <Text name="_label2" lan="" size={font.small} align="left" x={-86} y={10} width={160} />
    <Text name="_label3" lan="" size={font.tiny} tint={color.soft} align="left" x={-156} y={-12} width={70} />
    <Text name="_label4" lan="" size={font.small} align="left" x={-86} y={-12} width={160} />
  </node>
);

const Left = (): Piece => (
  <Frame name="_left" width={344} height={400} x={-452} y={-34}>
    <Text name="_seasonTime" lan="" size={font.small} tint={color.soft} y={172} width={310} />
    <Text name="_fiinishTime" lan="" size={font.small} tint={color.gold} y={144} width={310} />
    <Text lan="gvg2_morale" size={font.small} align="left" x={-156} y={108} width={160} />
    <Text name="_buffAdd" size={font.small} bold tint={color.good} align="right" x={156} y={108} width={120} />
    <Text lan="gvg2_kills" size={font.small} tint={color.soft} align="left" x={-156} y={76} width={300} />
    <List name="_scrollviewRecord" width={320} height={240} y={-66} space={50} cell={Kill} />
  </Frame>
);

/**
 * The refs find nodes by name, so renaming pageWindow, pageList or _pageview here means changing
 * the refs too. The mask cuts off the neighbouring pages, and the dots sit at -206, below the
 * window's lower edge at -190.
 */
const Enemies = (): Piece => (
  <node name="_pageview" {...SIZE} x={172} y={-24}>
    <PageView view={ref('pageWindow')} content={ref('pageList')} turnDistance={180} />
    <node name="pageWindow" {...SIZE}>
      <Mask />
      <node name="pageList" {...SIZE} />
    </node>
    <node name="dots" width={200} height={16} y={-206}>
      <PageViewIndicator pageView={ref('_pageview', PageView)} spriteFrame={picture('kit/dot')} dotSize={12} />
    </node>
  </node>
);

/**
 * Handed to the screen's bar. Inside Side the same word means a node name.
 */
const bar = (
  <>
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} widget={{ right: 78, top: 12 }} />
    <HomeButton />
  </>
);

/**
 * The page prefab goes in as its root node, the first that nodesOf gives. Three buttons of 180
 * with gaps of 18 take 576, so the row ends at 588, inside the 1200 of the bottom node.
 */
export default (
  <Screen
    title="guild_war"
    background="public/img/bg/deck"
    bar={bar}
    is={part(guildWar2Prefab, { pagePrefab: nodesOf(guildWar2ItemPrefab)[0] })}
  >
    <Top />
    <Left />
    <Enemies />
    <node name="_bottom" width={1200} height={70} y={-300}>
      <Text name="_btnLabel" lan="" bold tint={color.gold} align="left" x={-600} width={300} />
      <Row gap={18} x={300}>
        <TextButton name="_btnCondition" lan="gvg2_condition" width={180} />
        <TextButton name="_btnRewards" lan="gvg2_rewards" width={180} is={Reminder} />
        <TextButton name="_btnRank" lan="gvg_ranks" width={180} />
      </Row>
    </node>
  </Screen>
);
