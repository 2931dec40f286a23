import { Tool3D } from '@/core/Tool3D';
import { component, type Node, type Vec3, vec3 } from '@/engine';
import { type Tween, tween } from '@/engine/tween';
import { FormationCfg } from '@/formation/FormationCfg';
import { run } from '../play/pace';
import type { Done } from '../play/roles';
import { EFFECT_PATH, SpineView } from './SpineView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $flyingMissile: flyingMissile;
  }
}

export interface Flight {
  daodanRes: string;
  /** Points of the field, in which the missile lies. */
  from: Vec3;
  to: Vec3;
  /** Units of the world per second. */
  flySpeed: number;
  flyType: number;
  /** How far its way bends to the camera. */
  direction?: number;
  /** How high it rises, in units of skeletons. */
  parabolic?: number;
  cbEnd?: Done | null;
}

/** Missiles fly in an even arc, but for some kinds. */
enum FlyType {
  /** Rises at once, and then heads for its target. */
  steep = 5,
  straight = 6,
}

const SAMPLES = 20;
const PITCH = FormationCfg.CAMERA_SRC_ANGLE.x;

/**
 * A missile that finds its way by itself, and is gone at its end.
 *
 *     node.$flyingMissile.playAnim({ daodanRes: 'missile003', from, to, flySpeed: 10, flyType: 5 });
 */
@component('flyingMissile')
export class flyingMissile extends SpineView {
  protected readonly logName = 'flyingMissile';
  private res = '';

  protected get owner(): string {
    return `spinePath=${EFFECT_PATH}${this.res}`;
  }

  playAnim({ daodanRes, from, to, flySpeed, flyType, direction = 0, parabolic = 0, cbEnd }: Flight): void {
    const rise = flyType === FlyType.straight ? 0 : parabolic * FormationCfg.SCALE_TO_3D;
    const along = (share: number, up: number): Vec3 => ({
      x: from.x + (to.x - from.x) * share,
      y: from.y + (to.y - from.y) * share + up,
      z: from.z + (to.z - from.z) * share + direction,
    });
    const [c1, c2] =
      flyType === FlyType.steep ? [along(0, rise), along(0.7, 0)] : [along(0.33, rise), along(0.67, rise)];
    const seconds = Tool3D.getBezierFuzzyLen(from, c1, c2, to, SAMPLES) / flySpeed;
    let last = from;
    const flight = tween(this.node).to(
      seconds,
      { position: to },
      {
        progress: { position: Tool3D.curve(c1, c2) },
        onUpdate: ({ position }) => {
          this.face(last, position);
          last = position;
        },
      },
    );
    this.launch(daodanRes, from, flight, cbEnd);
  }

  /** Flies through points, each in the same time, and tells of each by its index. */
  playAnimToPoints(
    daodanRes: string,
    from: Vec3,
    points: readonly Vec3[],
    seconds: number,
    onPoint: (index: number) => void,
    onEnd: Done,
  ): Node {
    const flight = tween(this.node);
    points.forEach((position, i) => {
      flight.to(seconds / points.length, { position }).call(() => onPoint(i));
    });
    this.launch(daodanRes, from, flight, onEnd);
    return this.node;
  }

  private launch(res: string, from: Vec3, flight: Tween<Node>, onEnd?: Done | null): void {
    const { node } = this;
    const { SCALE_TO_3D: scale } = FormationCfg;
    this.res = res;
    node.position = from;
    node.rotation = vec3(PITCH, 0, 0);
    node.setScale(scale, scale, scale);
    this.loadSpine(EFFECT_PATH + res, () => this.begin({ animName: 'skill0', loop: true }));
    run(
      flight.call(() => {
        node.destroy();
        onEnd?.();
      }),
    );
  }

  /** Its picture stays turned to the camera, and points to where it flies on the screen. */
  private face(last: Vec3, { x, y, z }: Vec3): void {
    const pitch = (PITCH * Math.PI) / 180;
    const up = (y - last.y) * Math.cos(pitch) + (z - last.z) * Math.sin(pitch);
    if (x !== last.x || up) this.node.angle = (Math.atan2(up, x - last.x) * 180) / Math.PI;
  }
}
