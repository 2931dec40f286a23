/*
 * Opens the point details in a preview season, using live guild data to choose the point.
 */
import { Invoke } from '@/core/services';
import { guildWarBuildDetailsPrefab } from '@/guild/war/guildWarBuildDetailsPrefab';
import { inSeason } from '../../../../../tools/preview/guildWar';

/** The first point that the player's guild has taken. */
export default inSeason((node) => {
  const [, cell] = Invoke.guildData.getGuildWarMapArr()!;
  // The ids must be numbers, since the row lookup compares them strictly.
  const [id_x, id_y] = cell.map(Number) as [number, number];
  // A cell without a matching `gvgMap` row makes this destructuring throw.
  const { strategic_type } = Invoke.Config.getRowInfos('gvgMap').find((row) => row.id_x === id_x && row.id_y === id_y)!;
  node.getComponent(guildWarBuildDetailsPrefab)!.setData({ id_x, id_y, strategic_type }, 'atk');
});
