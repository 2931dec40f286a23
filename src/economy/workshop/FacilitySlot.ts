import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { HeroAddSpeedInfo } from './facilitySpeeds';
import { workshopHelper } from './workshopHelper';

export interface FacilityPlace {
  hero: HeroAddSpeedInfo | null;
  facilitiesId: number;
  /** 0 to 3. */
  index: number;
}

/** The base of slots for units in a facility. */
export abstract class FacilitySlot extends DizaView<FacilityPlace> {
  private isOpen = false;

  protected show({ hero, facilitiesId, index }: FacilityPlace): void {
    const { _imgNull, _imgLock, _nodeHero, _itemIconPrefab, _nodeRed } = this.$ui;
    this.isOpen = workshopHelper.isUnlockLatticeByFacilitiesId(facilitiesId, index);
    _nodeHero.active = hero !== null;
    _imgNull.active = !hero && this.isOpen;
    _imgLock.active = !hero && !this.isOpen;
    if (hero) _itemIconPrefab.$itemIconPrefab.setData({ id: hero.heroId, fixedStar: hero.heroStar });
    _nodeRed.$Reminder.refreshReminder(Red.WorkshopFacilitiesIdPosAddHero, { facilitiesId, pos: index + 1 });
  }

  _onImgLockTouchEnd(): void {
    const { facilitiesId, index } = this.data!;
    if (this.isOpen) return;
    TooltipText.i18nShow('sys_unlock_tips', [workshopHelper.openLatticeLevByFacilitiesId(facilitiesId, index)]);
  }
}
