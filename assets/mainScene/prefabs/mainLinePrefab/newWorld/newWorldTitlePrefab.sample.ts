/*
 * Previews the title with index 7, the eighth entry, of chapterTitles(8, 99).
 */
import '@/mainline/newWorld/newWorldTitlePrefab';
import { chapterTitles } from '@/mainline/newWorld/chapterTitles';
import { sample } from '../../../../../tools/preview/sample';

export default sample(({ $newWorldTitlePrefab }) => $newWorldTitlePrefab.setData(chapterTitles(8, 99)[7]));
