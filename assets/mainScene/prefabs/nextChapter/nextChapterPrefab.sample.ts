/*
 * Previews the chapter screen with every row of the chapter table and chapter 8 as the current
 * one.
 */
import { Invoke } from '@/core/services';
import type { ChapterRow } from '@/mainline/core/mainLineTables';
import { nextChapterPrefab } from '@/mainline/screens/nextChapterPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample(
  (node) => {
    const list: ChapterRow[] = [];
    // The list is handed on right after this loop, so the preview counts on the callback having
    // run for the rows by then.
    Invoke.Config.forEachTable('principal_renown_chapter', (row) => {
      list.push(row.getInfo());
    });
    node.getComponent(nextChapterPrefab)!.setData({ curChapter: 8, list });
  },
  { settle: 2 },
);
