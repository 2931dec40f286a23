/*
 * Previews the gift details for the second gift, or for an empty id when there are fewer than two.
 */
import { Invoke } from '@/core/services';
import { sample } from '../../../../tools/preview/sample';

export default sample(undefined, {
  prepare: () => Invoke.guildData.setClickRewardsIndex(Invoke.guildData.getGuildAllGift()[1]?.uuid ?? ''),
});
