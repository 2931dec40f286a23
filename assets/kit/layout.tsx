import { type NodeData, type NodeProps, nodesOf, type Piece, pieces } from '@/engine';

type Align = 'start' | 'center' | 'end';

interface LineProps extends NodeProps {
  gap?: number;
  /** Where smaller children stand across the line. */
  align?: Align;
}

const DEFAULT_SIZE = 100;
const widthOf = (node: NodeData): number => (node.width ?? DEFAULT_SIZE) * (node.scaleX ?? 1);
const heightOf = (node: NodeData): number => (node.height ?? DEFAULT_SIZE) * (node.scaleY ?? 1);
const shift = (align: Align, room: number): number => (align === 'start' ? 0 : align === 'center' ? room / 2 : room);

/** Puts a node's lower left corner at a point of its parent. */
const placed = (node: NodeData, left: number, bottom: number): NodeData => ({
  ...node,
  x: left + widthOf(node) * (node.anchorX ?? 0.5),
  y: bottom + heightOf(node) * (node.anchorY ?? 0.5),
});

/**
 * Children side by side, placed when the prefab is made; the row is as large as they need, or as wide as told.
 *
 *     <Row gap={16}><TextButton name="_btnNo" … /><TextButton name="_btnYes" … /></Row>
 */
export function Row({ gap = 0, align = 'center', children, ...props }: LineProps): Piece {
  const nodes = nodesOf(children);
  const used = nodes.reduce((sum, node) => sum + widthOf(node), gap * Math.max(0, nodes.length - 1));
  const width = props.width ?? used;
  const height = props.height ?? Math.max(0, ...nodes.map(heightOf));
  let left = -width * (props.anchorX ?? 0.5) + (width - used) / 2;
  const bottom = -height * (props.anchorY ?? 0.5);
  return (
    <node {...props} width={width} height={height}>
      {others(children)}
      {nodes.map((node) => {
        const at = left;
        left += widthOf(node) + gap;
        return placed(node, at, bottom + shift(align, height - heightOf(node)));
      })}
    </node>
  );
}

/** Children from top to bottom, placed like those of a `Row`; they begin at the top. */
export function Column({ gap = 0, align = 'center', children, ...props }: LineProps): Piece {
  const nodes = nodesOf(children);
  const used = nodes.reduce((sum, node) => sum + heightOf(node), gap * Math.max(0, nodes.length - 1));
  const width = props.width ?? Math.max(0, ...nodes.map(widthOf));
  const height = props.height ?? used;
  const left = -width * (props.anchorX ?? 0.5);
  let top = height * (1 - (props.anchorY ?? 0.5));
  return (
    <node {...props} width={width} height={height}>
      {others(children)}
      {nodes.map((node) => {
        top -= heightOf(node);
        const at = top;
        top -= gap;
        return placed(node, left + shift(align, width - widthOf(node)), at);
      })}
    </node>
  );
}

/** Components among the children belong to the row or column itself. */
const others = (children: Piece): Piece => pieces(children).filter((piece) => 'type' in piece);
