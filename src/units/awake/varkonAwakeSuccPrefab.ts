import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { AttrMap, HeroRecord } from '@/units/data/HeroRecord';
import '@/units/data/heroData';
import { ResultView } from '@/ui/screens/ResultView';
import { MAIN_ATTRS, showGrowth } from '@/units/results/showGrowth';

const attrsOf = ({ id, star }: HeroRecord): AttrMap => {
  const row = Invoke.Config.getRow('hero_star', { key: 'bid', value: id, key2: 'star', value2: star });
  return Object.fromEntries(MAIN_ATTRS.map((name) => [name, Number(row?.getValFromColName(name as 'atk') ?? 0)]));
};

/** Celebrates a unit's awakening. */
@component('varkonAwakeSuccPrefab')
export class varkonAwakeSuccPrefab extends ResultView<string> {
  private before!: HeroRecord;

  setData(idAlias: string, before: unknown): void {
    this.before = before as HeroRecord;
    super.setData(idAlias);
  }

  protected show(idAlias: string): void {
    const now = Invoke.heroData.getDataByIdAlias(idAlias) ?? this.before;
    const { _heroItemPrefab, _starsPrefab_before, _starsPrefab_after, _attrs } = this.$ui;
    _heroItemPrefab.$heroItemPrefab.setData({ id: now.id, skin: now.skin, isShowName: true });
    _starsPrefab_before.$starsPrefab.setStar(this.before.star);
    _starsPrefab_after.$starsPrefab.setStar(now.star);
    showGrowth(_attrs.children, MAIN_ATTRS, attrsOf(this.before), attrsOf(now));
  }
}
