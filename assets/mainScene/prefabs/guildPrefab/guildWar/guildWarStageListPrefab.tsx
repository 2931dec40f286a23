/*
 * Shows all tiers side by side in one dialog, as cards named from _tier0 up.
 */
import { Dialog } from '@kit';
import { guildWarStageListPrefab, TIERS } from '@/guild/war/guildWarStageListPrefab';
import { TierCard } from './guildWarStageListItemPrefab';

/**
 * Distance between card centres; the joining line in TierCard is sized for exactly this value.
 */
const SPACE = 190;

/**
 * Subtracting half of TIERS - 1 centres the row: five tiers would stand at -380, -190, 0, 190 and
 * 380.
 */
export default (
  <Dialog title="gvg_tiers" width={1000} height={420} is={guildWarStageListPrefab}>
    {Array.from({ length: TIERS }, (_, i) => (
      <TierCard name={`_tier${i}`} x={(i - (TIERS - 1) / 2) * SPACE} y={-30} />
    ))}
  </Dialog>
);
