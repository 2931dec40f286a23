/*
 * Lays out a training activity with two tabs, one for stages and one for ranking. The stage list
 * and the ranking layer are both 440 high and centred at y -34, so they cover each other and just
 * one can be read at a time. The ranking layer holds the top three at the left, and the player's
 * own rank, score, rewards and challenge button at the right.
 */
import {
  ActivityPage,
  color,
  Frame,
  font,
  Image,
  ItemIcon,
  List,
  Row,
  STAGE_ROW,
  StageRow,
  Tab,
  Text,
  TextButton,
  TopThree,
} from '@kit';
import { summerChallengeItem } from '@/activities/festival/panels/training/summerChallengeItem';
import { summerPlotChallenge } from '@/activities/festival/panels/training/summerPlotChallenge';
import { ToggleGroup } from '@/engine';

/**
 * Cell of the horizontal reward list; at 76 wide with a spacing of 84, neighbours stand 8 apart.
 */
const icon = <ItemIcon name="itemIconPrefab" size={76} />;
const stage = <StageRow name="summerChallengeItem" go="training_fight" won="training_won" is={summerChallengeItem} />;

/**
 * Within the rank layer the left frame spans x -460 to -140 and the right one -120 to 460, which
 * leaves a gap of 20 between them.
 */
export default (
  <ActivityPage title="training_title" text="training_text" time="_timeCoutdown" is={summerPlotChallenge}>
    <Row name="_tabs" gap={10} y={230}>
      <ToggleGroup />
      <Tab name="_btn1" lan="training_stages" width={200} />
      <Tab name="_btn2" lan="training_ranking" width={200} />
    </Row>
    <List name="_scrollview" width={STAGE_ROW.width} height={440} y={-34} space={STAGE_ROW.space} cell={stage} />
    <node name="_rankLayer" width={940} height={440} y={-34}>
      <Frame look="row" width={320} height={420} x={-300} />
      <TopThree x={-300} y={100} />
      <TextButton name="_rankDetail" lan="rank_title" size={font.small} width={200} height={46} x={-300} y={-160} />
      <Frame look="row" width={580} height={210} x={170} y={105} />
      <Text lan="rank_own" size={font.small} tint={color.soft} align="left" x={-90} y={176} width={160} />
      <Text name="_rank" lan="" size={font.head} bold align="left" x={90} y={176} width={160} />
      <Text lan="training_score" size={font.small} tint={color.soft} align="left" x={-90} y={134} width={160} />
      <Text name="_myScore" size={font.head} bold tint={color.gold} align="left" x={90} y={134} width={300} />
      <List name="_scrollviewRewords" horizontal width={540} height={84} x={170} y={54} space={84} cell={icon} />
      <Image path="kit/glow" tint={{ ...color.bad, a: 110 }} width={500} height={220} x={170} y={-100} />
      <TextButton name="_challengeBtn" lan="training_challenge" kind="main" width={260} height={66} x={170} y={-92} />
      <Text name="_challengeNum" lan="" size={font.small} x={170} y={-146} width={300} />
    </node>
  </ActivityPage>
);
