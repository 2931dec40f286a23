/*
 * Builds the commander screen as two halves: the ring with its items on the left, and a panel with
 * level, details, cost and learn button on the right. `SLOTS` gives each item its place and its
 * number, `_item0` onwards, while the hidden `_copy0` to `_copy2` wait in a node placed before the
 * items. Ring, copies and items share one layer scaled to 0.92, so `CENTER` and the slots must
 * stay in the same coordinates. `_maxTip` starts hidden in the area that the cost strip and learn
 * button take up. `_maskBtn` comes last and spans the full 1280 by 620, so switching it on blocks
 * presses on everything before it.
 */
import { AmountStrip, Bar, color, Frame, font, Image, List, Text, TextButton } from '@kit';
import { BlockInput, type NodeProps, type Piece } from '@/engine';
import { commanderPrefab } from '@/fleet/commander/wheel/commanderPrefab';
import { CENTER, SLOTS } from '@/fleet/commander/wheel/wheel';
import { Detail } from './commanderDetail';
import { WheelItem } from './commanderItemPrefab';

/** As many as can leave the wheel in one turn. */
const COPIES = [0, 1, 2];

/** The commanders on their wheel, and the selected one with his next step. */
export const Wheel = ({ name = 'commanderPrefab', ...props }: NodeProps): Piece => (
  <node width={1280} height={620} y={-36} {...props} name={name} is={commanderPrefab}>
    <node name="_itemLayer" width={400} height={620} x={-170} scaleX={0.92} scaleY={0.92}>
      <Image
        name="_circlePoint"
        path="kit/ring"
        tint={{ ...color.line, a: 120 }}
        {...CENTER}
        width={692}
        height={692}
      />
      <node name="_copies">
        {COPIES.map((i) => (
          <WheelItem name={`_copy${i}`} active={false} />
        ))}
      </node>
      {SLOTS.map((slot, i) => (
        <WheelItem name={`_item${i}`} {...slot} />
      ))}
    </node>
    <Frame width={620} height={560} x={306} y={4}>
      <Text name="_commanderName" lan="" size={font.title} bold align="left" x={-284} y={238} width={300} />
      <Text name="_commanderLev" size={font.head} bold tint={color.gold} align="right" x={284} y={238} width={150} />
      <Bar name="_progressBar" width={568} height={16} y={200}>
        <Text name="_levelPersent" size={font.tiny} bold outline={color.deep} />
      </Bar>
      <List
        name="_detailLayer"
        width={580}
        height={190}
        y={66}
        columns={2}
        space={45}
        cell={<Detail named grows width={282} />}
      />
      <TextButton
        name="_btnAttributeDetail"
        lan="command_attributes"
        size={font.small}
        width={180}
        height={46}
        x={-190}
        y={-70}
      />
      <TextButton name="_resetBtn" lan="command_reset" size={font.small} width={130} height={46} x={216} y={-70} />
      <Text name="_maxTip" lan="command_complete" size={font.head} tint={color.soft} y={-180} active={false} />
      <node name="_sdudyBg1" width={580} height={140} y={-190}>
        <AmountStrip name="_scrollviewCost1" width={400} y={40} />
        <TextButton name="_btnStudy1" lan="command_learn" kind="main" width={240} y={-26}>
          <Image name="_redNode1" path="kit/dot" width={24} height={24} x={114} y={24} />
        </TextButton>
      </node>
    </Frame>
    <node name="_maskBtn" width={1280} height={620} active={false}>
      <BlockInput />
    </node>
  </node>
);

/**
 * Size and y are set before the props are spread, so a caller may override them; `knowledgePrefab`
 * changes the name alone and keeps the rest.
 */
export default <Wheel />;
