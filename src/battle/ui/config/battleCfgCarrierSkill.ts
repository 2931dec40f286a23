import '@/player/Reminder';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, TouchType } from '@/engine';
import { FLOORS } from '@/fleet/carrier/core/carrierTables';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import { inFront } from '@/ui/screens/inFront';
import { openScreen } from '@/ui/screens/openScreen';
import '@/fleet/carrier/science/carrierDetailScienceItem';
import '@/fleet/carrier/science/scienceIconPrefab';
import { viewedTech } from './viewedTech';

const CAPTAIN = 'mainScene/prefabs/carrierPrefab/carrierCaptain/carrierTeamCaptainPrefab';
const TECHS = 'mainScene/prefabs/carrierPrefab/carrierPage/carrierTeamDetailPrefab';
export const CHOICES = [0, 1, 2];
/** The icons stand in a smaller node than the mark around the chosen one. */
export const ICON_SCALE = 0.8;

/** The nine floors of the viewed tech, and the skills to choose from on one of them. */
@component('battleCfgCarrierSkill')
export class battleCfgCarrierSkill extends Diza {
  private curFloor = 1;

  start(): void {
    Invoke.Event.on(EventKeyEnum.battleCfgCarrier_updateTechSkill, this.onSkillChange, this);
    Invoke.Event.on(EventKeyEnum.CARRIERTEAMDETAIL, inFront(this, this.goTo), this);
    onUserChange(this, ['shipData', 'userStep'], this.updateUI);
    for (const [index] of FLOORS.entries()) {
      const icon = this.$ui[`_scienceIconPrefab${index}`];
      icon.on(TouchType.End, () => this.openScarrierPageSciencePrefab(icon, index));
    }
    this.updateUI();
  }

  private onSkillChange(what: string): void {
    if (what === 'updatePageScienceSkill') this.updateUI();
  }

  /** Where the skills' buttons send the player who lacks a rank or the tech. */
  private goTo(where: string): void {
    if (where === 'openCaptain') openScreen(CAPTAIN, 'TopFullScreen');
    else if (where === 'gotoActivated') openScreen(TECHS, 'TopFullScreen');
  }

  updateUI(): void {
    if (!this.isStarted) return;
    this.updateMotherShipSkill();
    this.updateDetailScienceItem();
  }

  private updateMotherShipSkill(): void {
    const { Carrier, carrierData, userData } = Invoke;
    const highest = Carrier.getShipSkillStorey(userData.getUserInfo().userStep ?? 1);
    const tech = carrierData.getActivatedTechInfo(viewedTech.id);
    const used = new Map(
      Object.values(tech?.useSkillMap ?? {}).map((skill) => [Carrier.getDatasByMothershipSkillPos(skill), skill]),
    );
    for (const [index, floor] of FLOORS.entries()) {
      const { $scienceIconPrefab, $Reminder } = this.$ui[`_scienceIconPrefab${index}`];
      const isOpen = tech !== undefined && (highest === 0 || highest >= floor);
      const skill = used.get(floor);
      $scienceIconPrefab.showRedPoint = true;
      if (isOpen && skill) $scienceIconPrefab.setItemId(skill);
      else $scienceIconPrefab.updateClean(isOpen, !isOpen);
      const place = { scienceId: viewedTech.id, floor };
      $Reminder.refreshReminder(ReminderProfessionType.CarrierActiveOrSetingSkillSingle, place);
    }
  }

  private updateDetailScienceItem(): void {
    const rows = Invoke.Carrier.getDatasByMothershipFloorInfo(viewedTech.id, this.curFloor);
    for (const i of CHOICES) {
      const card = this.$ui[`_carrierDetailScienceItem${i}`];
      card.active = rows[i] !== undefined;
      if (!rows[i]) continue;
      card.$carrierDetailScienceItem.setData(rows[i], viewedTech.id);
      card.$carrierDetailScienceItem.updateUI();
    }
  }

  openScarrierPageSciencePrefab(icon: Node, index: number): void {
    this.curFloor = index + 1;
    this.updateDetailScienceItem();
    this.$ui._img_carrierSkill_sel.x = icon.x * ICON_SCALE;
  }
}
