import { AppConst } from '@/core/AppConst';
import { logger } from '@/core/Logger';
import type { BattleInfo, BattleResultData } from './BattleInfo';
import { PlayBattleData } from './PlayBattleData';

/** How far a battle was played when it was left. */
export interface PlayProgress {
  battleDataIndex?: number;
  battleSkillCount: number;
}

/** A report while it is played, fight after fight. */
export class PlayBattleInfo {
  /** What the enemies have lost as far as it was shown, in the modes that count it. */
  damageShown = 0;
  private curBattleIndex = 0;
  private bEnd = false;
  private bSettlementStatus = false;
  private bSettlementSucc = false;
  private curPlayBattleData: PlayBattleData;

  constructor(private readonly battleInfo: BattleInfo) {
    if (AppConst.isWebTest()) logger.log(this, battleInfo);
    for (const { recordArr } of battleInfo.result) {
      for (const [index, step] of Object.entries(recordArr ?? [])) step.index = Number(index);
    }
    this.curPlayBattleData = this.play(0);
  }

  // ---- The report

  getBattleInfo(): BattleInfo {
    return this.battleInfo;
  }

  getVersion(): number | string {
    return this.battleInfo.version;
  }

  getMapId(): string {
    return this.battleInfo.mapId;
  }

  getBeginTime(): number {
    return this.battleInfo.beginTimestamp;
  }

  getWinTeamId(): number {
    return this.battleInfo.winTeamId;
  }

  isSkip(): boolean {
    return Boolean(this.battleInfo.bSkip);
  }

  getBattleDataList(): BattleResultData[] {
    return this.battleInfo.result;
  }

  getBattleDataByIndex(index: number): BattleResultData | undefined {
    return this.battleInfo.result[index];
  }

  getBattleDataLen(): number {
    return this.battleInfo.result.length;
  }

  /** Null when a side is no player, or nobody has won. */
  getWinUserId(): number | null {
    const { winTeamId, result } = this.battleInfo;
    const { userData1, userData2 } = result?.[0] ?? {};
    if (!userData1 || !userData2) return null;
    const winner = [userData1, userData2][winTeamId - 1];
    return winner?.userId ?? null;
  }

  getLastUuid(): string {
    return this.battleInfo.result.at(-1)?.uuid ?? '';
  }

  getFirstUuid(): string {
    return this.battleInfo.result[0]?.uuid ?? '';
  }

  // ---- The fight being played

  getCurPlayBattleData(): PlayBattleData {
    return this.curPlayBattleData;
  }

  getCurBattleData(): BattleResultData {
    return this.curPlayBattleData.getBattleData();
  }

  getCurBattleIndex(): number {
    return this.curBattleIndex;
  }

  /** After the last fight the report is at its end. */
  playNextBattleData(): void {
    this.curBattleIndex++;
    if (this.curBattleIndex >= this.getBattleDataLen()) this.bEnd = true;
    else this.curPlayBattleData = this.play(this.curBattleIndex);
  }

  setPlayProgress({ battleDataIndex = 0, battleSkillCount }: PlayProgress): void {
    this.curBattleIndex = Math.min(battleDataIndex, this.getBattleDataLen() - 1);
    this.curPlayBattleData = this.play(this.curBattleIndex);
    this.curPlayBattleData.setPlaySkillCount(battleSkillCount);
    this.damageShown = this.curPlayBattleData.lossUntilNow(2);
  }

  toEnd(): void {
    this.curPlayBattleData.toEnd();
    this.bEnd = true;
  }

  isEnd(): boolean {
    return this.bEnd;
  }

  // ---- Its end: announced once, then settled with the server

  setSettlementStatus(): void {
    this.bSettlementStatus = true;
  }

  isSettlementStatus(): boolean {
    return this.bSettlementStatus;
  }

  setSettlementSucc(): void {
    this.bSettlementSucc = true;
  }

  isSettlementSucc(): boolean {
    return this.bSettlementSucc;
  }

  private play(index: number): PlayBattleData {
    return new PlayBattleData(this.battleInfo.result[index], this.battleInfo);
  }
}
