/*
 * Fills two lists with every attribute that propertyShowData names, split into main ones and
 * others. The unit's attributes are first brought to table names, as both the lookup and the split
 * go by these.
 */
import { partition } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { toTableAttr } from '@/units/data/attributes';
import type { AttrMap } from '@/units/data/HeroRecord';
import '@/player/PropertyMgr';
import { PopupView } from '@/ui/screens/Popup';
import type { ShownAttr } from './varkonHeroAttrItem';
import './varkonHeroAttrItem';

const MAIN = ['hp_max', 'speed', 'atk', 'def'];

/** All attributes of a unit: the main ones, and the others. */
@component('varkonHeroAttrPrefab')
export class varkonHeroAttrPrefab extends PopupView<{ attr?: AttrMap }> {
  protected show({ attr = {} }: { attr?: AttrMap }): void {
    const own = toTableAttr(attr);
    const names = Object.keys(Invoke.PropertyMgr.propertyShowData);
    // An attribute that the unit lacks is still listed, with 0.
    const all = names.map((name): ShownAttr => ({ name, value: own[name] ?? 0 }));
    const [main, others] = partition(all, ({ name }) => MAIN.includes(name));
    this.$ui._scrollView.$ScrollViewE.setDatas(main);
    this.$ui._scrollView2.$ScrollViewE.setDatas(others);
  }
}
