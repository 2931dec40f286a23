import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { ART } from './guildAdventureMapItemPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $guildAdventureToneUpItem: guildAdventureToneUpItem;
  }
}

declare module '@/core/tables' {
  interface Tables {
    guild_adv_buff: {
      id: number;
      /** The attribute's text key, and how much is added. */
      value: readonly [Readonly<Record<string, number>>];
      desc: string;
    };
  }
}

/** A buff of the guild, by its id. */
@component('guildAdventureToneUpItem')
export class guildAdventureToneUpItem extends DizaView<number> {
  protected show(id: number): void {
    const buff = Invoke.Config.getRowInfo('guild_adv_buff', 'id', id);
    if (!buff) return;
    const { _img_skillIcon, _txt_toneUpName, _txt_toneUpDes } = this.$ui;
    const [attribute] = Object.keys(buff.value[0]);
    Invoke.Loader.loadSpriteFrame(`${ART}img_adventure${id}`, _img_skillIcon.$Sprite);
    _txt_toneUpName.$i18nLabel.init('6_guildAdventure_10011', [`<LAN>${attribute}</LAN>`]);
    _txt_toneUpDes.$i18nLabel.init(buff.desc);
  }
}
