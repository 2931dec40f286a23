import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, TOGGLED, touchInput } from '@/engine';
import type { EquipRecord } from '@/units/gear/equipData';
import '@/bag/BagManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { BLESS_SLOTS, type BlessContext, type BlessSlot, blessLevel, candidatesIn, skillIn } from './blessing';
import { NO_CANDIDATE } from './equipPromoteAddBlessItem';
import './equipPromoteBlessPreviewPrefab';
import type { equipPromoteBlessPreviewPrefab } from './equipPromoteBlessPreviewPrefab';
import { equipPromoteHelper } from './equipPromoteHelper';
import { showBlessSkill } from './equipSkills';
import { PromotePanel } from './PromotePanel';

const PREVIEW = 'mainScene/prefabs/CardDetails/cardEquip/equipPromoteBlessPreviewPrefab';
/** So many places the list of offered skills has at least. */
const OFFERS = 3;

/** Blesses the two slots of a piece: each blessing offers skills, of which the player may take one. */
@component('equipPromoteBlessPrefab')
export class equipPromoteBlessPrefab extends PromotePanel {
  private slot: BlessSlot = 1;

  start(): void {
    Invoke.Event.on(EventKeyEnum.EQUIPPROMOTEBLESS, () => this.renew(), this);
    for (const slot of BLESS_SLOTS) this.$ui[`_slot${slot}`].on(TOGGLED, () => this.choose(slot));
    this.$ui[`_slot${this.slot}`].$Toggle.isChecked = true;
    super.start();
  }

  private choose(slot: BlessSlot): void {
    this.slot = slot;
    this.updateUI();
  }

  private get context(): BlessContext {
    const equipData = this.data!;
    return { equipData, blessPos: this.slot, pos: Invoke.Bag.GetEquipPosById(equipData.id) ?? 1 };
  }

  protected show(piece: EquipRecord): void {
    const { _txt_next, _scrollview, _btn_clear } = this.$ui;
    for (const slot of BLESS_SLOTS) this.showSlot(piece, slot);
    const next = Invoke.equipData.getEquipPromoteNextBlessing(piece.id, blessLevel(piece, this.slot));
    _txt_next.active = next !== null;
    if (next) _txt_next.$i18nLabel.init('equipPromote_nextBless', [next.blessingLvLimit]);
    const offered = candidatesIn(piece, this.slot);
    const places = Math.max(OFFERS, offered.length);
    const cells = Array.from({ length: places }, (_, i) => offered[i] ?? NO_CANDIDATE);
    _scrollview.$ScrollViewE.setScrollviewDatas(cells, this.context);
    _btn_clear.active = offered.length > 0;
  }

  private showSlot(piece: EquipRecord, slot: BlessSlot): void {
    const part = (name: string) => this.$ui[name + slot];
    const skill = skillIn(piece, slot);
    part('_txt_blessLev').$i18nLabel.init('equipPromote_blessLevel', [blessLevel(piece, slot)]);
    part('_txt_noSkill').active = !skill;
    const parts = [part('_skillIcon'), part('_skillName'), part('_skillText')] as const;
    for (const node of parts) node.active = Boolean(skill);
    if (skill) showBlessSkill(parts, skill);
  }

  // ---- Buttons

  private get request() {
    return { idAlias: this.data!.idAlias, slotPos: this.slot - 1 };
  }

  _onBtn_blessTouchEnd(): void {
    equipPromoteHelper.equipPromoteBlessing(this.request, () => this.settle());
  }

  _onBtn_clearTouchEnd(): void {
    equipPromoteHelper.equipPromoteClearBlessing(this.request, () => this.settle());
  }

  @isComponentValid()
  private settle(): void {
    this.renew();
    // The next blessing takes away what this one has offered.
    touchInput.holdBack(this.$ui._btn_bless);
    if (candidatesIn(this.data!, this.slot).length) TooltipText.i18nShow('equipPromote_blessed');
  }

  _onBtn_previewTouchEnd(): void {
    openScreen<equipPromoteBlessPreviewPrefab>(PREVIEW, 'Canvas', this.context);
  }
}
