/*
 * The double-size map point: the common layout at 256 by 128, with the `cellBig` plate.
 */
import { part } from '@/engine';
import { guildWarBuildPrefab } from '@/guild/war/guildWarBuildPrefab';
import { WarPoint } from './guildWarBuildPrefab';

export default <WarPoint size={2} is={part(guildWarBuildPrefab, { plate: 'cellBig' })} />;
