import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import './mainLineData';
import type { EventRow, StageRow } from './mainLineTables';

type Stage = [chapter: number, lev: number];
type StageColumn = Exclude<keyof StageRow, symbol>;

/** What both managers of the main line read from its tables. */
export class MainLineRules {
  GetChapterNameLevShow(chapter: number, lev: number): [chapter: number, levShow: number] {
    return [chapter, cellOf(chapter, lev, 'lev_show') ?? lev];
  }

  GetChapterName(chapter: number, lev: number): string {
    return cellOf(chapter, lev, 'lev_name') ?? '';
  }

  GetChapterText(chapter: number, lev: number): string {
    return cellOf(chapter, lev, 'plot_desc') ?? '';
  }

  GetChapterCampName(campId: number): string {
    return Invoke.Config.getRowAttr('principal_renown', 'camp_id', campId, 'camp_name') ?? '';
  }

  GetPrincipalRenownMax(): number {
    return Number(mainLineSetting('renown_max'));
  }

  GetChapterCamps(chapter: number): number {
    return Invoke.Config.getRowAttr('principal_renown_chapter', 'chapter', chapter, 'camp_id') ?? 0;
  }

  GetChapterLevReward(chapter: number, lev: number): readonly ItemAmount[] {
    const isBack = Invoke.mainLineData.getBackChapterState();
    return cellOf(chapter, lev, isBack ? 'repeat_win_reward' : 'principal_win_reward') || [];
  }

  /** The band's name and place among the bands; beyond the last one, its name and colour. */
  GetRenownState(renown: number): [campName: string, indexOrColour: number] {
    let last: [string, number] = ['', 0];
    let band: [string, number] | undefined;
    Invoke.Config.forEachTable('principal_renown_lev', (row, index) => {
      const { renown_min, renown_max, camp_name, bar_colour } = row.getInfo();
      last = [camp_name, bar_colour];
      if (renown_min <= renown && renown <= renown_max) band = [camp_name, index];
      return band === undefined;
    });
    return band ?? (renown > this.GetPrincipalRenownMax() ? last : ['', 0]);
  }

  /** The last stage that the player has passed; [0, 0] before the first. */
  GetFinishChapterLev(): Stage {
    const threadId = Invoke.mainLineData.getThreadId();
    const query = { key: 'id', value: threadId, isAllowRowNull: true } as const;
    const stage = threadId && Invoke.Config.getRow('principal_chapter', query);
    if (!stage) return [0, 0];
    const addIndex = Invoke.mainLineData.isAtEnd() ? 0 : -1;
    if (stage.getRowIndex() + addIndex < 0) return [0, 0];
    const passed = Invoke.Config.getRow('principal_chapter', { ...query, addIndex })!;
    return [passed.getValFromColName('chapter'), passed.getValFromColName('lev')];
  }

  /** The stages of that stage's chapter in the order in which they are played. */
  GetChapterAllInfo(threadId: number): StageRow[] {
    const chapter = Invoke.mainLineData.GetChapterLev(threadId)?.[0];
    return chapter === undefined ? [] : stagesOf(chapter);
  }
}

/** From a chapter's first stage on. */
export function stagesOf(chapter: number): StageRow[] {
  const table = Invoke.Config.get('principal_chapter');
  const stages: StageRow[] = [];
  let stage = table?.getRowFrom2ColName('chapter', chapter, 'sign', 1)?.getInfo();
  while (stage && stage.lev !== stages.at(-1)?.lev) {
    stages.push(stage);
    const [nextChapter, nextLev] = stage.next_lev;
    if (nextChapter !== chapter) break;
    stage = table?.getRowFrom2ColName('chapter', chapter, 'lev', nextLev)?.getInfo();
  }
  return stages;
}

/** The first value of a setting. */
export function mainLineSetting(name: 'renown_max' | 'wave_replace_event' | 'repeat_num'): number;
export function mainLineSetting(name: 'camouflage_per_base' | 'camouflage_per_max'): number | undefined;
export function mainLineSetting(name: 'wave_repair_cost'): ItemAmount | undefined;
export function mainLineSetting(name: string): number | ItemAmount | undefined {
  return Invoke.Config.getRowAttr('principal_config', 'name', name, 'value')?.[0];
}

export const eventOfId = (eventId: number): EventRow | null =>
  eventId ? Invoke.Config.getRowInfo('prcipal_event', 'event_id', eventId, true) : null;

const cellOf = <C extends StageColumn>(chapter: number, lev: number, column: C): StageRow[C] | null =>
  Invoke.Config.getRowAttrByKey2('principal_chapter', 'chapter', chapter, 'lev', lev, column);
