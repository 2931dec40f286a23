import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { countdown } from '@/ui/widgets/countdown';
import { type GuildApplyEntry, type GuildMemberEntry, Position } from './GuildRecord';
import { guildHelper } from './guildHelper';
import './guildOperationBtnsPrefab';
import { actionsOn } from './memberActions';
import { showOnline, showPlayer, showPosition } from './memberLook';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** A member's buttons open, or close. */
    [Event.GUILD_MANAGE]: [userId: string, isClosing?: boolean];
  }
}

const ON_LIGHT = hex('#2D2F33');

/** A member with what can be done about them, or somebody who wants to become one. */
@component('guildManageItemPrefab')
export class guildManageItemPrefab extends DizaView<GuildMemberEntry | GuildApplyEntry> {
  start(): void {
    Invoke.Event.on(Event.GUILD_MANAGE, this.onManage, this);
    super.start();
  }

  protected show(entry: GuildMemberEntry | GuildApplyEntry): void {
    const { _member, _applicant, _labOnline, _guildOperationBtnsPrefab } = this.$ui;
    const isMember = 'position' in entry;
    const isSame = this.node.name === `${entry.userId}`;
    this.node.name = `${entry.userId}`;
    _member.active = isMember;
    _applicant.active = !isMember;
    if (!isSame) _guildOperationBtnsPrefab.active = false;
    showPlayer(this, entry.userData);
    showOnline(_labOnline, entry.userData?.online, ON_LIGHT);
    if (isMember) this.showMember(entry);
  }

  private showMember(member: GuildMemberEntry): void {
    const { _labActive, _labPosition, _labKick, _open, _guildOperationBtnsPrefab } = this.$ui;
    _open.active = actionsOn(member).length > 0;
    if (!_open.active) _guildOperationBtnsPrefab.active = false;
    _labActive.$i18nLabel.init('11_guild16', [member.userActive ?? 0]);
    showPosition(_labPosition, member.position);
    _guildOperationBtnsPrefab.$guildOperationBtnsPrefab.setData(member);
    const end = Invoke.guildData.getData()?.kickWaitTime ?? 0;
    _labKick.active = member.position === Position.master && end > Invoke.userData.getServerTime();
    if (!_labKick.active) return;
    const words = (left: number) => ({ str: '4_guild142', params: [TimeTool.getStrHHmmss(left % DAY)] });
    const ended = () => {
      _labKick.active = false;
    };
    countdown(_labKick, end, { words, ended });
  }

  /** One member's buttons at a time. */
  private onManage(name: string, isClosing = false): void {
    this.$ui._guildOperationBtnsPrefab.active = name === this.node.name && !isClosing;
  }

  _onOpenTouchEnd(): void {
    Invoke.Event.emit(Event.GUILD_MANAGE, this.node.name);
  }

  _onShutTouchEnd(): void {
    Invoke.Event.emit(Event.GUILD_MANAGE, this.node.name, true);
  }

  _onBtnAgreeTouchEnd(): void {
    guildHelper.agreeGuild({ toUserId: this.data!.userId });
  }

  _onBtnRefuseTouchEnd(): void {
    guildHelper.refuseGuild({ toUserId: this.data!.userId });
  }
}
