import { AppConst } from '@/core/AppConst';
import { engine, KeyEvent, type Vec3 } from '@/engine';
import type { battle3dPlay } from './battle3dPlay';
import type { UnitViewEntry } from './roles';

/** Slots that stand one behind the other, as far from the camera. */
const LANES = [
  [1, 4, 7],
  [2, 5, 8],
  [3, 6, 9],
];
const SLOTS = LANES.flat().sort();
const STEP = 0.02;
const MOVES: Record<string, readonly [axis: 'x' | 'z', way: number]> = {
  ArrowLeft: ['x', -STEP],
  ArrowRight: ['x', STEP],
  ArrowUp: ['z', -STEP],
  ArrowDown: ['z', STEP],
};

let isTestSetPos = false;

/**
 * For developers who tune where units stand, on pages with the parameter "battlePos". O and P switch it on and off;
 * space goes to the next slot, whose units the arrows then move, and C prints the slots as the layout writes them.
 */
export function testSetPos(play: battle3dPlay): void {
  if (!AppConst.isTestLAN() || !AppConst.getUrlParamValue('battlePos')) return;
  let testSetPos_curPos = 1;
  const slotOf = ({ heroData }: UnitViewEntry) => play.fight?.getHeroPosById(heroData.id) ?? 0;
  const keys: Record<string, () => void> = {
    KeyO: () => {
      isTestSetPos = true;
    },
    KeyP: () => {
      isTestSetPos = false;
    },
    Space: () => {
      testSetPos_curPos = (testSetPos_curPos % SLOTS.length) + 1;
      for (const entry of play.units.fighters()) entry.view.setHeadBarActive(slotOf(entry) !== testSetPos_curPos);
    },
    KeyC: () => {
      const own = play.units.fighters().filter(({ heroData }) => heroData.teamId === 1);
      const places = SLOTS.map((slot) => own.find((entry) => slotOf(entry) === slot)?.mecha.position);
      if (places.every((place) => !!place)) console.log(slotTable(places));
    },
  };
  const move = (code: string): void => {
    const units = play.units.fighters();
    const moved = units.find((entry) => slotOf(entry) === testSetPos_curPos)?.mecha;
    const [axis, way] = MOVES[code] ?? [];
    if (!moved || !axis || !isTestSetPos) return;
    moved[axis] += way;
    const lane = LANES.find((slots) => slots.includes(testSetPos_curPos))!;
    if (axis === 'z') for (const entry of units) if (lane.includes(slotOf(entry))) entry.mecha.z = moved.z;
  };
  const press = (code: string): void => {
    if (isTestSetPos || code === 'KeyO') keys[code]?.();
  };
  engine.events.on(KeyEvent.Down, press, play);
  engine.events.on(KeyEvent.Held, move, play);
}

function slotTable(places: readonly Vec3[]): string {
  const line = (teamId: number) => {
    const slots = places.map(({ x, z }, i) => `${SLOTS[i]}:v3(${teamId === 1 ? x : -x},0,${z}),`);
    return `${teamId}:{${slots.join('')}},`;
  };
  return `{${line(1)}\n${line(2)}}`;
}
