import { Mask, type NodeProps, nodesOf, type Piece, part, ref, ScrollView, type Settings } from '@/engine';
import { ScrollViewE } from '@/ui/list/ScrollViewE';
import { Fill } from './frames';

interface ListProps extends NodeProps {
  /** One row. */
  cell: Piece;
  /** The length of a line, with the gap to the next one. */
  space: number;
  /** Cells side by side in one line. */
  columns?: number;
  horizontal?: boolean;
  /** What else the list can be told. */
  settings?: Settings<ScrollViewE>;
}

/**
 * A list, or with `columns` a grid, that makes only the rows in sight.
 *
 *     <List name="_list" width={600} height={420} space={72} cell={<Frame is={friendItem} …>…</Frame>} />
 *     this.$ui._list.$ScrollViewE.setScrollviewDatas(friends);
 */
export const List = ({
  cell,
  space,
  columns = 1,
  horizontal = false,
  settings,
  children,
  ...props
}: ListProps): Piece => {
  const size = { width: props.width, height: props.height };
  const names = { view: `view${props.name}`, content: `content${props.name}` };
  return (
    <node {...props}>
      <ScrollView horizontal={horizontal} vertical={!horizontal} view={ref(names.view)} content={ref(names.content)} />
      {part(ScrollViewE, { itemPrefab: nodesOf(cell)[0], itemSpace: space, itemCellCount: columns, ...settings })}
      {children}
      <node name={names.view} {...size}>
        <Fill />
        <Mask />
        <node name={names.content} {...size} />
      </node>
    </node>
  );
};
