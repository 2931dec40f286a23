import type { McSkillSlot, SavedQueue } from '@/player/EmbattleQueueData';

type Part = string | number | McSkillSlot | null;

const SINGLE = ['techId', 'tacticsType'] as const;
const LISTS = ['heroIdAliasList', 'reinforceIdList', 'exSkillList', 'otherExSkillList'] as const;

const keyOf = (part: Part): string | number | null =>
  part && typeof part === 'object' ? `${part.type}/${part.positionLevel}` : part;

/** What a queue has beside what others take: each unit, tech, tactic, robot and skill serves one queue. */
export function withoutTaken<Q extends SavedQueue>(queue: Q, others: readonly SavedQueue[]): Q {
  const rest: Q = { ...queue };
  for (const name of SINGLE) {
    if (queue[name] && others.some((other) => other[name] === queue[name])) rest[name] = null;
  }
  for (const name of LISTS) {
    const taken = new Set(others.flatMap((other): Part[] => other[name] ?? []).map(keyOf));
    const parts: Part[] | undefined = queue[name];
    if (parts) Object.assign(rest, { [name]: parts.map((part) => (taken.has(keyOf(part)) ? null : part)) });
  }
  return rest;
}
