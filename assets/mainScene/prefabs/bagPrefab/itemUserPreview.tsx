/*
 * Builds a dialog that stacks an item's info, a caption and a list of icons in one column. The
 * tree takes its part as a prop, and the default export puts itemUserPreview on it.
 */
import { color, Dialog, font, ItemIcon, List, Text } from '@kit';
import { itemUserPreview } from '@/bag/itemUserPreview';
import { Layout, type Parts, type Piece } from '@/engine';
import { ItemInfo } from '../../../public/prefabs/itemInfo/itemInfo';

/**
 * Width of caption and list; it holds the five columns of 96 exactly.
 */
const WIDTH = 480;
/**
 * Step of the list; an icon of 86 leaves 10 between neighbours, and autoMaxSize is two full rows,
 * 192.
 */
const CELL = 96;

/** An item with what its use gives. */
export const UsePreview = ({ is }: { is: Parts }): Piece => (
  <Dialog is={is} width={560} closable={false}>
    <Layout type="vertical" paddingTop={20} paddingBottom={24} spacingY={12} />
    <ItemInfo />
    <Text name="_labGives" size={font.small} tint={color.accent} align="left" anchorX={0.5} width={WIDTH} />
    <List
      name="_gives"
      width={WIDTH}
      height={CELL}
      space={CELL}
      columns={5}
      settings={{ autoSize: true, autoMaxSize: CELL * 2 }}
      cell={<ItemIcon name="itemIconPrefab" size={86} />}
    />
  </Dialog>
);

export default <UsePreview is={itemUserPreview} />;
