import { isEqual } from 'es-toolkit';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { logger } from '@/core/Logger';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, hex, type NodeData, Prefab } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { onUserChange } from '@/player/onUserChange';
import { RankType } from '@/rankings/rankTypes';
import { showRanking } from '@/rankings/showRanking';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import { pveMineCfgMgr as cfg } from './pveMineCfgMgr';
import { pveMineHelper as mine } from './pveMineHelper';
import './pveMineItem';
import type { pveFARankPrefab } from '@/rankings/pveFARankPrefab';

const FOLDER = 'mainScene/prefabs/pveMine/';
const BANDS = 'mainScene/prefabs/pveFortressAssault/pveFARankPrefab';
const TIMES = ['5_pveMine_69', '5_pveMine_70', '5_pveMine_71'] as const;
const [ENOUGH, SHORT] = [hex('#FFFFFF'), hex('#FF3131')];
/** With so many areas their list is as wide as it gets. */
const MANY_AREAS = 5;

/** An area of the mine with its points, and what the player has of the mine. */
@component('pveMine')
export class pveMine extends FullScreen {
  pfbMineItem: NodeData | null = null;
  /** The floor and the area in view. */
  private place: readonly number[] = [];

  start(): void {
    const { _rootFit, _buffTips, _redHang, _redRecord } = this.$ui;
    this.fitScreenDigging(_rootFit);
    _buffTips.active = false;
    Invoke.Event.on(Event.pveMineUpdate, this.refresh, this);
    onUserChange(this, ['pvpMineData', 'combat'], this.refresh);
    _redHang.$Reminder.refreshReminder([Red.pveMineReward]);
    _redRecord.$Reminder.refreshReminder([Red.pveMineOccupied]);
    this.greetBeginner();
    this.refresh();
  }

  private greetBeginner(): void {
    const key = `user_${Invoke.userData.getUserInfo().userId}_pveMine_enter`;
    if (mine.getCurFloor() !== 1 || StorageEx.getInt(key, 0)) return;
    StorageEx.set(key, '1');
    TooltipText.i18nShow('5_pveMine_84');
  }

  private refresh(): void {
    this.showInfo();
    this.showBuff();
    this._updateSeasonTime();
    this.showNextFloor();
    this.showAreas();
    this.showPoints();
  }

  // ---- What the player has

  private showInfo(): void {
    const { _labMineName, _iconRes, _labResSpeed, _iconRes1, _labPointSpeed, _labPointNull } = this.$ui;
    _labMineName.$i18nLabel.init('5_pveMine_1', [mine.getSelectFloor()]);
    for (const { $Sprite } of [_iconRes, _iconRes1]) Invoke.Loader.loadSpriteFrame(cfg.getItemMinPath(), $Sprite);
    _labResSpeed.$Label.string = `${cfg.getResSpeedByLev(mine.getCurFloor())}/h`;
    const own = mine.getSelfMinePointFloor();
    _iconRes1.active = _labPointSpeed.active = own > 0;
    _labPointNull.active = own === 0;
    if (own) _labPointSpeed.$Label.string = `${cfg.getPointResSpeedByLev(own)}/h`;
    this.$ui._labTodayRobCount.$Label.string = `${mine.getRobTimeLeft()}/${cfg.getRobTimeMax()}`;
  }

  private showBuff(): void {
    const place = [mine.getSelectFloor(), mine.getSelectArea()] as const;
    if (!isEqual(place, this.place)) this.$ui._buffTips.active = false;
    this.place = place;
    this.$ui._labBuffLv.$Label.string = `Lv.${mine.getBuffLevel(...place)}`;
    this.$ui._labBuffUp.$i18nLabel.init('5_pveMine_10', [Math.floor(mine.getBuffUpMultiple(...place) * 1000) / 10]);
  }

  private _updateSeasonTime(): void {
    const { startTime, settleTime, endTime } = mine.getCurSeasonTime() ?? {};
    const now = Invoke.userData.getServerTime();
    if (!startTime || !settleTime || !endTime || now < startTime) return;
    const { _labMineTime } = this.$ui;
    if (now <= settleTime) {
      countdown(_labMineTime, settleTime, { keys: TIMES, ended: () => this._updateSeasonTime() });
    } else {
      const words = (left: number) => ({ str: '5_pveMine_72', params: [TimeTool.getStrHHmmss(left)] });
      countdown(_labMineTime, endTime, { words });
    }
  }

  private showNextFloor(): void {
    const { _btnNextFloor, _labChallengeFloor, _labNextCombat, _nodeNextTip } = this.$ui;
    _btnNextFloor.active = mine.isExistNextFloor();
    if (!_btnNextFloor.active) return;
    const next = mine.getCurFloor() + 1;
    const [needed = 0] = cfg.getCombatByLev(next) ?? [];
    _labChallengeFloor.$i18nLabel.init('5_pveMine_7', [next]);
    _labNextCombat.$i18nLabel.init('5_pveMine_8', [needed]);
    const isEnough = Invoke.userData.getMaxCombat() >= needed;
    _labNextCombat.$Label.color = isEnough ? ENOUGH : SHORT;
    stopTweens(_nodeNextTip);
    _nodeNextTip.setScale(1, 1, 1);
    if (!isEnough) return;
    tween(_nodeNextTip).set({ scaleX: 0.3, scaleY: 0.3 }).to(0.6, { scaleX: 1, scaleY: 1 }).delay(3).forever().start();
  }

  // ---- The map

  private showAreas(): void {
    const { _scrollView, _contentAreaW } = this.$ui;
    const areas = mine.getMineAreaIdListByLev(mine.getSelectFloor());
    const { itemSpace } = _scrollView.$ScrollViewE;
    _contentAreaW.width = areas.length < MANY_AREAS ? itemSpace * areas.length : _scrollView.width;
    // A few of them stand in the middle.
    _scrollView.x = (_scrollView.width - _contentAreaW.width) / 2;
    _scrollView.$ScrollViewE.initScrollview(areas, 'pveMineAreaItem');
  }

  private showPoints(): void {
    const [floor, area] = [mine.getSelectFloor(), mine.getSelectArea()];
    const points = mine.getMinePointInfoMap(floor, area);
    if (!points) return;
    const { _mineItemRoot } = this.$ui;
    const places = cfg.getMinePointPosByLev(floor);
    for (const surplus of _mineItemRoot.children.slice(points.length)) surplus.destroy();
    for (const [k, point] of points.entries()) {
      let node = _mineItemRoot.children[k];
      if (!node) {
        node = Prefab.within(this.pfbMineItem!).instantiate();
        _mineItemRoot.addChild(node);
      }
      const [x, y] = places[k] ?? [];
      if (x === undefined || y === undefined) logger.error(this, `mine point pos is null. posIndex=${k}`);
      else node.setPosition(x, y);
      node.$pveMineItem.setData(point, floor, area);
    }
  }

  // ---- Buttons

  _onBgBuffTouchEnd(): void {
    this.$ui._buffTips.active = !this.$ui._buffTips.active;
  }

  _onBtnNextFloorTouchEnd(): void {
    mine.openGuard(mine.getCurFloor() + 1);
  }

  _onBtnFloorTouchEnd(): void {
    openScreen(`${FOLDER}pveMineSelectFloor`, 'Canvas');
  }

  _onBtnFloorInfoTouchEnd(): void {
    openScreen(`${FOLDER}pveMineFloorInfo`, 'Canvas');
  }

  _onBtnHangTouchEnd(): void {
    openScreen(`${FOLDER}pveMineGetRes`, 'Canvas');
  }

  _onBtnRecordTouchEnd(): void {
    openScreen(`${FOLDER}pveMineRecord`, 'Canvas');
  }

  _onBtnRankTouchEnd(): void {
    showRanking(this, RankType.mine, { scoreName: 'mine_won' });
  }

  _onBtnRankRewardTouchEnd(): void {
    openScreen<pveFARankPrefab>(BANDS, 'Canvas', 'pveMine', true);
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '5_pveMine_63', isI18nTitle: true, strText: 'mine_rules', isI18nText: true });
  }
}

/** One of the areas of the floor in view. */
@component('pveMineAreaItem')
export class pveMineAreaItem extends DizaView<number> {
  protected show(area: number): void {
    const { _labArea, _areaSelect, _labAreaSelect, _myMinePoint } = this.$ui;
    for (const { $Label } of [_labArea, _labAreaSelect]) $Label.string = `${area}`;
    _areaSelect.active = area === mine.getSelectArea();
    const { mineLayer, mineId } = mine.getData();
    _myMinePoint.active = mine.getSelectFloor() === mineLayer && area === mineId;
  }

  _onBtnAreaTouchEnd(): void {
    if (this.data) mine.setSelectArea(this.data);
  }
}
