import { ATTACK_TOKEN, WarEvent, witnesses } from '../../colstar';
import { Deed, tell } from '../../deeds';
import { feature, table } from '../../feature';
import { hasTurned, monthly } from '../../periods';
import { DIAMOND } from '../../player';
import { beginAnew, claimed, tasks } from '../economy/tasks';
import { WAR_TICKET } from './colstarTurntable';

/*
 * The tasks of the star-map war: three stages, and a reward for those who have taken all others.
 */

const KIND = 129;
const BIG = 29_200;
const { moveOnStarMap: MOVE, takeOnStarMap: TAKE, winOnStarMap: WIN } = Deed;

const diamonds = (num: number) => [{ id: DIAMOND, num }];
const tickets = (num: number) => [{ id: WAR_TICKET, num }];

const STAGES = [
  [
    [29_201, MOVE, 1, '移动队伍1次', 'Move a team', tickets(1), 1],
    [29_202, TAKE, 1, '占领1个据点', 'Take a point', diamonds(20), 1],
    [29_203, WIN, 1, '战斗胜利1次', 'Win a fight', diamonds(30), 1],
  ],
  [
    [29_204, MOVE, 8, '移动队伍8次', 'Move teams 8 times', tickets(3), 3],
    [29_205, TAKE, 3, '占领3个据点', 'Take 3 points', diamonds(60), 2],
    [29_206, WIN, 5, '战斗胜利5次', 'Win 5 fights', [{ id: ATTACK_TOKEN, num: 2 }], 5],
  ],
  [
    [29_207, TAKE, 8, '占领8个据点', 'Take 8 points', diamonds(120), 2],
    [29_208, WIN, 15, '战斗胜利15次', 'Win 15 fights', diamonds(150), 12],
  ],
] as const;
const ALL = STAGES.flat();

const steps = tasks(
  ALL.map(([id, deed, goal, cn, en, reward, progress]) => [id, KIND, deed, goal, cn, en, reward, 0, progress]),
);
const all = claimed(steps.ids);
const big = tasks([
  [BIG, KIND, all, ALL.length, '完成全部阶段任务', 'Finish all stages', [...diamonds(500), { id: 1102, num: 3 }]],
]);

witnesses.push((player, { cmdNum, data }) => {
  if (data.userId !== player.userId) return;
  if (cmdNum === WarEvent.moved) tell(player, Deed.moveOnStarMap);
  if (cmdNum === WarEvent.taken) tell(player, Deed.takeOnStarMap);
  if (cmdNum === WarEvent.won) tell(player, Deed.winOnStarMap);
});

export default feature({
  newDay(player) {
    if (hasTurned(player, monthly)) beginAnew(player, [...steps.ids, BIG]);
  },

  tables: {
    task: [...steps.tables.task, ...big.tables.task],
    colstarsulgTask: STAGES.flatMap((stage, i) => stage.map(([goal_id]) => ({ group: i + 1, goal_id }))),
    colstarsulgReward: table(['id', 'value'], [['colstar_sulg_reward', [BIG]]]),
    colstarConfig: table(['id', 'value'], [['show_reward', [1102]]]),
  },

  texts: {
    ...steps.texts,
    ...big.texts,
  },
});
