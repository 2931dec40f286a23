/*
 * Answers what the player can do with artifacts, keeps the selection that the artifact screens
 * share, and sends the requests that change them. Rules about price and growth come from the pilot
 * modules, called here with the kind 'artifact'; owned records come from Invoke.revStudyData. A
 * screen stores its list and an index into it, and other views read the two back, so they have to
 * be set together. Loading the module also hands over the red dot registration and the source of
 * the special bonuses.
 */
import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderManager } from '@/player/ReminderManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap } from '@/units/data/HeroRecord';
import { strengthen } from '@/units/strengthen';
import { getPilotData, type PilotListEntry } from '../pilot/pilotEntries';
import { infoOf, type PilotInfo } from '../pilot/pilotHelper';
import { canRaiseLevel, canRaiseStar, canUnlock, starRowOf } from '../pilot/pilotRules';
import type { RelicRow } from '../relic/relicAttributes';
import type { ArtifactRecord } from './revStudyData';
import { type SpecAddInfo, specialBonus, sumSpecialBonuses } from './specialSteps';

type Callback = (reply: RouteResponse) => void;

export const ARTIFACTS = 222;
const ROUTES = 'game.artifactHandler.';

const rows = (): RelicRow[] => Invoke.Config.getRowInfos('artifact_research');
/**
 * Names the class declared further down, which works because it isn't called before the class
 * exists.
 */
const isOwned = ({ id }: RelicRow): boolean => revStudyHelper.getPilotSerDataById(id) !== null;

/** The artifacts of the revolution studies: what can be done for them, and what they give beyond attributes. */
@ofPlayer
export class revStudyHelper {
  /** The place of the selected artifact among those of the screen, and one to begin with. */
  private static pilotByIndex = 0;
  /**
   * An id of the tables, not an index; 0 stands for no wish.
   */
  private static pilotById = 0;
  private static allPilotDatas: readonly RelicRow[] = [];

  // ---- What the player has

  static getPilotSerDataById(id: number): ArtifactRecord | null {
    // Records are kept under the id with a prefix: 8611 is looked up as 'af_8611'. Null means that
    // the player doesn't have it.
    return Invoke.revStudyData.getDataByIdAlias(`af_${id}`, true);
  }

  static getPilotDataById(id: number): PilotInfo | null {
    return infoOf('artifact', id);
  }

  static getPilotDataByAliasId(idAlias: string): (PilotInfo & { type: 'jishi' }) | null {
    const owned = Invoke.revStudyData.getDataByIdAlias(idAlias, true);
    // A missing record passes through as null, and so does missing info on the next line.
    const info = owned && revStudyHelper.getPilotDataById(owned.id);
    return info && { ...info, type: 'jishi' };
  }

  /** Those that a unit can be given. */
  static getpilotData(heroIdAlias: string, unlockableFirst = false): PilotListEntry[] {
    return getPilotData(heroIdAlias, unlockableFirst, 'artifact');
  }

  // ---- What can be paid for

  static pilotBagUnLock(id: number): boolean {
    return canUnlock('artifact', id);
  }

  static pilotBagUpStar(idAlias: string): boolean {
    return canRaiseStar('artifact', idAlias);
  }

  static pilotBagUpgrade(idAlias: string): boolean {
    return canRaiseLevel('artifact', idAlias);
  }

  // ---- The selection that the screens share

  static setPilotByIndex(index: number): void {
    revStudyHelper.pilotByIndex = index;
  }

  static getPilotByIndex(): number {
    return revStudyHelper.pilotByIndex;
  }

  static setPilotById(id: number): void {
    revStudyHelper.pilotById = id;
  }

  static getPilotById(): number {
    return revStudyHelper.pilotById;
  }

  /**
   * The index refers to this very order, so a new list needs a new index.
   */
  static setAllPilotsDatas(all: readonly RelicRow[]): void {
    revStudyHelper.allPilotDatas = all;
  }

  static getAllPilotsDatas(): readonly RelicRow[] {
    return revStudyHelper.allPilotDatas;
  }

  /** What to begin with: the wanted one, unless one before it can be had now; else the first that the player has. */
  static setPilotByIndexNormal(all: readonly RelicRow[]): number {
    // One pass tests both conditions, so the earlier row wins. If the wanted artifact is at 3 and
    // one that can be unlocked at 4, the result is 3; the other way round, the unlockable one is
    // chosen.
    const first = all.findIndex(
      (row) => row.id === revStudyHelper.pilotById || (!isOwned(row) && revStudyHelper.pilotBagUnLock(row.id)),
    );
    // When the player owns none, findIndex gives -1, which becomes the first row.
    return first >= 0 ? first : Math.max(0, all.findIndex(isOwned));
  }

  /** Those that the player has come first. */
  static getAllPilotDatas(): RelicRow[] {
    // Within the owned and the others, higher quality comes first, then the lower id.
    return orderBy(rows(), [isOwned, 'quality', 'id'], ['desc', 'desc', 'asc']);
  }

  // ---- Special bonuses

  static getPilotSpecAdd({ id, star }: Pick<ArtifactRecord, 'id' | 'star'>): SpecAddInfo {
    return specialBonus(starRowOf('artifact', id, star));
  }

  /** What the steps of all artifacts add to every unit. */
  static getSpecAddOfAll(): AttrMap {
    // Until the feature is unlocked the artifacts add nothing, even if some are owned.
    if (!UnlockManager.getInstance().isUnlockByCfgId(ARTIFACTS)) return {};
    return sumSpecialBonuses(Invoke.revStudyData.getDatas(true).map(({ id, star }) => starRowOf('artifact', id, star)));
  }

  // ---- Requests; the bag has changed by the time they call back

  static artifactUnlock(artifact: { artifactId: number }, callback?: Callback): void {
    // The callback runs before the red dots are counted again.
    askOr(`${ROUTES}artifactUnlock`, artifact, (reply) => {
      callback?.(reply);
      ReminderProxy.changeValue(Red.NEWPILOTBAG_ALLREMINDER);
      ReminderProxy.changeValue(Red.NEWPILOTBAG_UNLOCKONBATTLEALL);
    });
  }

  static entryHero(mount: { artifactIdAlias: string; heroIdAlias: string }, callback?: Callback): void {
    askOr(`${ROUTES}entryHero`, mount, (reply) => {
      ReminderProxy.changeValue(Red.AddPilotByMainHero);
      callback?.(reply);
    });
  }

  static leaveHero(artifact: { artifactIdAlias: string }, callback?: Callback): void {
    askOr(`${ROUTES}leaveHero`, artifact, (reply) => {
      ReminderProxy.changeValue(Red.AddPilotByMainHero);
      callback?.(reply);
    });
  }

  /**
   * Runs while the class is being set up; raise has to stay a function declaration, which is
   * hoisted, or it couldn't be called here.
   */
  static readonly upgradeLevel = raise('upgradeLevel');
  static readonly upgradeStar = raise('upgradeStar');

  // ---- Red dots

  static registerReminder(): void {
    const isOpen = (): boolean => UnlockManager.getInstance().isUnlockByCfgId(ARTIFACTS);
    // The methods are taken out and called without their class, which works because they refer to
    // revStudyHelper by name; using this inside them would break it.
    const { pilotBagUpgrade, pilotBagUpStar, pilotBagUnLock, getPilotSerDataById } = revStudyHelper;
    const canGet = (id: number): boolean => !getPilotSerDataById(id) && pilotBagUnLock(id);
    const canRaise = (id: number): boolean => {
      const { idAlias } = getPilotSerDataById(id) ?? {};
      // No alias means not owned, so there is nothing to raise.
      return idAlias !== undefined && (pilotBagUpgrade(idAlias) || pilotBagUpStar(idAlias));
    };
    // The unlock is asked at each count and not at registration, so a dot can appear as soon as
    // the feature opens.
    const whenOpen = <T>(type: Red, count: (param: T) => boolean | number): void =>
      ReminderProxy.registerCommand(type, (param: T) => isOpen() && count(param));
    whenOpen(Red.NEWPILOTBAG_UPGRADE, pilotBagUpgrade);
    whenOpen(Red.NEWPILOTBAG_UPSTAR, pilotBagUpStar);
    whenOpen(Red.NEWPILOTBAG_UNLOCK, pilotBagUnLock);
    whenOpen(Red.NEWPILOTBAG_UPLEVUPSTARUNLOCK, (id: number) => canGet(id) || canRaise(id));
    whenOpen(Red.NEWPILOTBAG_ALLREMINDER, () => {
      const owned = Invoke.revStudyData.getDatas(true).map(({ idAlias }) => idAlias);
      // One entry for each kind of action, so the result runs from 0 to 3: two artifacts that can
      // gain a star still count as 1.
      const kinds = [rows().some(({ id }) => canGet(id)), owned.some(pilotBagUpStar), owned.some(pilotBagUpgrade)];
      return kinds.filter(Boolean).length;
    });
    ReminderProxy.registerCommand(Red.NEWPILOTBAG_UNLOCKONBATTLE, canGet);
    ReminderProxy.registerCommand(Red.NEWPILOTBAG_UNLOCKONBATTLEALL, () => rows().some(({ id }) => canGet(id)));
  }
}

/** Raises an artifact, which makes all units stronger. */
function raise(name: string) {
  return (artifact: { artifactIdAlias: string }, callback?: Callback): void =>
    strengthen(ROUTES + name, artifact, (reply) => {
      callback?.(reply);
      ReminderProxy.changeValue(Red.NEWPILOTBAG_ALLREMINDER);
    });
}

// Passed on without a call and without its class, as is the next one, so neither may rely on this.
ReminderManager.getInstance().add(revStudyHelper.registerReminder);
bonusSource('pilotAttr', revStudyHelper.getSpecAddOfAll, 'all');
