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
    Invoke.Event.on(Event.GUILD_NEW_WAR_UPDATE, this.updateUI, this);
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
    this.$ui._scrollviewRecord.$ScrollViewE.setScrollviewDatas(sorted);
  }
}

@component('guildWar2ConditionItemPrefab')
export class guildWar2ConditionItemPrefab extends DizaView<OwnMember> {
  protected show(member: OwnMember): void {
    const { _headPrefab, _txt_nikename, _txt_power_value, _txt_level, _txt_profession } = this.$ui;
    const { _hpLayer, _txt_tip, _mask } = this.$ui;
    const { flag, headFrame, userId, nickname, combat = 0, level = 1, position, hp } = member;
    _headPrefab.$headPrefab.setData({ flag, headFrame, userId, isClickShowInfo: true });
    _txt_nikename.$i18nLabel.init(asName(nickname));
    _txt_power_value.$Label.string = `${combat}`;
    _txt_level.$Label.string = `Lv.${level}`;
    showPosition(_txt_profession, position, '7_adventure9');
    _hpLayer.active = hp > 0;
    _mask.active = _txt_tip.active = hp <= 0;
    showHitPoints(this.$ui, member);
  }
}
