import type { EventRow, StageRow } from '@/mainline/core/mainLineTables';

/** A stage of the main line that leads to the next one; what a test is about is written over that. */
export const stageRow = (chapter: number, lev: number, more: Partial<StageRow> = {}): StageRow => ({
  id: 10_000 + chapter * 100 + lev,
  chapter,
  lev,
  lev_show: lev,
  lev_name: '',
  plot_desc: '',
  sign: lev === 1 ? 1 : 0,
  next_lev: [chapter, lev + 1],
  event1: [],
  event2: [],
  event3: [],
  type: 1,
  branch: 0,
  lev_limit: 0,
  group: chapter * 10 + lev,
  group_name: '',
  pos: [0, 0],
  boss: 0,
  is_branch: 0,
  principal_win_reward: [],
  repeat_win_reward: [],
  principal_fail_reward: [],
  repeat_fail_reward: [],
  ...more,
});

/** A battle without conditions. */
export const eventRow = (event_id: number, more: Partial<EventRow> = {}): EventRow => ({
  event_id,
  event_type: 1,
  trigger_condition1: 0,
  trigger_value1: [],
  trigger_condition2: 0,
  trigger_value2: [],
  join_condition1: 0,
  join_value1: [],
  join_condition2: 0,
  join_value2: [],
  unit_id: 0,
  event_cost: [],
  game3_lattice: [],
  talk_id: 0,
  after_talk_id: 0,
  ...more,
});
