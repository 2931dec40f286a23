import { Invoke } from '@/core/services';
import { asWritten, type Written, type WrittenText } from '@/core/written';

/** What a player is called; whoever hasn't chosen a name yet is a new commander. */
export const playerName = (nickname: Written | undefined): Written =>
  nickname || Invoke.i18n._getLabel('init_player_name');

/** The same for labels and texts that follow the language. */
export const asName = (nickname: Written | undefined): WrittenText =>
  asWritten(nickname || (() => playerName(nickname)));
