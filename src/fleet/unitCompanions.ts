import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import '@/bag/itemIconPrefab';
import { GuideNodeMgr } from '@/player/GuideNodeMgr';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { ListedUnit } from '@/units/hub/varkonItem';
import { tellUnits, unitChanged } from '@/units/unitNews';
import './pibro/pibroData';
import type { pibroInfo } from './pibro/pibroInfo';
import type { pibroSelect } from './pibro/pibroSelect';
import { pilotHelper } from './pilot/pilotHelper';
import type { pilotListPrefab } from './pilot/pilotListPrefab';
import { remainsHelper } from './relic/remainsHelper';
import type { remainsPrefab } from './relic/remainsPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $unitCompanions: unitCompanions;
  }
}

const [ROBOTS, RELICS] = [1021, 178];
const DRIVER = 'mainScene/prefabs/pilotPrefab/pilotItemPrefab';

/** Who goes along with a unit: its robot, its relic, its pilot and its driver, each with the way to another one. */
@component('unitCompanions')
export class unitCompanions extends DizaView<ListedUnit> {
  private driver: DizaView<ListedUnit> | null = null;

  start(): void {
    this.loadDriver();
    for (const event of [EventKeyEnum.pibroInOrOut, EventKeyEnum.pibroStarUp]) {
      Invoke.Event.on(event, this.updatePibro, this);
    }
    Invoke.Event.on(EventKeyEnum.change_remains, this.updateHeroRemains, this);
    super.start();
  }

  protected show(unit: ListedUnit): void {
    this.updatePibro();
    this.updateHeroRemains();
    this.updatePilot();
    this.driver?.setData(unit);
    this.$ui._btn_delPilot.active = !unit.c_isTry && Boolean(unit.driverIdAlias);
  }

  // ---- The robot

  updatePibro(): void {
    if (!this.data) return;
    const { idAlias } = this.data;
    const { _btnPibro, _imgPibroLock, _itemIconPrefab_pibro } = this.$ui;
    const isOpen = UnlockManager.getInstance().isUnlockByCfgId(ROBOTS);
    _btnPibro.$Reminder.refreshReminder(Red.MainHeroPibroByHeroIdAlias, { idAlias, isAllHero: true });
    showLock(_imgPibroLock, !isOpen);
    const robot = isOpen ? this.robot : null;
    _itemIconPrefab_pibro.active = robot !== null;
    if (robot) _itemIconPrefab_pibro.$itemIconPrefab.setData({ id: robot.id, idAlias: robot.idAlias });
  }

  /** The one that goes along now. */
  private get robot() {
    const key = Invoke.heroData.getDataByIdAlias(this.data!.idAlias, true)?.pibroIdAlias;
    return key ? Invoke.pibroData.getDataByIdAlias(key, true) : null;
  }

  _onBtnPibroTouchEnd(): void {
    // Units on trial carry nobody.
    if (!this.data || this.data.c_isTry || !UnlockManager.getInstance().isUnlockOrTip(ROBOTS)) return;
    const heroIdAlias = this.data.idAlias;
    const pibroIdAlias = this.robot?.idAlias;
    if (pibroIdAlias)
      openScreen<pibroInfo>('mainScene/prefabs/pibro/pibroInfo', 'Canvas', { pibroIdAlias, heroIdAlias });
    else openScreen<pibroSelect>('mainScene/prefabs/pibro/pibroSelect', 'Canvas', { heroIdAlias });
  }

  // ---- The relic

  updateHeroRemains(): void {
    if (!this.data) return;
    const { id, idAlias } = this.data;
    const { _btnRemains, _imgRemainsLock, _imgActiveRemains } = this.$ui;
    const relic = remainsHelper.relicOf(id);
    _btnRemains.active = relic !== undefined;
    if (relic === undefined) return;
    showLock(_imgRemainsLock, !remainsHelper.isUnlockHeroRemains(id));
    _imgActiveRemains.active = remainsHelper.isEnableActive(relic);
    _btnRemains.$Reminder.refreshReminder(Red.mainHeroRemainsByHeroIdAlias, { idAlias, isAllHero: true });
  }

  _onBtnRemainsTouchEnd(): void {
    if (!this.data || !UnlockManager.getInstance().isUnlockOrTip(RELICS)) return;
    const selectId = remainsHelper.relicOf(this.data.id);
    openScreen<remainsPrefab>('mainScene/prefabs/remains/remainsPrefab', 'TopFullScreen', { selectType: 2, selectId });
  }

  // ---- The pilot

  private updatePilot(): void {
    const { idAlias, pilotIdAlias, c_isTry } = this.data!;
    const { _btnPilot, _imgPilot, _imgPilotLock } = this.$ui;
    const pilot = pilotIdAlias ? pilotHelper.getPilotDataByAliasId(pilotIdAlias) : null;
    _btnPilot.active = !c_isTry;
    showLock(_imgPilotLock, !UnlockManager.getInstance().isUnlockByCfgId(RELICS));
    _imgPilot.active = pilot !== null;
    if (pilot) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/pilotHead/${pilot.id}`, _imgPilot.$Sprite);
    _btnPilot.$Reminder.refreshReminder(Red.AddPilotByMainHeroIdAlias, { idAlias, isAllHero: true });
  }

  _onBtnPilotTouchEnd(): void {
    if (!this.data || !UnlockManager.getInstance().isUnlockOrTip(RELICS)) return;
    openScreen<pilotListPrefab>('mainScene/prefabs/pilotPrefab/pilotListPrefab', 'Canvas', this.data);
  }

  // ---- The driver

  /** The tutorial leads to it. */
  private loadDriver(): void {
    Invoke.Loader.loadPrefab(DRIVER, this.$ui._pilotItemPrefab, (node) => {
      GuideNodeMgr.addGuideNodeMap('addPilot', node);
      this.driver = node.getComponent<DizaView<ListedUnit>>('pilotItemPrefab');
      if (this.data) this.driver!.setData(this.data);
    });
  }

  _onBtn_delPilotTouchEnd(): void {
    this.quickDelPilot();
  }

  quickDelPilot(): void {
    const { idAlias, driverIdAlias } = this.data ?? {};
    if (!idAlias || !driverIdAlias) return;
    pilotHelper.leaveHero({ driverIdAlias }, () => {
      if (!this.isValid) return;
      Invoke.Event.emit(EventKeyEnum.PILOT_SELECT, idAlias);
      tellUnits('refreshReminderBtnDevelop');
      tellUnits('updateScrollviewMechaRedPoint');
      unitChanged(idAlias);
    });
  }
}

/** The lock takes the place of the picture that an empty place shows. */
function showLock(lock: Node, isLocked: boolean): void {
  lock.active = isLocked;
  lock.parent!.getChildByName('empty')!.active = !isLocked;
}
