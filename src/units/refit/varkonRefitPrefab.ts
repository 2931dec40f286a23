/*
 * Shows a unit's refit as a map of skill cells joined by lines, with toggles for the direction and
 * buttons for preview and reset. `setData` picks the direction and `start` draws; a toggle
 * rebuilds the map through `showMap`. A level-up or reset arrives as `updateRefitMapData` and only
 * refreshes what stands there. `cells` links the steps: `showMap` fills it, `drawLines` takes
 * positions from it and `renew` walks it.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component, instantiate, type Node, type NodeData, TOGGLED } from '@/engine';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { cardHelper } from '@/units/data/cardHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { unitNow } from '../unitNews';
import { DIRECTIONS, leadingTo, refitColumns, refitDirection, refitLevel, refitSkills } from './refitRules';
import './varkonRefitItemPrefab';
import type { varkonRefitPreviewPrefab } from './varkonRefitPreviewPrefab';
import type { varkonRefitResetPrefab } from './varkonRefitResetPrefab';

const FOLDER = 'mainScene/prefabs/heroPrefab/';
/** The distances of columns, and of skills in one. */
const [ACROSS, DOWN] = [230, 170];

/** The refit of a unit: a map of skills in each of two directions, of which the unit takes one. */
@component('varkonRefitPrefab')
export class varkonRefitPrefab extends FullScreen {
  static readonly settings = ['itemPrefab', 'linePrefab'];
  itemPrefab!: NodeData;
  linePrefab!: NodeData;

  private shown: HeroRecord | null = null;
  private type = DIRECTIONS[0];
  /**
   * The cells of the direction on show, by skill id. Ids repeat between directions, so it is
   * cleared before each rebuild.
   */
  private cells = new Map<number, Node>();

  private get unit(): HeroRecord | null {
    return this.shown && unitNow(this.shown);
  }

  setData(unit: HeroRecord): void {
    this.shown = unit;
    // A unit that has already chosen opens on its own direction, any other on the first.
    this.type = refitDirection(unit) ?? DIRECTIONS[0];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    for (const type of DIRECTIONS) {
      this.$ui[`_toggle${type}`].on(TOGGLED, () => {
        this.type = type;
        this.showMap();
      });
    }
    Invoke.Event.on(EventKeyEnum.updateRefitMapData, () => this.renew(), this);
    this.updateUI();
  }

  protected updateUI(): void {
    if (!this.unit) return;
    this.$ui._heroRaceAndName.$heroRaceAndName.setData({ id: this.unit.id });
    this.$ui[`_toggle${this.type}`].$Toggle.isChecked = true;
    this.showMap();
    this.showReset();
    followCounts(this.$ui._red1, () => this.refreshReminderToggle());
  }

  private showMap(): void {
    const { unit } = this;
    if (!unit) return;
    const { _map } = this.$ui;
    // Walks a copy, so that removals from the live list cannot upset the loop.
    for (const child of [..._map.children]) child.destroy();
    this.cells.clear();
    const columns = refitColumns(refitSkills(this.type));
    for (const [x, column] of columns.entries()) {
      for (const [y, row] of column.entries()) {
        const cell = instantiate(this.itemPrefab);
        // Centres the map on the origin: three columns stand at x -230, 0 and 230, and two skills
        // in one column at y 85 and -85, the first on top.
        cell.setPosition((x - (columns.length - 1) / 2) * ACROSS, ((column.length - 1) / 2 - y) * DOWN);
        cell.$varkonRefitItemPrefab.setData(row, unit);
        this.cells.set(row.id, cell);
      }
    }
    // Lines join the map before the cells, so the cells are drawn over them. The cells need their
    // positions by now, but no parent.
    this.drawLines();
    for (const cell of this.cells.values()) _map.addChild(cell);
  }

  /** From each skill to those that it opens, below the cells. */
  private drawLines(): void {
    for (const to of this.cells.values()) {
      for (const id of leadingTo(to.$varkonRefitItemPrefab.getData())) {
        const from = this.cells.get(id);
        if (!from) continue;
        const line = instantiate(this.linePrefab);
        const [dx, dy] = [to.x - from.x, to.y - from.y];
        line.setPosition((from.x + to.x) / 2, (from.y + to.y) / 2);
        line.width = Math.hypot(dx, dy);
        // The line is centred between both cells, stretched to their distance and turned in
        // degrees. A cell 230 to the right and 85 higher gives a width of about 245 and an angle
        // of about 20.
        line.angle = (Math.atan2(dy, dx) * 180) / Math.PI;
        // The name carries the id of the skill the line starts from; `lightLines` cuts off these
        // four letters to read it back, so both must change together.
        line.name = `line${id}`;
        this.$ui._map.addChild(line);
      }
    }
    this.lightLines();
  }

  /** Something flows from the skills that the unit has. */
  private lightLines(): void {
    const { unit, type } = this;
    for (const line of this.$ui._map.children) {
      const flow = line.getChildByName('flow');
      if (flow && unit) flow.active = refitLevel(unit, { type, id: Number(line.name.slice(4)) }) > 0;
    }
  }

  private renew(): void {
    if (!this.unit) return;
    // A new level moves no skill, as the columns follow from the preconditions alone, so the cells
    // can stay.
    for (const cell of this.cells.values()) cell.$varkonRefitItemPrefab.updateRefitMapNode();
    this.lightLines();
    this.showReset();
    followCounts(this.$ui._red1, () => this.refreshReminderToggle());
  }

  private showReset(): void {
    // Callers have checked that there is a unit. Without a chosen direction there is nothing to
    // reset.
    this.$ui._btn_reset.active = refitDirection(this.unit!) !== null;
  }

  refreshReminderToggle(): void {
    const { idAlias } = this.unit!;
    for (const type of DIRECTIONS) {
      this.$ui[`_red${type}`].active = cardHelper.getHeroReFitCanUpgradeByType(idAlias, type);
    }
  }

  _onBtn_previewTouchEnd(): void {
    if (this.unit)
      openScreen<varkonRefitPreviewPrefab>(`${FOLDER}varkonRefitPreviewPrefab`, 'Canvas', this.unit, this.type);
  }

  _onBtn_resetTouchEnd(): void {
    openScreen<varkonRefitResetPrefab>(`${FOLDER}varkonRefitResetPrefab`, 'Canvas', this.unit);
  }
}
