/*
 * Reads the rewards inside the callback, when the sample runs, not on import.
 */
import { pveBossCampaignHelper } from '@/modes/pve/boss_campaign/pveBossCampaignHelper';
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample((node) => giving(pveBossCampaignHelper.getRankRewardArr(), 'cross')(node));
