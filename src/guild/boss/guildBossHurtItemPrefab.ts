/*
 * Draws one boss of the strip by comparing its id with that of the guild's present boss, and
 * reports taps to the boss screen through an event. That screen owns the selection and hands it
 * back as `selected` when it fills the strip again; the cell itself never changes it.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { GuildBossEntry } from '../core/GuildBosses';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.GUILD_BOSS]: [index: number, cell: Node];
  }
}

/** A boss of the strip: beaten, fought or still to come. The strip's screen says which one is selected. */
@component('guildBossHurtItemPrefab')
export class guildBossHurtItemPrefab extends DizaView<GuildBossEntry, { selected: number }> {
  protected show({ id, monsterID, bonus_type }: GuildBossEntry): void {
    const { _head, _bonus, _beaten, _lock, _bar } = this.$ui;
    const current = Invoke.guildData.getGuildBossId();
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/heroHead/${monsterID}`, _head.$Sprite);
    _bonus.active = bonus_type === 1;
    // If the present boss is 3, then 2 is beaten, 4 is locked and 3 is neither.
    _beaten.active = id < current;
    _lock.active = id > current;
    _bar.$ProgressBar.progress = id < current ? 1 : 0;
    this.showIcon(this.index === this.other?.selected);
  }

  showIcon(selected: boolean): void {
    this.$ui._selected.active = selected;
    this.$ui._plain.active = !selected;
  }

  _onTouchEnd(): void {
    // A boss still to come only gets a hint, so the screen never receives its index from here.
    if (!this.data) return;
    if (this.data.id > Invoke.guildData.getGuildBossId()) TooltipText.i18nShow('4_guild130');
    else Invoke.Event.emit(EventKeyEnum.GUILD_BOSS, this.index, this.node);
  }
}
