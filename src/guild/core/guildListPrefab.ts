import { component } from '@/engine';
import '@/guidance/navigation/navigationPrefab';
import { openScreen } from '@/ui/screens/openScreen';
import { GuildSearch } from './GuildSearch';
import './guildListItemPrefab';
import { enterWhenJoined } from './joined';

/** Where players without a guild find one, or found their own. */
@component('guildListPrefab')
export class guildListPrefab extends GuildSearch {
  start(): void {
    super.start();
    this.$ui._navigationPrefab.$navigationPrefab.switch('_btnGuild');
    enterWhenJoined(this);
  }

  _onBtnCreateTouchEnd(): void {
    openScreen('mainScene/prefabs/guildPrefab/guildCreatePrefab', 'Canvas');
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }
}
