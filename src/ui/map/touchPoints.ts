import { clamp } from 'es-toolkit';
import { type Node, type NodeTouchEvent, type TiledMap, type TouchPoint, type Vec2, view } from '@/engine';

/*
 * Reads touches of large maps: which finger, how far, and what lies beneath it.
 */

/** How far a finger may go and still taps. */
const TAP_DISTANCE = 40;

/** The finger of that index, or the nth, or the first. */
export function getPoint(
  { touches }: NodeTouchEvent,
  index?: number,
  nth = 1,
): [index: number, point: TouchPoint] | null {
  const wanted = index ?? nth - 1;
  const point = touches[wanted];
  return point ? [wanted, point] : null;
}

export function getDiff(event: NodeTouchEvent, index = 0): Vec2 | null {
  const found = getPoint(event, index);
  return found && moved(found[1]);
}

export const getIsMultiTouch = ({ touches }: Fingers): boolean => touches.length > 1;

/** A finger, and all that move something together with it. */
export type Fingers = Pick<NodeTouchEvent, 'touch' | 'touches'>;

/** How far all fingers together have moved with this event, which is about one of them. */
export function getMoveDiff({ touch, touches }: Fingers): Vec2 {
  const { x, y } = moved(touch);
  return { x: x / touches.length, y: y / touches.length };
}

/** Between two fingers, now or before they moved. */
export function getDistance([a, b]: readonly TouchPoint[], before = false): number | null {
  if (!a || !b) return null;
  return before ? pGetDistance(a.previous, b.previous) : pGetDistance(a.location, b.location);
}

export const pGetLength = ({ x, y }: Vec2): number => Math.hypot(x, y);

export const pGetDistance = (a: Vec2, b: Vec2): number => Math.hypot(a.x - b.x, a.y - b.y);

/** From here on a touch is a drag. */
export const isOutLimitDistance = (a: Vec2, b: Vec2): boolean => pGetDistance(a, b) >= TAP_DISTANCE;

/** Lets a node follow the finger; with `holds` the window stays covered, in a parent whose origin is its corner. */
export function normalMove(
  event: Fingers,
  node: Node,
  size: { width: number; height: number },
  scale: number,
  holds = false,
): void {
  const { x, y } = getMoveDiff(event);
  const place = { x: node.x + x, y: node.y + y };
  if (holds) {
    const half = { x: (size.width * scale) / 2, y: (size.height * scale) / 2 };
    place.x = clamp(place.x, view.width - half.x, half.x);
    place.y = clamp(place.y, view.height - half.y, half.y);
  }
  node.setPosition(place.x, place.y);
}

/** The column and row of an isometric map's tile under a point. */
export function touchPtToMapPt(map: TiledMap, point: Vec2): Vec2 {
  const { width, height } = map.mapSize;
  const { x, y } = map.node.toLocal(point);
  const across = x / map.tileSize.width;
  const down = height - y / map.tileSize.height;
  return {
    x: clamp(Math.floor(down + across - width / 2), 0, width - 1),
    y: clamp(Math.floor(down - across + width / 2), 0, height - 1),
  };
}

const moved = ({ location, previous }: TouchPoint): Vec2 => ({
  x: location.x - previous.x,
  y: location.y - previous.y,
});
