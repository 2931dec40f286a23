import '@/bag/itemIconPrefab';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { EnemyFormation, EnemySlot } from './embattleEnemyFormation';

/** A slot of the enemy's side: whether the formation uses it, and who stands there. */
@component('embattleEnemyFormationItem')
export class embattleEnemyFormationItem extends DizaView<EnemySlot, EnemyFormation> {
  protected show({ pos, info }: EnemySlot): void {
    const { _imgFormation, _itemIconPrefab } = this.$ui;
    const { posList, sceneId = 0 } = this.other ?? {};
    _imgFormation.active = posList?.includes(pos) ?? false;
    _itemIconPrefab.active = info !== null;
    if (!info) return;
    const { id, level, syncLevel, star, c_isMonster } = info;
    _itemIconPrefab.$itemIconPrefab.setData({
      id,
      heroLevel: level,
      heroSyncLevel: syncLevel,
      fixedStar: star,
      isMonsterId: c_isMonster,
      sceneId,
    });
  }
}
