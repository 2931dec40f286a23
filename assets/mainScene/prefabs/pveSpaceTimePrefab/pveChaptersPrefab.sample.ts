/*
 * Previews the chapter strip with cells made for chapter 3.
 */
import { chapterCells } from '@/modes/pve/forgotten_land/chapterTables';
import { pveForgottenLandHelper } from '@/modes/pve/forgotten_land/pveForgottenLandHelper';
import { giving, sample } from '../../../../tools/preview/sample';

/**
 * The cells are made inside the callback, so the helper's data is read when the node is filled and
 * not on import.
 */
export default sample((node) => giving(chapterCells(pveForgottenLandHelper.getSerData(), 3), 3)(node));
