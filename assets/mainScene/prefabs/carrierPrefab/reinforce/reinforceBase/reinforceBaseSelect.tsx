/*
 * Builds the dialog for choosing a robot: a grid of cards on the left, and the skill with the
 * confirm button on the right.
 */
import { color, Dialog, Frame, List, ROBOT_CARD, RobotCard, RobotSkill, Text, TextButton } from '@kit';
import { reinforceBaseSelect } from '@/fleet/reinforce/base/reinforceBaseSelect';
import { reinforceBaseSelectItem } from '@/fleet/reinforce/base/reinforceBaseSelectItem';

/**
 * Row spacing is derived from ROBOT_CARD, so rows stay 8 apart if the card's height changes.
 * _labNone shares the list's centre and so appears in the middle of the empty grid.
 */
export default (
  <Dialog title="reinforce_chooseRobot" width={960} height={580} is={reinforceBaseSelect}>
    <List
      name="_scrollview"
      width={540}
      height={440}
      x={-186}
      y={-36}
      space={ROBOT_CARD.height + 8}
      columns={4}
      cell={<RobotCard name="reinforceBaseSelectItem" is={reinforceBaseSelectItem} />}
    />
    <Text name="_labNone" lan="reinforce_noneFree" tint={color.soft} x={-186} y={-36} />
    <Frame look="panel" width={350} height={440} x={280} y={-36}>
      <RobotSkill width={310} y={190} />
      <TextButton name="_btnConfirm" label="_labConfirm" lan="reinforce_11" kind="main" width={220} y={-172} />
    </Frame>
  </Dialog>
);
