/*
 * Shows the maps of the snow secret as tabs and, for the chosen map, the floor on which the player
 * stands. A tab announces a tap by an event; the screen stores the type, redraws the tabs and then
 * the floor. Updates of the season's record redraw the floor alone. The challenge hands the floor
 * to the line-up while the season is open, and the screen destroys itself when the countdown ends.
 */
import { explained } from '@/bag/ItemAmount';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import { pveSnowSecretHelper as secret } from './pveSnowSecretHelper';
import './pveSnowSecretMap';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.SNOW_SECRET_TYPE_SELECT]: [type: number];
  }
}

type Tab = { type: number; name: string };

/** The snow secret: its maps, and the floor on which the player stands. */
@component('pveSnowSecret')
export class pveSnowSecret extends FullScreen {
  private type = 1;

  start(): void {
    Invoke.Event.on(Event.SNOW_SECRET_TYPE_SELECT, this.select, this);
    Invoke.Event.on(Event.SNOW_SECRET_UPDATE, this.showFloor, this);
    countdown(this.$ui._labTime, secret.getEndTime(), { keys: DAYS_LEFT, ended: () => this.node.destroy() });
    // Draws tabs and floor for the first time, by the same way that a tap takes later.
    this.select(this.type);
  }

  private select(type: number): void {
    this.type = type;
    // The type goes along as the second value, which the tabs read as `other` to mark the chosen
    // one.
    this.$ui._tabs.$ScrollViewE.setScrollviewDatas(Invoke.Config.getRowInfos('fb_secret_type'), type);
    this.showFloor();
  }

  /**
   * Worked out at each use, so it follows the record after a victory.
   */
  private get floor() {
    return secret.getFloor(secret.getCurrentFloorIdByType(this.type));
  }

  private showFloor(): void {
    const { floor } = this;
    if (!floor) return;
    // On a finished map the player stays on its last floor. With 20 floors and 20 passed, the
    // level is min(20, 21) = 20; that floor counts as passed, so the note replaces the challenge.
    const isDone = secret.isPassByFloorId(floor.floor_id);
    const { _next, _labFloor, _rewards, _labDone } = this.$ui;
    _labFloor.$Label.string = `${floor.type}-${floor.floor}`;
    _rewards.$ScrollViewE.initScrollview(explained(floor.reward), 'itemIconPrefab');
    _next.active = !isDone;
    _labDone.active = isDone;
  }

  _onBtnChallengeTouchEnd(): void {
    const { floor } = this;
    if (!floor) return;
    // Tested at the tap, as the season can have ended since the screen was drawn.
    if (!secret.isOpen()) {
      TooltipText.i18nShow('5_pvpElite700');
      return;
    }
    // `pveFloor` carries the floor's id here, not its place on the map, because the battle start
    // sends it as `floorId`.
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.SNOWSECRET,
      battleMode: BATTLE_MODE.ATTACK,
      pveSceneParam: { pveSubType: floor.type, pveFloor: floor.floor_id },
      npcGroup: floor.unit_id,
    });
  }
}

/** The tab of a map; the list adds which one is chosen. */
@component('pveSnowSecretTab')
export class pveSnowSecretTab extends DizaView<Tab, number> {
  protected show({ type, name }: Tab): void {
    const { _select, _labName, _red } = this.$ui;
    _select.active = type === this.other;
    _red.$Reminder.refreshReminder(Red.snowSecret, type);
    _labName.$i18nLabel.init(name);
  }

  _onBgTouchEnd(): void {
    // A tap on the tab already chosen sends no event and causes no redraw.
    if (this.data && this.data.type !== this.other) {
      Invoke.Event.emit(Event.SNOW_SECRET_TYPE_SELECT, this.data.type);
    }
  }
}
