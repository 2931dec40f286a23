import { ActivityPage, color, Frame, font, Image, ItemIcon, List, Row, Tab, Text, TextButton, TopThree } from '@kit';
import { summerChallengeItem } from '@/activities/festival/panels/training/summerChallengeItem';
import { summerPlotChallenge } from '@/activities/festival/panels/training/summerPlotChallenge';
import { ToggleGroup } from '@/engine';

const STAGE = { width: 940, height: 104 };
const button = { width: 150, height: 52, x: 376 };
const icon = <ItemIcon name="itemIconPrefab" size={76} />;

const stage = (
  <Frame name="summerChallengeItem" look="row" {...STAGE} is={summerChallengeItem}>
    <Text name="_txt_title" lan="" size={font.body} bold align="left" x={-446} width={300} />
    <List name="_scrollview" horizontal width={340} height={84} x={60} space={84} cell={icon} />
    <TextButton name="_btnGo" lan="training_fight" kind="main" {...button} />
    <Text name="_mask" lan="training_won" size={font.body} tint={color.good} {...button} />
    <node name="_img_Mask" {...STAGE}>
      <Frame look="row" tint={{ ...color.deep, a: 170 }} {...STAGE} />
      <Image path="kit/iconLock" tint={color.soft} width={26} height={26} x={258} />
      <Text name="_txt_unlock" lan="" size={font.small} x={370} width={190} />
    </node>
  </Frame>
);

export default (
  <ActivityPage title="training_title" text="training_text" time="_timeCoutdown" is={summerPlotChallenge}>
    <Row name="_tabs" gap={10} y={230}>
      <ToggleGroup />
      <Tab name="_btn1" lan="training_stages" width={200} />
      <Tab name="_btn2" lan="training_ranking" width={200} />
    </Row>
    <List name="_scrollview" width={STAGE.width} height={440} y={-34} space={114} cell={stage} />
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
