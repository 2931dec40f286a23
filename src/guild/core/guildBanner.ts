import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { type Bannered, guildWar2Helper } from '../matched/guildWar2Helper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $guildBanner: guildBanner;
  }
}

/** A guild's banner. The kit has it as `GuildBanner`. */
@component('guildBanner')
export class guildBanner extends DizaView<Bannered> {
  protected show(guild: Bannered): void {
    const { _flagBg, _flag } = this.$ui;
    const isOwn = guild.guildId !== undefined && guild.guildId === Invoke.guildData.getData()?.guildId;
    const draw = isOwn ? guildWar2Helper.setWarFirstFlag : guildWar2Helper.setWarFirstFlag2;
    draw(guild, _flagBg.$Sprite, _flag.$Sprite);
  }
}
