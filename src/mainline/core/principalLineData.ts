import { mapValues } from 'es-toolkit';
import { Invoke, provide } from '@/core/services';
import './mainLineData';

declare module '@/core/services' {
  interface Services {
    principalLineData: PrincipalLineData;
  }
}

/** The main-line state for those who only ask whether an event was won; chapters played again don't count. */
export class PrincipalLineData {
  /** The records are 1 for a win and 0 for a loss. */
  getPrincipalLineInfo(): { recodeMap: Record<string, number>; campMap: Record<number, number> } {
    const { recodeMap = {}, campMap = {} } = Invoke.mainLineData.getMainLineInfo();
    return { recodeMap: mapValues(recodeMap, ([, winTeam]) => (winTeam === 1 ? 1 : 0)), campMap };
  }

  getBackChapterState(): boolean {
    return Invoke.mainLineData.getBackChapterState();
  }
}

provide('principalLineData', () => new PrincipalLineData());
