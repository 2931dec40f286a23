import { Invoke } from '@/core/services';
import '../core/mainLineTables';

/** The text key of "chapter 3: its name", with what stands in it. */
export function chapterTitleOf(chapter: number): [key: string, params: (string | number)[]] {
  const name = Invoke.Config.getRowAttr('principal_renown_chapter', 'chapter', chapter, 'chapter_name', true);
  return ['7_newWorld30', [chapter, `<LAN>${name ?? ''}</LAN>`]];
}
