/*
 * Builds the heirs dialog with two tabs and a layer for each: one slot for the successor side, a
 * horizontal list of slots for the other. Both layers have the same size and place, so they
 * overlap while both are active.
 */
import { color, Dialog, Frame, font, Head, IconButton, List, Text } from '@kit';
import { type NodeProps, type Piece, picture, Sprite } from '@/engine';
import { meritoriousPeopleUpItemPrefab } from '@/fleet/merit/inherit/meritoriousPeopleUpItemPrefab';
import { meritoriousPeopleUpPrefab } from '@/fleet/merit/inherit/meritoriousPeopleUpPrefab';

/**
 * The list steps by 200 + 16 = 216, so three slots take 632 of its 680.
 */
const SLOT = { width: 200, height: 230 };

/**
 * The plus button and the head share the same centre. The component is the same for the single
 * slot and for the list's cells.
 */
const Slot = ({ name, ...props }: NodeProps): Piece => (
  <Frame name={name} look="row" {...props} {...SLOT} is={meritoriousPeopleUpItemPrefab}>
    <IconButton name="_head" icon="iconPlus" width={110} height={110} y={24} />
    <Head y={24} scaleX={1.2} scaleY={1.2} />
    <Text name="_nickName" bold y={-76} width={180} />
  </Frame>
);

/**
 * Two backgrounds of equal size lie under the label, and switching between them changes the tab's
 * look without moving anything.
 */
const TabButton = ({ name, lan, x }: { name: string; lan: string; x: number }): Piece => (
  <node name={name} width={190} height={54} x={x} y={160}>
    <node name="common_page_unsel" width={190} height={54}>
      <Sprite spriteFrame={picture('kit/buttonPlain')} type="sliced" border={16} />
    </node>
    <node name="common_page_green" width={190} height={54}>
      <Sprite spriteFrame={picture('kit/tab')} type="sliced" border={[0, 0, 0, 4]} />
    </node>
    <Text name="lab" lan={lan} bold width={170} />
  </node>
);

export default (
  <Dialog title="merit_heirs" width={760} height={520} is={meritoriousPeopleUpPrefab}>
    <TabButton name="_successor" lan="merit_sideInherit" x={-104} />
    <TabButton name="_inheritor" lan="merit_sideHeirs" x={104} />
    <node name="_successorLayer" width={700} height={SLOT.height}>
      <Slot name="_meritoriousPeopleUpItemPrefab" />
    </node>
    <node name="_inheritorLayer" width={700} height={SLOT.height}>
      <List
        name="_scrollvew"
        width={680}
        height={SLOT.height}
        space={SLOT.width + 16}
        horizontal
        settings={{ center: true }}
        cell={<Slot name="meritoriousPeopleUpItemPrefab" />}
      />
    </node>
    <Text name="_successorDesc" lan="merit_inheritHint" size={font.small} tint={color.soft} y={-180} width={680} />
  </Dialog>
);
