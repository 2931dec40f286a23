import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, TouchType } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import type { ChipRecord } from '@/units/gear/chipData';
import { tellUnits } from '@/units/unitNews';
import { cardChipHelper, type MergeResult } from '../cardChipHelper';
import { showChipName } from '../chipAttributes';
import type { cardChipCompoundFailPrefab } from './cardChipCompoundFailPrefab';
import type { cardChipCompoundPickOnPrefab } from './cardChipCompoundPickOnPrefab';
import type { cardChipCompoundSuccPrefab } from './cardChipCompoundSuccPrefab';
import { compoundMaterials, MOST, pickMaterials } from './materials';
import { chipResearch, showResearch } from './research';
import { showMaterial } from './showMaterial';

const FOLDER = 'mainScene/prefabs/CardDetails/cardChip/';
const SLOTS = Array.from({ length: MOST }, (_, i) => i);
const LEAST = 2;

/** Puts equal chips together to one of the next kind, which may fail. */
@component('cardChipCompoundPrefab')
export class cardChipCompoundPrefab extends FullScreen {
  private chosen: ChipRecord[] = [];
  private cost?: ItemAmount;

  start(): void {
    for (const i of SLOTS) {
      this.slot(i).on(TouchType.End, () => this.ask(), this);
      this.slot(i).on(TouchType.Long, () => this.chosen[i] && showMaterial(this.chosen[i]), this);
    }
    this.$ui._chipIconPrefabRw.$chipIconPrefab.setItemId(chipResearch().chip);
    whenOutdated(this, this.renew);
    Invoke.Event.on(EventKeyEnum.change_bag_chipList, this.renew, this);
    this.showResearch();
    this.clear();
  }

  private renew(): void {
    this.showResearch();
    this.choose(this.chosen);
  }

  /** Some of them may be worn, locked or used up by now. */
  private choose(chosen: readonly ChipRecord[]): void {
    const free = new Set(compoundMaterials().map(({ idAlias }) => idAlias));
    const left = chosen.filter(({ idAlias }) => free.has(idAlias));
    if (left.length > 0) this.showChosen(left);
    else this.clear();
  }

  private slot(index: number): Node {
    return this.$ui[`_chipIconPrefab${index}`];
  }

  private showResearch(): void {
    showResearch(this.$ui._txt_costExp, this.$ui._rwPro);
  }

  private clear(): void {
    const { _txt_nextName, _txt_compound } = this.$ui;
    this.showChosen([]);
    _txt_nextName.$i18nLabel.init('');
    _txt_compound.$i18nLabel.init('');
    this.showChance('0%');
  }

  private showChance(chance: string): void {
    this.$ui._txt_probability.$i18nLabel.init('1_cardChipCompound_10012', [chance]);
  }

  private showChosen(chosen: ChipRecord[]): void {
    this.chosen = chosen;
    const { _chipIconPrefab, _common_text_top, _txt_compound, _txt_nextName } = this.$ui;
    for (const i of SLOTS) {
      const { $chipIconPrefab } = this.slot(i);
      if (chosen[i]) $chipIconPrefab.setData(chosen[i]);
      else $chipIconPrefab.setAddIcon();
    }
    const [first] = chosen;
    _common_text_top.active = first !== undefined;
    if (!first) {
      _chipIconPrefab.$chipIconPrefab.setUnAddIcon();
      return;
    }
    const { Chip } = Invoke;
    const next = Chip.GetItemNextLevId(first.id);
    _txt_compound.$i18nLabel.init(Chip.GetItemCompoundExplain(first.id));
    this.showChance(Chip.GetItemNeedMaterialsNum(first.id, chosen.length));
    _chipIconPrefab.$chipIconPrefab.setItemId(next);
    showChipName(_txt_nextName, next);
    this.showCost(first.id);
  }

  private showCost(id: number): void {
    const { _itemcostIcon, _txt_costGold } = this.$ui;
    [this.cost] = Invoke.Chip.GetItemOtherExpend(id, this.chosen.length);
    if (this.cost) showOwnedCost(_itemcostIcon, _txt_costGold, this.cost);
  }

  private get isAffordable(): boolean {
    return !this.cost || Invoke.Bag.isHaveNeed([this.cost]);
  }

  private ask(): void {
    openScreen<cardChipCompoundPickOnPrefab>(
      `${FOLDER}cardChipCompoundPickOnPrefab`,
      'Canvas',
      this.chosen,
      (chosen: ChipRecord[]) => {
        if (this.isValid) this.choose(chosen);
      },
    );
  }

  _onChipIconPrefabTouchLong(): void {
    const id = this.$ui._chipIconPrefab.$chipIconPrefab.getItemId();
    if (id) itemInfoPrefab.show({ id, idAlias: '' });
  }

  _onBtnOneKeyTouchEnd(): void {
    const chosen = pickMaterials();
    if (chosen.length > 0) this.showChosen(chosen);
    else TooltipText.i18nShow('1_cardChipCompound_10021');
  }

  _onBtnCompoundTouchEnd(): void {
    const { chosen } = this;
    // Nothing chosen costs nothing.
    if (chosen.length > 0 && !this.isAffordable) TooltipText.i18nShow('1_cardChipCompound_10022');
    else if (chosen.length < LEAST) TooltipText.i18nShow('com_tips3');
    else this.compound(chosen);
  }

  private compound(chosen: readonly ChipRecord[]): void {
    const itemId = chosen[0].id;
    const result = this.$ui._chipIconPrefab.$chipIconPrefab.getItemId();
    const keys = chosen.map(({ idAlias }) => idAlias);
    cardChipHelper.chipMerge(keys, (_code, { isWin, sendFailReward }: MergeResult) => {
      if (!this.isValid) return;
      this.clear();
      this.showResearch();
      if (isWin) {
        tellUnits('refreshReminderHandler');
        openScreen<cardChipCompoundSuccPrefab>(`${FOLDER}cardChipCompoundSuccPrefab`, 'Canvas', result);
        return;
      }
      openScreen<cardChipCompoundFailPrefab>(`${FOLDER}cardChipCompoundFailPrefab`, 'Canvas', {
        itemId,
        chipNum: chosen.length,
      });
      getItems.show({ getItemList: sendFailReward });
    });
  }

  _onBtnPreviewTouchEnd(): void {
    openScreen(`${FOLDER}cardPreviewChipPrefab`, 'Canvas');
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({
      strTitle: '1_cardChipCompound_10025',
      isI18nTitle: true,
      strText: 'com_tips_int',
      isI18nText: true,
    });
  }

  _onResearchTouchEnd(): void {
    openScreen(`${FOLDER}cardChipCompoundResearchRewardPrefab`, 'Canvas');
  }
}
