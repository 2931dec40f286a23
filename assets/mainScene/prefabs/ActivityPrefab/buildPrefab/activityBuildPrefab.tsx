/*
 * Shows one build goal with its level, text, reward and progress, between a left and a right arrow
 * that each have a red dot.
 */
import { ActivityPage, Bar, color, Frame, font, IconButton, Image, ItemIcon, Text, TextButton } from '@kit';
import { activityBuildPrefab } from '@/economy/draws/activity/activityBuildPrefab';

/**
 * The offset of 26 puts the dot on the upper right corner of a 60 by 60 arrow button, whose corner
 * is at 30.
 */
const Red = ({ name }: { name: string }) => <Image name={name} path="kit/dot" width={20} height={20} x={26} y={26} />;

/**
 * _go and _isGet both sit at y = -150, so they would overlap if both showed. The button's caption
 * is the child _getLabel, which has no fixed text and can change with the state.
 */
export default (
  <ActivityPage title="activity_limitTimeBuildHero" time="_activityTime" is={activityBuildPrefab}>
    <Frame look="row" width={560} height={400} y={10}>
      <Text name="_level" lan="" size={font.title} bold y={160} width={400} />
      <Text name="_des" lan="" tint={color.soft} y={112} width={500} />
      <ItemIcon size={120} y={18} />
      <Bar name="_progressBar" width={360} height={12} y={-76} />
      <Text name="_persent" size={font.small} y={-100} width={200} />
      <TextButton name="_go" kind="main" width={220} y={-150}>
        <Text name="_getLabel" lan="" bold tint={color.dark} width={200} />
        <Image name="_red" path="kit/dot" width={20} height={20} x={104} y={22} />
      </TextButton>
      <Text name="_isGet" lan="7_activity30" tint={color.good} y={-150} width={220} />
    </Frame>
    <IconButton name="_btnLeft" icon="iconBack" width={60} height={60} x={-350} y={10}>
      <Red name="_leftRed" />
    </IconButton>
    <IconButton name="_btnRight" icon="iconNext" width={60} height={60} x={350} y={10}>
      <Red name="_rightRed" />
    </IconButton>
    <IconButton name="_help" icon="iconHelp" width={44} height={44} x={-450} y={210} />
  </ActivityPage>
);
