import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { militaryCollegeHelper } from '@/fleet/academy/militaryCollegeHelper';
import { SCIENCE_UNLOCK, TACTICS_UNLOCK } from '@/fleet/carrier/core/carrierData';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { hasSupport } from '@/formation/supportSlots';
import { PlayerEvent } from '@/net/PlayerEvent';
import { UnlockManager } from '@/player/UnlockManager';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/Reminder';

const FOLDER = 'battleScene/prefabs/battleCfg/';
const ACADEMY = 248;
const QUEUES = [1, 2, 3, 4, 5];

/** The pages by the names under which the line-up screen asks for them. */
const PAGES = {
  carrier: 'battleCfgCarrierList',
  tactics: 'battleCfgCarrierTactics',
  exSkill: 'battleCfgCarrierExSkill',
  academy: 'battleCfgMilitarySkill',
  support: 'battleCfgCarrierSupport',
} as const;

export type ConfigPage = keyof typeof PAGES;
export const CONFIG_PAGES = Object.keys(PAGES) as ConfigPage[];

const isOpen = (id: number): boolean => UnlockManager.getInstance().isUnlockByCfgId(id);

/** Some battles do without a part of the rest, and some open only later. */
const isOffered: { [page in ConfigPage]?: () => boolean } = {
  carrier: () => isOpen(SCIENCE_UNLOCK) && CurEmbattleMgr.getServerBattleSceneId() !== BATTLE_SCENE.PVE_SOLO_FORT,
  tactics: () => isOpen(TACTICS_UNLOCK),
  academy: () => isOpen(ACADEMY),
  support: () => hasSupport(CurEmbattleMgr.getCurEmbattleParam()),
};

/**
 * What each queue of the line-up takes into battle besides its units. The pages change the line-up that is being
 * edited; the line-up screen below saves it.
 */
@component('battleCfg')
export class battleCfg extends DizaView<ConfigPage> {
  private readonly firstQueue = CurEmbattleMgr.getCurEmbattleQueueId();

  onLoad(): void {
    Invoke.carrierData.setBattleCfgCarrier(this);
    for (const page of CONFIG_PAGES) {
      const tab = this.$ui[`_tab_${page}`];
      tab.active = isOffered[page]?.() ?? true;
      tab.on(TOGGLED, () => this.setData(page));
    }
    const { queueTotal, onlyEditCurTeam } = CurEmbattleMgr.getCurEmbattleParam();
    this.$ui._queues.active = queueTotal > 1 && !onlyEditCurTeam;
    for (const queueId of QUEUES) {
      const toggle = this.$ui[`_ToggleQueue${queueId}`];
      toggle.active = queueId <= queueTotal;
      toggle.$Toggle.isChecked = queueId === this.firstQueue;
      toggle.on(TOGGLED, () => this.chooseQueue(queueId));
    }
    this.hintAtAcademy();
    for (const event of [EventKeyEnum.MCSKILLREFRESH, EventKeyEnum.battleCfgChangeQueueId, PlayerEvent.changed]) {
      Invoke.Event.on(event, this.hintAtAcademy, this);
    }
  }

  private hintAtAcademy(): void {
    const queues = QUEUES.slice(0, CurEmbattleMgr.getCurBattleQueueTotal());
    const skills = queues.map(CurEmbattleMgr.getCurBattleData_mcSkillIdList);
    const isLacking = militaryCollegeHelper.getMilitarycollegeEmbattle(CurEmbattleMgr.getCurEmbattleQueueId(), skills);
    this.$ui._tab_academy.$Reminder.setRedCount(isLacking ? 1 : 0);
  }

  onDestroy(): void {
    if (Invoke.carrierData.getBattleCfgCarrier() === this) Invoke.carrierData.setBattleCfgCarrier(null);
  }

  protected show(page: ConfigPage): void {
    this.$ui[`_tab_${page}`].$Toggle.isChecked = true;
    for (const other of CONFIG_PAGES) this.$ui[`_page_${other}`].active = other === page;
    Invoke.Loader.loadPrefabOnce(FOLDER + PAGES[page], this.$ui[`_page_${page}`]);
  }

  private chooseQueue(queueId: number): void {
    if (queueId === CurEmbattleMgr.getCurEmbattleQueueId()) return;
    CurEmbattleMgr.setCurEmbattleQueueId(queueId);
    Invoke.Event.emit(EventKeyEnum.battleCfgChangeQueueId);
  }

  /** The line-up screen shows the settings anew, and the whole field if the queue is another one. */
  _onBtnBackTouchEnd(): void {
    this.node.destroy();
    if (CurEmbattleMgr.getCurEmbattleQueueId() !== this.firstQueue) Invoke.Event.emit(EventKeyEnum.embattle_update);
    Invoke.Event.emit(EventKeyEnum.battleCfg_close);
  }
}
