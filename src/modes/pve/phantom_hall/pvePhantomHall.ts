/*
 * Shows the halls as tabs and, for the chosen one, the floor to fight next with its enemies and
 * rewards. The chosen type lives in the screen; it is handed to the tabs together with a callback,
 * so that a tap on a tab changes the type and redraws everything. Progress and claims are read
 * anew from the helper at each redraw, which also follows changes of the player's data. The
 * challenge passes the hall and floor on to the line-up, and the other buttons open popups.
 */
import { explained } from '@/bag/ItemAmount';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { monstersOf } from '@/formation/enemyLineUp';
import '@/bag/itemIconPrefab';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { FIRST_HALL, pvePhantomHallHelper as hall } from './pvePhantomHallHelper';
import type { pvePhantomHallReward } from './pvePhantomHallReward';

const FOLDER = 'mainScene/prefabs/pvePhantomHall/';

/** What the tabs share. */
interface Choice {
  type: number;
  choose(type: number): void;
}

/** The phantom hall: its halls, and the next floor of the one that is chosen. */
@component('pvePhantomHall')
export class pvePhantomHall extends FullScreen {
  private type = FIRST_HALL;

  start(): void {
    onUserChange(this, ['virtualDrillData'], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { type } = this;
    // The tabs get this closure as part of their shared data, so a tap there ends in a redraw
    // here, including which tab is marked.
    const choose = (other: number): void => {
      this.type = other;
      this.refresh();
    };
    this.$ui._types.$ScrollViewE.setScrollviewDatas(Invoke.Config.getRowInfos('Virtual_drill_type'), { type, choose });
    const { _labFloor, _enemies, _rewards, _next, _done, _btnDay } = this.$ui;
    // Undefined once the progress points behind the last floor; the lists below are then empty and
    // the note that all is done replaces the challenge.
    const floor = hall.getFloor(type, hall.getPveProgress(type));
    // Unlike `floor`, this always gives a number: with all 100 floors passed the progress is 101,
    // and the label still says 100.
    _labFloor.$i18nLabel.init('drill_floor', [hall.getPresentFloor(type)]);
    _next.active = floor !== undefined;
    _done.active = !floor;
    _btnDay.active = type === FIRST_HALL;
    _btnDay.$Reminder.setRedCount(Number(hall.hasDayReward(type)));
    this.$ui._btnReward.$Reminder.setRedCount(Number(hall.hasFloorReward(type)));
    const enemies = floor ? monstersOf(floor.unit_id).map((id) => ({ id, isMonsterId: true })) : [];
    _enemies.$ScrollViewE.initScrollview(enemies, 'itemIconPrefab');
    _rewards.$ScrollViewE.initScrollview(explained(floor?.reward ?? []), 'itemIconPrefab');
  }

  _onBtnChallengeTouchEnd(): void {
    // Looked up again at the tap, since the progress may have moved since the hall was last drawn.
    const floor = hall.getFloor(this.type, hall.getPveProgress(this.type));
    if (!floor) return;
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.PVE_VIR,
      battleMode: BATTLE_MODE.ATTACK,
      pveSceneParam: { pveSubType: this.type, pveFloor: floor.floor },
      npcGroup: floor.unit_id,
    });
  }

  _onBtnDayTouchEnd(): void {
    openScreen(`${FOLDER}pvePhantomHallDayReward`, 'Canvas');
  }

  _onBtnGiftTouchEnd(): void {
    openScreen(`${FOLDER}pvePhantomHallGift`, 'Canvas');
  }

  _onBtnRewardTouchEnd(): void {
    // The chosen hall becomes the popup's data. The other two popups need none: one is fixed to
    // the first hall, the other lists the whole gift table.
    openScreen<pvePhantomHallReward>(`${FOLDER}pvePhantomHallReward`, 'Canvas', this.type);
  }
}

/** The tab of a hall. */
@component('pvePhantomHallType')
export class pvePhantomHallType extends DizaView<{ type: number; name: string }, Choice> {
  protected show({ type, name }: { type: number; name: string }): void {
    const { _labName, _labFloor, _select, _red } = this.$ui;
    _labName.$i18nLabel.init(name);
    _labFloor.$i18nLabel.init('drill_floor', [hall.getPresentFloor(type)]);
    _select.active = type === this.other?.type;
    _red.$Reminder.refreshReminder(Red.phantomHall, type);
  }

  _onBgTouchEnd(): void {
    // A tab keeps no choice of its own; it only reports its type to the screen.
    if (this.data) this.other?.choose(this.data.type);
  }
}
