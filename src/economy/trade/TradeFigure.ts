import { AudioMgr } from '@/core/AudioMgr';
import type { Node, Vec2 } from '@/engine';
import { tween } from '@/engine/tween';
import { depthOf, isMirrored, pointOf } from './boardGround';

const ABOVE = 50;
const HEIGHT = 40;
const HOP = 0.5;

/** The player's figure on the trade board, and the light on its square. */
export class TradeFigure {
  constructor(
    private readonly people: Node,
    private readonly light: Node,
  ) {}

  hide(): void {
    this.people.active = this.light.active = false;
  }

  stand(square: number): void {
    this.people.active = this.light.active = true;
    this.face(square);
    this.people.position = { ...pointOf(square, ABOVE), z: 0 };
    this.lightUp(square);
  }

  lightUp(square: number): void {
    this.light.position = { ...pointOf(square), z: 0 };
  }

  /** Turns to where a square lies, and goes before or behind what stands there. */
  face(square: number): void {
    const { people, light } = this;
    people.scaleX = Math.abs(people.scaleX) * (isMirrored(square) ? -1 : 1);
    for (const node of [people, light]) node.siblingIndex = node.parent!.children.length - 1;
    for (const node of [people, light]) node.siblingIndex = depthOf(square);
  }

  hopTo(square: number, done: () => void): void {
    qtJumpPosition(this.people, pointOf(square, ABOVE), HEIGHT, 1, HOP, done);
  }
}

/** Lets a node jump to a point in some bounces. */
export function qtJumpPosition(
  node: Node,
  point: Vec2,
  height: number,
  bounces: number,
  seconds: number,
  done: () => void,
): void {
  AudioMgr.getInstance().playSound('trad_jump');
  const half = seconds / (2 * bounces);
  tween(node)
    .parallel(
      tween(node).by(seconds, { x: point.x - node.x }),
      tween(node).by(seconds, { y: point.y - node.y }, 'quadOut'),
      tween(node).by(half, { y: height }, 'quadOut').by(half, { y: -height }, 'quadIn').repeat(bounces),
    )
    .call(() => {
      node.position = { ...point, z: 0 };
      done();
    })
    .start();
}
