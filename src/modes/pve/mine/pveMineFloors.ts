import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { pveMineCfgMgr as cfg } from './pveMineCfgMgr';
import { pveMineHelper as mine } from './pveMineHelper';

const floors = (): number[] => Invoke.Config.getRowInfos('fb_mine_lev').map(({ lev }) => lev);

/** What each floor brings. */
@component('pveMineFloorInfo')
export class pveMineFloorInfo extends Popup {
  start(): void {
    const { $ScrollViewE } = this.$ui._scrollView;
    $ScrollViewE.initScrollview(floors(), 'pveMineFloorInfoItem');
    $ScrollViewE.scrollToIndex(Math.max(0, floors().indexOf(mine.getCurFloor()) - 2));
  }
}

abstract class FloorRow<Info = unknown> extends DizaView<number, Info> {
  protected show(lev: number): void {
    const { _labFloor, _iconRes, _labSpeed } = this.$ui;
    _labFloor.$i18nLabel.init('5_pveMine_1', [lev]);
    Invoke.Loader.loadSpriteFrame(cfg.getItemMinPath(), _iconRes.$Sprite);
    _labSpeed.$Label.string = `${cfg.getResSpeedByLev(lev)}/h`;
  }
}

@component('pveMineFloorInfoItem')
export class pveMineFloorInfoItem extends FloorRow {
  protected override show(lev: number): void {
    super.show(lev);
    this.$ui._curBg.active = lev === mine.getCurFloor();
  }
}

interface FloorChoice {
  cbGo(lev: number): void;
  cbChallenge(lev: number): void;
}

/** The floors that can be looked at, and above them the one whose guard comes next. */
@component('pveMineSelectFloor')
export class pveMineSelectFloor extends Popup {
  start(): void {
    const open = floors().filter((lev) => lev <= mine.getCurFloor() + 1);
    const close = (): void => void this.node.destroy();
    const choice: FloorChoice = {
      cbGo(lev) {
        mine.setSelectFloor(lev);
        close();
      },
      cbChallenge: close,
    };
    const { $ScrollViewE } = this.$ui._scrollView;
    $ScrollViewE.setScrollviewDatas(open.reverse(), choice);
  }
}

@component('pveMineSelectFloorItem')
export class pveMineSelectFloorItem extends FloorRow<FloorChoice> {
  protected override show(lev: number): void {
    super.show(lev);
    const { _myMinePoint, _curBg, _btnChallenge, _btnGo, _labTeams, _labOccupied } = this.$ui;
    const isSelected = lev === mine.getSelectFloor();
    const isAhead = lev > mine.getCurFloor();
    _myMinePoint.active = lev === mine.getData().mineLayer;
    _curBg.active = isSelected;
    _btnChallenge.active = !isSelected && isAhead;
    _btnGo.active = !isSelected && !isAhead;
    _labTeams.$i18nLabel.init('5_pveMine_44', [cfg.getBattleTeamNum(lev)]);
    const total = mine.getMineAreaCountByLev(lev) * (cfg.getMinePointCountByLev(lev) ?? 0);
    _labOccupied.$Label.string = `${mine.getMineOccupiedCount(lev)}/${total}`;
  }

  _onBtnGoTouchEnd(): void {
    this.other?.cbGo(this.data!);
  }

  _onBtnChallengeTouchEnd(): void {
    mine.openGuard(this.data!);
    this.other?.cbChallenge(this.data!);
  }
}
