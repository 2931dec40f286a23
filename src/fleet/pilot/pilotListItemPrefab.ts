/*
 * Draws one row of the list of pilots and answers its button. `show` fills the row from its entry,
 * whereas the unit that wants a pilot comes in as `other` and is read only on a tap. The status
 * and `canGet` together pick what the tap does: unlock, lead to recruiting, speak, or send
 * `entryHero`. Once boarding is answered, `boarded` spreads the news by events.
 */
import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import '@/bag/needNum';
import { JumpManager } from '@/player/JumpManager';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { getSkillDescI18n } from '@/units/data/heroSkills';
import { tellUnits, unitChanged } from '@/units/unitNews';
import { type PilotListEntry, PilotStatus } from './pilotEntries';
import { showPilotHead } from './pilotHead';
import { pilotHelper } from './pilotHelper';
import { rowOf } from './pilotRules';
import { speak } from './speak';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** The unit that has another pilot. */
    [EventKeyEnum.PILOT_LIST_SELECT]: [idAlias: string];
    [EventKeyEnum.PILOT_SELECT]: [idAlias: string];
  }
}

const BUTTONS = {
  [PilotStatus.free]: '7_pilot15',
  [PilotStatus.mounted]: '7_pilot16',
  [PilotStatus.notOwned]: '7_pilot17',
};
/** Leads to where pilots can be had. */
const RECRUITING = 40;

/** A pilot whom a unit could carry: the button brings him aboard, or leads to him. */
@component('pilotListItemPrefab')
export class pilotListItemPrefab extends DizaView<PilotListEntry, HeroRecord> {
  /**
   * Worked out on each read, so a tap goes by what the bag holds at that moment, not by what was
   * drawn.
   */
  private get canGet(): boolean {
    const { id, status } = this.data!;
    return status === PilotStatus.notOwned && pilotHelper.pilotBagUnLock(id);
  }

  protected show({ id, name, skill, heroIdAlias, status }: PilotListEntry): void {
    const { _descrip, _labName, _cell, _itemIconPrefab1, _btnLabel, _common_mask, _icon, _imgColor, _btn, _needNum } =
      this.$ui;
    const { string, params } = getSkillDescI18n(skill);
    _descrip.$i18nLabel.init(string, params);
    _labName.$i18nLabel.init(name);
    // This is the unit named by the entry, the one that has the pilot now, not the unit in `other`
    // that he may move to.
    const unit = Invoke.heroData.getDataByIdAlias(heroIdAlias, true);
    _cell.active = !unit;
    _itemIconPrefab1.active = unit !== null;
    // The spread makes a copy, so blanking `num` for the icon leaves the unit's record as it is.
    if (unit) _itemIconPrefab1.$itemIconPrefab.setData({ ...unit, num: undefined });
    _common_mask.active = status === PilotStatus.notOwned && !this.canGet;
    _btnLabel.$i18nLabel.init(this.canGet ? '6_pilot_10027' : BUTTONS[status]);
    // Only the first item of the price is shown. With `canGet` false the expression falls back to
    // an empty list, so `cost` is undefined and the price is hidden.
    const [cost] = (this.canGet && rowOf('pilot', id)?.unlock_cost) || [];
    _needNum.active = cost !== undefined;
    if (cost) _needNum.$needNum.setData(cost);
    showPilotHead(id, _icon, _imgColor);
    _btn.$Reminder.refreshReminder(Red.PILOTBAG_UNLOCKONBATTLE, id);
    // Beneath a new pilot it would bring him aboard in another's place, or pay for the next one who comes into this row.
    _btn.awaitsRest = true;
  }

  _onBtnTouchEnd(): void {
    const { id, idAlias, status } = this.data!;
    const unit = this.other!;
    // Must be asked before the plain status: a pilot who can be unlocked is `notOwned` too, and
    // would otherwise lead to recruiting.
    if (this.canGet) {
      pilotHelper.pilotUnlock({ id }, () => getItems.show({ getItemList: [{ id, num: 1 }] }));
    } else if (status === PilotStatus.notOwned) JumpManager.jump(RECRUITING);
    else if (idAlias === unit.pilotIdAlias) {
      // He is aboard this very unit, so no request is sent. A pilot mounted on another unit goes
      // on to `entryHero` instead.
      speak(pilotHelper.getPilotDataByAliasId(idAlias)?.sound);
      TooltipText.i18nShow('7_pilot22');
    } else pilotHelper.entryHero({ heroIdAlias: unit.idAlias, pilotIdAlias: idAlias }, () => this.boarded());
  }

  @isComponentValid()
  private boarded(): void {
    const { idAlias } = this.other!;
    // The open `pilotListPrefab` listens to this one and draws itself anew.
    Invoke.Event.emit(EventKeyEnum.PILOT_LIST_SELECT, idAlias);
    Invoke.Event.emit(EventKeyEnum.PILOT_SELECT, idAlias);
    tellUnits('updateScrollviewMechaRedPoint');
    unitChanged(idAlias);
  }
}
