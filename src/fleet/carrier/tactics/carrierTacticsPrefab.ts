/*
 * Runs the screen where a tactic is picked from a ring of icons and then activated, upgraded or
 * reset. The selection is kept as a node in selectByTacPrefab, and the tactic's id is read back
 * from that node, so the icons must be filled before anything on the right side can be drawn.
 * Levels aren't stored here: mode, price, slots and attributes are worked out from
 * Invoke.carrierData at each redraw. A finished activation, upgrade or reset leads to refresh,
 * which redraws the ring and then the right side.
 */
import type { DizaView } from '@/ui/screens/DizaView';
import '@/player/Reminder';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Node, TouchType, view } from '@/engine';
import { tween } from '@/engine/tween';
import { showAttrs } from '@/player/attrLine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { SlidingScreen, TOP_GROUPS } from '@/ui/screens/SlidingScreen';
import { carrierHelper } from '../core/carrierHelper';
import { carrierRmHelper } from '../core/carrierRmHelper';
import type { TacticsRow } from '../core/carrierTables';
import './carrierIconTactics';
import './carrierIconTacticsEffect';
import type { carrierTacticsDetailsPrefab } from './carrierTacticsDetailsPrefab';
import type { carrierTacticsResetPrefab } from './carrierTacticsResetPrefab';
import {
  isTacticVisible,
  placedTactics,
  SLOTS,
  showTactic,
  slotOf,
  type TacticLevelUp,
  type TacticsSlot,
  tacticsAttr,
} from './tactics';

const POPUPS = 'mainScene/prefabs/carrierPrefab/carrierTactics/';
/**
 * A ring icon stands for its whole tactic, so it asks for all of these kinds at once, while the
 * activate and upgrade buttons ask for one kind each.
 */
const RING_REDS = [Red.CarrierTacticsSingle, Red.CarrierUpgradeTacticsSingle, Red.CarrierSetingTacticsSingle];
const ATTR_LINES = 4;

/** When one tactic is hidden, two others close the gap that it leaves. */
const CLOSED_GAP = { _carrierIconTactics2: { x: -5.5, y: 68 }, _carrierIconTactics3: { x: 176.5, y: 172 } };

/** What can be done with the selected tactic, with the nodes that show then. */
enum Mode {
  locked,
  upgrade,
  top,
}
const MODE_NODES: Record<Mode, readonly string[]> = {
  [Mode.locked]: ['_btn_active', '_txt_cost_lb', '_img_cost_Pic1', '_txt_cost_num1'],
  [Mode.upgrade]: ['_btn_upgrade', '_img_cost_Pic2', '_txt_cost_num2', '_img_cost_Pic3', '_txt_cost_num3'],
  [Mode.top]: ['_txt_maxLv_lb'],
};

/** The tactics of the ship: a ring of them, and beside it the selected one with its skills and its price. */
@component('carrierTacticsPrefab')
export class carrierTacticsPrefab extends SlidingScreen {
  protected readonly hidden = {
    ...TOP_GROUPS,
    // With x counted from the middle, a view 1280 wide and a node 500 wide give 640 + 300 = 940.
    // If the node is anchored at its centre, its left edge is then at 690, beyond the view's edge
    // at 640.
    _img_property: ({ width }: Node) => ({ x: view.width / 2 + 0.6 * width }),
    _node_map: () => ({ opacity: 0 }),
  };
  selectByTacPrefab: Node | null = null;
  /**
   * A row's index is also the number in its icon's name, so row 2 belongs to _carrierIconTactics2.
   * Changing the order or the length of this list breaks that tie.
   */
  private readonly tactics: readonly TacticsRow[] = placedTactics();

  start(): void {
    super.start();
    const { Event } = Invoke;
    Event.on(EventKeyEnum.carrierTactivs_switch_main, this.hear, this);
    for (const icon of this.icons) icon.on(TouchType.End, () => this.carrierIconTacticsClickEvent(icon));
    for (const [i] of SLOTS.entries()) this.slot(i).on(TouchType.End, () => this.openCarrierTacticsDetails(i));
    // Has to run before fill: the selection there passes over inactive icons, and without this
    // step a hidden tactic could be picked.
    this.initTacticsLeftUI();
    this.fill();
    // Right after a login the tactics may not be here yet.
    if (!Invoke.carrierData.getCarrierTacticsInfo().tacticsList)
      askUntilKnown(this, (answered) => carrierHelper.carrierTacticsList(() => answered() && this.fill()));
    this.showPageAnimate();
  }

  /**
   * The ring goes first because the selection finds an icon by the id that fillIcon has put into
   * it.
   */
  private fill(): void {
    this.updateTacticsLeftUI();
    this.operationSelectedByTactics(Invoke.carrierData.getCarrierUseTacticsId() ?? 0);
  }

  /**
   * The reset pop-up sends this once its answer is in. The ring is redrawn as well as the right
   * side, and other messages are ignored.
   */
  private hear(what: string): void {
    if (what === 'updateTacticsRightUI') this.refresh();
  }

  /**
   * The array is new on each read, but the nodes in it must be the same ones, because the
   * selection is compared by identity.
   */
  private get icons(): Node[] {
    return this.tactics.map((_, i) => this.$ui[`_carrierIconTactics${i}`]);
  }

  /**
   * Counts from 0, whereas the positions in SLOTS count from 1: slot(0) shows position 1.
   */
  private slot(index: number): Node {
    return this.$ui[`_carrierIconTacticsEffect${index}`];
  }

  /** The selected tactic, 0 before there is one. */
  private get tacticsId(): number {
    return this.selectByTacPrefab?.$carrierIconTactics.getItemId() ?? 0;
  }

  // ---- Opening

  initTacticsLeftUI(): void {
    const hidden = this.icons.filter((_, i) => !isTacticVisible(this.tactics[i]));
    for (const icon of hidden) icon.active = false;
    // CLOSED_GAP fits a ring with exactly one icon missing. With none or several hidden, the icons
    // stay where they are.
    if (hidden.length !== 1) return;
    for (const [name, place] of Object.entries(CLOSED_GAP)) this.$ui[name].position = place;
  }

  /** The icons come one after another; until all are there, taps wait. */
  showPageAnimate(): void {
    for (const icon of this.icons) icon.$carrierIconTactics.conceal();
    tween(this.$ui._img_bg_tactics)
      .to(0.4, { angle: 0 })
      .call(() => {
        for (const [i, icon] of this.icons.entries()) {
          // The delays count from the end of the background's turn: icon 3 starts its animation at
          // 0.3 s and is filled at 0.5 s, in the middle of the row's staggered entry.
          this.scheduleOnce(() => void icon.$carrierIconTactics.playAnimation(i), 0.1 * i);
          this.scheduleOnce(() => this.updateTacticsLeftUI1(i), 0.1 * i + 0.2);
        }
      })
      .start();
  }

  // ---- The ring

  updateTacticsLeftUI(): void {
    // Later redraws pass false here, so that only the opening sequence fills the icons with
    // animation.
    for (const [i] of this.tactics.entries()) this.fillIcon(i, false);
    this.showFetters();
  }

  updateTacticsLeftUI1(index: number): void {
    this.fillIcon(index, true);
    // Each icon schedules this, but the first one decides: icon 0 is filled at 0.2 s and lifts the
    // mask at 2.2 s, well after a sixth icon is filled at 0.7 s. The later calls find the mask
    // already off.
    this.scheduleOnce(() => {
      this.$ui._node_mask.active = false;
    }, 2);
    this.showFetters();
  }

  /**
   * The selection mark is worked out again from selectByTacPrefab each time, so a redraw keeps the
   * player's choice.
   */
  private fillIcon(index: number, animate: boolean): void {
    const icon = this.icons[index];
    const { id } = this.tactics[index];
    const { $carrierIconTactics } = icon;
    $carrierIconTactics.showRedPoint = true;
    $carrierIconTactics.setItemId(id, animate);
    $carrierIconTactics.selectedTacticsIcon(icon === this.selectByTacPrefab);
    $carrierIconTactics.isActiveTactics(Invoke.carrierData.isUnlockTactics(id));
    icon.$Reminder.refreshReminder(RING_REDS, id);
  }

  private showFetters(): void {
    this.$ui._txt_fetters.$i18nLabel.init('tactics_bond', [Invoke.carrierData.getTacticsFettersLev()]);
  }

  /**
   * Also serves selections made by code. The field must be set before the right side is drawn,
   * since that reads the tactic's id through it.
   */
  carrierIconTacticsClickEvent(chosen: Node): void {
    for (const icon of this.icons) icon.$carrierIconTactics.selectedTacticsIcon(icon === chosen);
    this.selectByTacPrefab = chosen;
    this.updateTacticsRightUI();
  }

  /** Selects a tactic that can be activated now, else the given one. */
  operationSelectedByTactics(id: number): boolean {
    const shown = this.icons.filter(({ active }) => active);
    const idOf = (icon: Node): number => icon.$carrierIconTactics.getItemId();
    // If tactic 3 is in use and tactic 5 can be activated, 5 is selected. If neither search finds
    // an icon, the former selection stays and the result is false.
    const icon =
      shown.find((icon) => carrierRmHelper.carrierTacticsSingleActive(idOf(icon))) ??
      shown.find((icon) => idOf(icon) === id);
    if (icon) this.carrierIconTacticsClickEvent(icon);
    return icon !== undefined;
  }

  // ---- The selected tactic

  @isComponentValid()
  updateTacticsRightUI(): void {
    const { tacticsId: id } = this;
    // Before the first selection the id is 0, and the right side is left untouched.
    if (!id) return;
    const { _img_tacticsIcon, _txt_tacticsName, _txt_tacticsLv, _txt_tacticsExp, _btn_resetLv } = this.$ui;
    // The row is sure to be found as long as icons get their ids only from this.tactics, as
    // fillIcon does.
    const { name, desc } = this.tactics.find((tactic) => tactic.id === id)!;
    const level = Invoke.carrierData.getTacticsLevel(id);
    this.selectByTacPrefab!.$carrierIconTactics.updateLev();
    showTactic(_img_tacticsIcon, id);
    _txt_tacticsName.$i18nLabel.string = name;
    _txt_tacticsExp.$i18nLabel.string = desc;
    _txt_tacticsLv.$Label.string = `Lv.${level}`;
    // Level 0 means that the tactic isn't activated yet.
    this.$ui._img_tactics_mask.active = this.$ui._img_science_lock.active = level === 0;
    // At level 1 there is nothing to go back from, so the button starts at level 2.
    _btn_resetLv.active = level > 1;
    // The bond is already included: a base value of 200 with a bond entry of 500 gives 200 * (1 +
    // 500 / 10000) = 210.
    const attr = tacticsAttr(id);
    const lines = nodes(this.$ui, '_carrierTactics_proItem', ATTR_LINES);
    showAttrs(lines, Object.keys(attr), attr);
    this.showSlots();
    this.updateTacticsButtion(id);
  }

  private showSlots(): void {
    for (const [i, pos] of SLOTS.entries()) {
      // A position without skills gives null, and its slot is hidden instead of filled.
      const content = this.geteTacticsEffectPos(pos);
      const slot = this.slot(i);
      slot.active = content !== null;
      if (!content) continue;
      slot.$carrierIconTacticsEffect.setItemId(content.canUseSkill.id, pos);
      // isLock is true once the tactic's level has reached the skill, so it is passed on without
      // negation. With skills reached at levels 1, 5 and 10, a tactic at level 6 shows the second
      // one with true, and one at level 0 shows the first with false.
      slot.$carrierIconTacticsEffect.isActiveTactics(content.isLock);
    }
  }

  geteTacticsEffectPos(pos: number): TacticsSlot | null {
    return this.tacticsId ? slotOf(this.tacticsId, pos) : null;
  }

  openCarrierTacticsDetails(index: number): void {
    // Turns the slot's index into a position, so a tap on slot 0 asks for position 1.
    const slot = this.geteTacticsEffectPos(index + 1);
    if (!slot) return;
    const id = this.tacticsId;
    openScreen<carrierTacticsDetailsPrefab>('public/prefabs/carrierTacticsDetailsPrefab', 'Canvas', {
      tacInfo: slot.canUseSkill,
      tacLev: Invoke.carrierData.getTacticsLevel(id),
      tacName: this.tactics.find((tactic) => tactic.id === id)!.name,
      isLock: slot.isLock,
    });
  }

  // ---- What it costs

  updateTacticsButtion(id: number): void {
    const ui = this.$ui;
    // Price and mode follow the selected tactic and not the parameter, so callers must pass the id
    // of the selection.
    const [first, second] = this.price;
    const mode = this.mode;
    if (mode === Mode.locked && first) showOwnedCost(ui._img_cost_Pic1, ui._txt_cost_num1, first);
    if (mode === Mode.upgrade && first) showOwnedCost(ui._img_cost_Pic2, ui._txt_cost_num2, first);
    if (mode === Mode.upgrade && second) showOwnedCost(ui._img_cost_Pic3, ui._txt_cost_num3, second);
    this.updateButton(mode);
    // It comes in the place of the activation, beneath its result.
    ui._btn_upgrade.awaitsRest = Invoke.carrierData.getTacticsLevel(id) === 1;
    ui._btn_active.$Reminder.refreshReminder(Red.CarrierTacticsSingle, id);
    ui._btn_upgrade.$Reminder.refreshReminder(Red.CarrierUpgradeTacticsSingle, id);
  }

  updateButton(mode: Mode): void {
    // Goes through the nodes of all modes, so those of the former mode are switched off in the
    // same pass. A node missing from MODE_NODES would keep its state.
    for (const name of Object.values(MODE_NODES).flat()) this.$ui[name].active = MODE_NODES[mode].includes(name);
  }

  private get mode(): Mode {
    const level = Invoke.carrierData.getTacticsLevel(this.tacticsId);
    if (!level) return Mode.locked;
    // With a top level of 10, a tactic at 9 can still be upgraded, and at 10 only the text for the
    // highest level shows.
    return level < Invoke.Carrier.getTacticsTopLevel(this.tacticsId) ? Mode.upgrade : Mode.top;
  }

  /** Of the next level, or of the tactic itself. */
  private get price(): ItemAmount[] {
    const id = this.tacticsId;
    const level = Invoke.carrierData.getTacticsLevel(id);
    // Activation takes just the first entry of the tactic's cost, which matches the single cost
    // place in the locked mode.
    if (!level) return (Invoke.Config.getRowAttr('tactics', 'id', id, 'cost') || []).slice(0, 1);
    // The row of the current level holds the price of leaving it: going from 3 to 4 is paid by the
    // row with lev 3. The copy keeps the table's own array from being changed through the result.
    return [...(Invoke.Config.getRowAttrByKey2('tactics_lev', 'type', id, 'lev', level, 'cost') || [])];
  }

  // ---- Buttons

  _onBtn_activeTouchEnd(): void {
    if (itemInfoPrefab.checkCountShow(this.price)) return;
    const id = this.tacticsId;
    // Has to be read before the request, since by the time of the answer the list may already
    // contain the new tactic.
    const isFirst = !Invoke.carrierData.getCarrierTacticsInfo().tacticsList?.length;
    carrierHelper.carrierTacticsOpen(id, () => {
      Invoke.Event.emit(EventKeyEnum.battleCfgCarrierTacticsItem_updateUI);
      this.celebrate('carrierTacticsActiveSuccPrefab', { id, lv: 1 });
      if (isFirst) this.useTactics(id);
    });
  }

  @isComponentValid()
  private celebrate(popup: string, data: TacticLevelUp): void {
    // Redraws first, so that the screen beneath the pop-up already matches what the pop-up tells.
    this.refresh();
    openScreen<DizaView<TacticLevelUp>>(POPUPS + popup, 'Canvas', data);
  }

  /** The player's first tactic is the one to use. */
  private useTactics(id: number): void {
    carrierHelper.carrierTacticsSetTactics(id, () => {
      this.updateTacticsRightUI();
      TooltipText.i18nShow('tactics_set_success');
    });
  }

  _onBtn_upgradeTouchEnd(): void {
    if (itemInfoPrefab.checkCountShow(this.price)) return;
    const id = this.tacticsId;
    // Taken before the request, because the pop-up wants the level that is left behind: 4 here is
    // shown there as 4 and 5. The activation pop-up gets the new level 1 instead.
    const lv = Invoke.carrierData.getTacticsLevel(id);
    carrierHelper.carrierTacticsUpgrade(id, 1, () => this.celebrate('carrierTacticsUpgradeSuccPrefab', { id, lv }));
  }

  @isComponentValid()
  private refresh(): void {
    this.updateTacticsLeftUI();
    this.updateTacticsRightUI();
  }

  _onBtn_resetLvTouchEnd(): void {
    const id = this.tacticsId;
    // The level goes along so that the pop-up can later tell whether the tactic is still at it.
    openScreen<carrierTacticsResetPrefab>(`${POPUPS}carrierTacticsResetPrefab`, 'Canvas', {
      id,
      lv: Invoke.carrierData.getTacticsLevel(id),
    });
  }

  _onBtn_fettersTouchEnd(): void {
    openScreen(`${POPUPS}carrierTacticsFettersPrefab`, 'Canvas');
  }
}
