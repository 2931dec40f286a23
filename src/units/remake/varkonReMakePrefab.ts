import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/player/attrLine';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { askToUseUp } from '../star/starUp';
import { hear, UNCHANGED, unitChanged, unitToShow } from '../unitNews';
import { remakeBonuses, remakeLevels, TIER } from './remakeRules';
import { varkonReMakeHelper } from './varkonReMakeHelper';
import { type RemakeCost, varkonReMakeItem } from './varkonReMakeItem';
import './varkonReMakeTalentItem';
import type { varkonReMakeAddPrefab } from './varkonReMakeAddPrefab';
import type { varkonReMakeResetPrefab } from './varkonReMakeResetPrefab';

const FOLDER = 'mainScene/prefabs/varkonReMakePrefab/';

/** Remakes a unit level by level, beside what it wears. */
@component('varkonReMakePrefab')
export class varkonReMakePrefab extends Diza {
  private unit: HeroRecord | null = null;
  /** The tier that the player looks at, and the unit with the level for which it was shown at first. */
  private tier = 1;
  private shownFor = '';
  private isNew = false;

  start(): void {
    const { Event } = Invoke;
    hear(EventKeyEnum.VARKONUPDATE, this, { updateHeroData: () => this.setData(UNCHANGED) });
    Event.on(EventKeyEnum.REMAKE_UPDATE, (tier) => this.select(tier), this);
    Event.on(EventKeyEnum.REMAKE_RESETUPDATE, () => this.reset(), this);
    Event.on(EventKeyEnum.REMAKE_SELECTHEROUPDATE, () => this.showCosts(), this);
    this.updateUI();
  }

  onDestroy(): void {
    varkonReMakeHelper.cleanVarkonReMakeRecord();
  }

  setData(idAlias: string): void {
    this.unit = unitToShow(idAlias, this.unit);
    const shownFor = `${this.unit?.idAlias} ${this.level}`;
    if (shownFor !== this.shownFor) {
      this.shownFor = shownFor;
      this.isNew = true;
      this.tier = Math.min(this.tiers, Math.floor(this.level / TIER) + 1);
      varkonReMakeHelper.cleanVarkonReMakeRecord();
    }
    this.updateUI();
  }

  private get level(): number {
    return this.unit?.reformLev ?? 0;
  }

  private get tiers(): number {
    return Math.max(1, Math.ceil((this.unit ? remakeLevels(this.unit).length : 0) / TIER));
  }

  private get costs(): RemakeCost[] {
    const { unit } = this;
    const next = unit && remakeLevels(unit).find(({ lv }) => lv === this.level + 1);
    return (next?.cost || []).map((cost) => (cost.star ? { ...cost, id: unit!.id, idAlias: unit!.idAlias } : cost));
  }

  private select(tier: number): void {
    this.tier = tier;
    this.updateUI();
  }

  updateUI(): void {
    const { unit, tier } = this;
    if (!unit || !this.isStarted) return;
    const { _talents, _txt_level, _txt_tier, _btn_reset } = this.$ui;
    const talents = Array.from({ length: this.tiers }, (_, i) => ({ unit, tier: i + 1, selected: tier }));
    _talents.$ScrollViewE.setScrollviewDatas(talents);
    if (this.isNew) _talents.$ScrollViewE.scrollToIndex(tier - 1);
    this.isNew = false;
    _txt_level.$i18nLabel.init('varkonRemake_level', [this.level]);
    _txt_tier.$i18nLabel.init('varkonRemake_tier', [tier]);
    _btn_reset.active = this.level > 0;
    const now = remakeBonuses(unit, this.level);
    const isComplete = this.level >= tier * TIER;
    for (const [i, { name, value }] of remakeBonuses(unit, tier * TIER).entries()) {
      this.$ui[`_attr${i}`].$attrLine.setData(
        isComplete ? { name, value } : { name, value: now[i].value, next: value },
      );
    }
    this.showCosts();
  }

  private showCosts(): void {
    if (!this.isStarted) return;
    const { costs } = this;
    for (const place of [0, 1, 2]) {
      const node = this.$ui[`_cost${place}`];
      const cost = costs[place];
      node.active = cost !== undefined;
      if (cost) node.getComponent(varkonReMakeItem)!.setData(cost);
    }
    this.$ui._btn_up.active = costs.length > 0;
    this.$ui._txt_max.active = costs.length === 0;
  }

  // ---- Buttons

  _onBtn_upTouchEnd(): void {
    const { unit, costs } = this;
    if (!unit || itemInfoPrefab.checkCountShow(costs.filter(({ idAlias }) => !idAlias))) return;
    const picks = varkonReMakeHelper.getVarkonReMakeRecord();
    if (costs.some(({ idAlias, num }) => idAlias && picks.length < num)) {
      TooltipText.i18nShow('varkonRemake_choose');
      return;
    }
    askToUseUp(picks, () =>
      varkonReMakeHelper.levelUp({ heroId: unit.idAlias, costs: picks }, () => {
        Invoke.Event.emit(EventKeyEnum.REMAKE_LEVELUP);
        this.changed(unit);
      }),
    );
  }

  private reset(): void {
    const { unit } = this;
    if (!unit) return;
    varkonReMakeHelper.levelReset({ heroId: unit.idAlias }, () => {
      Invoke.Loader.findPrefabNode(`${FOLDER}varkonReMakeResetPrefab`)?.destroy();
      this.changed(unit);
    });
  }

  private changed({ idAlias }: HeroRecord): void {
    if (this.isValid) this.setData(idAlias);
    unitChanged(idAlias);
  }

  _onBtn_resetTouchEnd(): void {
    openScreen<varkonReMakeResetPrefab>(`${FOLDER}varkonReMakeResetPrefab`, 'Canvas', this.unit?.idAlias);
  }

  _onBtn_attrTouchEnd(): void {
    openScreen<varkonReMakeAddPrefab>(`${FOLDER}varkonReMakeAddPrefab`, 'Canvas', this.unit?.idAlias);
  }
}
