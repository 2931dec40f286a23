import { Invoke } from '@/core/services';
import { onLogin } from '@/net/loginSteps';

/** The requests of the guild. */
export class guildHelper {
  /** The server pushes the guild's record; the callback comes with any reply. */
  static getMyGuildMsg(data: object, callback: () => void): void {
    Invoke.Net.request('game.guildHandler.getMyGuildMsg', data, callback);
  }
}

onLogin('GUILD', 2, (done) => {
  if (Invoke.userData.getUserInfo().guildId) guildHelper.getMyGuildMsg({}, done);
  else done();
});
