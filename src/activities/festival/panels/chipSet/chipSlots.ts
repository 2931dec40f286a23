import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/attrLine';
import { asToastPrefab } from '@/player/asToastPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { describeSkill } from '@/units/chips/primarySkills';
import { showChipSkill } from '@/units/chips/showChipSkill';
import type { AttrEntry } from '@/units/gear/equipData';
import { type ChipSlot, chipSetHelper, christmasSetLockHelper, type Side } from './chipSetHelper';

/** The base of the places of a chip; one of each side can be locked. The list adds what draws all of them again. */
abstract class ChipSlotRow<T extends AttrEntry | number> extends DizaView<ChipSlot<T>, () => void> {
  protected abstract readonly side: Side;
  /** The text key of the question before it is locked. */
  protected abstract readonly question: string;

  protected show({ activityId, index, next }: ChipSlot<T>): void {
    const locked = christmasSetLockHelper.get(activityId, this.side);
    this.$ui._btnUnLock.active = next === undefined && locked === index;
    this.$ui._btnLock.active = next === undefined && locked === undefined;
  }

  _onBtnLockTouchEnd(): void {
    const { activityId, index } = this.data!;
    asToastPrefab.show(this.question, [], { left: true }, () => this.lock(activityId, index));
  }

  _onBtnUnLockTouchEnd(): void {
    this.lock(this.data!.activityId, undefined);
  }

  private lock(activityId: number, index: number | undefined): void {
    christmasSetLockHelper.set(activityId, this.side, index);
    this.other!();
  }
}

/** An attribute, and what a recast would make of it. */
@component('christmasChipItem1Prefab')
export class christmasChipItem1Prefab extends ChipSlotRow<AttrEntry> {
  protected readonly side = 'attr';
  protected readonly question = '7_activity77';

  protected show(slot: ChipSlot<AttrEntry>): void {
    super.show(slot);
    const { _current, _next, _arrow } = this.$ui;
    const line = ({ id, value }: AttrEntry) => ({ name: `${id}`, value, sign: '+' });
    _current.$attrLine.setData(line(slot.current));
    _next.active = _arrow.active = slot.next !== undefined;
    if (slot.next) _next.$attrLine.setData(line(slot.next));
  }
}

/** A skill, and the one that would take its place. */
@component('christmasChipSkillItem1Prefab')
export class christmasChipSkillItem1Prefab extends ChipSlotRow<number> {
  protected readonly side = 'skill';
  protected readonly question = '7_activity85';

  protected show(slot: ChipSlot<number>): void {
    super.show(slot);
    const { _old, _oldIcon, _oldRare, _icon, _rare, _txt_name, _txt_desc, _txt_skillDes, _btnPreview } = this.$ui;
    const shown = slot.next ?? slot.current;
    _old.active = slot.next !== undefined;
    if (_old.active) showChipSkill(_oldIcon, _oldRare, slot.current);
    showChipSkill(_icon, _rare, shown);
    const name = `<LAN>${Invoke.Chip.GetItemSkillName(shown)}</LAN>`;
    _txt_name.$i18nLabel.init('1_cardChipCompound_10059', [Invoke.Chip.GetItemSkillQuality(shown) ?? 0, name]);
    // What the other places of a new chip can hold differs from the first.
    const isLikeFirst = slot.index === 0 || chipSetHelper.isAdvanced(slot.activityId);
    _txt_desc.$i18nLabel.init(isLikeFirst ? '7_activity82' : '7_activity83');
    describeSkill(_txt_skillDes, shown, 1);
    _btnPreview.active = slot.next === undefined;
  }

  /** All skills that there are. */
  _onBtnPreviewTouchEnd(): void {
    openScreen('mainScene/prefabs/CardDetails/cardChip/cardPreviewChipPrefab', 'Canvas');
  }
}
