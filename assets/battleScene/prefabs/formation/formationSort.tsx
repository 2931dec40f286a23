/*
 * Builds a screen that is one scrolling list, whose rows each show a saved queue with its label
 * and an up button.
 */
import { Frame, font, HomeButton, List, SavedQueue, Screen, Text, TextButton } from '@kit';
import { formationSort } from '@/formation/saved/formationSort';
import { formationSortItem } from '@/formation/saved/formationSortItem';

const Queue = (
  <Frame name="formationSortItem" look="row" width={900} height={196} is={formationSortItem}>
    <Text name="_labQueue" lan="" size={font.head} bold align="left" x={-420} width={180} />
    <SavedQueue />
    <TextButton name="_btnUp" lan="formation_up" width={140} x={340} />
  </Frame>
);

/**
 * `space` is the row height plus the gap, 196 + 10 = 206, so it has to change together with the
 * height of `Queue`.
 */
export default (
  <Screen title="" is={formationSort} bar={<HomeButton />}>
    <List name="_scrollview" width={920} height={630} y={-40} space={206} cell={Queue} />
  </Screen>
);
