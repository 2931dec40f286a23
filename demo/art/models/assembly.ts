import type { NodeData } from '@/engine/prefab/data';
import { design } from '../mecha/design';
import { gltf, type Part } from './gltf';
import { mechaParts, SCALE } from './mecha';
import type { Vec } from './solid';

/*
 * Units in pieces that players put together: `20401_part2` is one of them, `20401_2dpos_part2` the stand that holds it
 * in the layout, and `20401_shape` a see-through unit that has every piece in its place under the piece's name.
 */

/** What each piece begins with; all that hangs on it belongs to it, but for other pieces. */
const PIECES = ['body', 'head', 'armLeft', 'armRight', 'legLeft', 'legRight'];
/** Layout units that a piece on its stand fills. */
const ON_STAND = 92;

interface Piece {
  parts: readonly Part[];
  /** Its middle, in the space of the unit. */
  middle: Vec;
  /** The middle as seen from where it begins. */
  inner: Vec;
  size: number;
}

const add = (a: Vec, b: Vec): Vec => [a[0] + b[0], a[1] + b[1], a[2] + b[2]];
const times = (a: Vec, by: number): Vec => [a[0] * by, a[1] * by, a[2] * by];

function pieceOf(id: string, number: number): Piece {
  const all = new Map(mechaParts(id).map((part) => [part.name, part]));
  const first = PIECES[number - 1];
  const wayTo = (name: string, from?: string): Vec => {
    const { parent, at = [0, 0, 0] } = all.get(name)!;
    return name === from || !parent ? [0, 0, 0] : add(at, wayTo(parent, from));
  };
  const owner = (name: string): string | undefined =>
    PIECES.includes(name) ? name : all.get(name)!.parent && owner(all.get(name)!.parent!);
  const parts = [...all.values()].filter(({ name }) => owner(name) === first);

  const low = [0, 1, 2].map(() => Number.POSITIVE_INFINITY);
  const high = [0, 1, 2].map(() => Number.NEGATIVE_INFINITY);
  for (const { name, body } of parts) {
    const way = wayTo(name, first);
    body?.positions.forEach((value, i) => {
      const place = value + way[i % 3];
      low[i % 3] = Math.min(low[i % 3], place);
      high[i % 3] = Math.max(high[i % 3], place);
    });
  }
  const inner = low.map((value, axis) => (value + high[axis]) / 2) as unknown as Vec;
  const size = Math.max(...low.map((value, axis) => high[axis] - value));
  return { parts, middle: add(wayTo(first), inner), inner, size };
}

/** Its own middle is the piece's place, whatever it hung on. */
function nodesOf({ parts, inner }: Piece, name: string, at: Vec, isGhost = false): Part[] {
  const [first, ...rest] = parts as [Part, ...Part[]];
  const holder = `${name}_parts`;
  return [
    { name, at },
    { name: holder, parent: name, scale: SCALE },
    { ...first, parent: holder, at: times(inner, -1) },
    ...rest,
  ].map((part) => (isGhost && part.body ? { ...part, body: undefined, lamps: undefined, ghost: part.body } : part));
}

export function assemblyModel(name: string): string {
  const [id = '', what = ''] = name.split('_');
  const { light } = design(id).near;
  if (what !== 'shape') return gltf(nodesOf(pieceOf(id, numberOf(name)), 'piece', [0, 0, 0]), {}, light);
  const ghosts = PIECES.flatMap((_, i) => {
    const piece = pieceOf(id, i + 1);
    return nodesOf(piece, `${id}_part${i + 1}`, times(piece.middle, SCALE), true);
  });
  return gltf(ghosts, {}, light);
}

export function assemblyStand(name: string): NodeData {
  const { size } = pieceOf(name.split('_')[0], numberOf(name));
  const scale = ON_STAND / (size * SCALE);
  const stand = { space: true, scaleX: scale, scaleY: scale, scaleZ: scale, rotationX: 12 } as const;
  return { ...stand, children: [{ space: true, name: '_partParent' }] };
}

const numberOf = (name: string): number => Number(/_part(\d+)$/.exec(name)?.[1]);
