import { countBy } from 'es-toolkit';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { WrittenText } from '@/core/written';
import type { Node } from '@/engine';
import { asName } from '@/player/playerName';
import { TooltipText } from '@/ui/overlays/TooltipText';
import '@/units/data/CardManager';
import { RACE_NAMES } from '@/units/data/raceNames';
import { type AbyssTeam, pveAbyssHelper, SEATS } from './pveAbyssHelper';

const JOBS = [0, 1, 2, 3, 4, 5].map((job) => (job ? `3_syncTargetSelect${job}` : ''));

type Counts = Readonly<Record<number, number>>;

export interface AbyssTally {
  people: number;
  power: number;
  /** How many units of each job and race the team has. */
  jobs: Counts;
  races: Counts;
}

/** What a team has come together to. */
export function tallyOf({ userMap }: Pick<AbyssTeam, 'userMap'>): AbyssTally {
  const members = Object.values(userMap);
  const queues = members.flatMap(({ battleDataArr }) => battleDataArr);
  const units = queues.flatMap(({ heroDataArr }) => heroDataArr.flatMap((unit) => unit?.heroId || []));
  const { Card } = Invoke;
  return {
    people: members.length,
    power: queues.reduce((sum, { combat }) => sum + combat, 0),
    jobs: countBy(units, (id) => Card.GetJobById(id)),
    races: countBy(units, (id) => Card.GetRaceById(id)),
  };
}

export interface AbyssCondition {
  /** The text key of the job or race. */
  name: string;
  reached: number;
  needed: number;
}

/** How far a team meets what the theme asks of its jobs and races. */
export function conditionsOf({ jobs, races }: Pick<AbyssTally, 'jobs' | 'races'>, themeId?: number): AbyssCondition[] {
  const theme = pveAbyssHelper.getThemeConfig(themeId);
  if (!theme) return [];
  const [[job, ofJob], [race, ofRace]] = [theme.condition2, theme.condition3];
  return [
    { name: JOBS[job] ?? '', reached: jobs[job] ?? 0, needed: ofJob },
    { name: RACE_NAMES[race] ?? '', reached: races[race] ?? 0, needed: ofRace },
  ];
}

export const partOf = ({ reached, needed }: Omit<AbyssCondition, 'name'>): string => `${reached}/${needed}`;

/** Also for names that come from other players. */
export const isConditionName = (name: string | undefined): name is string =>
  Boolean(name) && [...JOBS, ...RACE_NAMES].includes(name!);

export function showAbyssCondition(label: Node, name: string, part: string | WrittenText): void {
  label.$i18nLabel.init('7_abyss47', [`<LAN>${name}</LAN>`, part]);
}

/** Leader, power, members and conditions, as all lists of teams show them. */
export function showAbyssTeam($ui: Record<string, Node>, team: AbyssTeam): void {
  const tally = tallyOf(team);
  $ui._labName.$i18nLabel.init('7_abyss46', [asName(team.userMap[team.leaderUserId]?.nickname)]);
  $ui._labPower.$i18nLabel.init('7_abyss30', [tally.power]);
  $ui._labPeople.$i18nLabel.init('7_abyss31', [`${tally.people}/${SEATS}`]);
  for (const [i, condition] of conditionsOf(tally).entries()) {
    showAbyssCondition($ui[`_labCondition${i}`], condition.name, partOf(condition));
  }
}

/** Joins a team, or asks its leader to be let in. */
export function joinTeam({ teamIncId, joinType }: Pick<AbyssTeam, 'teamIncId' | 'joinType'>): void {
  pveAbyssHelper.joinTeam({ teamIncId }, () => {
    TooltipText.i18nShow(joinType ? '7_abyss71' : '7_abyss49');
    if (!joinType) Invoke.Event.emit(Event.ABYSS_NEW_TEAM);
  });
}
