/*
 * Runs the wheel of commanders and the panel of the selected one. The index in selected decides
 * both: the slots of all items are worked out from it, and the panel reads its entry from the
 * helper. A tap changes the index, redraws the panel at once and then lets the wheel turn until
 * settle puts everyone exactly in place. Studying and resetting store the new level in the helper
 * first and redraw afterwards, because the drawing reads everything from there.
 */
import { showPrice } from '@/bag/amountStrip';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Node, TouchType } from '@/engine';
import { tween } from '@/engine/tween';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { showLevelBar } from '@/ui/widgets/levelBar';
import { sumAttr } from '@/units/data/attributes';
import { type CommanderListEntry, commanderHelper } from '../commanderHelper';
import type { StudyResult } from '../commanderStudyHelper';
import type { DetailLine } from './commanderDetail';
import './commanderDetail';
import { FAINT } from './commanderItemPrefab';
import type { commanderResetPrefab } from './commanderResetPrefab';
import type { commanderToastPrefab } from './commanderToastPrefab';
import { leavingFrom, onTheWay, SLOTS, slotOf, stepsTo } from './wheel';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** What the next study takes. */
    [EventKeyEnum.commander_update]: [price: readonly ItemAmount[]];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $commanderPrefab: commanderPrefab;
  }
}

const FOLDER = 'mainScene/prefabs/carrierPrefab/commander/';
const TURN_SECONDS = 0.46;

/** Somebody on the wheel while it turns, and the slot that he comes from. */
interface Mover {
  /**
   * Either a commander's own node or a copy of him that goes out at the other end.
   */
  node: Node;
  /**
   * A slot number that may lie outside the wheel, for one who is just coming in.
   */
  from: number;
  isLeaving: boolean;
}

/** The five commanders on their wheel: the player chooses one, raises him or starts him anew. */
@component('commanderPrefab')
export class commanderPrefab extends Diza {
  /** Of the wheel's movement, from 0 to 1. */
  progress = 0;
  private selected = -1;
  /**
   * The price of the next step as last drawn; the study button checks this one.
   */
  private _costArr: readonly ItemAmount[] = [];
  /**
   * What the next step will add, worked out before it is made, since the difference can't be seen
   * afterwards.
   */
  private _toastArr: DetailLine[] = [];

  start(): void {
    Invoke.Event.on(EventKeyEnum.commander_reset, this.wasReset, this);
    // New knowledge changes only what is needed here for the price, so the wheel stays as it is.
    Invoke.Event.on(EventKeyEnum.knowledge_update, this.updateCost, this);
    for (const [index, item] of this.items.entries()) item.on(TouchType.End, () => this.choose(index));
  }

  setData(): void {
    // Only the first call looks for the commander marked in the list; later calls keep the
    // player's choice.
    if (this.selected < 0) this.selected = commanderHelper.getCommanderListData().findIndex(({ select }) => select);
    for (const [index, item] of this.items.entries()) item.$commanderItemPrefab.setData(index);
    this.settle();
    this.updateUI();
  }

  private get items(): Node[] {
    return SLOTS.map((_, i) => this.$ui[`_item${i}`]);
  }

  private get entry(): CommanderListEntry {
    // Takes the place in the list, not the type. It is looked up at each use, so it shows a new
    // level as soon as the helper has it.
    return commanderHelper.getCommanderListDataByType(this.selected);
  }

  // ---- The wheel

  private choose(index: number): void {
    AudioMgr.getInstance().playSound('btn_other');
    if (index === this.selected) return;
    // The steps must be worked out with the old selection; after the next line the tapped
    // commander would already be in the selected slot.
    const steps = stepsTo(slotOf(index, this.selected));
    this.selected = index;
    this.updateUI();
    this.turn(steps);
  }

  /** Everyone in his slot. */
  private settle(): void {
    this.$ui._maskBtn.active = false;
    for (const [index, item] of this.items.entries()) {
      item.position = SLOTS[slotOf(index, this.selected)]!;
      item.$commanderItemPrefab.select(index === this.selected);
    }
    for (const copy of this.$ui._copies.children) copy.active = false;
  }

  /** Moves all up by so many slots, or down; who leaves at one end comes in at the other. */
  private turn(steps: number): void {
    // On until settle turns it off. All movers share one progress, so two turns must not overlap.
    this.$ui._maskBtn.active = true;
    const copies = [...this.$ui._copies.children];
    const movers = this.items.flatMap((node, index): Mover[] => {
      node.$commanderItemPrefab.select(index === this.selected);
      // The selection is already the new one, so slotOf gives the slot to reach, and adding the
      // steps gives the one he starts from. To reach slot 2 in 1 step he starts from 3.
      const from = slotOf(index, this.selected) + steps;
      const mover = { node, from, isLeaving: false };
      const left = leavingFrom(from);
      // Null means that he stays on the wheel all the way. Otherwise his node comes in from
      // outside while a copy goes out from his old slot.
      if (left === null) return [mover];
      // There must be a copy ready for each one who leaves, or the next line fails.
      const copy = copies.pop()!;
      copy.active = true;
      copy.$commanderItemPrefab.setData(index);
      copy.$commanderItemPrefab.select(false);
      return [mover, { node: copy, from: left, isLeaving: true }];
    });
    this.progress = 0;
    tween<commanderPrefab>(this)
      .to(TURN_SECONDS, { progress: 1 }, { easing: 'sineInOut', onUpdate: () => this.move(movers, steps) })
      .call(() => this.settle())
      .start();
  }

  private move(movers: readonly Mover[], steps: number): void {
    const { progress } = this;
    for (const { node, from, isLeaving } of movers) {
      // At half way, 1 step from slot 3 gives 2.5; at progress 1 the mover is in his target slot.
      node.position = onTheWay(from - steps * progress);
      // Going up, a leaving copy fades at the end: opacity 25.5 at progress 0.7 and 0 from 0.8 on.
      // One who comes in from below slot 0 grows visible instead, and reaches FAINT at about 0.71.
      if (isLeaving && steps > 0 && progress > 0.6) node.opacity = 255 * Math.max(0, 0.8 - progress);
      else if (!isLeaving && from < 0) node.opacity = Math.min(FAINT, 255 * progress);
    }
  }

  // ---- The selected commander

  updateUI(): void {
    const { _commanderName, _commanderLev, _progressBar, _levelPersent, _resetBtn } = this.$ui;
    const { level, step, steps } = commanderHelper.getShownLevel(this.entry);
    _commanderName.$i18nLabel.string = this.entry.element.name;
    _commanderLev.$Label.string = `Lv.${level}`;
    // At the last step there is no element1, so the bar gets undefined in place of a number of
    // steps.
    showLevelBar(_progressBar, _levelPersent, step, this.entry.element1 && steps, ' / ');
    _resetBtn.active = this.entry.lev > 0;
    this.items[this.selected].$commanderItemPrefab.updateUI();
    this.showDetail();
    this.updateCost();
  }

  /** What he raises now, and what the next step adds. */
  private showDetail(): void {
    const { type, element1 } = this.entry;
    const sums = commanderHelper.getCommanderAtrDatas()[type];
    // The row of the next step holds the full sums after it, so the gain is the difference: from 3
    // to 6 it is 3. At the last step the present sums are used and each gain is 0.
    const next = element1 ? sumAttr(element1.atr) : sums;
    const lines = commanderHelper.getShownAttributes(type).map((atr) => {
      const num = sums[atr] ?? 0;
      return { atr, num, gain: (next[atr] ?? 0) - num };
    });
    this._toastArr = lines.filter(({ gain }) => gain > 0).map(({ atr, gain }) => ({ atr, num: gain }));
    this.$ui._detailLayer.$ScrollViewE.initScrollview(lines, 'commanderDetail');
  }

  @isComponentValid()
  updateCost(): void {
    const { _scrollviewCost1, _sdudyBg1, _maxTip, _redNode1 } = this.$ui;
    // The last step has an empty text as its cost, which becomes an empty list here. The entry
    // itself may be absent if knowledge_update comes before anyone is selected.
    this._costArr = this.entry?.element.cost || [];
    const hasNext = this._costArr.length > 0;
    _sdudyBg1.active = hasNext;
    _maxTip.active = !hasNext;
    if (!hasNext) return;
    showPrice(_scrollviewCost1, this._costArr);
    _redNode1.active = Invoke.Bag.isHaveNeed(this._costArr);
    // Sent only while there is a next step, so listeners never get an empty price.
    Invoke.Event.emit(EventKeyEnum.commander_update, this._costArr);
  }

  _onBtnStudy1TouchEnd(): void {
    if (itemInfoPrefab.checkCountShow(this._costArr)) return;
    commanderHelper.upgradeCommand({ type: this.entry.type }, ({ result }) => this.studied(result!));
  }

  @isComponentValid()
  private studied({ type, level }: StudyResult): void {
    // Both must be read before updateUI, which fills the gains anew for the step after this one.
    const gains = this._toastArr;
    const before = this.entry;
    commanderHelper.setCommanderLevel(type, level);
    this.updateUI();
    TooltipText.i18nShow('4_knowledge8');
    // Another commander may have been chosen while the answer was on its way, so the types are
    // compared first. Most steps leave lev_show as it was, and only one that raises it opens the
    // toast.
    const isNewLevel = this.entry.type === before.type && this.entry.element.lev_show > before.element.lev_show;
    if (isNewLevel) openScreen<commanderToastPrefab>(`${FOLDER}commanderToastPrefab`, 'Canvas', gains);
  }

  _onResetBtnTouchEnd(): void {
    openScreen<commanderResetPrefab>(`${FOLDER}commanderResetPrefab`, 'Canvas', this.entry);
  }

  private wasReset({ type, level }: StudyResult): void {
    commanderHelper.setCommanderLevel(type, level);
    this.updateUI();
  }
}
