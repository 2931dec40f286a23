/*
 * Lays out a dialog with three helper places, the rewards for them and a claim button.
 */
import { color, Dialog, Frame, font, Head, IconButton, ItemIcon, List, Text, TextButton } from '@kit';
import {
  waveChallengeHeadItemPrefab,
  waveChallengeHelpPrefab,
} from '@/modes/challenge/activity/waveChallengeHelpPrefab';

/**
 * The index gives each helper its name and place: 0, 1 and 2 stand at x -214, 0 and 214. In each
 * one the head shares its spot with the add button, and the name with the nobody label. The claim
 * button and its two labels also share a spot at y -206, so one of the three should show at a
 * time.
 */
export default (
  <Dialog title="wave_help" width={720} height={540} is={waveChallengeHelpPrefab}>
    <Text name="_labHelpers" lan="" bold tint={color.gold} y={180} width={500} />
    {[0, 1, 2].map((index) => (
      <Frame
        name={`_helper${index}`}
        look="row"
        width={200}
        height={170}
        x={(index - 1) * 214}
        y={70}
        is={waveChallengeHeadItemPrefab}
      >
        <Head y={18} />
        <IconButton name="_btnAdd" icon="iconPlus" width={72} height={72} y={18} />
        <Text name="_labName" size={font.small} bold y={-60} width={184} />
        <Text name="_labNobody" lan="wave_nobody" size={font.small} tint={color.soft} y={-60} width={184} />
      </Frame>
    ))}
    <Text name="_labNeeded" lan="" size={font.small} y={-46} width={600} />
    <List
      name="_rewards"
      horizontal
      width={184}
      height={90}
      space={92}
      y={-110}
      cell={<ItemIcon name="itemIconPrefab" size={80} />}
    />
    <TextButton name="_btnReceive" lan="activity_claim" kind="main" width={200} y={-206} />
    <Text name="_received" lan="activity_claimed" tint={color.good} y={-206} width={200} />
    <Text name="_ahead" lan="activity_ahead" tint={color.soft} y={-206} width={200} />
  </Dialog>
);
