/*
 * Lists descriptions with a number each in a dialog that has a single button at the foot. The
 * dialog is built with closable off, so that button is the way out it offers.
 */
import { Dialog, Frame, List, Text, TextButton } from '@kit';
import { friendHelpCountItemPrefab, friendHelpCountPrefab } from '@/social/friendHelp/friendHelpCountPrefab';

/**
 * At 46 high with a step of 54, eight rows fill the list's height of 432 exactly.
 */
const Row = (
  <Frame name="friendHelpCountItemPrefab" look="row" width={520} height={46} is={friendHelpCountItemPrefab}>
    <Text name="_desc" lan="" align="left" x={-240} width={340} />
    <Text name="_num" bold align="right" x={240} width={120} />
  </Frame>
);

export default (
  <Dialog title="friendHelp_counts" width={600} height={620} closable={false} is={friendHelpCountPrefab}>
    <List name="_scrollview" width={520} height={432} space={54} y={10} cell={Row} />
    <TextButton name="_btn" lan="3_common2" kind="main" width={200} y={-256} />
  </Dialog>
);
