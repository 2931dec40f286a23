/*
 * Lays out a dialog for sending units on a task. The left column shows the task with its chosen
 * unit, two conditions and the rewards; beside it stand a list of filters and a five-column list
 * of units to pick from. TaskUnit is used both for the chosen unit and for the list cells, so a
 * change to it shows in both places.
 */
import { color, Dialog, Frame, font, ItemIcon, List, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { militaryCollegeDetailsConditionPrefab } from '@/fleet/academy/errands/militaryCollegeDetailsConditionPrefab';
import { militaryCollegeDetailsLeftItemPrefab } from '@/fleet/academy/errands/militaryCollegeDetailsLeftItemPrefab';
import { militaryCollegeDetailsPrefab } from '@/fleet/academy/errands/militaryCollegeDetailsPrefab';
import { TaskUnit } from './militaryCollegeTaskPrefab';

/**
 * Two of these stand at -72 and 72, which leaves 144 - 130 = 14 between them.
 */
const NEED = { width: 130, height: 96 };
/**
 * The filter list steps by 66, so 58 high cells keep a gap of 8.
 */
const FILTER = { width: 150, height: 58 };

/**
 * Background and icon sprites have no picture here. Both uses carry the same component on their
 * own node, so each one can be filled separately.
 */
const Need = ({ name, x }: { name: string; x: number }): Piece => (
  <node name={name} {...NEED} x={x} y={-4} is={militaryCollegeDetailsConditionPrefab}>
    <node name="_needBg" {...NEED}>
      <Sprite />
    </node>
    <node name="_needIcon" width={46} height={46} y={14}>
      <Sprite />
    </node>
    <Text name="_needText" size={font.small} bold y={-28} width={110} />
  </node>
);

/**
 * _on lies over _off at the same size and place, so switching _on is enough to change the look.
 */
const filter = (
  <node name="militaryCollegeDetailsLeftItemPrefab" {...FILTER} is={militaryCollegeDetailsLeftItemPrefab}>
    <Frame name="_off" look="row" {...FILTER} />
    <Frame name="_on" look="tabSide" border={[6, 0, 0, 0]} {...FILTER} />
    <node name="_raceIcon" width={36} height={36} x={-46}>
      <Sprite />
    </node>
    <Text name="_raceName" lan="" size={font.small} align="left" x={-20} width={90} />
  </node>
);

/**
 * Common to the three bottom buttons, which add their own x in steps of 204 and so stand 24 apart.
 */
const button = { width: 180, y: -268 };

/**
 * The field frame at y 146 has no name and serves as the backing of _unit, which is centred on the
 * same point; move them together.
 */
export default (
  <Dialog title="academy_send" width={1120} height={650} is={militaryCollegeDetailsPrefab}>
    <Frame look="row" width={330} height={530} x={-376} y={-30}>
      <node name="_quality" width={8} height={34} x={-146} y={234}>
        <Sprite />
      </node>
      <Text name="_taskName" lan="" size={font.head} bold align="left" x={-132} y={234} width={280} />
      <Frame look="field" width={88} height={88} y={146} />
      <TaskUnit name="_unit" y={146} />
      <Text lan="academy_needs" size={font.small} tint={color.soft} y={70} width={300} />
      <Need name="_condition1" x={-72} />
      <Need name="_condition2" x={72} />
      <Text lan="academy_rewards" size={font.small} tint={color.soft} y={-90} width={300} />
      <List
        name="_rewards"
        horizontal
        settings={{ center: true }}
        width={290}
        height={90}
        space={90}
        y={-150}
        cell={<ItemIcon name="itemIconPrefab" size={82} />}
      />
    </Frame>
    <List name="_filters" width={FILTER.width} height={460} space={66} x={-124} y={6} cell={filter} />
    <List
      name="_units"
      width={550}
      height={460}
      space={104}
      columns={5}
      x={244}
      y={6}
      cell={<TaskUnit name="militaryCollegeTaskItemsPrefab" />}
    />
    <TextButton name="_btn_cancel" lan="3_common1" {...button} x={-60} />
    <TextButton name="_btn_autoAdd" lan="academy_auto" {...button} x={144} />
    <TextButton name="_btn_dispatch" lan="academy_dispatch" kind="main" {...button} x={348} />
  </Dialog>
);
