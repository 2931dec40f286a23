import { TimeTool } from '@/core/TimeTool';

/** When each game server opened, in milliseconds; the server list fills this in. */
export const openServerTimes = new Map<number, number>();

export const getOpenServerTime = (gameId: number): number => openServerTimes.get(gameId) ?? 0;

/** 1 on the refresh day on which the server opened; 0 while that is unknown. */
export function getOpenServerDay(gameId: number): number {
  const time = getOpenServerTime(gameId);
  return time ? TimeTool.getDayNumber(time) : 0;
}
