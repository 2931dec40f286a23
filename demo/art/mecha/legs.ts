/** Where a foot stands: ankle in figure space (y up, ground at 0), and the foot's turn. */
export interface Step {
  x: number;
  y: number;
  turn?: number;
}

/** The lengths that decide how a leg bends. */
export interface Leg {
  hipX: number;
  hipY: number;
  thigh: number;
  shin: number;
}

const DEGREES = 180 / Math.PI;
const corner = (a: number, b: number, opposite: number) =>
  Math.acos(Math.max(-1, Math.min(1, (a * a + b * b - opposite * opposite) / (2 * a * b)))) * DEGREES;

/** Turns of thigh, shin and foot that put the foot on its step; knees bend forward. */
export function bend(leg: Leg, step: Step, hipX = 0, hipY = 0): [thigh: number, shin: number, foot: number] {
  const dx = step.x - leg.hipX - hipX;
  const dy = step.y - leg.hipY - hipY;
  const reach = Math.min(Math.hypot(dx, dy), (leg.thigh + leg.shin) * 0.998);
  const straight = Math.atan2(dx, -dy) * DEGREES;
  const thigh = straight + corner(leg.thigh, reach, leg.shin);
  const shin = straight - corner(leg.shin, reach, leg.thigh);
  return [thigh, shin - thigh, (step.turn ?? 0) - shin];
}
