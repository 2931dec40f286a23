import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { MaterialType } from './StarUpChoice';

declare module '@/engine/core/node' {
  interface Node {
    readonly $varkonUpStarCostPrefab: varkonUpStarCostPrefab;
  }
}

interface UnitCost {
  /** 0 for any. */
  race: number;
  star: number;
  /** So many are chosen of those needed. */
  num: number;
  needNum: number;
  /** The unit that is needed, or the first that was chosen. */
  id: number;
  selMaterType: MaterialType;
}

/** Units that a star costs: a tap chooses those that are missing. */
@component('varkonUpStarCostPrefab')
export class varkonUpStarCostPrefab extends DizaView<UnitCost> {
  protected show({ race, star, num, needNum, id }: UnitCost): void {
    const { _txt_num, _itemIconPrefab, _node_start, _starsPrefab, _img_race, _img_mask } = this.$ui;
    _txt_num.$Label.string = `${num}/${needNum}`;
    _itemIconPrefab.active = id > 0;
    if (id) _itemIconPrefab.$itemIconPrefab.setData({ id, fixedStar: star });
    _node_start.active = !id;
    if (!id) _starsPrefab.$starsPrefab.setStar(star);
    _img_race.active = !id && race > 0;
    if (race) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/race/${race}`, _img_race.$Sprite);
    _img_mask.active = num === 0;
  }

  _onTouchEnd(): void {
    const { num = 0, needNum = 0, selMaterType } = this.data ?? {};
    if (num < needNum) Invoke.Event.emit(EventKeyEnum.VARKONUPDATEUPSTAR, 'updateQuickUpStarHero', selMaterType!);
  }
}
