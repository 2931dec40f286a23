import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { battleDataHelper } from '@/player/battleDataHelper';
import '@/units/data/CardManager';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { Material } from './materials';
import type { MaterialChoice } from './varkonAddHeroPrefab';

/** A unit that can be chosen as material, or what stands in for one. */
@component('varkonAddHeroItem')
export class varkonAddHeroItem extends DizaView<Material, MaterialChoice> {
  protected show({ id, unit }: Material): void {
    const { _itemIconPrefab, _img_mask, _img_grade, _img_chosen } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData(unit ? { ...unit, num: undefined } : { id });
    const isKept = unit !== null && (Boolean(unit.lock) || battleDataHelper.isLockBattleHero(unit.idAlias));
    _img_mask.active = isKept && this.other?.usesUp !== false;
    _img_grade.active = unit !== null;
    if (unit) {
      const grade = `$bundleRes/public/preload/card/img_grade_${Invoke.Card.GetRarityById(id)}`;
      Invoke.Loader.loadSpriteFrame(grade, _img_grade.$Sprite);
    }
    _img_chosen.active = Boolean(this.other?.isChosen(this.index));
  }

  _onTouchEnd(): void {
    this.other?.tap(this.index);
  }
}
