import { asWritten } from '@/core/written';
import { component } from '@/engine';
import type { ShareInfo } from '@/social/chat/privateChat';
import { DizaView } from '@/ui/screens/DizaView';
import { nameOf, openHelpList } from './fantasyCallHelper';

/** Such a request among the lines of the chat. */
@component('pveFantasyChatHelp')
export class pveFantasyChatHelp extends DizaView<ShareInfo> {
  protected show(info: ShareInfo): void {
    this.$ui._labBoss.$i18nLabel.init('12_pveFantasy13', [Number(info.bossStar), asWritten(() => nameOf(info))]);
  }

  _onBtnGoTouchEnd(): void {
    openHelpList();
  }
}
