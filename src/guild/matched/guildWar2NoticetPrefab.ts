import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import type { GuildWar2KillRecord } from './GuildMatchWar';

/** Who has defeated whom. */
@component('guildWar2NoticetPrefab')
export class guildWar2NoticetPrefab extends DizaView<GuildWar2KillRecord> {
  protected show({ guildId, atkData, defData }: GuildWar2KillRecord): void {
    const isOwn = guildId === Invoke.guildData.getData()?.guildId;
    const { _label1, _label2, _label3, _label4 } = this.$ui;
    _label1.$i18nLabel.init(isOwn ? '3_embattle1' : '3_embattle2');
    _label2.$i18nLabel.init(asName(atkData.nickname));
    _label3.$i18nLabel.init(isOwn ? '7_guildwar10' : '7_guildwar11');
    _label4.$i18nLabel.init(asName(defData.nickname));
  }
}
