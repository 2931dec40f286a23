import { Invoke } from '@/core/services';
import { onLoginData } from '@/net/loginData';
import { onLogin } from '@/net/loginSteps';

declare module '@/net/loginData' {
  interface LoginData {
    guildData: { guildId?: number; level?: number };
  }
}

/** The requests of the guild. */
export class guildHelper {
  /** The server pushes the guild's record; the callback comes with any reply. */
  static getMyGuildMsg(data: object, callback: () => void): void {
    Invoke.Net.request('game.guildHandler.getMyGuildMsg', data, callback);
  }
}

onLoginData('guildData', ({ guildId }) => {
  if (guildId !== undefined) Invoke.userData.getUserInfo().guildId = guildId;
});

onLogin('GUILD', 2, (done) => {
  if (Invoke.userData.getUserInfo().guildId) guildHelper.getMyGuildMsg({}, done);
  else done();
});
