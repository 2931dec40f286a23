import { sortBy } from 'es-toolkit';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import '@/player/headPrefab';
import { Position } from '../core/GuildRecord';
import { showPosition } from '../core/memberLook';
import type { GuildWar2Member } from './GuildMatchWar';
import { guildWar2Helper } from './guildWar2Helper';
import { showHitPoints } from './hitPoints';
import { type Enemy, membersOf } from './matchPages';

interface OwnMember extends Enemy {
  position: Position;
}

/** How the player's own guild stands up to the enemy. */
@component('guildWar2ConditionPrefab')
export class guildWar2ConditionPrefab extends Popup {
  start(): void {
    for (const event of [Event.GUILD_NEW_WAR_CLOSE_TIP, Event.GUILD_NEW_WAR_NEW])
      Invoke.Event.on(event, () => this.node.destroy(), this);
    this.updateUI();
  }

  protected updateUI(): void {
    const { userMap = {} } = Invoke.guildData.getData() ?? {};
    const members = membersOf(guildWar2Helper.getPairs()?.defence ?? {}).map((member) => ({
      ...member,
      // Whoever has left still counts.
      position: userMap[member.userId]?.position ?? Position.member,
    }));
    const sorted = sortBy(members, ['position', ({ combat = 0 }) => -combat]);
    this.$ui._scrollviewRecord.$ScrollViewE.initScrollview(sorted, 'guildWar2ConditionItemPrefab');
  }
}

@component('guildWar2ConditionItemPrefab')
export class guildWar2ConditionItemPrefab extends DizaView<OwnMember> {
  override start(): void {
    Invoke.Event.on(Event.GUILD_NEW_WAR_HP1, this.refreshUI, this);
    Invoke.Event.on(Event.GUILD_NEW_WAR_UPDATE, this.catchUp, this);
    super.start();
  }

  protected show(member: OwnMember): void {
    const { _headPrefab, _txt_nikename, _txt_power_value, _txt_level, _txt_profession, _mask } = this.$ui;
    const { flag, headFrame, userId, nickname, combat = 0, level = 1, position, hp } = member;
    _headPrefab.$headPrefab.setData({ flag, headFrame, userId, isClickShowInfo: true });
    _txt_nikename.$i18nLabel.init(asName(nickname));
    _txt_power_value.$Label.string = `${combat}`;
    _txt_level.$Label.string = `Lv.${level}`;
    showPosition(_txt_profession, position, '7_adventure9');
    _mask.active = hp <= 0;
    this.showHp(member);
  }

  private showHp(member: Pick<GuildWar2Member, 'hp' | 'totalHp'>): void {
    const { _hpLayer, _txt_tip } = this.$ui;
    _hpLayer.active = member.hp > 0;
    _txt_tip.active = member.hp <= 0;
    showHitPoints(this.$ui, member);
  }

  /** When members of both guilds were hit, only the enemy's are told one by one. */
  private catchUp(): void {
    const key = this.data?.strEnemyKey ?? '';
    const member = guildWar2Helper.getPairs()?.defence.enemyMemberData?.[key];
    if (member) this.setData({ ...this.data!, ...member });
  }

  /** The record is the row's own: scrolled out and in again, it shows the same. */
  private refreshUI(key: string, { hp }: Partial<GuildWar2Member>): void {
    const member = this.data;
    if (!member || key !== member.strEnemyKey || hp === undefined || hp < 0) return;
    member.hp = hp;
    this.showHp(member);
  }
}
