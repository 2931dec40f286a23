import { Invoke } from '@/core/services';
import { onLogin } from '@/net/loginSteps';
import { JumpManager } from '@/player/JumpManager';
import { onJumpCommand, refuseJump } from '@/player/jumpRules';
import { UnlockManager } from '@/player/UnlockManager';
import { openWanted } from '@/ui/openScreen';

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

const SCREENS = 'mainScene/prefabs/guildPrefab/';
const GUILD = 118;
const isInGuild = (): boolean => Boolean(Invoke.userData.getUserInfo().guildId);

refuseJump([43], () => !isInGuild() && '5_notGuild');

/** Whoever is in no guild finds the list of guilds instead. */
function openGuildScreen(name: string): void {
  const path = SCREENS + (isInGuild() ? name : 'guildListPrefab');
  JumpManager.closeExistJump(path);
  openWanted(path, 'TopFullScreen');
}

onJumpCommand('guild', () => {
  if (UnlockManager.getInstance().isUnlockByCfgId(GUILD)) openGuildScreen('guildPrefab');
});
onJumpCommand('guildWelfare', () => {
  if (!UnlockManager.getInstance().isUnlockByCfgId(GUILD)) return;
  if (isInGuild()) openWanted(`${SCREENS}guildWelfarePrefab`, 'Canvas');
  else openGuildScreen('');
});
onJumpCommand('guildBoss', () => openGuildScreen('guildBossPrefab'));
