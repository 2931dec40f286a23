/*
 * Plays a blade that flies to the first target, back through a midpoint and home to the thrower,
 * dealing the hit on the way. The throw waits for its frame of the animation, and done comes 1.1
 * seconds after the flight reports its end.
 */
import { tween } from '@/engine/tween';
import { FRAMES } from '../play/animationEvents';
import type { battle3dPlay } from '../play/battle3dPlay';
import type { Done } from '../play/flow';
import { after, run } from '../play/pace';
import type { UnitView } from '../play/roles';
import type { Volley } from './Missiles';

/** The unit whose active skill throws a blade that comes back. */
export const RETURNING = '21407';

const BLADE = 'missile004';
/** What it is aimed at. */
const BODY = 4;

export function playMissileEffect21407skill1(
  play: battle3dPlay,
  { step, body, row, missile }: Pick<Volley, 'step' | 'body' | 'row' | 'missile'>,
  view: UnitView,
  done: Done,
): void {
  const target = body.defHeroInfoArr[0];
  const hit = (index: number) => {
    // Points after the first deal nothing, so the way home doesn't hit again.
    if (index === 0) play.hits.defHeroInfoDeal(step, body, target, 100, row, missile.hitEffect, 'missile_end', 0);
  };
  const throwBlade = () => {
    const from = play.toField(view.getBoneWorldPosition('qiangkou'));
    const to = play.toField((play.units.view(target.id) ?? view).getHitWorldPosition(BODY));
    const home = play.toField(view.getHitWorldPosition(BODY));
    const between = { x: (from.x + to.x) / 2, y: 0, z: (from.z + to.z) / 2 };
    // Aimed at the thrower itself, the blade has no way to go, so it rises 5 above the body and
    // drops back.
    const points = target.id === body.id ? [{ ...to, y: to.y + 5 }, to] : [to, between, home];
    const blade = play.make(play.pfbDaodan, play.node).$flyingMissile;
    const node = blade.playAnimToPoints(BLADE, from, points, 14 / FRAMES, hit, () => after(play.node, 1.1, done));
    run(tween(node).by(0.3, { angle: 360 }).forever());
  };
  after(play.$ui._contentMissile, 13 / FRAMES, throwBlade);
}
