/*
 * Previews the stage rewards for the tier that 640 points give.
 */
import { guildWarHelper } from '@/guild/war/guildWarHelper';
import { guildWarStageRewardPrefab } from '@/guild/war/guildWarStageRewardPrefab';
import { inSeason } from '../../../../../tools/preview/guildWar';

/**
 * The tier is looked up inside the callback, so not while this module loads.
 */
export default inSeason((node) =>
  node.getComponent(guildWarStageRewardPrefab)!.setData(guildWarHelper.getGuildWarRankByPoint(640)),
);
