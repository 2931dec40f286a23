import { onceADay } from '@/player/onceADay';
import { sample } from '../../../../../tools/preview/sample';

/** What comes once a day would lie over the screen. */
export default sample(() => onceADay('guildWar2Prefab').done());
