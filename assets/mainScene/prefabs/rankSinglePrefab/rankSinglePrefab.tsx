/*
 * Lays out a ranking screen with the player's panel on the left and podium and list on the right.
 * rankSinglePrefab takes rows, bands, own rank and texts through setData. The score's name is one
 * of those texts, so podium, rows and panel each have a _labScoreName node for it. Podium and list
 * share the centre x 94, with places two and three 263 to either side.
 */
import { color, Frame, font, Head, HelpAndHome, List, Podium, RANK_ROW, RankRow, Screen, Text, TextButton } from '@kit';
import { Layout } from '@/engine';
import { rankSingle123, rankSinglePrefab, rankSinglePrefabItem } from '@/rankings/rankSinglePrefab';

const { width, space } = RANK_ROW;
const NAME = 130;

/**
 * The horizontal layout keeps name and score 8 apart whatever their widths, which fixed positions
 * could not.
 */
const Place = ({ rank, x, y }: { rank: number; x: number; y: number }) => (
  <Podium name={`_rankSingle123_${rank}`} rank={rank} is={rankSingle123} x={x} y={y}>
    <node y={-62}>
      <Layout type="horizontal" spacingX={8} />
      <Text name="_labScoreName" lan="" size={font.tiny} tint={color.soft} />
      <Text name="_labScore" lan="" size={font.small} tint={color.gold} />
    </node>
  </Podium>
);

/**
 * The score's name ends 160 before the right edge of the row, leaving that stretch to RankRow.
 */
const Row = (
  <RankRow name="rankSinglePrefabItem" is={rankSinglePrefabItem}>
    <Text
      name="_labScoreName"
      lan=""
      size={font.tiny}
      tint={color.soft}
      align="right"
      x={width / 2 - 160}
      width={NAME}
    />
  </RankRow>
);

/**
 * Captions start at -112 and values end at 112, each 110 wide, so 4 units stay between them.
 */
const Own = (
  <Frame width={264} height={560} x={-480} y={-40}>
    <Head y={200} />
    <Text name="_labName" bold y={128} width={240} />
    <Text name="_labServer" lan="" size={font.tiny} tint={color.soft} y={102} width={240} />
    <Text lan="rank_own" size={font.small} tint={color.soft} align="left" x={-112} y={54} width={110} />
    <Text name="_labMyRank" lan="" size={font.small} bold align="right" x={112} y={54} width={110} />
    <Text name="_labScoreName" lan="" size={font.small} tint={color.soft} align="left" x={-112} y={20} width={110} />
    <Text name="_myScore" lan="" size={font.small} bold tint={color.gold} align="right" x={112} y={20} width={110} />
    <Text
      name="_tip"
      lan=""
      size={font.tiny}
      tint={color.soft}
      y={-60}
      width={236}
      height={90}
      overflow="resizeHeight"
    />
    <TextButton name="_btn_reward" lan="rank_rewards" kind="main" width={210} y={-232} />
  </Frame>
);

export default (
  <Screen title="rank_title" background="public/img/bg/deck" bar={<HelpAndHome />} is={rankSinglePrefab}>
    {Own}
    <Place rank={2} x={-169} y={160} />
    <Place rank={1} x={94} y={170} />
    <Place rank={3} x={357} y={160} />
    <List name="_scrollview" width={width} height={384} space={space} x={94} y={-132} cell={Row} />
  </Screen>
);
