/*
 * Previews the repair dialog in its `damaged` mode.
 */
import { RepairMode } from '@/modes/pve/dimension_war/DimensionWarRepair';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving(RepairMode.damaged, 0, true));
