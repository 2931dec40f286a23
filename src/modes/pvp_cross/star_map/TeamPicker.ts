/*
 * Lists the player's teams for a chosen point and draws them as rows. The dialog asks its subclass
 * for a row per team that is on the map, then hands the rows to the scroll view together with the
 * point id. It rebuilds that list when points or units change and destroys itself on the `done`
 * event. Dialog and row have separate `canAct` checks, the first for the order and the second for
 * the button, so both have to give the same answer.
 */
import { range, sortBy } from 'es-toolkit';
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { showQueue } from '@/formation/embattle/queueBadge';
import { lineUpCombat } from '@/formation/lineUpCombat';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';
import { openWanted } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import '@/bag/itemIconPrefab';
import type { ItemIconOptions } from '@/bag/ItemIconOptions';
import { whenUnitsChange } from '@/units/unitNews';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';
import { unitsOf } from './warTeams';

const TEAMS = 'mainScene/prefabs/pvpColstar/pvpColstarTeam/pvpColstarTeam';

interface Team {
  teamIndex: number;
}
/** What a list adds to its rows. */
export interface Target {
  pointId: number;
}

/** The base of dialogs in which the player picks a team for a point; those that can act come first. */
export abstract class TeamPicker<T extends Team> extends PopupView<number> {
  /** Closes the dialog: what it was opened for is done. */
  protected abstract readonly done: Event;

  protected abstract rowOf(teamIndex: number, pointId: number): T;
  /**
   * Passed on unbound in `show`, so an implementation can't use `this`.
   */
  protected abstract canAct(team: T): boolean;

  override start(): void {
    Invoke.Event.on(Event.pvpColstarPointUpdate, this.updateUI, this);
    whenUnitsChange(this, () => this.updateUI());
    Invoke.Event.on(this.done, () => this.node.destroy(), this);
    super.start();
  }

  protected show(pointId: number): void {
    const onMap = range(pvpColstarData.getTeamCount()).filter((index) => pvpColstarData.getSelfTeamInfoByIndex(index));
    const rows = onMap.map((index) => this.rowOf(index, pointId));
    const target: Target = { pointId };
    // Also shown when no team is on the map, as `some` is false for an empty list.
    this.$ui._stuck.active = !rows.some(this.canAct);
    // False sorts before true and the sort is stable: if only team 2 of 0, 1 and 2 can act, the
    // order is 2, 0, 1.
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(sortBy(rows, [(team) => !this.canAct(team)]), target);
  }

  _onBtnTeamTouchEnd(): void {
    // The `done` event may have destroyed the dialog before this callback runs.
    openWanted(TEAMS, 'Canvas', () => this.isValid && this.node.destroy());
  }
}

/** The base of their rows: a team with its units, where it stands, and the button to act. */
export abstract class TeamPickerRow<T extends Team> extends DizaView<T, Target> {
  protected abstract canAct(team: T): boolean;
  /** Of the item that it takes. */
  protected abstract getToken(): number;

  protected show(team: T): void {
    const { _btn, _labPoint, _token, _imgQueue, _labQueue } = this.$ui;
    const { teamIndex } = team;
    const canAct = this.canAct(team);
    GrayTool.enableButton(_btn, canAct, 1);
    this.showUnits(teamIndex);
    showQueue(_imgQueue, _labQueue, teamIndex + 1);
    // A team without an entry counts as standing on point 0, which leaves the label blank.
    const { strongPointId = 0 } = pvpColstarData.getSelfTeamInfoByIndex(teamIndex) ?? {};
    _labPoint.$i18nLabel.init(strongPointId ? cfg.getPointName(strongPointId) : '');
    showItemPicture(_token.$Sprite, this.getToken(), true);
  }

  private showUnits(teamIndex: number): void {
    const units = unitsOf(teamIndex);
    const icons = units.map(({ id, idAlias }): ItemIconOptions => ({ id, idAlias }));
    this.$ui._units.$ScrollViewE.initScrollview(icons, 'itemIconPrefab');
    // Without units the strength is written as 0 and `lineUpCombat` isn't asked.
    this.$ui._labCombat.$Label.string = `${units.length > 0 ? lineUpCombat(units) : 0}`;
  }
}
