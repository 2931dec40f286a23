/*
 * Shows a list of people in a dialog, each row with head, name, id, state and a button. The
 * heading is a text node of its own, as the dialog gets no title.
 */
import { Dialog, Frame, font, Head, List, Text, TextButton } from '@kit';
import type { Piece } from '@/engine';
import { meritoriousPeopleListItemPrefab } from '@/fleet/merit/inherit/meritoriousPeopleListItemPrefab';
import { meritoriousPeopleListPrefab } from '@/fleet/merit/inherit/meritoriousPeopleListPrefab';

/**
 * Rows step by 100 + 10 = 110, so three whole rows and most of a fourth fit into 420.
 */
const ROW = { width: 700, height: 100 };

/**
 * The button's text is named `_btnInviteLb`, so it can change from row to row.
 */
const row: Piece = (
  <Frame name="meritoriousPeopleListItemPrefab" look="row" {...ROW} is={meritoriousPeopleListItemPrefab}>
    <Head x={-296} scaleX={0.8} scaleY={0.8} />
    <Text name="_txt_name_lb" bold align="left" x={-238} y={18} width={220} />
    <Text name="_txt_gameId" lan="" size={font.small} align="left" x={-238} y={-18} width={220} />
    <Text name="_txt_state_lb" lan="" size={font.small} x={76} width={160} />
    <TextButton name="_btnInvite" label="_btnInviteLb" lan="" kind="main" width={150} height={50} x={256} />
  </Frame>
);

export default (
  <Dialog width={780} height={540} is={meritoriousPeopleListPrefab}>
    <Text name="_title" lan="" size={font.title} bold y={230} width={600} />
    <List name="_scrollvew" width={ROW.width} height={420} space={ROW.height + 10} y={-26} cell={row} />
  </Dialog>
);
