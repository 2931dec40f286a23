/*
 * Draws one tech as a tab and decides what a tap on it does. A tap on an activated tech only sends
 * its index, and the page that listens makes the selection. On a locked tech, the quest is checked
 * first, then the number of unlocks left, and only then does the unlock pop-up open.
 */
import '@/player/Reminder';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { TechRow } from '../core/carrierTables';
import type { carrierPageScienceUnLockPrefab } from '../science/carrierPageScienceUnLockPrefab';

export interface TechTab {
  cfg: TechRow;
  index: number;
}

const UNLOCK = 'mainScene/prefabs/carrierPrefab/carrierPage/carrierPageScienceUnLockPrefab';
const ACTIVE = hex('#FFFFFF');
const LOCKED = hex('#606467');

/** The tab of a tech; that of a locked one unlocks it. */
@component('carrierTeamDetailItem')
export class carrierTeamDetailItem extends DizaView<TechTab, { selectIndex: number }> {
  protected show({ cfg: { type, name }, index }: TechTab): void {
    const { _txt_carrierName, _img_MotherShip, _img_car_feny_lock, _img_car_feny_nor, _img_car_feny_sel } = this.$ui;
    const isActive = Invoke.carrierData.isActivatedByTechId(type);
    // The selected index is shared by the whole list, so each tab finds out for itself whether it
    // is meant.
    const isSelected = this.other?.selectIndex === index;
    _txt_carrierName.$i18nLabel.string = isActive ? name : '6_personal_10016';
    _txt_carrierName.$Label.color = isActive ? ACTIVE : LOCKED;
    const picture = `$bundleRes/public/carrierPic/_img_MotherShip00${type}${isActive ? '' : '_gray'}`;
    Invoke.Loader.loadSpriteFrame(picture, _img_MotherShip.$Sprite);
    _img_car_feny_lock.active = !isActive;
    _img_car_feny_sel.active = isSelected;
    // The plain frame needs both conditions. A locked tech can still be the selected one, and then
    // its lock and its selection frame show together.
    _img_car_feny_nor.active = isActive && !isSelected;
    this.node.$Reminder.refreshReminder(Red.CarrierUnLockSingleScience, type);
  }

  _onTouchEnd(): void {
    const { cfg, index } = this.data!;
    const { techMap = {}, openLockNum } = Invoke.carrierData.getCarrierInfo();
    if (techMap[cfg.type]) {
      Invoke.Event.emit(EventKeyEnum.CARRIERTEAMDETAIL, 'updateCarrierSelect', index);
      return;
    }
    // The condition depends on how many techs are activated, not on which one is tapped: with two
    // in the map, the row with num 2 applies. Without such a row, or without a quest in it, no
    // quest is needed.
    const next = Invoke.Config.getRowInfo('mothership_tech_unlock', 'num', Object.keys(techMap).length, true);
    const isQuestDone =
      !next?.unlock_quest || Invoke.taskData.getCompleteTaskList().includes(Number(next.unlock_quest));
    if (!isQuestDone) TooltipText.i18nShow(next.unlock_tips);
    else if (openLockNum <= 0) TooltipText.i18nShow('1_carrier_10046');
    else openScreen<carrierPageScienceUnLockPrefab>(UNLOCK, 'Canvas', { scienceId: cfg.type, index });
  }
}
