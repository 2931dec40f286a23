/*
 * Finds the name of the map for a battle. Each mode has a finder in MAPS that reads a cell of its
 * own config table, using the part of the place that belongs to the mode. Whatever it finds, even
 * nothing, passes through replaceInvalidMap, which lets only names in BATTLE_FIELDS through and
 * applies the testers' overrides. Line-ups take the same path once their parameters are shaped
 * like a place, and the fights module is given that function when this module loads.
 */
import { range } from 'es-toolkit';
import '@/core/ConfigManager';
import { AppConst } from '@/core/AppConst';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { LookUp } from '@/core/tables';
import type { EmbattleParam } from '@/formation/EmbattleParam';
import { fights } from '@/formation/fights';
import type { MapIdInfo } from './parseMapId';

/** What is known of a battle: before it from its line-up, later from its id. */
export type BattlePlace = Partial<MapIdInfo> & { battleScene: BATTLE_SCENE };

/** The fields that there are. */
export const BATTLE_FIELDS = range(40, 55).map((number) => `battle3dMap_0${number}`);
const USUAL = 'battle3dMap_050';

type Find = (place: BattlePlace) => unknown;

/** The cell of the first row that has the value, or both values. */
function cell(table: string, column: string, key: string, value?: LookUp, key2?: string, value2?: LookUp): unknown {
  // A missing table or row gives undefined, which ends as the usual map and not as an error.
  if (!Invoke.Config.get(table)) return undefined;
  const row = Invoke.Config.getRow(table, { key, value, key2, value2, isAllowRowNull: true });
  return row?.getValFromColName(column, true);
}

/**
 * Makes a finder for tables keyed by kind and floor. With 'boss_type' as type, kind 2 and floor 7
 * look for the row whose boss_type is 2 and whose floor is 7.
 */
const floor =
  (table: string, type = 'type', lev = 'floor'): Find =>
  ({ pveInfo }) =>
    cell(table, 'mapid', type, pveInfo?.pveSubType, lev, pveInfo?.pveFloor);

const S = BATTLE_SCENE;
/**
 * A mode without an entry gets the usual map.
 */
const MAPS: { [scene in BATTLE_SCENE]?: Find } = {
  [S.MAIN]: ({ mainInfo }) => cell('principal_chapter', 'mapid', 'id', mainInfo?.threadId),
  [S.PVE_VIR]: floor('Virtual_drill_floor'),
  [S.PVE_TACTIC]: ({ tacticInfo }) => cell('tactic_lev', 'mapid', 'lev', tacticInfo?.floor),
  [S.PVE_FORT]: ({ fortInfo }) => cell('fb_fort_floor', 'mapid', 'fb_id', fortInfo?.fbId),
  [S.PVE_SOLO_FORT]: ({ fortInfo }) => cell('fb_fort_floor_solo', 'mapid', 'fb_id', fortInfo?.fbId),
  [S.PVE_ANNI]: floor('fb_madestroy_lev'),
  // The value may be one name or a list of them; flattening makes both a list, whose first entry
  // counts.
  [S.PVP_ING]: () => [cell('pvp_sport_config', 'value', 'name', 'mapid')].flat()[0],
  [S.PVE_RIFT]: ({ riftInfo }) => cell('dimensionWar_data', 'mapid', 'id', riftInfo?.id),
  [S.GUILD_BOSS]: ({ guildBossInfo }) => cell('guildBoss', 'mapid', 'id', guildBossInfo?.bossId),
  [S.PVE_PLANE]: floor('fb_cracks_lev', 'chapter_id', 'lev'),
  [S.PVE_FORTRESS]: floor('fb_worldboss_lev'),
  [S.BOSSCAMPAIGN]: floor('fb_worldboss_lev'),
  [S.WIZARDTRIAL_BATTLE]: floor('fb_battle_lev'),
  [S.ACTIVITY_BOSS]: ({ activityBossInfo }) => cell('event_boss_dmg', 'mapid', 'type', activityBossInfo?.bossType),
  [S.ACTIVITY_ASSISTANCE]: ({ activityAssistance }) => {
    // Two lookups: the first row names a stage group, and that group is the id in the stage table.
    const group = cell('wave_challenge', 'stage_group', 'id', activityAssistance?.sum);
    return cell('wave_challenge_stage', 'mapid', 'id', group as LookUp);
  },
  [S.STORY]: ({ activityStory: at }) => cell('story_challenge', 'mapid', 'id', at?.id, 'order', at?.order),
  [S.SPECIAL_TRAINING]: ({ activityStory: at }) =>
    cell('event_special_train', 'mapid', 'id', at?.id, 'order', at?.order),
  [S.ACTIVITY_INFINITE]: ({ activityInfinite: at }) =>
    cell('infi_challenge_stage', 'mapid', 'id', at?.id, 'order', at?.order),
  [S.NEW_WORLD]: ({ pveInfo }) => cell('new_world_lev', 'mapid', 'id', pveInfo?.pveSubType),
  [S.TREASUREHALL_REAL]: floor('fb_ownboss_lev', 'boss_type'),
  [S.TREASUREHALL_UNREAL]: floor('fb_ownboss_lev', 'boss_type'),
  [S.MEMORYCORRIDOR]: ({ pveInfo }) => cell('memory_lev', 'lev_pic', 'id', pveInfo?.pveFloor),
  [S.SNOWSECRET]: ({ pveInfo }) => cell('fb_secret_lev', 'mapid', 'floor_id', pveInfo?.pveFloor),
};

declare global {
  /** For testers: the number of the next battle's map, or "off" for no map from now on. */
  var _testBattleMapId: string | undefined;
}

const TEST_PLATFORM = 'android-xev-test';

/** Every name but those of the maps that there are becomes that of the usual one. */
export function replaceInvalidMap(name: unknown): string {
  // Outside web tests and the test platform the global is ignored.
  const wanted = AppConst.isWebTest() || AppConst.PLATFORM_NAME === TEST_PLATFORM ? globalThis._testBattleMapId : '';
  if (wanted === 'off') return '';
  // A number serves one battle and is then cleared, while "off" has returned above and so stays in
  // force.
  if (wanted) globalThis._testBattleMapId = undefined;
  // This comes after the clearing, so a number set by a tester is used up even when the URL
  // parameter decides.
  if (AppConst.isWebTest() && AppConst.getUrlParamValue('testBattleMap')) return USUAL;
  const map = wanted ? `battle3dMap_${wanted}` : String(name);
  // The range excludes its end, so names run from battle3dMap_040 to battle3dMap_054. A missing
  // cell has become the text "undefined" by now and fails here like any unknown name.
  return BATTLE_FIELDS.includes(map) ? map : USUAL;
}

/** The map that a battle is fought on. */
export const battleMap = (place: BattlePlace): string => replaceInvalidMap(MAPS[place.battleScene]?.(place));

/** The map of a line-up's battle. */
export function getMapIdByEmbattleParam({ mainSceneParam, pveSceneParam, ...param }: EmbattleParam): string {
  // Without PVE parameters both numbers are 0, so a finder by floor looks for a row with zeros.
  // The other modes' parameters pass through unchanged.
  const { pveSubType = 0, pveFloor = 0 } = pveSceneParam ?? {};
  const mainInfo = mainSceneParam && { ...mainSceneParam, bSkip: false };
  return battleMap({ ...param, mainInfo, pveInfo: { pveSubType, pveFloor } } as BattlePlace);
}

fights.mapOf = getMapIdByEmbattleParam;
