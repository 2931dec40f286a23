/*
 * Fills the cards of one floor with the skills of a tech, and redraws them when a skill message
 * comes or the user's step changes. Other messages open the captain's page or lead back to the
 * techs. Subclasses change that way back by overriding toTechs, while the mask and the close
 * button call close directly.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { onUserChange } from '@/player/onUserChange';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { TreeFloor } from '../core/carrierRmHelper';
import '../science/carrierDetailScienceItem';

const CAPTAIN = 'mainScene/prefabs/carrierPrefab/carrierCaptain/carrierTeamCaptainPrefab';

/** The base of pages that offer the skills of one floor of a tech. */
export abstract class FloorPage extends DizaView<TreeFloor> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.CARRIERTEAMDETAIL, this.hear, this);
    onUserChange(this, ['userStep'], this.updateUI);
    super.start();
  }

  protected show({ scienceId, floor }: TreeFloor): void {
    for (const [i, row] of Invoke.Carrier.getDatasByMothershipFloorInfo(scienceId, floor).entries()) {
      // Cards are matched by index, from 0. Rows beyond the last card are skipped through the
      // optional access.
      const card = this.$ui[`_carrierDetailScienceItem${i}`]?.$carrierDetailScienceItem;
      card?.setData(row, scienceId);
      card?.updateUI();
    }
  }

  private hear(what: string): void {
    if (what === 'updatePageScienceSkill') this.updateUI();
    else if (what === 'openCaptain') openScreen(CAPTAIN, 'TopFullScreen');
    else if (what === 'gotoActivated') this.toTechs();
  }

  /** They are beneath. */
  protected toTechs(): void {
    this.close();
  }

  protected close(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.close();
  }

  _onBtnCloseTouchEnd(): void {
    this.close();
  }
}
