/*
 * Announces a duel in a dialog: two player cards with a VS between them, the schedule above, and a
 * time text and a watch button below. One function builds both cards and puts the place number
 * into the node names, so that the two sets stay apart under the one component `pvpDuelTip`.
 */
import { color, Dialog, Frame, font, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { pvpDuelTip } from '@/modes/duel/duelTips';

/**
 * The cards stand at x = -190 and 190 and are 240 wide, so each ends 70 from the centre, which
 * leaves 140 for the VS.
 */
const Player = ({ place }: { place: 1 | 2 }): Piece => (
  <Frame name={`_nodeUser${place}`} look="row" width={240} height={290} x={place === 1 ? -190 : 190} y={10}>
    <node name={`_bust${place}`} width={150} height={150} y={56}>
      <Sprite />
    </node>
    <Text name={`_labLevel${place}`} size={font.tiny} align="left" x={-108} y={126} width={80} />
    <Text name={`_labNick${place}`} bold y={-38} width={220} />
    <Text name={`_labServer${place}`} lan="" size={font.tiny} tint={color.soft} y={-64} width={220} />
    <Text name={`_labDan${place}`} lan="" size={font.small} y={-90} width={220} />
    <Text name={`_labCombat${place}`} size={font.small} tint={color.gold} y={-118} width={220} />
  </Frame>
);

/**
 * `_labTime` and `_btnGo` share the spot at y = -200, so they cover each other while both are
 * active.
 */
export default (
  <Dialog title="5_pvpDuel2" width={720} height={520} is={pvpDuelTip}>
    <Text name="_labSchedule" lan="" bold tint={color.gold} y={176} width={500} />
    <Player place={1} />
    <Player place={2} />
    <Text text="VS" size={40} bold tint={color.soft} y={10} />
    <Text name="_labTime" lan="" y={-200} width={600} />
    <TextButton name="_btnGo" lan="duel_watch" kind="main" width={220} y={-200} />
  </Dialog>
);
