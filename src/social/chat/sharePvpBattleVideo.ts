import { BattleRecordMgr, FIRST_SIDE } from '@/battle/BattleRecordMgr';
import type { BATTLE_SCENE } from '@/core/BattleGNS';
import type { Written } from '@/core/written';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { ChatChannel } from './chatData';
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

const CHANNELS: Record<number, string> = {
  [ChatChannel.private]: '1_chat_100004',
  [ChatChannel.ownServer]: '6_chatBase_10007',
  [ChatChannel.crossServer]: '6_chatBase_10006',
  [ChatChannel.guild]: '1_chat_100003',
  [ChatChannel.camp]: '5_colstar_77',
  [ChatChannel.battlefield]: '5_colstar_78',
};

/** Shares a battle on the channel on which the player talks, and says which: the chat may have been closed for long. */
export function sharePvpBattleVideo(video: SharedVideo): void {
  sendLink(shareLink(ChatShareType.BATTLE_VIDEO, video), (channel) =>
    TooltipText.i18nShow('chat_shared', [`<LAN>${CHANNELS[channel]}</LAN>`]),
  );
}

shareKind(ChatShareType.BATTLE_VIDEO, {
  names: ({ nickL, nickR }) => [nickL, nickR],
  open: ({ uuid }) => void (uuid && BattleRecordMgr.playBattleVideo(uuid, false, false, FIRST_SIDE)),
});
