import { BATTLE_PROCESS, BATTLE_SCENE } from '@/core/BattleGNS';
import { ofPlayer } from '@/net/loginData';
import { PopupManager } from '@/ui/screens/PopupManager';
import { buffRow, type EffectCell, type SkillRow } from './battleTables';
import { parseMapId } from './parseMapId';

export enum EffectPos {
  caster = 1,
  /** The middle of the opposing side. */
  enemies = 2,
  targets = 3,
  /** The middle of the caster's own side. */
  team = 4,
  /** Over everything. */
  screen = 5,
}

/** An effect of a skill; its skeleton lies in "$bundleBattle/spine/effectSpine/". */
export interface SkillEffectEntry {
  spine: string;
  anim: string;
  /** 1: drawn below the units. */
  down: 0 | 1;
  pos: EffectPos;
}

export interface BuffEffect {
  res: string;
  anim: string;
  isDown: boolean;
  /** 0 the body, 1 the head, 2 the ground that the unit stands on. */
  pos: number;
}

export interface BuffEffectInfo {
  start: BuffEffect[];
  loop: BuffEffect[];
  end: BuffEffect[];
}

/** Which battle is being played, how it was entered, whether its result shows, and what effects skills and buffs have. */
@ofPlayer
export class BattleStateMgr {
  private static scene: BATTLE_SCENE | 0 = 0;
  private static process = BATTLE_PROCESS.embattle_battle;
  private static endInterface = false;

  /** 0 while none is played. */
  static getPlayingBattleScene(): BATTLE_SCENE | 0 {
    return BattleStateMgr.scene;
  }

  static setPlayingBattleScene(scene: BATTLE_SCENE | 0): void {
    BattleStateMgr.scene = scene;
  }

  static isPlayingBattle(): boolean {
    return BattleStateMgr.scene !== 0;
  }

  static isPlayingBattleScene(scene: BATTLE_SCENE): boolean {
    return BattleStateMgr.scene === scene;
  }

  static getBattleProcess(): BATTLE_PROCESS {
    return BattleStateMgr.process;
  }

  static setBattleProcess(process: BATTLE_PROCESS): void {
    BattleStateMgr.process = process;
  }

  static isPlayVideo(): boolean {
    return BattleStateMgr.process === BATTLE_PROCESS.battleVideo;
  }

  /** A result screen says so while it shows. */
  static setShowEndInterface(shows: boolean): void {
    BattleStateMgr.endInterface = shows;
  }

  static isShowEndInterface(): boolean {
    return BattleStateMgr.endInterface;
  }

  // ---- What a battle is about

  static isPvpByScene(scene: BATTLE_SCENE | 0): boolean {
    return parseMapId(String(scene))?.bPVP ?? false;
  }

  static isMainLineBattle(mapId: string): boolean {
    return parseMapId(mapId)?.battleScene === BATTLE_SCENE.MAIN;
  }

  static isPveMemoryCorridorBattle(mapId: string): boolean {
    return parseMapId(mapId)?.battleScene === BATTLE_SCENE.MEMORYCORRIDOR;
  }

  // ---- Effects

  static parseAttackEffect({ ani, ani_pos }: Pick<SkillRow, 'ani' | 'ani_pos'>): SkillEffectEntry[] {
    return parseEffects(ani).map((effect) => ({ ...effect, pos: ani_pos || EffectPos.caster }));
  }

  /** Those of all hits. */
  static parseHitEffect(row: Pick<SkillRow, 'hitAni' | 'hitAni_pos'>): SkillEffectEntry[] {
    return hitsOf(row).flatMap((_, i) => BattleStateMgr.parseHitEffectByHitIndex(row, i));
  }

  /** Further hits look like the last one that the table describes. */
  static parseHitEffectByHitIndex(row: Pick<SkillRow, 'hitAni' | 'hitAni_pos'>, hitIndex: number): SkillEffectEntry[] {
    const hits = hitsOf(row);
    const effects = parseEffects(hits[hitIndex] ?? hits.at(-1));
    return effects.map((effect) => ({ ...effect, pos: row.hitAni_pos || EffectPos.targets }));
  }

  /** Nothing for a buff without effects. */
  static getBuffEffectInfo(buffId: number): BuffEffectInfo | null {
    const row = buffRow(buffId);
    if (!row) return null;
    const pos = row.getValFromColName('effect_pos') || 0;
    const effects = (column: 'effect_start' | 'effect' | 'effect_end'): BuffEffect[] =>
      parseEffects(row.getValFromColName(column)).map(({ spine, anim, down }) => ({
        res: spine,
        anim,
        isDown: down === 1,
        pos,
      }));
    const info = { start: effects('effect_start'), loop: effects('effect'), end: effects('effect_end') };
    return info.start.length + info.loop.length + info.end.length > 0 ? info : null;
  }
}

const hitsOf = ({ hitAni }: Pick<SkillRow, 'hitAni'>): EffectCell[] => (hitAni || '').split(';');

function parseEffects(cell: EffectCell | undefined): Omit<SkillEffectEntry, 'pos'>[] {
  const effects = (cell || '').split(',').filter((effect) => effect && effect !== '0');
  return effects.map((effect) => {
    const [spine, anim, down] = effect.split(':');
    return { spine: spine, anim: anim || 'skill0', down: down === '1' ? 1 : 0 };
  });
}

PopupManager.getInstance().holdWhile(() => BattleStateMgr.isPlayingBattle() || BattleStateMgr.isShowEndInterface());
