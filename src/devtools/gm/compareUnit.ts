/*
 * Compares what the client computes for one unit with what the server sent, and prints both
 * figures for each source that either side names. Both checks set a debug flag on a copy of the
 * unit, let Invoke.heroData compute the total, and then read the breakdown from that same copy, so
 * the call has to come before the read. One difference beyond the tolerance is enough to make the
 * closing verdict a mismatch.
 */
import { union } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { AttrMap } from '@/units/data/HeroRecord';

const SOURCES: Record<string, string> = {
  heroAttr: '机体基础属性',
  heroSkillAttr: '机体被动技能',
  attHandbook: '图鉴',
  attrChip: '芯片',
  studyPro: '学识专精（统帅）',
  pilotAttr: '遗物',
  equipAttr: '装备',
  cloudAttr: '云端同步',
  reinforceAttr: '增援属性',
  attr: '全部属性合并',
};
const SCORES: Record<string, string> = {
  driverCombat: '驾驶员战力',
  pibroCombat: 'pibro战力',
  combat: '全部战力合并',
};

/**
 * A key that just one side has is kept too; isSame then counts the missing value as 0.
 */
const keysOf = (own: object = {}, other: object = {}): string[] => union(Object.keys(own), Object.keys(other));

function printSource(name: string, label: string | undefined): void {
  console.log(`----------------------${name}${label ? `(${label})` : ''}`);
}

/** Prints both values; false if they differ by more than is allowed. */
function isSame(own = 0, server = 0, tolerance: number): boolean {
  console.log(`c: ${own}`);
  console.log(`s: ${server}`);
  // The limit itself passes: with a tolerance of 1, 100 and 101 agree, 100 and 102 don't. NaN on
  // either side is a mismatch.
  const same = Math.abs(own - server) <= tolerance;
  if (!same) console.error('不一致');
  return same;
}

function conclude(what: string, same: boolean): void {
  if (same) console.log(`【${what}一致】`);
  else console.error(`【${what}不一致】`);
  console.log(`-----------前后端${what}检查 end-----------`);
}

/** Prints what each source gives to a unit, beside what the server says. */
export function checkHeroAttr(idAlias: string, server: Record<string, AttrMap>): void {
  const unit = Invoke.heroData.getDataByIdAlias(idAlias, true);
  if (!unit) return;
  // The flag goes on a shallow copy, so the object that heroData returned stays without it.
  const studied = { ...unit, is_debug_out_attr: true };
  const attr = Invoke.heroData.getHeroAllAttrAdded(studied);
  const own: Record<string, AttrMap> = { ...studied.debug_out_attr, attr };

  console.log('-----------前后端属性检查-----------');
  let same = true;
  for (const source of keysOf(own, server)) {
    printSource(source, SOURCES[source]);
    for (const name of keysOf(own[source], server[source])) {
      console.log(`${name}:`);
      // isSame stands before the &&, so the remaining values are still printed after a mismatch.
      same = isSame(own[source]?.[name], server[source]?.[name], 0.00001) && same;
    }
  }
  conclude('属性', same);
}

/** The same for what a unit's combat figure is made of. */
export function checkHeroCombat(idAlias: string, { debugCombat = {} }: { debugCombat?: Record<string, number> }): void {
  const unit = Invoke.heroData.getDataByIdAlias(idAlias, true);
  if (!unit) return;
  const studied = { ...unit, is_debug_out_combat: true };
  const combat = Invoke.heroData.getHeroAttrCombat(studied);
  const own: Record<string, number> = { ...studied.debug_out_combat, combat };

  console.log('-----------前后端战力检查-----------');
  let same = true;
  for (const source of keysOf(own, debugCombat)) {
    printSource(source, SCORES[source]);
    same = isSame(own[source], debugCombat[source], 1) && same;
  }
  conclude('战力', same);
}
