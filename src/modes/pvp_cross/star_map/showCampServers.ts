import { partition } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { serverListHelper } from '@/net/login/serverListHelper';
import { pvpColstarData } from './pvpColstarData';

/** Lists the servers that fight for a camp, with the mean levels of their players; the player's own comes first. */
export function showCampServers(label: Node, campId: number, ownColor: string): void {
  const nameOf = (gameId: number): string => {
    const name = serverListHelper.getServerNameById(gameId);
    return `<LAN>${name}</LAN> (${pvpColstarData.getMeanLevel(gameId)}<LAN>5_colstar_64</LAN>)`;
  };
  const isOwn = (gameId: number): boolean => gameId === Invoke.userData.getGameId();
  const [own, others] = partition([...pvpColstarData.getGameIdsByCampId(campId)], isOwn);
  const names = [...own.map((gameId) => `<color=${ownColor}>${nameOf(gameId)}</color>`), ...others.map(nameOf)];
  label.$i18nLabel.init('5_colstar_40', [names.join(' | ')]);
}
