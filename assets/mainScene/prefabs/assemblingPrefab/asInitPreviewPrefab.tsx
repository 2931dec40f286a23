/*
 * Uses the shared `ResetDialog` for resetting stars, with no extra children.
 */
import { asInitPreviewPrefab } from '@/units/assembly/asInitPreviewPrefab';
import { ResetDialog } from './asRePreviewPrefab';

export default <ResetDialog title="assembly_resetStar" is={asInitPreviewPrefab} />;
