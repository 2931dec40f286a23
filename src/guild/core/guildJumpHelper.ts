import { Invoke } from '@/core/services';
import { guildScreen } from '@/player/guildScreen';
import { JumpManager } from '@/player/JumpManager';
import { onJumpCommand, refuseJump } from '@/player/jumpRules';
import { UnlockManager } from '@/player/UnlockManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openWanted } from '@/ui/screens/openScreen';
import { guildAdventureData } from '../adventure/guildAdventureData';
import './guildData';

const SCREENS = 'mainScene/prefabs/guildPrefab/';
const GUILD = 118;
const isInGuild = (): boolean => Boolean(Invoke.userData.getUserInfo().guildId);

refuseJump([43], () => !isInGuild() && '5_notGuild');

/** Whoever is in no guild finds the list of guilds instead. */
function openGuildScreen(name: string, opened?: () => void): void {
  const path = guildScreen(name);
  JumpManager.closeExistJump(path);
  openWanted(path, 'TopFullScreen', opened);
}

onJumpCommand('guild', () => {
  if (UnlockManager.getInstance().isUnlockOrTip(GUILD)) openGuildScreen('guildPrefab');
});
onJumpCommand('guildWelfare', () => {
  if (!UnlockManager.getInstance().isUnlockOrTip(GUILD)) return;
  if (isInGuild()) openWanted(`${SCREENS}guildWelfarePrefab`, 'Canvas');
  else openGuildScreen('');
});
onJumpCommand('guildBoss', () => openGuildScreen('guildBossPrefab'));
onJumpCommand('guildAdventure', () => {
  if (!isInGuild()) openGuildScreen('');
  else if (isAdventureOpen()) openGuildScreen('guildPrefab', () => openWanted(ADVENTURE, 'Canvas'));
});

const ADVENTURE = `${SCREENS}guildAdventure/guildAdventurePrefab`;

/** Whether the guild has come far enough; if not, the player is told. */
function isAdventureOpen(): boolean {
  const level = guildAdventureData.getAdventureUnlockLv();
  const isOpen = Invoke.guildData.getGuildLevel() >= level;
  if (!isOpen) TooltipText.i18nShow('9_guild_41', [level]);
  return isOpen;
}

/** From the hall. */
export function openAdventure(): void {
  if (isAdventureOpen()) openWanted(ADVENTURE, 'Canvas');
}
