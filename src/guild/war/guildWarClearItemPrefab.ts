/*
 * Draws one row of a team list and carries out its buttons. What the row offers depends on other:
 * a map cell brings orders for that point, 'clear' brings wipe-outs. show first hides the optional
 * parts and then turns on those that fit the slot: the unlock condition, a button to set up a
 * team, or the team with its actions. Orders and wipe-outs check the stage again on touch, since
 * it may have changed after the row was drawn.
 */
import { requestRewards } from '@/bag/requestRewards';
import { markQueue } from '@/battle/ui/config/queueMark';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { asToastPrefab } from '@/player/asToastPrefab';
import { asName } from '@/player/playerName';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { countdown } from '@/ui/widgets/countdown';
import { allowsWipeOut } from './GuildWarData';
import { guildWarHelper } from './guildWarHelper';
import { takesOrders, warSetting } from './season';
import { type GuildWarMapCell, isOwn, positionText } from './warPoints';
import { actionsLeft, editTeam, type GuildWarTeamSlot, isFixed, placeOf } from './warTeams';
import { showUnits } from './warUnits';

/** What a list of teams offers: to send them to a point, or on wipe-outs. */
export type TeamAim = GuildWarMapCell | 'clear';

/**
 * Parts that are only switched on in some branch belong here, or they would stay visible from the
 * drawing before. _tip and _position are set both ways where they are used.
 */
const PARTS = ['_btn', '_btn1', '_btnHit', '_btnHited', '_toggle', '_weituoLabel1', '_setTip', '_units', '_facts'];

/** A team with what it can do now. */
@component('guildWarClearItemPrefab')
export class guildWarClearItemPrefab extends DizaView<GuildWarTeamSlot, TeamAim> {
  protected show(slot: GuildWarTeamSlot): void {
    const { unlock, battleData } = slot;
    const { _tip, _btn, _setTip } = this.$ui;
    for (const part of PARTS) this.$ui[part].active = false;
    // A slot that already has a team never counts as locked. With num 3 and count 2 an empty one
    // is locked and shows [2/3]; with count 3 it is open.
    const isLocked = !battleData && unlock !== undefined && unlock.num > unlock.count;
    _tip.active = isLocked;
    if (isLocked) {
      const { star, num, count } = unlock;
      _tip.$i18nLabel.init('7_guild126', [num, star, `[${count}/${num}]`]);
    }
    markQueue(this.$ui._imgQueue, this.$ui._labQueue, slot.index + 1, '3_embattleHeroSelect15');
    if (battleData) this.showTeam(slot);
    else if (!isLocked) {
      _btn.active = _setTip.active = true;
      this.$ui._labBtn.$i18nLabel.init('7_guild129');
    }
  }

  private showTeam(slot: GuildWarTeamSlot): void {
    const { _units, _facts, _power, _entrustName, _position, _sweepLb } = this.$ui;
    _units.active = _facts.active = true;
    showUnits(_units, slot.battleData);
    _power.$Label.string = `${slot.battleData!.combat ?? 0}`;
    _entrustName.$i18nLabel.init(slot.userId ? asName(slot.name) : '');
    const { busy, idle } = placeOf(slot);
    // Where it stands, else where it can be sent from here.
    const at = busy ?? idle ?? (this.other === 'clear' ? undefined : this.other);
    _position.active = Boolean(at);
    if (at) _position.$i18nLabel.init('7_guild89', [positionText(at.id_x, at.id_y)]);
    _sweepLb.$Label.string = `[${actionsLeft(slot)}/${warSetting('gvg_team_actionNum')[0]}]`;
    if (this.other === 'clear') this.offerWipeOut();
    else if (takesOrders(Invoke.guildData.getGuildWarData()?.status)) this.offerOrders(slot, busy !== undefined);
  }

  private offerWipeOut(): void {
    this.$ui._btn.active = true;
    this.$ui._labBtn.$i18nLabel.init('7_guild86');
  }

  /** A team that the commanders have can still be sent by its owner, but not changed. */
  private offerOrders({ index, userId }: GuildWarTeamSlot, isBusy: boolean): void {
    const { _btnHit, _btnHited, _btn1, _toggle, _weituoLabel, _weituoLabel1 } = this.$ui;
    const { flag, time } = Invoke.guildData.getGuildWarEntrust(index);
    _btnHited.active = isBusy;
    _btnHit.active = !isBusy;
    // Editing and entrusting work on the player's own teams by index alone, so a slot that names
    // its owner gets only the order buttons.
    if (userId) return;
    _btn1.active = !isFixed(index);
    // While a recall runs, the countdown takes the place of the toggle; at its end updateUI draws
    // the row again, which brings the toggle back.
    _toggle.active = time === 0;
    _weituoLabel.$i18nLabel.init(flag ? '7_guild178' : '7_guild128');
    _weituoLabel1.active = time > 0;
    const words = (left: number) => ({ str: '7_guild188', params: [TimeTool.getStrHHmmss(left)] });
    if (time > 0) countdown(_weituoLabel1, time, { words, ended: () => this.updateUI() });
  }

  // ---- Buttons

  _onBtnTouchEnd(): void {
    // An empty slot opens the editor in both lists, as it has nothing to send on a wipe-out.
    if (this.other === 'clear' && this.data!.battleData) this.wipeOut();
    else editTeam(this.data!.index);
  }

  _onBtn1TouchEnd(): void {
    editTeam(this.data!.index);
  }

  /** To defend a point of the player's own guild, or to attack another. */
  _onBtnHitTouchEnd(): void {
    const cell = this.other as GuildWarMapCell;
    // A slot without userId is the player's own, so the player's id is filled in for the request.
    const { index, userId = Invoke.userData.getUserInfo().userId! } = this.data!;
    const order = { id: Invoke.guildData.getData()!.guildId, x: cell.id_x, y: cell.id_y, userId, index };
    // Runs once the server has agreed. The stored place changes before the event goes out, so that
    // listeners read the new one.
    const placed = (): void => {
      const data = { id_x: `${cell.id_x}`, id_y: `${cell.id_y}` };
      Invoke.guildData.setGuildWarOtherTeamData(userId, { index, data });
      Invoke.Event.emit(Event.GUILD_WAR_TEAMS);
    };
    // Only an attack needs an action left; a team with 0 left can still be sent to an own point.
    if (!takesOrders(Invoke.guildData.getGuildWarData()?.status)) TooltipText.i18nShow('7_guild112');
    else if (isOwn(cell)) guildWarHelper.defGarrison(order, placed);
    else if (actionsLeft(this.data!) === 0) TooltipText.i18nShow('gvg_code_13');
    else guildWarHelper.atkGarrison(order, placed);
  }

  private wipeOut(): void {
    const { status, mapDataMap } = Invoke.guildData.getGuildWarData() ?? {};
    const done = Invoke.userData.getUserInfo().userGVGData?.wipeOutCount ?? 0;
    // Before any team is unlocked the limit is 0, so even 0 done ends here.
    if (done >= guildWarHelper.getWipeOutLimit()) TooltipText.i18nShow('7_guild132');
    else if (!allowsWipeOut(status)) TooltipText.i18nShow('gvg_tips_01');
    else {
      const { index } = this.data!;
      const query = { mapId: `${BATTLE_SCENE.GUILD_WAR}`, index, gvgMapId: mapDataMap?.mapId };
      requestRewards('game.gvgHandler.pveWipeOut', query);
    }
  }

  _onToggleTouchEnd(): void {
    const { index } = this.data!;
    if (!Invoke.guildData.getGuildWarEntrust(index).flag) {
      guildWarHelper.entrust({ index });
      return;
    }
    // The setting is in seconds and is rounded up to whole hours: 5400 gives 1.5, shown as 2.
    const hours = Math.ceil(warSetting('gvg_entrust_cd')[0] / 3600);
    asToastPrefab.show('7_guild158', [hours], {}, () => guildWarHelper.cancelEntrust({ index }));
  }
}
