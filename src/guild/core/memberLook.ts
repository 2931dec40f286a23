import { Invoke } from '@/core/services';
import { hex, type Node } from '@/engine';
import { playerName } from '@/player/playerName';
import type { Diza } from '@/ui/screens/Diza';
import '@/player/headPrefab';
import { type GuildPlayerBrief, Position } from './GuildRecord';
import { guildSetting, positionName } from './guildSettings';

const POSITION_COLORS = {
  [Position.master]: hex('#ff5310'),
  [Position.submaster]: hex('#ff5310'),
  [Position.official]: hex('#aa64ff'),
  [Position.member]: hex('#00a2ff'),
};
export const ONLINE = hex('#73bb34');
export const OFFLINE = hex('#959595');

/** What all rows of players show: head, name and last login. */
export function showPlayer({ $ui }: Diza, player: Partial<GuildPlayerBrief> = {}, format = 'YYYY/MM/DD HH:mm'): void {
  const { _headPrefab, _labName, _labLogin } = $ui;
  const { nickname, level = 1, loginTime = 0 } = player;
  _labName.$Label.string = playerName(nickname);
  _labLogin.$i18nLabel.init('11_guild20', [Invoke.userData.getServerMomentBy(loginTime).format(format)]);
  _headPrefab.$headPrefab.setData({ ...player, level, showTitle: true, isClickShowInfo: true });
}

export function showOnline(label: Node, isOnline = false, color = ONLINE): void {
  label.$i18nLabel.init(isOnline ? '4_guild19' : '4_guild20');
  label.$Label.color = isOnline ? color : OFFLINE;
}

/** A position in its colour; `key` is a text that it stands in. Alone it has a text of its own. */
export function showPosition(label: Node, position: Position, key?: string): void {
  const name = positionName(position);
  if (key) label.$i18nLabel.init(key, [`<LAN>${name}</LAN>`]);
  else label.$i18nLabel.init(guildSetting(name)[0]);
  label.$Label.color = POSITION_COLORS[position];
}
