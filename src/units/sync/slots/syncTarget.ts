/*
 * Turns the slot table and the store's slot list into cells for a scroll view, and slides the
 * panel that holds them up and down. The cells are rebuilt when user data on hero sync changes or
 * when one of the slot popups reports success. On start it also opens the unlock popup if the
 * player can afford the next slot.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { onUserChange } from '@/player/onUserChange';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import './syncTargetItem';

/** A slot as its cell shows it. */
export interface SlotCell {
  pos: number;
  lock: boolean;
  /**
   * Empty for a locked slot and for one without a unit.
   */
  idAlias: string;
  /**
   * The server time from which the slot takes a unit again, or 0 if no such time is known.
   */
  syncNextSetTime: number;
}

const FOLDER = 'mainScene/prefabs/syncDataPrefab/';
/**
 * The heights of the panel, unfolded and folded.
 */
const [OPEN, CLOSED] = [-180, -408];
const SECONDS = 0.2;

/** All slots of hero sync, on a panel that slides up over its screen. */
@component('syncTarget')
export class syncTarget extends Diza {
  private isOpen = false;

  start(): void {
    Invoke.Event.on(EventKeyEnum.syncTarget_updateUI, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.syncTarget_ListDown, this.fold, this);
    onUserChange(this, ['heroSyncData'], this.updateUI);
    this.showArrows();
    this.updateUI();
    this.offerSlot();
  }

  @isComponentValid()
  private updateUI(): void {
    const { syncData } = Invoke;
    // There is a cell for each row of the table, not just for slots in use. An unlocked row
    // without an entry in the store gets '' and 0, which syncTargetItem reads as free.
    const cells = syncData.getSyncSlotRows().map((row): SlotCell => {
      const lock = syncData.isSlotLocked(row);
      const slot = lock ? null : syncData.getSyncHeroInfoByPos(row.id);
      return { pos: row.id, lock, idAlias: slot?.idAlias ?? '', syncNextSetTime: slot?.syncNextSetTime ?? 0 };
    });
    this.$ui._slots.$ScrollViewE.setScrollviewDatas(cells);
  }

  /** Whoever can open the next slot is asked at once. */
  private offerSlot(): void {
    // Only the first price is looked at. A player who could pay just with the second one is not
    // asked here, but can still tap a locked slot.
    const next = Invoke.syncData.getNextUnlockInfo();
    const [cost] = next?.cost_item_1 ?? [];
    if (!cost) logger.log('syncTarget', 'no slot is left to open');
    else if (Invoke.Bag.isHaveNeed([cost])) openScreen(`${FOLDER}syncUnlock`, 'Canvas');
  }

  _onBtnArrowTouchEnd(): void {
    this.slide(!this.isOpen);
  }

  private fold(): void {
    // The request to fold can come while the panel is down already; then no new movement starts.
    if (this.isOpen) this.slide(false);
  }

  private slide(isOpen: boolean): void {
    // Set before the movement starts, so the arrows switch at once and a tap during the slide
    // turns the panel round.
    this.isOpen = isOpen;
    tween(this.$ui._panel)
      .to(SECONDS, { position: { x: 0, y: isOpen ? OPEN : CLOSED, z: 0 } }, 'fade')
      .start();
    this.showArrows();
  }

  private showArrows(): void {
    this.$ui._arrowUp.active = !this.isOpen;
    this.$ui._arrowDown.active = this.isOpen;
  }
}
