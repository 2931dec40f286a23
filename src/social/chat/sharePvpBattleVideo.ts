import { BattleRecordMgr, FIRST_SIDE } from '@/battle/BattleRecordMgr';
import type { BATTLE_SCENE } from '@/core/BattleGNS';
import type { Written } from '@/core/written';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { ChatShareType } from './chatHelper';
import { sendLink } from './chatSend';
import { shareLink } from './privateChat';
import { shareKind } from './shares';

/** A battle between two players that can be watched from the chat. */
export interface SharedVideo {
  sharerNick: Written;
  scene: BATTLE_SCENE;
  /** The players at the left and at the right. */
  nickL: Written;
  nickR: Written;
  /** The battle. */
  uuid: string;
}

/** Shares a battle on the channel on which the player talks. */
export function sharePvpBattleVideo(video: SharedVideo): void {
  sendLink(shareLink(ChatShareType.BATTLE_VIDEO, video), () => TooltipText.i18nShow('chat_shared'));
}

shareKind(ChatShareType.BATTLE_VIDEO, {
  names: ({ nickL, nickR }) => [nickL, nickR],
  open: ({ uuid }) => void (uuid && BattleRecordMgr.playBattleVideo(uuid, false, false, FIRST_SIDE)),
});
