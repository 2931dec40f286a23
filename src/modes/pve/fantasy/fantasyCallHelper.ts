import '@/battle/ui/effects/monsterSigns';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { UnlockManager } from '@/player/UnlockManager';
import { ChatShareType } from '@/social/chat/chatHelper';
import type { ShareInfo } from '@/social/chat/privateChat';
import { shareKind } from '@/social/chat/shares';
import { shareToGuild } from '@/social/chat/shareToGuild';
import { openWanted } from '@/ui/screens/openScreen';
import { type FantasyHelpEntry, FOLDER, WORLD_ADVENTURE } from './pveFantasyHelper';

declare module '@/social/chat/privateChat' {
  interface ShareInfo {
    bossStar?: number;
    /** The text key of the boss, as long as nobody has made it up. */
    bossName?: Written;
  }
}

/** Asks the guild in its chat for help against a boss. */
export function shareBoss({ bossId, bossStar }: FantasyHelpEntry): void {
  const bossName = Invoke.Config.getRowAttr('monster', 'bid', bossId, 'name');
  shareToGuild(ChatShareType.FANTASY, { bossStar, bossName });
}

/** In the reader's language if it names a monster, otherwise as it was sent. */
export function nameOf({ bossName = '' }: ShareInfo): Written {
  const name = Invoke.Config.getRow('monster', { key: 'name', value: bossName, isAllowRowNull: true });
  return name ? Invoke.i18n._getLabel(name.getValFromColName('name')) : bossName;
}

export function openHelpList(): void {
  if (UnlockManager.getInstance().isUnlockOrTip(WORLD_ADVENTURE)) openWanted(`${FOLDER}pveFantasyHelp`, 'Canvas');
}

shareKind(ChatShareType.FANTASY, {
  names: (info) => [`${Number(info.bossStar)}`, nameOf(info)],
  open: openHelpList,
  cell: '_pveFantasyChatHelp',
});
