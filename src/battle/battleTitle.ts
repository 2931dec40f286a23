import { BATTLE_SCENE } from '@/core/BattleGNS';
import type { i18nLabel, TextParams } from '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import type { LookUp } from '@/core/tables';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { ActivityType } from '@/timed/activityTypes';
import { type MapIdInfo, parseMapId } from './parseMapId';

/** A text key with what it is about; nothing leaves the label as it is. */
type Title = readonly [key: string, params?: TextParams] | undefined;

const inner = (key: string): string => `<LAN>${key}</LAN>`;

/** A name in the mode's own table, found by one value or two. */
function nameIn(table: string, column: string, key: string, value: LookUp, key2?: string, value2?: LookUp): string {
  const row = Invoke.Config.getRow(table, { key, value, key2, value2 });
  return String(row?.getValFromColName(column) ?? '');
}

const named = (...where: Parameters<typeof nameIn>): Title => [nameIn(...where)];

function stageTitle(threadId?: number): Title {
  const stage = Invoke.Config.getRow('principal_chapter', { key: 'id', value: threadId });
  const chapter = stage?.getValFromColName('chapter');
  return ['3_battleEnd14', [chapter ? `${chapter}-${stage!.getValFromColName('lev_show')}` : '']];
}

const hunted = (finalEventId?: number): Title =>
  finalEventId ? named('fb_hunt_finalevent', 'event_name', 'event_id', finalEventId) : undefined;

const S = BATTLE_SCENE;

/** What each mode calls its battles: always the same, or after what is fought there. */
const TITLES: { [scene in BATTLE_SCENE]?: string | ((place: MapIdInfo) => Title) } = {
  [S.MAIN]: ({ mainInfo }) => stageTitle(mainInfo?.threadId),
  [S.PVE_VIR]: ({ pveInfo }) => named('Virtual_drill_type', 'name', 'type', pveInfo?.pveSubType),
  [S.PVE_TACTIC]: '5_pveTactic_19',
  [S.PVE_MINE]: '5_pveMine_63',
  [S.PVE_FORT]: ({ fortInfo }) => named('fb_fort_type', 'name', 'type', fortInfo?.pveSubType),
  [S.PVE_SOLO_FORT]: ({ fortInfo }) => named('fb_fort_type', 'name', 'type', fortInfo?.pveSubType),
  [S.PVE_ANNI]: ({ pveInfo }) => [
    '3_battleEnd16',
    [inner(nameIn('fb_madestroy_lev', 'boss_name', 'type', pveInfo?.pveSubType))],
  ],
  [S.PVE_THUNDERSPACE]: '7_thunder19',
  [S.PVE_ABYSS]: ({ pveInfo }) => ['7_abyss77', [String(pveInfo?.pveFloor ?? '')]],
  [S.PVP_ING]: '13_pvp_4',
  [S.PVP_COLSTAR]: '5_colstar_34',
  [S.GUILD_WAR_NEW]: '7_guild157',
  [S.PVP_TOP]: '13_pvp_5',
  [S.PVP_PEAK]: '5_pvpPeak31',
  [S.PVP_ELITE]: '13_pvp_6',
  [S.PVP_DUEL]: '5_pvpDuel2',
  [S.PVP_QUALIFYING]: '5_pvpQualifying1',
  [S.PVE_RIFT]: '3_battleEnd19',
  [S.HERO_SKIN_TEST]: '5_battle3',
  [S.HERO_TEST]: '5_battle3',
  [S.FRIEND_BATTLE]: '5_battle6',
  [S.PVE_HUNT]: ({ huntInfo }) =>
    hunted(huntInfo?.finalEventId) ?? named('fb_hunt_event', 'event_name', 'event_id', huntInfo?.eventId),
  [S.PVE_TASK_HUNT]: ({ taskHuntInfo }) => hunted(taskHuntInfo?.finalEventId),
  [S.GUILD_BOSS]: '3_battleEnd15',
  [S.PVE_PLANE]: ({ pveInfo }) => ['4_SPACE1', [`${pveInfo?.pveSubType}-${pveInfo?.pveFloor}`]],
  [S.PVE_FORTRESS]: '4_FORTRESS5',
  [S.WIZARDTRIAL_BATTLE]: '3_battleEnd20',
  [S.PVE_FANTASY]: '12_pveFantasy10',
  [S.GUILD_ADV]: ({ guildAdvInfo }) => named('guild_adv_enemy', 'name', 'enemy_id', guildAdvInfo?.enemyId),
  [S.ACTIVITY_BOSS]: () => [ActivityHelper.getNameByActivityType(ActivityType.boosChallenge) ?? ''],
  [S.ACTIVITY_ASSISTANCE]: () => [ActivityHelper.getNameByActivityType(ActivityType.waveChallenge) ?? ''],
  [S.STORY]: ({ activityStory: at }) => [
    '5_battleStory',
    [inner(nameIn('story_challenge', 'name', 'id', at?.id, 'order', at?.order))],
  ],
  [S.SPECIAL_TRAINING]: ({ activityStory: at }) =>
    named('event_special_train', 'name', 'id', at?.id, 'order', at?.order),
  [S.SIMULATE_ARENA]: '5_battle5',
  [S.ACTIVITY_INFINITE]: ({ activityInfinite: at }) =>
    named('infi_challenge_stage', 'name', 'id', at?.id, 'order', at?.order),
  [S.NEW_WORLD]: '7_newWorld3',
  [S.TREASUREHALL_UNREAL]: ({ pveInfo }) => {
    const { i18n } = Invoke;
    return [
      `${i18n._getLabel('13_pveTreasureHall1')}-${i18n._getLabel('13_pveTreasureHall12', [pveInfo?.pveFloor ?? 1])}`,
    ];
  },
  [S.TREASUREHALL_REAL]: '13_pveTreasureHall1',
  [S.MEMORYCORRIDOR]: '13_pveMemoryCorridor1',
  [S.BOSSCAMPAIGN]: '13_pveBossCampaign1',
  [S.SNOWSECRET]: '13_snowSecret1',
  [S.ACTIVITY_TRIAL]: () => [ActivityHelper.getNameByActivityType(ActivityType.eventOpenTrial) ?? ''],
};

/** Writes what is fought there; scenes without a title leave the label as it is. */
export function setBattleNameByMapId(label: i18nLabel, mapId: string): void {
  const place = parseMapId(mapId);
  const title = place && TITLES[place.battleScene];
  const shown = typeof title === 'function' ? title(place!) : title && ([title] as const);
  if (shown) label.init(shown[0], shown[1] ?? []);
}
