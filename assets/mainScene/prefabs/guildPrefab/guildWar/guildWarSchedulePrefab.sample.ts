/*
 * Previews the schedule with the state that inSeason sets up, and adds no step of its own.
 */
import { inSeason } from '../../../../../tools/preview/guildWar';

export default inSeason();
