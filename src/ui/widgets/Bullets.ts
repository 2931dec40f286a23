import { type Component, instantiate, type Node, type NodeData } from '@/engine';
import { tween } from '@/engine/tween';
import { eliteConfig } from './eliteConfig';

const MARGIN = 5;

type Range = readonly [least: number, most: number];

/** How lines cross a layer. */
export interface Flight {
  /** Two in a row are this far apart. */
  apart: number;
  /** The part of the layer's height, in percent from below. */
  region(): Range;
  /** For the width of the layer. */
  seconds(): Range;
  /** A line has reached the other side. */
  landed?(): void;
}

const pairOf = (id: string): Range => {
  const [low = 0, high = 0] = eliteConfig(id);
  return [low, high];
};
const between = ([least, most]: Range): number => least + Math.random() * (most - least);

const AS_USUAL: Flight = {
  apart: 40,
  region: () => pairOf('pveElite_showRegion'),
  seconds: () => pairOf('pveElite_speed'),
};

/**
 * What players say, flying across a layer from right to left, each line at a height and speed of its own:
 *
 *     private readonly bullets = new Bullets(this);
 *     this.bullets.fly(this.pfbItem!, (bullet) => bullet.$i18nLabel.init(key, params));
 */
export class Bullets {
  private lastShowY: number | null = null;

  constructor(
    private readonly layer: Component,
    private readonly flight = AS_USUAL,
  ) {}

  /** The bullet is anchored at its left edge. */
  fly(look: NodeData, fill: (bullet: Node) => void): void {
    const { node } = this.layer;
    const bullet = instantiate(look);
    fill(bullet);
    bullet.setPosition(node.width / 2 + MARGIN, this.nextHeight(between(this.band)));
    node.addChild(bullet);
    // Only then it knows how long its text is.
    this.layer.scheduleOnce(() => this.move(bullet), 0.05);
  }

  private get band(): Range {
    const { height } = this.layer.node;
    const [low, high] = this.flight.region();
    return [-height / 2 + (height * low) / 100, -height / 2 + (height * high) / 100];
  }

  /** Keeps away from the last one. */
  nextHeight(wanted: number): number {
    const [low, high] = this.band;
    const { apart } = this.flight;
    const isNear = this.lastShowY !== null && Math.abs(wanted - this.lastShowY) < apart;
    const height = isNear ? wanted + (wanted < (low + high) / 2 ? apart : -apart) : wanted;
    this.lastShowY = height;
    return height;
  }

  private move(bullet: Node): void {
    if (!bullet.isValid) return;
    const { width } = this.layer.node;
    const speed = width / between(this.flight.seconds());
    const way = width + bullet.width + 2 * MARGIN;
    tween(bullet)
      .to(way / speed, { x: -width / 2 - bullet.width - MARGIN })
      .call(() => {
        bullet.destroy();
        this.flight.landed?.();
      })
      .start();
  }
}
