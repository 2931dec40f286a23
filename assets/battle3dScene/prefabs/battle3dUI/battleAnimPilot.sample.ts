/*
 * Previews the pilot's cut-in through its battle event, with 101.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { cutIn } from '../../../../tools/preview/cutIn';

export default cutIn(EventKeyEnum.battle_playPilotSpine, 101);
