import { SLOTS } from '@/core/BattleGNS';
import type { EnemyLineUp } from '../enemyLineUp';
import { formationPosHelper } from '../formationPosHelper';
import { getHeroPosition, getHeroScale } from '../slotPlaces';
import type { FieldNodes, FieldPrefabs } from './OwnField';
import { make } from './prefabs';

const TEAM = 2;

/** Puts the enemies onto the other side of the field, on the slots of their formation and wherever else they stand. */
export function showEnemies(
  { marks, plates }: Omit<FieldNodes, 'rects'>,
  { pos: mark, heroSpine }: FieldPrefabs,
  enemy: EnemyLineUp | null,
): void {
  marks.destroyAllChildren();
  if (!enemy) return;
  const { formationId, units } = enemy;
  for (const pos of SLOTS) {
    const hero = units.get(pos);
    if (!hero && !formationPosHelper.isFormationPos(formationId, pos)) continue;
    const slot = { pos, teamId: TEAM };
    const order = formationPosHelper.getHeroZIndex(formationId, pos);
    const node = make(mark, marks, order, (made) => {
      made.$embattlePos.setData(slot);
      made.position = getHeroPosition(formationId, TEAM, pos);
      const scale = getHeroScale(pos);
      made.setScale(scale, scale, scale);
    });
    if (hero) make(heroSpine, node, 1, (figure) => figure.$embattleHeroSpine.setHeroData(hero, slot, plates));
  }
}
