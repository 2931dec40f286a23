import { CoinTool } from '@/core/CoinTool';
import '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import type { Color } from '@/engine';
import { isUnitPick, type StarUpPick } from '@/units/growth/starUpPicks';
import '@/units/data/heroData';
import '@/bag/itemIconPrefab';
import type { ItemAmount } from '@/bag/ItemAmount';
import '@/player/Reminder';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { UnitNeed } from '../star/materials';
import type { varkonAddHeroPrefab } from '../star/varkonAddHeroPrefab';

/** The table id behind a pick: that of a unit, or of the item that stands in for one. */
export const idOfPick = (pick: StarUpPick | undefined): number | undefined =>
  pick !== undefined && isUnitPick(pick) ? Invoke.heroData.getDataByIdAlias(pick, true)?.id : pick;

/** Lets the player choose the units that something takes; those of `excluded` have another use. */
export function chooseUnits(
  need: UnitNeed,
  picks: readonly StarUpPick[],
  excluded: readonly StarUpPick[],
  done: (chosen: readonly StarUpPick[]) => void,
): void {
  openScreen<varkonAddHeroPrefab>(
    'mainScene/prefabs/varkonPrefab/varkonAddHeroPrefab',
    'Canvas',
    need,
    null,
    picks,
    excluded,
    done,
  );
}

/**
 * The base of places for what a step takes: units that the player chooses with a tap, or items. Its look is the
 * `NeedPlace` of needSlot.tsx.
 */
export abstract class NeedSlot<T, Info = unknown> extends DizaView<T, Info> {
  /** Shows the wanted units, or the first that was chosen; says whether enough are. */
  protected showUnits({ id, camp = 0, star, num }: UnitNeed, picks: readonly StarUpPick[]): boolean {
    const { _itemIconPrefab, _img_mask, _node_start, _starsPrefab, _img_race } = this.$ui;
    const shown = id || idOfPick(picks[0]);
    const isEnough = picks.length > 0 && picks.length >= num;
    _itemIconPrefab.active = Boolean(shown);
    if (shown) _itemIconPrefab.$itemIconPrefab.setData({ id: shown, fixedStar: star });
    _img_mask.active = !isEnough;
    _node_start.active = !shown;
    _starsPrefab.$starsPrefab.setStar(star);
    _img_race.active = !shown && camp > 0;
    if (_img_race.active) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/race/${camp}`, _img_race.$Sprite);
    return isEnough;
  }

  /** Shows an item, explained by a tap, and how many it takes; says whether the player has them. */
  protected showItem({ id, num }: ItemAmount, [enough, short]: readonly [Color, Color]): boolean {
    const { _itemIconPrefab, _img_mask, _node_start, _img_race, _txt_num } = this.$ui;
    const isEnough = Invoke.Bag.getPropertyCount(id) >= num;
    _img_mask.active = _node_start.active = _img_race.active = false;
    _itemIconPrefab.active = true;
    _itemIconPrefab.$itemIconPrefab.setData({ id, isClickShowInfo: true });
    _txt_num.$Label.string = CoinTool.overLength(num);
    _txt_num.$Label.color = isEnough ? enough : short;
    return isEnough;
  }
}
