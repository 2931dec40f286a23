/*
 * Scales and stacks the children of each formation anew in every frame, by how high they stand, so
 * a unit that is moved changes size and order at once. Setting showTestPos prints the positions as
 * a line of code. The subclass changes neither process: it overrides the two getters that supply
 * the formations and the scales.
 */
import { orderBy } from 'es-toolkit';
import { logger } from '@/core/Logger';
import { Component, component, type Node } from '@/engine';
import { getHeroMaxScale, getHeroMinScale } from '@/formation/slotPlaces';

const UNITS = Array.from({ length: 10 }, (_, i) => i + 1);
const [MIN_SCALE, MAX_SCALE] = [0.53, 0.8];

/** Shows the formations of a flat battlefield as it will draw them, and prints where the units stand. */
@component('battlefield_test')
export class battlefield_test extends Component {
  static readonly settings: readonly string[] = [
    ...[1, 2, 3, 4, 5, 6].map((formation) => `_formation${formation}`),
    'showTestPos',
  ];

  _formation1: Node | null = null;
  _formation2: Node | null = null;
  _formation3: Node | null = null;
  _formation4: Node | null = null;
  _formation5: Node | null = null;
  _formation6: Node | null = null;
  private _showTestPos = true;

  protected get formations(): (Node | null)[] {
    const { _formation1, _formation2, _formation3, _formation4, _formation5, _formation6 } = this;
    return [_formation1, _formation2, _formation3, _formation4, _formation5, _formation6];
  }

  protected get scales(): [min: number, max: number] {
    return [MIN_SCALE, MAX_SCALE];
  }

  get showTestPos(): boolean {
    return this._showTestPos;
  }
  /** Either value prints the places. */
  set showTestPos(shows: boolean) {
    this._showTestPos = shows;
    this.printPlaces();
  }

  update(): void {
    // The set keeps a node that is listed several times, as in battlefield_test1, from being
    // handled more than once a frame.
    for (const formation of new Set(this.formations)) if (formation) this.showDepth(formation);
  }

  /** Whoever stands lower is nearer: larger, and in front. */
  private showDepth(formation: Node): void {
    // Highest first, so the rank grows toward the front. At equal height the name decides, which
    // keeps the order the same from frame to frame.
    const units = orderBy([...formation.children], ['y', 'name'], ['desc', 'desc']);
    const [top = 0, bottom = 0] = [units[0]?.y, units.at(-1)?.y];
    const [min, max] = this.scales;
    for (const [rank, unit] of units.entries()) {
      // 1 for the highest unit, 0 for the lowest. With y at 300, 200 and 100 the middle one gets
      // 0.5 and, between 0.53 and 0.8, a scale of 0.665. If all stand level, the division would be
      // 0 / 0; they get 0 and so the largest scale.
      const depth = top === bottom ? 0 : (unit.y - bottom) / (top - bottom);
      const scale = min + (max - min) * (1 - depth);
      unit.setScale(scale, scale, scale);
      // Written just when the place differs, not in every frame.
      if (unit.siblingIndex !== rank) unit.zIndex = rank;
    }
  }

  private printPlaces(): void {
    // A formation that isn't set yields ten missing units, so it stops the printing too.
    const places = this.formations.map((formation) => UNITS.map((unit) => formation?.getChildByName(`spine${unit}`)));
    const missing = places.flatMap((units) => UNITS.filter((_, i) => !units[i]));
    if (missing.length > 0) {
      // Names the first missing unit alone, without its formation.
      logger.error('battlefield_test', `spine.name: spine${missing[0]} 节点不存在！！`);
      return;
    }
    const rows = places.map((units, formation) => {
      const cells = units.map((unit, i) => ` "${i + 1}": v2(${unit!.x}, ${unit!.y})`);
      return ` "${formation + 1}": {${cells.join(', ')}}`;
    });
    console.warn('// 阵型位置列表：');
    console.warn(`private static formationPosCfg = {${rows.join(', ')}};`);
  }
}

/** The same with one formation, at the scales of the real battlefield. */
@component('battlefield_test1')
export class battlefield_test1 extends battlefield_test {
  protected get formations(): (Node | null)[] {
    // Six times the same node, because printPlaces writes one row per entry; the rows come out
    // alike.
    return Array<Node | null>(6).fill(this._formation1);
  }

  protected get scales(): [min: number, max: number] {
    return [getHeroMinScale(), getHeroMaxScale()];
  }
}
