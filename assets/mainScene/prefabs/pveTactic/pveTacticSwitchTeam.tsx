/*
 * Lays out a dialog for changing the order of the teams. Each row shows a team's label and up to
 * three columns of units beside an up and a down button, and two buttons below the list close the
 * layout.
 */
import { Dialog, Frame, IconButton, ItemList, List, Text, TextButton } from '@kit';
import { pveTacticSwitchTeam, pveTacticSwitchTeamItem } from '@/modes/pve/tactic/pveTacticSwitchTeam';

/**
 * With the gap of 8 a row takes 108, so three rows need 324 of the list's 330.
 */
const ROW = { width: 620, height: 100 } as const;

/**
 * The up button is the down icon turned over by `scaleY`, as no separate picture is used.
 */
const Queue = (
  <Frame name="pveTacticSwitchTeamItem" look="row" {...ROW} is={pveTacticSwitchTeamItem}>
    <Text name="_labTeam" lan="" bold align="left" x={-286} width={110} />
    <ItemList name="_units" columns={3} lines={1} size={80} x={-20} />
    <IconButton name="_btnUp" icon="iconDown" width={46} height={46} x={204} scaleY={-1} />
    <IconButton name="_btnDown" icon="iconDown" width={46} height={46} x={264} />
  </Frame>
);

export default (
  <Dialog title="tactic_order" width={700} height={520} is={pveTacticSwitchTeam}>
    <List name="_queues" width={ROW.width} height={330} y={16} space={ROW.height + 8} cell={Queue} />
    <TextButton name="_btnL" lan="3_common1" x={-130} y={-206} />
    <TextButton name="_btnR" lan="3_common2" kind="main" x={130} y={-206} />
  </Dialog>
);
