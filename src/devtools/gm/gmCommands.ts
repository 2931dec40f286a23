/*
 * Turns one typed line into an action. runGmCommand goes through RULES from the top, and the first
 * rule that matches receives the whole text and the boxes, so a new rule has to stand above any
 * broader one that would also match. Some rules act in the client, by starting test battles,
 * playing reports or setting globals; others send a request through ask, which shows a toast on
 * success. The last rule matches everything and passes the text to the server unchanged.
 */
import { BattleData } from '@/battle/BattleData';
import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { device } from '@/engine/platform/device';
import { JumpManager } from '@/player/JumpManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { type BattleTestOptions, battleTest } from './battleTest';
import { checkHeroAttr, checkHeroCombat } from './compareUnit';
import { type CameraTest, studyCamera } from './studyCamera';

/**
 * Declared with var because let and const would not become properties of globalThis.
 */
declare global {
  /** Reports that somebody has put there, as text or as an object. */
  var zb: string | undefined;
  var zbobj: object | undefined;
}

/** What stands in the console's other boxes. */
export interface GmBoxes extends CameraTest {
  mapId: string;
}

type Rule = readonly [matches: RegExp | ((text: string) => boolean), act: (text: string, boxes: GmBoxes) => void];

/**
 * Shown by ask after a reply with code 200, and by the one rule that merely sets a global.
 */
const SUCCESS = '成功';
const FORT = /^10_/;
const TEST_MAP = '10000';

/**
 * The position is the digit of the command: "skill1" leaves out normalSkill and uniqueSkill. A
 * word that fits none, such as "skill3", leaves out all three.
 */
const KINDS = ['normalSkill', 'activeSkill', 'uniqueSkill'] as const;
/** "skill0" and so on name the one kind that is tried. */
const only = (word: string): BattleTestOptions => ({ without: KINDS.filter((_, i) => word !== `skill${i}`) });

/**
 * Drops the command word; several spaces count as one, but a space at the end yields an empty last
 * word.
 */
const wordsOf = (text: string): string[] => text.split(/ +/).slice(1);
/**
 * Fills all five places with the same unit.
 */
const team = (id: string | undefined): number[] => Array<number>(5).fill(Number(id));

function ask<T = unknown>(route: string, data: object, done?: (result: T | undefined) => void): void {
  // A reply with another code ends here without a message. The toast comes after done, so it
  // doesn't appear if done throws.
  Invoke.Net.request<T>(route, data, ({ code, result }) => {
    if (code !== 200) return;
    done?.(result);
    TooltipText.show(SUCCESS);
  });
}

function GMaddPro(params: { type: number; rewards?: Record<string, number> }): void {
  ask('game.debugHandler.addPro', params);
}

function visit(address: string | undefined): void {
  if (device.isBrowser && /^https?:\/\//.test(address ?? '')) location.assign(address!);
}

/** Plays a report that was copied from somewhere; what is none is ignored. */
function battleRecordTest(text: string, { mapId }: GmBoxes): void {
  // The try covers playing as well as parsing, so an error thrown by playReport ends in the same
  // toast.
  try {
    const report = JSON.parse(text);
    if (!report?.mapId || !report.result) return;
    if (FORT.test(report.mapId)) report.mapId = TEST_MAP;
    // An empty box leaves the value of an earlier command in place.
    if (mapId) globalThis._testBattleMapId = mapId;
    logger.log('GM', 'battleInfo:', report);
    BattleRecordMgr.playReport(report);
  } catch (error) {
    logger.error('GM', 'battleRecord', error);
    TooltipText.show('解析战报失败');
  }
}

/** Compares a unit with what the server makes of it. */
const compare = (check: (idAlias: string, server: never) => void) => (text: string) => {
  const [idAlias] = wordsOf(text);
  if (!idAlias) return;
  // Rebuilt from the command and the first id, so further words don't reach the server.
  const cmd = `${text.split(' ')[0]} ${idAlias}`;
  ask('game.debugHandler.gmCmd', { cmd }, (result) => result && check(idAlias, result as never));
};

function addItems(text: string): void {
  const words = text.split(/ +/);
  const rewards: Record<string, number> = {};
  // Stops before a last word without a partner. A repeated id keeps its later amount: "1 100 1 5"
  // gives { 1: 5 }.
  for (let i = 0; i + 1 < words.length; i += 2) rewards[words[i]] = Number.parseInt(words[i + 1], 10);
  GMaddPro({ type: 0, rewards });
}

function clearPve(text: string): void {
  // Leading digits are enough, so "3x" counts as 3; a missing word becomes NaN and brings up the
  // hint.
  const pveType = Number.parseInt(wordsOf(text)[0] ?? '', 10);
  if (Number.isNaN(pveType)) TooltipText.show('格式：pve 1');
  else ask('game.debugHandler.pveVdAll', { pveType });
}

/** The first that matches acts. */
const RULES: readonly Rule[] = [
  [
    /^camera /,
    (text, boxes) => {
      const [animation = '', unit = ''] = wordsOf(text);
      // studyCamera has written its choice to BattleData by the time battleTest starts, since
      // arguments are evaluated first.
      battleTest(team(unit), { ...only(animation), ...studyCamera(animation, unit, boxes) });
    },
  ],
  [/^video /, (text) => BattleRecordMgr.playBattleVideo(wordsOf(text)[0] ?? '', true)],
  [/^url /, (text) => visit(wordsOf(text)[0])],
  [/^https?:\/\//, visit],
  [/^heros$/, () => GMaddPro({ type: 3 })],
  [
    /^noLimitSameHero$/,
    () => {
      globalThis.noLimitSameHero = true;
      TooltipText.show(SUCCESS);
    },
  ],
  [/^skill[012] /, (text) => battleTest(team(wordsOf(text)[0]), only(text.slice(0, 6)))],
  [
    /^battleSkill /,
    (text) => {
      const [unit, skill = ''] = wordsOf(text);
      // Without a number this is NaN, which testSteps treats as not given: the unit then uses its
      // own skills.
      battleTest(team(unit), { playSkillId: Number.parseInt(skill, 10) });
    },
  ],
  [
    (text) => text.startsWith('battleRecord1') && Boolean(globalThis.zb),
    (_, boxes) => {
      battleRecordTest(globalThis.zb!, boxes);
      // Emptied even if the report was bad, as battleRecordTest catches its errors; the next
      // "battleRecord1" can then get to zbobj.
      globalThis.zb = undefined;
    },
  ],
  [
    (text) => text.startsWith('battleRecord1') && Boolean(globalThis.zbobj),
    (_, boxes) => {
      // Going through text gives battleRecordTest a copy, so its change of mapId doesn't touch the
      // object.
      battleRecordTest(JSON.stringify(globalThis.zbobj), boxes);
      globalThis.zbobj = undefined;
    },
  ],
  [/^battleRecord /, (text, boxes) => battleRecordTest(text.slice('battleRecord'.length), boxes)],
  [/^jump/, (text) => JumpManager.jump(wordsOf(text)[0])],
  [/^battle /, (text) => battleTest(wordsOf(text).map(Number))],
  [
    /^battleSpeed /,
    (text) => {
      const speed = Number.parseFloat(wordsOf(text)[0] ?? '');
      // Refuses zero, negative numbers and NaN.
      if (speed > 0) BattleData.setTimeScale(speed);
    },
  ],
  [/^pve/, clearPve],
  [/^task/, () => ask('game.debugHandler.setTask', {})],
  [/^\d/, addItems],
  [/^attr /, compare(checkHeroAttr)],
  [/^combat /, compare(checkHeroCombat)],
  [() => true, (cmd) => ask('game.debugHandler.gmCmd', { cmd })],
];

/** Does what was typed; what is no command of the client's is sent to the server. */
export function runGmCommand(text: string, boxes: GmBoxes): void {
  // The last rule matches any text, so find can't come back empty.
  RULES.find(([matches]) => (matches instanceof RegExp ? matches.test(text) : matches(text)))![1](text, boxes);
}
