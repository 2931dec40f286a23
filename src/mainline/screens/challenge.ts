import { partition } from 'es-toolkit';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import type { ParentMode } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import type { Component, Node } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openWanted } from '@/ui/screens/openScreen';
import { PopupManager } from '@/ui/screens/PopupManager';
import { branchOf } from '../core/MainLineManager';
import { eventOfId } from '../core/MainLineRules';
import { type FinishEventInfo, type FinishedEvent, mainLineHelper } from '../core/mainLineHelper';
import { type EventRow, PLACEHOLDER_EVENT, type StageRow } from '../core/mainLineTables';
import type { StageEventEntry, StageEvents } from '../core/stageEvents';
import { fadeScene, finishDirectly, showEventRewards, tellFinished } from './finishDirectly';

/** What a player wants to do on a stage. */
export interface Challenge extends StageEvents {
  stage: StageRow;
  /** From the list of events, which stays open. */
  isList: boolean;
  /** The event has gone on elsewhere, or is done; pop-ups close then. */
  taken(): void;
}

type Start = (challenge: Challenge, entry: StageEventEntry, event: EventRow) => void;

const FOLDER = 'mainScene/prefabs/mainLinePrefab/';
const WORKSHOP = 'mainScene/prefabs/workshop/workshop';
const ASSEMBLY = 'mainScene/prefabs/assemble3d/assemble3d';
const ROBOT_CARDS = 'mainScene/prefabs/carrierPrefab/reinforce/reinforceBuild/reinforceDrawCardPrefab';
const ROBOT = 5;
const TOO_FEW = '4_wish23';

/** How each type of event begins. */
const STARTS: Record<number, Start> = {
  1: fightOrPass,
  2: fightOrPass,
  3: fight,
  4: pass,
  5: pass,
  6: pass,
  7: fight,
  8: inquire,
  9: play(`${FOLDER}littleGamePrefab/sneakInPrefab`),
  10: play(`${FOLDER}littleGamePrefab/decipherPrefab`),
  11: play(`${FOLDER}unKnownSpacePrefab/unKnownSpacePrefab`),
  12: pay,
  13: pass,
  14: assemble,
};

/**
 * Starts the stage's event, one at a time; an unfinished battle of the main line goes first. Who is too weak for the
 * stage goes and grows.
 */
export function startChallenge(challenge: Challenge): void {
  const { stage, eventDatas, eventIndex, taken } = challenge;
  if (Invoke.userData.getLevel() < stage.lev_limit) {
    openWanted(WORKSHOP, 'Canvas');
    taken();
    return;
  }
  if (!begin()) return;
  if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.MAIN)) {
    mainLineHelper.release();
    return;
  }
  const entry = eventDatas.find(({ indexPos }) => indexPos === eventIndex);
  const event = entry && eventOfId(entry.eventId);
  const start = event && STARTS[event.event_type];
  if (start) start(challenge, entry, event);
  else {
    logger.error('mainLineEventPrefab', 'eventDatas', eventDatas, 'eventIndex', eventIndex);
    mainLineHelper.release();
  }
}

/** Nothing else begins until it is released. */
function begin(): boolean {
  if (!Invoke.mainLineData.getStartWayAllowState()) return false;
  Invoke.mainLineData.setStartWayAllowState(false);
  mainLineHelper.setProgress(true);
  return true;
}

/** Tells the tutorial that an event of the present stage begins. */
export function tellGuide(ending = ''): void {
  const [chapter, lev] = Invoke.PrincipalLineMgr.GetCurChapterLev();
  const stage = Invoke.MainLineManager.GetChapterNameLevShow(chapter, lev).join('_');
  EventManager.Event.emit(`${EventKeyEnum.GUIDEPRINCIPALLINESTARWAY}_${stage}${ending}`);
}

export const isFought = ({ unit_id }: EventRow): boolean =>
  Array.isArray(unit_id) ? unit_id.length > 0 : Boolean(unit_id);

function fightOrPass(challenge: Challenge, entry: StageEventEntry, event: EventRow): void {
  // The tutorial's table tells the list by a blank.
  tellGuide(challenge.isList ? ' ' : '');
  if (!isFought(event)) {
    fadeScene(() => pass(challenge, entry));
    return;
  }
  const { id: threadId } = challenge.stage;
  const branch = branchOf(challenge.stage);
  CurEmbattleMgr.goMainEmbattle({ threadId, id: entry.indexPos, branch }, challenge.taken);
}

function fight({ stage, taken }: Challenge, { indexPos, eventId }: StageEventEntry): void {
  CurEmbattleMgr.goMainEmbattle({ threadId: stage.id, id: indexPos, eventId, branch: branchOf(stage) }, taken);
}

function pass({ stage, isList, taken }: Challenge, entry: StageEventEntry): void {
  finishDirectly(reportOf(stage, entry), taken, isList);
}

/** Asks first. Until the answer is yes, nothing has begun. */
function pay(challenge: Challenge, entry: StageEventEntry, { event_cost }: EventRow): void {
  const [cost] = event_cost;
  if (!cost) {
    pass(challenge, entry);
    return;
  }
  mainLineHelper.release();
  const cbClickR = () => {
    if (itemInfoPrefab.checkCountShow([cost])) TooltipText.i18nShow(TOO_FEW);
    else if (begin()) pass(challenge, entry);
  };
  tipsPrefab.show({ strTip: 'mainline_askToPay', itemId: cost.id, num: cost.num, cbClickR });
}

function reportOf(stage: StageRow, { eventId, indexPos }: StageEventEntry): FinishedEvent {
  const branch = branchOf(stage);
  return eventId === PLACEHOLDER_EVENT ? { jump: 1, id: eventId, branch } : { id: indexPos, branch };
}

// ---- Games

/** Pop-ups wait until the screen is gone, whichever way. The next event may start if this one can't be played. */
function openEvent(path: string, layer: ParentMode, opened: (node: Node) => void): void {
  const begun = (node: Node): void => {
    PopupManager.getInstance().holdWhileOpen(node);
    mainLineHelper.setProgress(false);
    opened(node);
  };
  openWanted(path, layer, begun, mainLineHelper.release);
}

interface Game extends Component {
  init(event: object): void;
}

interface Inquiry extends Game {
  anserResultLayer(event: object): void;
}

function play(path: string): Start {
  const name = path.slice(path.lastIndexOf('/') + 1);
  return ({ stage, taken }, { eventId, indexPos }) =>
    openEvent(path, 'TopFullScreen', (node) => {
      node.getComponent<Game>(name)!.init({ id: eventId, pos: indexPos, branch: branchOf(stage) });
      taken();
    });
}

/** An inquiry that was left with an answer goes on there. */
function inquire({ stage, taken }: Challenge, { eventId, indexPos }: StageEventEntry): void {
  const name = 'crossExaminationPrefab';
  openEvent(`${FOLDER}${name}/${name}`, 'Canvas', (node) => {
    const inquiry = node.getComponent<Inquiry>(name)!;
    const event = { threadId: stage.id, id: eventId, pos: indexPos, branch: branchOf(stage) };
    const { whether } = Invoke.mainLineData.getTorture();
    if (whether === 0 || whether === 1) inquiry.anserResultLayer(event);
    else inquiry.init(event);
    taken();
  });
}

interface Assembly extends Component {
  setData(game: { heroId: number; partCount: number; timeout: number; cbSucc(): void; cbFail(): void }): void;
}

function assemble({ stage, isList, taken }: Challenge, entry: StageEventEntry, { game3_lattice }: EventRow): void {
  const [heroId = 0, partCount = 0, timeout = 0] = game3_lattice;
  openEvent(ASSEMBLY, 'TopFullScreen', (game) => {
    const leave = () => {
      game.destroy();
      taken();
    };
    const won = (info: FinishEventInfo) => {
      const tell = () => tellFinished(info);
      if (!isList) tell();
      showWon(info, isList ? tell : undefined);
      leave();
    };
    const cbSucc = () => mainLineHelper.finishEvent(reportOf(stage, entry), won, undefined, leave);
    const cbFail = () => {
      mainLineHelper.release();
      EventManager.Event.emit(EventKeyEnum.switch_principalLine, 'closeEventUIAnimate');
      taken();
    };
    game.getComponent<Assembly>('assemble3d')!.setData({ heroId, partCount, timeout, cbSucc, cbFail });
  });
}

/** Robots come on cards of their own, one after the other. */
function showWon(info: FinishEventInfo, then?: () => void): void {
  const isRobot = ({ id }: ItemAmount) => Invoke.Config.getRowAttr('item', 'id', id, 'itemType', true) === ROBOT;
  const [robots, others] = partition(info.rewards ?? [], isRobot);
  showEventRewards({ ...info, rewards: others }, then !== undefined);
  if (robots.length === 0) then?.();
  else {
    const show = (node: Node) => {
      const cards = node.getComponent<Component & { setData(robots: ItemAmount[], closed?: () => void): void }>(
        'reinforceDrawCardPrefab',
      )!;
      cards.setData(robots, then);
    };
    openWanted(ROBOT_CARDS, 'Canvas', show, () => getItems.show({ getItemList: robots, cbClick: then }));
  }
}
