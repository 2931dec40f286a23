import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { bondsOf } from '@/fleet/merit/inherit/bonds';
import { InheritSide, meritoriousCaptainHelper } from '@/fleet/merit/meritoriousCaptainHelper';
import { ofPlayer } from '@/net/loginData';
import { asName } from '@/player/playerName';
import { ChatShareType, chatHelper } from '@/social/chat/chatHelper';
import { shareLink, turnChatTo } from '@/social/chat/privateChat';
import { shareKind } from '@/social/chat/shares';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';

declare module '@/social/chat/privateChat' {
  interface ShareInfo {
    /** The inviting player's side of the bond. */
    type?: InheritSide;
  }
}

const invited = ofPlayer({ userIds: new Set<number>() });

meritoriousCaptainHelper.invite = ({ userId, flag, nickname, headFrame, gender }, side) => {
  turnChatTo({ userId, headIcon: flag, name: nickname, headFrame, gender });
  const link = shareLink(ChatShareType.MERITORIOUS, { name: nickname, type: side });
  chatHelper.sendMsgByPrivate(userId, link);
  invited.userIds.add(userId);
};

/** The chat covers the list in which whoever accepts appears. */
Invoke.Event.on(EventKeyEnum.MERITORIOUS_PEOPLEUP, () => {
  const bonds = [InheritSide.inherit, InheritSide.beInherited].flatMap(bondsOf);
  for (const { userId } of bonds) if (invited.userIds.delete(userId)) TooltipText.i18nShow('merit_bound');
});

shareKind(ChatShareType.MERITORIOUS, {
  names: ({ name }) => [name],
  open({ type: side }, { userId, nickname }) {
    if (!userId || !side || userId === Invoke.userData.getUserInfo().userId) return;
    // Who wants to inherit asks the other to be inherited.
    const isHeir = side === InheritSide.inherit;
    const accept = isHeir ? meritoriousCaptainHelper.agreeBeInherit : meritoriousCaptainHelper.agreeInherit;
    Confirm.show({
      strTip: isHeir ? 'merit_acceptHeir' : 'merit_acceptInherit',
      strTipParams: [asName(nickname)],
      cbClickR: () => accept({ userId }, () => TooltipText.i18nShow('merit_bound')),
    });
  },
});
