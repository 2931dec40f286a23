import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';

/** What a player is called; whoever hasn't chosen a name yet is a new commander. */
export const playerName = (nickname: Written | undefined): Written =>
  nickname || Invoke.i18n._getLabel('init_player_name');
