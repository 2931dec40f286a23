import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex, rgba } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { GuideNodeMgr } from '@/player/GuideNodeMgr';
import { onUserChange } from '@/player/onUserChange';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { markQueue } from './queueMark';
import { viewedTech } from './viewedTech';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.battleCfgCarrierTech_switchTechId]: [techId: number];
    [EventKeyEnum.battleCfgCarrierTech_useTech]: [techId: number];
  }
}

const LOCKED = hex('#7b7b7b');

/** A tech of the ship: the player looks at its skills, or lets the current queue fight with it. */
@component('battleCfgCarrierTab')
export class battleCfgCarrierTab extends DizaView<number> {
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.battleCfgCarrierTech_switchTechId, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.battleCfgCarrierTech_useTech, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.battleCfgCarrierTech_notuseTech, this.updateUI, this);
    onUserChange(this, ['shipData'], this.updateUI);
  }

  protected show(techId: number): void {
    const ui = this.$ui;
    GuideNodeMgr.addGuideNodeMap(`carrierAttack${techId}`, ui._btnTechAttack_0);
    const queueId = CurEmbattleMgr.getQueueIdByTechId(techId);
    const isViewed = viewedTech.id === techId;
    const isActivated = Invoke.carrierData.isActivatedByTechId(techId);
    const shownQueue = CurEmbattleMgr.getCurBattleQueueTotal() > 1 ? queueId : 0;
    markQueue(ui._imgQueue, ui._labQueue, shownQueue, '3_embattleHeroSelect15');
    ui._btnTechAttack_0.active = isActivated && !queueId;
    ui._btnTechAttack_1.active = isActivated && queueId > 0;
    ui._imgNotActivated.active = ui._btnTech_2.active = !isActivated;
    ui._btnTech_0.active = isActivated && !isViewed;
    ui._btnTech_1.active = isActivated && isViewed;
    ui._labName.$i18nLabel.init(Invoke.Config.getRowAttr('mothership_tech', 'type', techId, 'name') ?? '');
    ui._labName.$Label.color = isActivated ? rgba() : LOCKED;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/iconEmbattle/openShipCfg/iconTech${techId}`, ui._iconTech.$Sprite);
  }

  _onBtnTech_0TouchEnd(): void {
    viewedTech.id = this.data!;
    Invoke.Event.emit(EventKeyEnum.battleCfgCarrierTech_switchTechId, this.data!);
  }

  /** A tech without a skill to cast would be of no use. */
  _onBtnTechAttack_0TouchEnd(): void {
    const techId = this.data!;
    if (CurEmbattleMgr.getQueueIdByTechId(techId)) return;
    if (Invoke.carrierData.getUseTechActiveSkillList(techId).length === 0) {
      TooltipText.i18nShow('5_battleCfgCarrier_1');
      return;
    }
    CurEmbattleMgr.setCurBattleData_techId(CurEmbattleMgr.getCurEmbattleQueueId(), techId);
    Invoke.Event.emit(EventKeyEnum.battleCfgCarrierTech_useTech, techId);
  }

  _onBtnTechAttack_1TouchEnd(): void {
    const queueId = CurEmbattleMgr.getCurEmbattleQueueId();
    if (CurEmbattleMgr.getCurBattleData_techId(queueId) !== this.data) return;
    CurEmbattleMgr.setCurBattleData_techId(queueId, null);
    Invoke.Event.emit(EventKeyEnum.battleCfgCarrierTech_notuseTech);
  }
}
