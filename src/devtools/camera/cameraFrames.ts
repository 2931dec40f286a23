import { sortBy } from 'es-toolkit';
import { BattleData, type CameraFrame } from '@/battle/BattleData';
import { Invoke } from '@/core/services';
import { TooltipText } from '@/ui/overlays/TooltipText';

/** A cue that the editor has made or imported. */
export interface CameraFrameCfgEntry extends CameraFrame {
  /** Its frame and name may be changed. */
  bEditFrame: boolean;
}

interface Cue {
  name: string;
  time?: number;
  string?: string;
}
/** The same as the game's own files have it. */
type GameCue = [time: number, name: string, string?: string];

/** The file of a figure, as far as its cues are of interest. */
interface SkeletonExport {
  animations: Record<string, { events?: (Cue | GameCue)[] }>;
}

const cueOf = (event: Cue | GameCue): Cue =>
  Array.isArray(event) ? { time: event[0], name: event[1], string: event[2] } : event;

const FRAMES_PER_SECOND = 30;
const CUES = /^(camera|shake)/;

/** The cues of one animation, which are edited while it plays in a battle. */
export interface CameraTable {
  frames: CameraFrame[];
  /** Whether the battle takes them instead of the figure's own. */
  isUsed: boolean;
  readonly animation: string;
  /** The name of the figure's export. */
  readonly file: string;
}

export const unitTable: CameraTable = {
  get frames() {
    return BattleData.cameraFrameCfg;
  },
  set frames(frames) {
    BattleData.cameraFrameCfg = frames;
  },
  get isUsed() {
    return BattleData.useCameraEditTool;
  },
  set isUsed(isUsed) {
    BattleData.useCameraEditTool = isUsed;
  },
  get animation() {
    return BattleData.import3dCameraAnimName;
  },
  get file() {
    const id = BattleData.import3dCameraHeroId;
    const spine = BattleData.import3dCameraEx ? Invoke.Config.getRowAttr('ex_skill', 'ex_id', Number(id), 'spine') : id;
    return `${spine}.json`;
  },
};

export const shipTable: CameraTable = {
  get frames() {
    return BattleData.cameraShipFrameCfg;
  },
  set frames(frames) {
    BattleData.cameraShipFrameCfg = frames;
  },
  get isUsed() {
    return BattleData.useCameraShipEditTool;
  },
  set isUsed(isUsed) {
    BattleData.useCameraShipEditTool = isUsed;
  },
  get animation() {
    return BattleData.importCameraShipAni;
  },
  get file() {
    return `${Invoke.Config.getRowAttr('mothership_tech', 'type', BattleData.import3dCameraTechId, 'spine')}.json`;
  },
};

/** Takes the cues out of the figure's export. */
export function importCues(table: CameraTable, text: string): void {
  const { animations } = JSON.parse(text) as SkeletonExport;
  const events = animations[table.animation].events ?? [];
  table.frames = events
    .map(cueOf)
    .filter(({ name }) => CUES.test(name))
    .map(({ name, time = 0, string = '' }) => entry(Math.round(time * FRAMES_PER_SECOND), name, string));
}

/** Takes a table that was copied; false if the text is none. */
export function pasteFrames(table: CameraTable, text: string): boolean {
  try {
    const frames: unknown = JSON.parse(text);
    if (!Array.isArray(frames) || frames.length === 0) return false;
    table.frames = frames;
    return true;
  } catch {
    return false;
  }
}

const entry = (frame: number, eventName: string, stringValue: string): CameraFrameCfgEntry => {
  return { bEditFrame: true, frame, eventName, stringValue };
};

const isAt = (frame: number, name: string) => (cue: CameraFrame) =>
  Number(cue.frame) === frame && cue.eventName === name;

/** The frame that was typed; without one, or without a name, the developer is told. */
function placeOf(frame: string, eventName: string): number | null {
  const number = Number.parseInt(frame, 10);
  if (Number.isNaN(number)) TooltipText.show('请输入第几帧');
  else if (!eventName) TooltipText.show('请输入事件名称');
  else return number;
  return null;
}

export function addFrame(table: CameraTable, typed: string, eventName: string, stringValue: string): void {
  const frame = placeOf(typed, eventName);
  if (frame === null) return;
  if (table.frames.some(isAt(frame, eventName))) TooltipText.show(`已有该帧，（帧${frame}）（事件名${eventName}）`);
  else table.frames = [...table.frames, entry(frame, eventName, stringValue)];
}

export function removeFrame(table: CameraTable, typed: string, eventName: string): void {
  const frame = placeOf(typed, eventName);
  if (frame === null) return;
  const isMeant = isAt(frame, eventName);
  table.frames = table.frames.filter((cue) => !isMeant(cue));
}

export const sortFrames = (table: CameraTable): CameraFrame[] => {
  table.frames = sortBy(table.frames, [({ frame }) => Number(frame)]);
  return table.frames;
};

/** The parameters with another easing in front; 0 for none. */
export function withEasing(parameters: string, easing: number): string {
  return (easing ? `<e:${easing}>` : '') + parameters.replace(/<e:\d+>/g, '');
}
