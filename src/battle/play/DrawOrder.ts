import type { Node, Vec3 } from '@/engine';
import type { SkillTarget } from '../BattleStepRecord';
import type { battle3dPlay } from './battle3dPlay';
import type { UnitViewEntry } from './roles';

/** Slots that lie one behind the other as the camera sees them. */
const PAIRS = [
  [1, 8],
  [2, 9],
  [3, 10],
];
/** Who acts is drawn over others at the same depth. */
const ACTOR_LEAD = 0.01;

const deepestFirst = (a: { depth: number }, b: { depth: number }): number => b.depth - a.depth;

/** Turns everything flat to the camera and draws the far before the near, the side that acts in one group. */
export class DrawOrder {
  /** Effects that are drawn together with the side that acts. */
  readonly depthAtkSpineNodes: Node[] = [];
  private eye: Vec3 = { x: 0, y: 0, z: 0 };
  private view: Vec3 = { x: 0, y: 0, z: -1 };

  constructor(private readonly play: battle3dPlay) {}

  update(): void {
    const { camera3d, units, curSkillData } = this.play;
    const root = this.play.$ui._mechaRoot;
    if (!camera3d) return;
    const { rotation } = camera3d;
    for (const node of this.play.shipSpines()) node.rotation = rotation;
    for (const { mecha } of units.mechaMap.values()) mecha.rotation = rotation;
    for (const { mecha } of units.heroReinforceMap.values()) mecha.rotation = rotation;
    this.eye = camera3d.worldPosition;
    const ahead = camera3d.toWorld({ x: 0, y: 0, z: -1 });
    this.view = { x: ahead.x - this.eye.x, y: ahead.y - this.eye.y, z: ahead.z - this.eye.z };
    if (curSkillData) {
      const { id, teamId, defHeroInfoArr = [] } = curSkillData;
      const { defNodesDown, defNodesUp } = this.getDefNodesUpAndDown(teamId, defHeroInfoArr);
      arrange([...defNodesDown, ...this.getAtkNodes(id, teamId), ...this.getDepthAtkSpineNodes(), ...defNodesUp]);
      return;
    }
    if (this.isSorted(root.children)) return;
    const places = root.children.map((node) => ({ node, depth: this.getCameraDepth(node) }));
    arrange(places.sort(deepestFirst).map(({ node }) => node));
  }

  private isSorted(nodes: readonly Node[]): boolean {
    let before = Number.POSITIVE_INFINITY;
    for (const node of nodes) {
      const depth = this.getCameraDepth(node);
      if (depth > before) return false;
      before = depth;
    }
    return true;
  }

  /** How far a child of the units' root lies from the camera, along its view. */
  getCameraDepth({ x, y, z }: Node): number {
    const { eye, view } = this;
    return (x - eye.x) * view.x + (y - eye.y) * view.y + (z - eye.z) * view.z;
  }

  getDepthAtkSpineNodes(): Node[] {
    return this.depthAtkSpineNodes.filter((node) => node.isValid);
  }

  getAtkNodes(actorId: number, teamId: number): Node[] {
    const { mechaMap, heroReinforceMap } = this.play.units;
    const own = [...mechaMap.values(), ...heroReinforceMap.values()].filter(
      ({ heroData }) => heroData.teamId === teamId,
    );
    return own
      .map(({ mecha, heroData }) => ({
        mecha,
        depth: this.getCameraDepth(mecha) - (heroData.id === actorId ? ACTOR_LEAD : 0),
      }))
      .sort(deepestFirst)
      .map(({ mecha }) => mecha);
  }

  /** The other side: who stands behind the targets or beside them is drawn below those who act, the rest above. */
  getDefNodesUpAndDown(
    teamId: number,
    targets: readonly Pick<SkillTarget, 'id'>[],
  ): Record<'defNodesDown' | 'defNodesUp', Node[]> {
    const others = [...this.play.units.mechaMap.values()].filter(({ heroData }) => heroData.teamId !== teamId);
    const places = others.map((entry) => ({ entry, depth: this.getCameraDepth(entry.mecha) })).sort(deepestFirst);
    const sorted = places.map(({ entry }) => entry);
    const nodes = sorted.map(({ mecha }) => mecha);
    const slot = ({ heroData }: UnitViewEntry): number => this.play.fight?.getHeroPosById(heroData.id) ?? 0;
    const last = sorted.findLast(({ heroData }) => targets.some(({ id }) => id === heroData.id));
    const pair = last && PAIRS.find((slots) => slots.includes(slot(last)));
    const cut = pair ? sorted.findLastIndex((entry) => pair.includes(slot(entry))) + 1 : nodes.length;
    return { defNodesDown: nodes.slice(0, cut), defNodesUp: nodes.slice(cut) };
  }
}

/** Touches nothing that stands in its place already. */
function arrange(nodes: readonly Node[]): void {
  const siblings = nodes[0]?.parent?.children;
  nodes.forEach((node, index) => {
    if (siblings?.[index] !== node) node.siblingIndex = index;
  });
}
