import { Invoke } from '@/core/services';
import type { Node, Vec2 } from '@/engine';
import { type MoveOptions, type Tween, tween } from '@/engine/tween';
import { DAY, HOUR, TimeTool } from './TimeTool';

export { plainText as getString } from './markup';

const REMAINING = ['4_WARORDER18', '4_WARORDER19', '4_WARORDER20'] as const;

/** The text key and parameters of a countdown label: days and hours, hours and minutes, or minutes and seconds. */
export function getActivityTime(
  left: number,
  keys: readonly [days: string, hours: string, minutes: string] = REMAINING,
): { str: string; params: string[] } {
  const { day, hour, minute, second } = TimeTool.parseRemainingTime(left);
  if (left > DAY) return { str: keys[0], params: [`${day}`, `${hour}`] };
  if (left > HOUR) return { str: keys[1], params: [`${hour}`, `${minute}`] };
  return { str: keys[2], params: [`${minute}`, `${second}`] };
}

/** The activity's day number: 1 on the refresh day on which it starts. */
export function getActivityOpenDay(time: readonly number[]): number {
  return TimeTool.getDayNumber(Invoke.userData.getActivityTime(time));
}

/** Whether two records hold the same values under the same keys. */
export function ifCompare(a: object | null | undefined, b: object | null | undefined): boolean {
  if (!a || !b) return false;
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every((key) => Object.hasOwn(b, key) && a[key as never] === b[key as never])
  );
}

/** Moves a node along a quadratic curve from `p0` to `p2`, drawn towards `p1`. */
export function bezierTo(
  node: Node,
  duration: number,
  p0: Vec2,
  p1: Vec2,
  p2: Vec2,
  options: MoveOptions<Node> = {},
): Tween<Node> {
  const onCurve = (axis: 'x' | 'y', r: number) =>
    (1 - r) ** 2 * p0[axis] + 2 * r * (1 - r) * p1[axis] + r ** 2 * p2[axis];
  const onUpdate = (_node: Node, r: number) => {
    node.position = { x: onCurve('x', r), y: onCurve('y', r), z: 0 };
  };
  return tween(node)
    .to(duration, {}, { ...options, onUpdate })
    .start();
}

/** The distance between two points. */
export const getMaxPint = (a: Vec2, b: Vec2): number => Math.hypot(a.x - b.x, a.y - b.y);
