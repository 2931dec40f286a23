/*
 * Draws a chip, or a slot without one, from a few stored fields. The setters write the kind's id,
 * the chip's record, the trial mark and the slot state, and then one drawing method derives from
 * them which nodes are visible. Data may come before the component has started: it is only stored
 * then, and `start` draws it. An id of 0 means that there is no chip.
 */
import '@/core/ConfigManager';
import { showSpecialOverlay } from '@/bag/specialOverlay';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import type { ChipRecord, ChipRow } from '@/units/gear/chipData';
import '@/ui/widgets/starsPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $chipIconPrefab: chipIconPrefab;
  }
}

const FRAMES = '$bundleRes/public/preload/common_frame/item_';
const PICTURES = '$bundleRes/public/itemIcon/';

type SlotState = 'chip' | 'add' | 'plain' | 'closed';

export const chipRowOf = (id: number): ChipRow | null => Invoke.Config.getRowInfo('tactics_chip', 'id', id);

/** Shows the picture of a kind of chip. */
export function showChipPicture(node: Node, icon: string): void {
  Invoke.Loader.loadSpriteFrame(PICTURES + icon, node.$Sprite);
}

/**
 * A chip, or a slot for one; the kit has it as `ChipIcon`.
 *
 *     this.$ui._chipIconPrefab.$chipIconPrefab.setData(chip);
 *     this.$ui._chipIconPrefab.$chipIconPrefab.setAddIcon();   // an empty slot that can be filled
 */
@component('chipIconPrefab')
export class chipIconPrefab extends Diza {
  private id = 0;
  private chip: ChipRecord | null = null;
  private isTrial = false;
  private state: SlotState = 'plain';

  setItemId(id: number): void {
    this.id = id;
    this.become('chip');
  }

  setData(chip: ChipRecord, isTrial = false): void {
    [this.chip, this.isTrial] = [chip, isTrial];
    this.setItemId(chip.id);
  }

  /** 0 for a slot without a chip. */
  getItemId(): number {
    return this.id;
  }

  setLockChip(): void {
    this.empty('closed');
  }

  setAddIcon(isTrial = false): void {
    this.empty('add', isTrial);
  }

  setUnAddIcon(): void {
    this.empty('plain');
  }

  /**
   * Touches only the nodes, not the stored state, so the next drawing can bring them back.
   */
  hideIconAndAdd(): void {
    for (const name of ['_icon', '_add', '_starsPrefab']) this.$ui[name].active = false;
  }

  hideAddAndLockShow(): void {
    for (const name of ['_add', '_closed']) this.$ui[name].active = false;
  }

  start(): void {
    this.updateUI();
  }

  private empty(state: SlotState, isTrial = false): void {
    // An empty slot has to drop the old id and record, or the picture and the lock of the chip
    // before would be drawn again.
    [this.id, this.chip, this.isTrial] = [0, null, isTrial];
    this.become(state);
  }

  private become(state: SlotState): void {
    this.state = state;
    if (this.isStarted) this.updateUI();
  }

  private updateUI(): void {
    const { _frame, _icon, _add, _closed, _lock, _try, _starsPrefab } = this.$ui;
    const row = this.id ? chipRowOf(this.id) : null;
    _add.active = this.state === 'add';
    _closed.active = this.state === 'closed';
    _try.active = this.isTrial;
    _lock.active = Boolean(this.chip?.lock);
    _icon.active = row !== null;
    _frame.active = row !== null;
    // A kind with `star_max` 5 and `star` 0 still gets its stars node, set to 0; one with
    // `star_max` 0 has the node hidden.
    _starsPrefab.active = Boolean(row?.star_max);
    if (!row) return;
    showChipPicture(_icon, row.icon);
    Invoke.Loader.loadSpriteFrame(FRAMES + row.quality, _frame.$Sprite);
    if (row.star_max) _starsPrefab.$starsPrefab.setStar(row.star);
    // Looks the id up when it is called, not when it is made: if the slot has been emptied by
    // then, id 0 gives null.
    const special = (): string | null =>
      this.id ? Invoke.Config.getRowAttr('item', 'id', this.id, 'colorspine', true, true) : null;
    showSpecialOverlay(_icon, special);
  }
}
