/*
 * Builds the panel for using an item. The part for its root comes in as a prop, so the same tree
 * serves itemUse here and itemUseSelect in its own prefab. The backdrop stands first, then the
 * side view, then the main window, so each is drawn over the one before. The window has a
 * BlockInput of its own, which keeps a tap inside it from reaching _mask behind.
 */
import {
  Backdrop,
  CountPicker,
  color,
  Fill,
  Frame,
  font,
  IconButton,
  ItemIcon,
  List,
  Row,
  Text,
  TextButton,
} from '@kit';
import { bagDrop } from '@/bag/bagDrop';
import { itemUse } from '@/bag/itemUse';
import { BlockInput, Layout, type Parts, type Piece } from '@/engine';
import { PaidOnce } from '@/ui/screens/PaidOnce';
import { ItemHead } from '../../../public/prefabs/itemInfo/itemInfo';
import itemInfoRight from '../../../public/prefabs/itemInfo/itemInfoRight';

/**
 * Step of the list grid. Five of them make 480, the width of the texts above the list; autoMaxSize
 * is 1.6 steps, 153.6, so it ends within the second row.
 */
const CELL = 96;
const COLUMNS = 5;

/**
 * The icon is 88 wide in a step of 96, which leaves 8 between neighbours. The _select frame takes
 * the full 96, so it stands out 4 on every side; it starts hidden.
 */
const drop = (
  <node name="bagDrop" width={CELL - 8} height={CELL - 8} is={bagDrop}>
    <ItemIcon size={CELL - 8} />
    <Frame name="_select" look="select" tint={color.accent} width={CELL} height={CELL} active={false} />
  </node>
);

interface UsePanelProps {
  is: Parts;
  /** The text keys above what it gives, and of the button. */
  gives?: string;
  use?: string;
}

/** An item to use, with what it gives; beside it stands what is told of a thing that it gives. */
export const UsePanel = ({ is, gives = 'itemInfo_gives', use = '1_carrier_10020' }: UsePanelProps): Piece => (
  <node width={1280} height={720} is={is}>
    <Fill />
    <PaidOnce />
    <Backdrop name="_mask">
      <BlockInput />
    </Backdrop>
    <node name="right" x={370} scaleX={0.9} scaleY={0.9}>
      {itemInfoRight}
    </node>
    <Frame name="_main" look="window" width={560}>
      <BlockInput />
      <Layout type="vertical" paddingTop={20} paddingBottom={32} spacingY={16} />
      <node width={520} height={140}>
        <ItemHead room={314} />
        <IconButton name="_btnClose" icon="iconClose" width={46} height={46} x={229} y={39} />
      </node>
      <Text name="_labDesc" lan="" size={font.small} align="left" anchorX={0.5} width={480} overflow="resizeHeight" />
      <Text name="_labHolds" lan={gives} size={font.small} tint={color.accent} align="left" anchorX={0.5} width={480} />
      <List
        name="_drops"
        width={CELL * COLUMNS}
        height={CELL}
        space={CELL}
        columns={COLUMNS}
        settings={{ autoSize: true, autoMaxSize: CELL * 1.6 }}
        cell={drop}
      />
      <CountPicker />
      <Row gap={32}>
        <Layout type="horizontal" spacingX={32} />
        <TextButton name="_btnGet" lan="itemInfo_ways" width={200} />
        <TextButton name="_btnUse" lan={use} width={200} kind="main" />
      </Row>
    </Frame>
  </node>
);

/**
 * Leaves out gives and use, so the default text keys apply.
 */
export default <UsePanel is={itemUse} />;
