import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { FullView } from '@/ui/screens/FullScreen';
import { pilotHelper } from '../pilot/pilotHelper';
import type { DriverRef } from './DriverRef';

const FOLDER = 'mainScene/prefabs/pilotPrefab/';

const canStudy = ({ id }: DriverRef): boolean => id !== null && pilotHelper.chkPilotMaxLevel({ id });

/** Where a driver rises, and studies once he has reached his highest level. */
@component('pilotStudyAndUpgrade')
export class pilotStudyAndUpgrade extends FullView<DriverRef> {
  private isStudying = false;

  start(): void {
    Invoke.Event.on(EventKeyEnum.PILOT_UPGRADE_MAX, this.goOn, this);
    super.start();
  }

  onDestroy(): void {
    Invoke.Event.emit(EventKeyEnum.PILOTBAGSMALLSELECT);
  }

  protected preselect(driver: DriverRef): void {
    this.isStudying = canStudy(driver);
  }

  protected show(driver: DriverRef): void {
    this.$ui._btnStudy.active = canStudy(driver);
    this.showTab();
  }

  /** There is nothing left to rise to. */
  private goOn(): void {
    this.isStudying = true;
    this.updateUI();
  }

  private showTab(): void {
    const { _selectTag0, _selectTag1, _rootUpgrade, _rootStudy } = this.$ui;
    const [root, name] = this.isStudying ? [_rootStudy, 'pilotStudyPrefab'] : [_rootUpgrade, 'pilotUpgradePrefab'];
    _selectTag0.active = _rootUpgrade.active = !this.isStudying;
    _selectTag1.active = _rootStudy.active = this.isStudying;
    Invoke.Loader.loadPrefabSingle(FOLDER + name, root, name, (node) => {
      node.getComponent<FullView<DriverRef>>(name)!.setData(this.data);
    });
  }

  _onBtnUpgradeTouchEnd(): void {
    this.isStudying = false;
    this.showTab();
  }

  _onBtnStudyTouchEnd(): void {
    this.isStudying = true;
    this.showTab();
  }
}
