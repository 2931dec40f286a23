import { isEqual, sumBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { writePrice } from '@/bag/writePrice';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { type Component, component, type Node } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { AttrEntry, EquipRecord } from '@/units/gear/equipData';
import { equipConfig } from '@/units/gear/forge';
import type { StrengthChoice } from '@/units/gear/PromotionState';
import { equipPromoteHelper, type LevelUpResult, needOf } from './equipPromoteHelper';
import './equipPromoteRefinePrefab';
import { equipPromoteStrongMatItem } from './equipPromoteStrongMatItem';
import { PromotePanel } from './PromotePanel';
import { lightStars } from './refineStars';

const REFINE = 'mainScene/prefabs/CardDetails/cardEquip/equipPromoteRefinePrefab';
const ARROWS = [1, 2, 3];

/** So far pieces of a star can be strengthened. */
const capOf = (star: number): number => Invoke.Config.getRowAttr('equip_star', 'lev', star, 'equipLvlimit') ?? 0;

const lastCap = (): number => {
  const stars = Invoke.Config.get('equip_star');
  return stars?.getRow(stars.size() - 1)?.getValFromColName('equipLvlimit') ?? 0;
};

/** Strengthens a piece with chosen materials, up to the cap of its stars, which it then refines. */
@component('equipPromoteStrongPrefab')
export class equipPromoteStrongPrefab extends PromotePanel implements StrengthChoice {
  equipStrongMat: StrengthChoice['equipStrongMat'] = {};
  equipStrongPreLev = { currEquipLev: 0, currEquipMaxLev: 0 };
  /** What the piece has gathered, with that of the chosen materials. */
  countExp = 0;
  private equipPromoteRefinePrefab: (Component & { setData(piece: EquipRecord): void }) | null = null;

  start(): void {
    Invoke.Event.on(EventKeyEnum.EQUIPPROMOTESTRONG, () => this.updateStrongProgress(), this);
    Invoke.Event.on(EventKeyEnum.EQUIPPROMOTEREFINE, () => this.renew(), this);
    super.start();
  }

  private get equip_upgradeConfig(): readonly (readonly [item: number, experience: number])[] {
    return equipConfig('equip_upgrade') ?? [];
  }

  private get nextNeed(): number | null {
    return needOf(this.data!.star, this.data!.strong + 1);
  }

  /** For a piece that has grown they were used up. */
  protected preselect(): void {
    equipPromoteHelper.clearEquipStrongMat(this);
    equipPromoteHelper.cleanEquipStrongPreLev(this);
  }

  protected show(piece: EquipRecord): void {
    this.updateStrongLeft(piece);
    const isRefining = this.nextNeed === null && piece.strong < lastCap();
    this.$ui._node_strong.active = !isRefining;
    this.$ui._node_refine.active = isRefining;
    if (isRefining) this.updateEquipRefine();
    else this.updateEquipStrong(piece);
    const tip = isRefining ? 'equipPromote_tipRefine' : this.nextNeed === null ? '' : 'equipPromote_tipStrong';
    Invoke.Event.emit(EventKeyEnum.EQUIPPROMOTESTRONGTIPS, tip, this.node);
  }

  // ---- The piece as it is, and as it will be

  private updateStrongLeft({ id, star, strong, attr = [] }: EquipRecord): void {
    const { _txt_level, _txt_attr, _txt_power, _node_after } = this.$ui;
    const { equipData } = Invoke;
    this.showName(id);
    _txt_level.$i18nLabel.init('10_equipPromote_10010', [strong, capOf(star)]);
    equipPromoteHelper.setEquipStrongPreLev(this, strong, capOf(star));
    lightStars(this.$ui, '_img_star', star);
    _txt_attr.$i18nLabel.init('10_equipPromote_10008', equipData.createBaseEquipAttr(attr));
    const power = equipData.getEquipPromotePower(Object.fromEntries(attr.map((entry) => [entry.id, entry.value])));
    _txt_power.$Label.string = `${power}`;
    _node_after.active = false;
  }

  private updateStrongLeftPro(change: Partial<Pick<EquipRecord, 'star' | 'strong'>>): void {
    const { id, star, strong, soulLev, attr = [] } = this.data!;
    const { _node_after, _txt_attrAfter } = this.$ui;
    const after = Invoke.equipData.getEquipMainProperty({ id, star, strong, soulLev, ...change });
    _node_after.active = !isEqual(byName(after), byName(attr));
    if (!_node_after.active) return;
    for (const place of ARROWS) this.$ui[`_img_arrow${place}`].active = place <= after.length;
    _txt_attrAfter.$i18nLabel.init('10_equipPromote_10022', Invoke.equipData.createBaseEquipAttr(after, [], false));
  }

  // ---- Strengthening

  private updateEquipStrong(piece: EquipRecord): void {
    const { _txt_strongLev, _txt_exp, _img_expBg, _btn_all, _btn_up_equip, _txt_cap, _img_max_tip, _node_block } =
      this.$ui;
    const { _progressBar1, _progressBar2, _txt_cost } = this.$ui;
    const { star, strong, strongExp = 0 } = piece;
    const need = this.nextNeed;
    const isLast = need === null;
    _txt_strongLev.$i18nLabel.init('10_equipPromote_10017', [`Lv.${strong}`, '']);
    for (const node of [_txt_exp, _img_expBg, _btn_all, _btn_up_equip, _txt_cap, _txt_cost]) node.active = !isLast;
    _img_max_tip.active = _node_block.active = isLast;
    _progressBar1.$ProgressBar.progress = isLast ? 1 : strongExp / need;
    _progressBar2.$ProgressBar.progress = 0;
    this.updateStrongProgress();
    this.showMaterials();
    _txt_cap.$i18nLabel.init('equip_52', [capOf(star)]);
  }

  private showMaterials(): void {
    const pairs = this.equip_upgradeConfig;
    for (const [i, cell] of this.materialCells.entries()) {
      cell.active = i < pairs.length;
      if (cell.active) cell.getComponent(equipPromoteStrongMatItem)!.setData(pairs[i], i, [], this);
    }
  }

  private get materialCells(): Node[] {
    return Object.keys(this.$ui)
      .filter((name) => /^_equipMaterItem\d+$/.test(name))
      .map((name) => this.$ui[name]);
  }

  private chosen(id: number): number {
    return equipPromoteHelper.getEquipStrongMat(this, id);
  }

  /** What the chosen materials cost beside themselves. */
  private get price(): ItemAmount {
    const prices = equipConfig('equip_upgrade_gold') ?? [];
    const num = sumBy(this.equip_upgradeConfig, ([id], i) => this.chosen(id) * (prices[i]?.[1] ?? 0));
    return { id: prices[0]?.[0] ?? 0, num };
  }

  private updateStrongCost(): void {
    writePrice(this.$ui._txt_cost, '10_equipPromote_10009', this.price);
  }

  private updateStrongProgress(): void {
    const { _txt_exp, _txt_strongLev, _progressBar2 } = this.$ui;
    const { star, strong, strongExp = 0 } = this.data!;
    const need = this.nextNeed;
    if (need === null) return;
    const added = sumBy(this.equip_upgradeConfig, ([id, experience]) => this.chosen(id) * experience);
    _txt_exp.$i18nLabel.init('10_equipPromote_10011', [`${strongExp}${added ? '+' : ''}`, added || '', need]);
    this.countExp = strongExp + added;
    const reached = equipPromoteHelper.getCurrEquipStrongExpInfo(star, strong, this.countExp);
    equipPromoteHelper.setEquipStrongPreLev(this, reached);
    const gain = reached - strong;
    _txt_strongLev.$i18nLabel.init('10_equipPromote_10017', [`Lv.${strong}`, gain ? `+${gain}` : '']);
    _progressBar2.$ProgressBar.progress = Math.min(1, this.countExp / need);
    this.updateStrongLeftPro({ strong: reached });
    this.updateStrongCost();
  }

  /** Chooses what the piece needs up to its cap, beginning with the first material. */
  _onBtn_allTouchEnd(): void {
    const { star, strong, strongExp = 0 } = this.data!;
    let missing = -strongExp;
    for (let level = strong + 1; level <= capOf(star); level++) missing += needOf(star, level) ?? 0;
    equipPromoteHelper.clearEquipStrongMat(this);
    for (const [id, experience] of this.equip_upgradeConfig) {
      const count = Math.min(Math.ceil(missing / experience), Invoke.Bag.getPropertyCount(id));
      if (count <= 0) continue;
      equipPromoteHelper.setEquipStrongMat(this, id, count);
      missing -= count * experience;
    }
    this.showMaterials();
    this.updateStrongProgress();
  }

  _onBtn_up_equipTouchEnd(): void {
    const costArr = this.equip_upgradeConfig.map(([id]) => ({ id, num: this.chosen(id) }));
    if (costArr.every(({ num }) => !num)) TooltipText.i18nShow('10_equipPromote_10012');
    else if (!Invoke.Bag.isHaveNeed([this.price])) TooltipText.i18nShow('10_equipPromote_10013');
    else this.strengthen(costArr);
  }

  private strengthen(costArr: ItemAmount[]): void {
    equipPromoteHelper.equipPromoteLevelUp({ idAlias: this.data!.idAlias, costArr }, (result) => this.settle(result));
  }

  @isComponentValid()
  private settle({ returnCostArr, remainExp = 0 }: LevelUpResult = {}): void {
    this.announce();
    const back = returnCostArr?.[0];
    if (back && back.num > 0) {
      const name = `<LAN>${Invoke.Bag.GetNameById(back.id)}</LAN>`;
      tipsPrefab.show({ strTip: 'equip_50', strTipParams: [remainExp, name, back.num], bOneBtn: true });
    }
    this.renew();
  }

  _onNode_blockTouchEnd(): void {
    TooltipText.i18nShow('equip_59');
  }

  // ---- Refining

  private updateEquipRefine(): void {
    const piece = this.data!;
    this.updateStrongLeftPro({ star: piece.star + 1 });
    if (this.equipPromoteRefinePrefab) {
      this.equipPromoteRefinePrefab.setData(piece);
      return;
    }
    Invoke.Loader.loadPrefabSingle(REFINE, this.$ui._node_refine, 'equipPromoteRefinePrefab', (node) => {
      this.equipPromoteRefinePrefab = node.getComponent('equipPromoteRefinePrefab');
      this.equipPromoteRefinePrefab!.setData(this.data!);
    });
  }
}

const byName = (entries: readonly AttrEntry[]) => Object.fromEntries(entries.map(({ id, value }) => [id, value]));
