import { groupBy, orderBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import { stateOfGuild } from './adventureState';
import type { AdventureMemberRecords, MemberCards } from './guildAdventureRecordItemPrefab';
import './guildAdventureRecordItemPrefab';
import './guildAdventureRecordLogPrefab';
import { guildAdventureRecordTipPrefab } from './guildAdventureRecordTipPrefab';

/** Who has fought how often in the adventure, and a log of all fights. */
@component('guildAdventureRecordPrefab')
export class guildAdventureRecordPrefab extends Popup {
  private rows: AdventureMemberRecords[] = [];

  start(): void {
    this.$ui._tip.active = false;
    this.updateUI();
    useTabs(this.$ui._tabs, 'members', (name) => {
      this.$ui._members.active = name === 'members';
      this.$ui._log.active = name === 'log';
    });
    Invoke.Event.on(EventKeyEnum.GUILDADVENTURE_RECORD, this.onHold, this);
    Invoke.Event.on(EventKeyEnum.GUILD_UPDATE_FLAG, this.updateUI, this);
  }

  protected updateUI(): void {
    this.showMembers();
    this.showLog();
  }

  private get records() {
    return orderBy(Object.values(stateOfGuild().battleRecordMap ?? {}), ['timeStamp'], ['desc']);
  }

  /** Those who have fought most come first. */
  private showMembers(): void {
    const members = Object.values(Invoke.guildData.getData()?.userMap ?? {});
    const fights = groupBy(this.records, ({ userId }) => userId);
    const rows = members.map(({ userId }) => ({ userId, data: fights[userId] ?? [] }));
    this.rows = orderBy(rows, [({ data }) => data.length], ['desc']);
    const cards: MemberCards = Object.fromEntries(members.map(({ userId, userData }) => [userId, userData]));
    const { $ScrollViewE } = this.$ui._members;
    $ScrollViewE.setScrollviewDatas(this.rows, cards);
  }

  private showLog(): void {
    this.$ui._log.$ScrollViewE.setScrollviewDatas(this.records);
  }

  /** A member's fights stand beside the button while it is held. */
  private onHold({ index, obj, end = false }: { index: number; obj: Node; end?: boolean }): void {
    const { _tip } = this.$ui;
    _tip.active = !end;
    if (end) return;
    const { x, y } = _tip.parent!.toLocal(obj.worldPosition);
    _tip.setPosition(x - (_tip.width + obj.width) / 2 - 10, y);
    _tip.getComponent(guildAdventureRecordTipPrefab)!.setData(this.rows[index], obj);
  }
}
