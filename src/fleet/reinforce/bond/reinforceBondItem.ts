/*
 * Draws one bond and handles its button. The state from the helper decides the level text, the
 * caption and the bonus lines. A tap sends an activation or a raise, and the reply emits the event
 * on which the bond list is drawn again, so the card does not change its own display after a tap.
 */
import '@/player/Reminder';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { reinforceHelper } from '../reinforceHelper';
import { BOND_BONUSES } from '../reinforceTables';
import { type ReinforceFetter, reinforceBondHelper } from './reinforceBondHelper';
import { reinforceBondTeam } from './reinforceBondTeam';

/** A bond: its two robots, what it adds to all units, and how it is activated and raised. */
@component('reinforceBondItem')
export class reinforceBondItem extends DizaView<ReinforceFetter> {
  protected show(bond: ReinforceFetter): void {
    const { _labName, _labLevel, _btnUp, _labUp, _labMax } = this.$ui;
    const { bActive, level } = reinforceBondHelper.getReinforceTeamById(bond.team);
    // An inactive bond is never at its top, whatever its level, so the button for its activation
    // stays visible.
    const isTop = Boolean(bActive) && level >= reinforceBondHelper.getTopLevel(bond.ids);
    // Both children get the whole bond; the index tells each which of the ids is its own.
    for (const i of [0, 1]) this.$ui[`_team${i}`].getComponent(reinforceBondTeam)!.setData(bond, i);
    _labName.$i18nLabel.init(bond.team_name);
    if (bActive) _labLevel.$i18nLabel.init('reinforce_bondLevel', [level]);
    else _labLevel.$i18nLabel.init('reinforce_bondInactive');
    _btnUp.active = !isTop;
    _labMax.active = isTop;
    _labUp.$i18nLabel.init(bActive ? 'reinforce_raise' : 'reinforce_bondActivate');
    _btnUp.$Reminder.refreshReminder(Red.REINFORCEFETTERITEM, bond);
    // -1 stands for an inactive bond, so that the level after it is 0, the one that activation
    // brings.
    this.showBonuses(bond.team, bActive ? level : -1, isTop);
  }

  /** What the bond adds now, and from its next level on; the first one comes with its activation. */
  private showBonuses(team: number, level: number, isTop: boolean): void {
    const none = Object.fromEntries(BOND_BONUSES.map((name) => [name, 0]));
    // An inactive bond shows zeros now and the bonuses of level 0 as next. An active one at level
    // 2 compares levels 2 and 3, and one at its top shows only what it has.
    const now = level < 0 ? none : reinforceBondHelper.getAttrAt(team, level);
    const next = isTop ? undefined : reinforceBondHelper.getAttrAt(team, level + 1);
    // Bonuses that are zero or missing at the next level, or at the present one when the bond is
    // at its top, get no line.
    const names = BOND_BONUSES.filter((name) => (next ?? now)[name]);
    const lines = BOND_BONUSES.map((_, i) => this.$ui[`_attr${i}`]);
    showAttrs(lines, names, now, { next, sign: '+' });
  }

  _onBtnUpTouchEnd(): void {
    const bond = this.data!;
    const { team, ids } = bond;
    const { bActive, level } = reinforceBondHelper.getReinforceTeamById(team);
    if (!reinforceBondHelper.isEnable(bond)) {
      // Missing robots are named before missing stars. The number is the least star that a raise
      // needs: a bond at level 2 asks for 3.
      const ownsAll = ids.every(reinforceHelper.isGetByReinforceId);
      TooltipText.i18nShow(ownsAll ? 'reinforce_bondNeedsStars' : 'reinforce_bondNeedsRobots', [level + 1]);
      return;
    }
    const redraw = () => Invoke.Event.emit(EventKeyEnum.REINFORCEBOND_FETTER);
    if (bActive) reinforceBondHelper.teamLevelUp({ team }, redraw);
    else reinforceBondHelper.teamActive({ team }, redraw);
  }
}
