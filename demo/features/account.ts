/*
 * Gives the sample player the basic account data and lets the client change it. The start of the
 * account name decides whether nickname and role are already set; both routes that write go
 * through `changeUser`.
 */
import { feature } from '../feature';
import type { UserData } from '../player';

/** Accounts whose name starts so have not named their role yet. */
const BEGINNER = 'new';

export default feature({
  sample({ uid, userId }) {
    const named = !uid.startsWith(BEGINNER);
    return {
      userData: {
        userId,
        uid,
        nickname: named ? '星港指挥官' : '',
        bCreateRole: named ? 1 : 0,
        level: 62,
        levelExp: 48_200,
        vip: 6,
        createTime: Date.now() - 74 * 86_400_000,
        guildId: 0,
        clientData: {},
      },
    };
  },

  routes: {
    'game.currencyHandler.heartbeat': () => ({ time: Date.now() }),

    'game.userHandler.modifyUserData'(player, { updateData }: { updateData: Partial<UserData> }) {
      // Has to be worked out before the change, while the old nickname can still be read; an empty
      // one counts as none.
      const isFirstRename = 'nickname' in updateData && !player.data.userData.nickname;
      player.changeUser(updateData);
      return { isFirstRename };
    },

    'game.userHandler.setClientData'(player, { key, val }: { key: string; val: unknown }) {
      player.changeUser({ clientData: { [key]: val } });
    },
  },
});
