/*
 * A dialog of rewards for time online: the time so far and the wait for the next at the top, the
 * cards in a row, and one button for claiming.
 */
import { Bar, color, Dialog, font, List, Text, TextButton } from '@kit';
import { onlineRewardPrefab } from '@/mainline/screens/onlineRewardPrefab';
import cell, { CARD } from './onlineRewardPrefabItem';

/**
 * Seven cards with their gaps: (124 + 10) * 7 = 938, which fits the 1030 of the dialog.
 */
const WIDTH = (CARD.width + 10) * 7;

/**
 * The top texts start from half of WIDTH, 469 to either side, to line up with the list.
 */
export default (
  <Dialog title="online_title" width={1030} height={480} is={onlineRewardPrefab}>
    <Text name="_txtOnlineTime" size={font.small} tint={color.soft} align="left" x={-WIDTH / 2} y={142} width={300} />
    <node name="_next" x={WIDTH / 2} y={142}>
      <Text lan="online_next" size={font.small} tint={color.soft} align="right" x={-100} width={220} />
      <Text name="_txtNextTime" size={font.body} bold tint={color.accent} align="right" />
      <Bar name="_progressBar" width={240} height={8} x={-120} y={-24} />
    </node>
    <List name="_scrollView" horizontal width={WIDTH} height={CARD.height} y={14} space={CARD.width + 10} cell={cell} />
    <TextButton name="_btnGet" lan="1_chapter_reward_6" kind="main" width={220} y={-164} />
  </Dialog>
);
