import { Tool3D } from '@/core/Tool3D';
import { component, type Vec3, vec3 } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $rand3dDaodan: rand3dDaodan;
  }
}

const SPEED = 30;
const SAMPLES = 100;
const PAUSE = 3;

/**
 * Decoration: the missile `NodeZD` flies from `NodeP0` to `NodeP3` again and again, each time by another way, which
 * `NodeP1` and `NodeP2` show.
 */
@component('rand3dDaodan')
export class rand3dDaodan extends Diza {
  start(): void {
    this.playAnim();
  }

  playAnim(): void {
    const [missile, ...points] = ['NodeZD', 'NodeP0', 'NodeP1', 'NodeP2', 'NodeP3'].map((name) =>
      this.node.getChildByName(name),
    );
    if (!missile || points.includes(null)) return;
    const [start, bend1, bend2, end] = points.map((node) => node!);
    const [p0, p3] = [start.position, end.position];
    const [c1, c2] = bends(p0, p3);
    bend1.position = c1;
    bend2.position = c2;
    let last = p0;
    missile.position = p0;
    tween(missile)
      .to(
        Tool3D.getBezierFuzzyLen(p0, c1, c2, p3, SAMPLES) / SPEED,
        { position: p3 },
        {
          progress: { position: Tool3D.curve(c1, c2) },
          onUpdate: (node) => {
            node.rotation = Tool3D.twoPointsEulerAngles(last, node.position, vec3());
            last = node.position;
          },
        },
      )
      .set({ position: { ...p0, x: p0.x - 100 } })
      .delay(PAUSE)
      .call(() => this.playAnim())
      .start();
  }
}

/** Two points that bend the way, both to the same side and to the same height. */
function bends(from: Vec3, to: Vec3): [Vec3, Vec3] {
  const length = Math.hypot(to.x - from.x, to.y - from.y, to.z - from.z);
  const aside = (Math.random() - 0.5) * length;
  const height = (Math.random() * length) / 2;
  const at = (share: number): Vec3 => {
    const ahead = length * (share + Math.random() / 4);
    const { x, y, z } = Tool3D.getLocalPosRotate(from, to, vec3(aside, height, ahead), vec3());
    return vec3(from.x + x, from.y + y, from.z + z);
  };
  return [at(1 / 8), at(5 / 8)];
}
