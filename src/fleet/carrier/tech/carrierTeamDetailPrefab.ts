/*
 * Shows the ship's techs as tabs, and for the selected one its model, texts and the skill used on
 * each floor. The selection is an index into the fixed list of techs, and it changes through the
 * message that a tab sends. Both select and refresh end in showFloor, which reads the current
 * state anew, so a change of skill or user step needs no more than a refresh.
 */
import '@/player/Reminder';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, TouchType } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { FLOORS } from '../core/carrierTables';
import '../science/scienceIconPrefab';
import '../ship/motherShip';
import './carrierTeamDetailItem';
import type { carrierTeamDetailSkillPrefab } from './carrierTeamDetailSkillPrefab';

const FLOOR = 'mainScene/prefabs/carrierPrefab/carrierPage/carrierTeamDetailSkillPrefab';

/** The techs of the ship, and the skills in use on the floors of the selected one. */
@component('carrierTeamDetailPrefab')
export class carrierTeamDetailPrefab extends FullScreen {
  private readonly techs = Invoke.Carrier.GetDatasByMotherShipItems();
  private selectIndex = 0;

  start(): void {
    const { Event, carrierData } = Invoke;
    Event.on(EventKeyEnum.CARRIERTEAMDETAIL, this.hear, this);
    // How many floors are open depends on this value, so a change of it has to redraw them.
    onUserChange(this, ['userStep'], this.refresh);
    for (const floor of FLOORS) this.$ui[`_floor${floor}`].on(TouchType.End, () => this.openFloor(floor));
    // Starts at the first activated tech. With none, findIndex gives -1, which becomes 0, so the
    // first tech is shown though it is locked.
    this.select(
      Math.max(
        0,
        this.techs.findIndex(({ type }) => carrierData.isActivatedByTechId(type)),
      ),
    );
  }

  private hear(what: string, index = 0): void {
    if (what === 'updateCarrierSelect') this.select(index);
    else if (what === 'updatePageScienceSkill') this.refresh();
  }

  private select(index: number): void {
    this.selectIndex = index;
    // Needs an index within the list, as the row is taken apart without a check.
    const { type, name, desc } = this.techs[index];
    const { _motherShip, _txt_techName, _txt_techDesc } = this.$ui;
    _txt_techName.$i18nLabel.string = name;
    _txt_techDesc.$i18nLabel.string = desc;
    _motherShip.$motherShip.setTechId(type);
    _motherShip.$motherShip.playAnimation('idle', true);
    // Comes after selectIndex is set, because both the tabs and the floors are drawn from it.
    this.refresh();
  }

  private refresh(): void {
    const { selectIndex } = this;
    const tabs = this.techs.map((cfg, index) => ({ cfg, index }));
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(tabs, { selectIndex });
    for (const floor of FLOORS) this.showFloor(floor);
  }

  private showFloor(floor: number): void {
    const scienceId = this.techs[this.selectIndex].type;
    const { Carrier, carrierData, userData } = Invoke;
    const highest = Carrier.getShipSkillStorey(userData.getUserInfo().userStep ?? 1);
    const tech = carrierData.getActivatedTechInfo(scienceId);
    // A floor is open only for an activated tech. If highest is 2, floors 1 and 2 are open and 3
    // is not; a highest of 0 sets no limit.
    const isOpen = tech !== undefined && (!highest || floor <= highest);
    const node = this.$ui[`_floor${floor}`];
    const { $scienceIconPrefab } = node;
    const used = tech?.useSkillMap?.[floor];
    // An open floor without a skill in use takes the other branch, as a closed one does, and the
    // two flags tell them apart.
    if (isOpen && used) $scienceIconPrefab.setItemId(used);
    else $scienceIconPrefab.updateClean(isOpen, !isOpen);
    node.$Reminder.refreshReminder([Red.CarrierUpgradeSkill, Red.CarrierSetingSkillSingle], { scienceId, floor });
  }

  private openFloor(floor: number): void {
    // The tech is read at the moment of the tap, so the handlers set up in start needn't change
    // with the selection.
    openScreen<carrierTeamDetailSkillPrefab>(FLOOR, 'Canvas', { scienceId: this.techs[this.selectIndex].type, floor });
  }
}
