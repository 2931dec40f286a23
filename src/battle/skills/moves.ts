/*
 * Works out where a skill's actor goes and how long the way takes; it moves nobody itself. The
 * row's moveTo picks a place, which is then shifted by the row's scaled offset. Null means
 * staying, either because the row names no move or after a logged error.
 */
import { logger } from '@/core/Logger';
import { type Vec3, vec3 } from '@/engine';
import { FormationCfg } from '@/formation/FormationCfg';
import type { BattleStepRecord, SkillBody } from '../BattleStepRecord';
import type { SkillRow } from '../battleTables';
import type { battle3dPlay } from '../play/battle3dPlay';

/** Where a skill leads the one who acts. */
enum MoveTo {
  /**
   * These numbers are compared with moveTo of the skill row, so they have to match the table.
   */
  target = 1,
  center = 2,
  targetRow = 3,
  ownTeam = 4,
  otherTeam = 5,
}

const slot = FormationCfg.TEAM_POS_MAP;
/** From the middle of one side to that of the other in so many seconds. */
const CROSSING = 0.4;
const SPEED = (slot(2, 8).x - slot(1, 8).x) / CROSSING;

export interface SkillMove {
  to: Vec3;
  seconds: number;
}

/** Null where the one who acts stays. */
export function moveOf(
  { units }: battle3dPlay,
  { index, exSkill }: BattleStepRecord,
  body: SkillBody,
  { moveTo, offsetXY }: SkillRow,
): SkillMove | null {
  const stay = (missing: string): null => {
    const where = `${index}, ${units.getHeroId(body.id)}, ${body.skillId}`;
    logger.error('playMove', `${exSkill ? 'ex技能 ' : ''}playMove ${missing}不存在 index:${where}`);
    return null;
  };
  const node = units.getHero(body.id);
  if (!node) return stay('攻击方机甲');
  const [target] = body.defHeroInfoArr ?? [];
  // Only these two need a target; the other moves go ahead without one.
  if (!target && (moveTo === MoveTo.target || moveTo === MoveTo.targetRow)) return stay('没有目标');
  const scale = FormationCfg.SCALE_TO_3D * (units.view(body.id)?.getSpineScale() ?? 1);
  const { x, y, z } = node.position;
  const place = (at: Vec3, distance = Math.hypot(x, y), teamId = body.teamId): SkillMove => {
    // Mirrored by side: an offset of 50 adds 50 * scale to x for team 1 and takes as much away for
    // the other.
    const offX = (offsetXY?.[0] ?? 0) * scale * (teamId === 1 ? 1 : -1);
    return { to: vec3(at.x + offX, at.y + (offsetXY?.[1] ?? 0) * scale, at.z), seconds: distance / SPEED };
  };
  const middle = slot(1, 2);
  // Only x depends on the team; y and z come from slot 2 of team 1 for both.
  const halfway = (teamId: number) => ({ ...middle, x: (slot(teamId, 2).x + slot(teamId, 9).x) / 2 });
  switch (moveTo) {
    case MoveTo.target: {
      const at = units.getHero(target.id)?.position;
      return at ? place(at, Math.hypot(at.x - x, at.y - y, at.z - z)) : stay('防御方机甲');
    }
    case MoveTo.center:
      return place({ ...middle, x: 0 });
    case MoveTo.targetRow:
      // Keeps the target's y and z, but stops on the middle line at x 0.
      return place({ ...(units.getPositionById(target.id) ?? middle), x: 0 });
    case MoveTo.ownTeam:
      return place(halfway(body.teamId));
    case MoveTo.otherTeam:
      // As this side sees it, who comes to it keeps the distance to its other side.
      return place(halfway(3 - body.teamId), undefined, 3 - body.teamId);
    default:
      return null;
  }
}
