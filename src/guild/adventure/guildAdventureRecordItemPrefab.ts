import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { GuildPlayerBrief } from '../core/GuildRecord';
import { Position } from '../core/GuildRecord';
import { showPosition } from '../core/memberLook';
import type { AdventureBattleRecord } from './adventureState';
import { adventureSetting } from './guildAdventureHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.GUILDADVENTURE_RECORD]: [hold: { index: number; obj: Node; end?: boolean }];
  }
}

/** A member's fights. */
export interface AdventureMemberRecords {
  userId: number;
  data?: readonly AdventureBattleRecord[];
}

export type MemberCards = Readonly<Record<number, GuildPlayerBrief | undefined>>;

/** How much a member has fought; the fights show while the button is held. */
@component('guildAdventureRecordItemPrefab')
export class guildAdventureRecordItemPrefab extends DizaView<AdventureMemberRecords, MemberCards> {
  private used = 0;

  protected show({ userId, data = [] }: AdventureMemberRecords): void {
    const { _headPrefab, _txt_nikename, _txt_power_value, _txt_profession, _txt_challenge } = this.$ui;
    const member = this.other?.[userId];
    const { flag, level, headFrame, combatArr } = member ?? { userId };
    const [most = 0] = adventureSetting('daily_challenge');
    this.used = Math.min(most, data.length);
    _headPrefab.$headPrefab.setData({ flag, showLevel: true, level, headFrame, userId, isClickShowInfo: true });
    _txt_nikename.$Label.string = member ? playerName(member.nickname) : '';
    _txt_power_value.$Label.string = `${combatArr?.[0] ?? 0}`;
    const position = Invoke.guildData.getData()?.userMap[userId]?.position ?? Position.member;
    showPosition(_txt_profession, position, '7_adventure9');
    _txt_challenge.$i18nLabel.init('7_adventure4', [`${this.used}/${most}`]);
  }

  private tell(end?: true): void {
    const { index } = this;
    const obj = this.$ui._btn_record;
    Invoke.Event.emit(EventKeyEnum.GUILDADVENTURE_RECORD, end ? { index, obj, end } : { index, obj });
  }

  _onBtn_recordTouchStart(): void {
    if (this.used > 0) this.tell();
    else TooltipText.i18nShow('7_guild204');
  }

  _onBtn_recordTouchEnd(): void {
    if (this.used > 0) this.tell(true);
  }

  _onBtn_recordTouchCancel(): void {
    this._onBtn_recordTouchEnd();
  }
}
