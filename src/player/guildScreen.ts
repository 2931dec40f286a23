import { Invoke } from '@/core/services';
import './userData';

/** A screen of the player's guild, the hall if no other is named. Whoever is in none finds the list of guilds instead. */
export const guildScreen = (name = 'guildPrefab'): string =>
  `mainScene/prefabs/guildPrefab/${Invoke.userData.getUserInfo().guildId ? name : 'guildListPrefab'}`;
