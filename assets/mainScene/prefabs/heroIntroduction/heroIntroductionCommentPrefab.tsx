/*
 * Lays out the board of comments on a unit: a list of posts, a notice for an empty board, a button
 * for writing, and a hidden layer with the writing window. The layer comes last, so once it is
 * activated it covers the whole page.
 */
import { Backdrop, Frame, font, Input, List, Text, TextButton } from '@kit';
import { BlockInput } from '@/engine';
import {
  heroIntroductionCommentItemPrefab,
  heroIntroductionCommentPrefab,
} from '@/social/introduction/heroIntroductionCommentPrefab';
import { PAGE, Page } from './page';
import { Nothing, PostHead } from './post';

const ROW = { width: 724, height: 96 };

/**
 * Used as the list's cell. Rows are 96 high and the list steps by 104, which leaves a gap of 8.
 */
const comment = (
  <Frame name="heroIntroductionCommentItemPrefab" look="row" {...ROW} is={heroIntroductionCommentItemPrefab}>
    <PostHead y={24} />
    <Text name="_content" size={font.small} align="left" x={-350} y={-20} width={700} height={44} />
  </Frame>
);

/**
 * Input is blocked twice in the layer: on the backdrop, so that touches do not reach the list
 * below, and on the window, so that a touch beside its buttons does not fall through to the
 * backdrop.
 */
export default (
  <Page is={heroIntroductionCommentPrefab}>
    <List name="_scrollview" width={732} height={456} y={40} space={104} cell={comment} />
    <Nothing />
    <TextButton name="_btnWrite" kind="main" lan="heroIntroduction_write" width={200} height={52} y={-236} />
    <node name="_commenttLayer" {...PAGE} active={false}>
      <Backdrop name="_mask2" {...PAGE}>
        <BlockInput />
      </Backdrop>
      <Frame look="window" width={620} height={330}>
        <BlockInput />
        <Text lan="heroIntroduction_write" size={font.head} bold y={130} width={400} />
        <Input
          name="_noticeEditbox"
          hint="heroIntroduction_hint"
          maxLength={120}
          multiline
          width={560}
          height={140}
          y={24}
        />
        <TextButton name="_btnCancel" lan="3_common1" x={-110} y={-110} />
        <TextButton name="_btnSubmit" kind="main" lan="3_common2" x={110} y={-110} />
      </Frame>
    </node>
  </Page>
);
