/*
 * A dialog with five reward cards in a row and one button beneath that serves them all. The cards
 * have no buttons of their own.
 */
import { Claimed, color, Dialog, Frame, font, ItemIcon, Row, Text, TextButton } from '@kit';
import { chapterFirstRewardPrefab } from '@/mainline/screens/chapterFirstRewardPrefab';
import { chapterFirstRewardPrefabItem } from '@/mainline/screens/chapterFirstRewardPrefabItem';

/**
 * Both the card count and the suffix of each node name, from 0 to 4.
 */
const PLACES = [0, 1, 2, 3, 4];

/**
 * Five cards of 140 with four gaps of 14 take 756 of the 820 width.
 */
export default (
  <Dialog title="chapter_reward_title" width={820} height={400} is={chapterFirstRewardPrefab}>
    <Row gap={14} y={20}>
      {PLACES.map((place) => (
        <Frame
          name={`_chapterFirstRewardPrefabItem${place}`}
          look="row"
          width={140}
          height={176}
          is={chapterFirstRewardPrefabItem}
        >
          <ItemIcon size={92} y={20} />
          <Claimed name="_isGot" y={20} />
          <Text name="_txtChapter" size={font.small} tint={color.accent} y={-58} width={126} />
        </Frame>
      ))}
    </Row>
    <TextButton name="_btnGet" label="_txtLabel" kind="main" width={220} y={-138} />
  </Dialog>
);
