/*
 * Lists the star rewards of the fantasy mode, with the kit's claim dialog and row supplying the
 * layout.
 */
import { ClaimDialog, ClaimRow } from '@kit';
import { pveFantasyStarReward, pveFantasyStarRewardItem } from '@/modes/pve/fantasy/claims';

const Step = <ClaimRow name="pveFantasyStarRewardItem" ahead="_ahead" is={pveFantasyStarRewardItem} />;

export default <ClaimDialog title="fantasy_starReward" cell={Step} is={pveFantasyStarReward} />;
