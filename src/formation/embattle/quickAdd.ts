/*
 * Chooses units for the free places of the current queue, greedily and by falling combat. Four
 * passes first serve the races and jobs that the scene asks for, limits before priorities; a last
 * pass fills up with whoever fits under the caps. The passes share one list of picks, which
 * isFree() consults, so each pick narrows the next. The queue itself is not touched.
 */
import { partition } from 'es-toolkit';
import { CurEmbattleMgr as Cur, pairsOf } from '../CurEmbattleMgr';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';
import type { Pairs } from '../EmbattleParam';

type Kind = 'race' | 'job';

/** They take the first places. */
const FIRST_JOB = 4;
/**
 * Serves where no cap is given and bounds the given ones: a cap of 2 stays 2, one of 8 counts as
 * 6.
 */
const NO_CAP = 6;

/** No more of a race or job than its smallest cap. */
const capOf = (caps: Pairs, id: number): number =>
  Math.min(NO_CAP, ...pairsOf(caps).flatMap(([capped, count]) => (capped === id ? count : [])));

/** Who fills the current queue best when `kept` of its places are taken: first those whom the scene asks for. */
export function pickHeroes(kept = 0): EmbattleHeroInfo[] {
  const byCombat = Cur.getEmbattleHeroList(true).sort((a, b) => b.combat - a.combat);
  const room = Cur.getCurBattleHeroCountLimit() - kept;
  const picked: EmbattleHeroInfo[] = [];

  const isFree = (unit: EmbattleHeroInfo): boolean => {
    if (picked.length >= room) return false;
    if (Cur.isExistHeroEmbattleHeroIdMap(unit.id) || Cur.isExistHeroEmbattleIdAliasMap(unit.idAlias)) return false;
    // Refuses a second copy of a unit, a second one rented from a friend and a second one on
    // trial.
    const isRefused = (other: EmbattleHeroInfo) =>
      other.id === unit.id || (unit.isFriendHelp && other.isFriendHelp) || (unit.c_isTry && other.c_isTry);
    return !Cur.isLimitFriendHelpCountByScene(unit) && !Cur.isLimitOneTry(unit) && !picked.some(isRefused);
  };

  const pickKinds = (kind: Kind, wanted: Pairs, units: readonly EmbattleHeroInfo[]): void => {
    for (const [id, count] of pairsOf(wanted)) {
      for (let i = 0; i < count; i++) {
        const unit = units.find((candidate) => candidate[kind] === id && isFree(candidate));
        // Picks only ever make fewer units free, so further rounds would find nobody either.
        if (!unit) break;
        picked.push(unit);
      }
    }
  };

  /** Those who take a place that is scarce come last. */
  const sparing = (kind: Kind, caps: Pairs): EmbattleHeroInfo[] => {
    const capped = pairsOf(caps).map(([id]) => id);
    // Both halves keep their order by combat.
    return partition(byCombat, (unit) => !capped.includes(unit[kind])).flat();
  };

  const raceCaps = Cur.getCurBattleRaceMaxPriority();
  const jobCaps = Cur.getCurBattleJobMaxPriority();
  pickKinds('race', Cur.getCurBattleRaceLimit(), byCombat);
  pickKinds('job', Cur.getCurBattleJobLimit(), byCombat);
  // The caps are crossed on purpose: a wanted race looks first among jobs without a cap, and a
  // wanted job among such races.
  pickKinds('race', Cur.getCurBattleRacePriority(), sparing('job', jobCaps));
  pickKinds('job', Cur.getCurBattleJobPriority(), sparing('race', raceCaps));
  const isBelow = (kind: Kind, caps: Pairs, unit: EmbattleHeroInfo) =>
    picked.filter((other) => other[kind] === unit[kind]).length < capOf(caps, unit[kind]);
  // Caps are checked only in this pass, but they count the picks of the earlier ones.
  for (const unit of byCombat) {
    if (isFree(unit) && isBelow('race', raceCaps, unit) && isBelow('job', jobCaps, unit)) picked.push(unit);
  }
  return partition(picked, ({ job }) => job === FIRST_JOB).flat();
}
