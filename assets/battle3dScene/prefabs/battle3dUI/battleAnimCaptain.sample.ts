/*
 * Previews the captain's cut-in through its battle event, with 111.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { cutIn } from '../../../../tools/preview/cutIn';

export default cutIn(EventKeyEnum.battle3d_playCaptainSpine, 111);
