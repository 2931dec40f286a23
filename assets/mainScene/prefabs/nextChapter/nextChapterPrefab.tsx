/*
 * Lays out the chapter screen as a horizontal strip of cards.
 */
import { Fill, List, Screen } from '@kit';
import { BlockInput, Widget } from '@/engine';
import { nextChapterPrefab } from '@/mainline/screens/nextChapterPrefab';
import cell, { CARD } from './nextChapterPrefabItem';

/**
 * _touchBlock follows the list and so lies over it; while it is active, the cards get no touches.
 * Cards of 260 are spaced 290 apart, leaving 30 between them.
 */
export default (
  <Screen title="nextChapter_title" background="public/img/bg/space_chapters" is={nextChapterPrefab}>
    <List name="_scrollView" horizontal width={1280} height={500} y={-20} space={CARD.width + 30} cell={cell}>
      <Widget left={0} right={0} />
    </List>
    <node name="_touchBlock" width={1280} height={720}>
      <Fill />
      <BlockInput />
    </node>
  </Screen>
);
