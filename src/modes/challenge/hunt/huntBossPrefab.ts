/*
 * Presents a map's leader with its figure, skills and rewards, and opens the list of teams against
 * it. Everything follows from the map id: the map's record gives the final event, that event's
 * unit group gives the monster, and the monster's row gives level and skills. The name comes from
 * the row of the event, not of the monster.
 */
import '@/units/data/monsterRow';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showBossFigure } from '@/modes/pve/hub/bossFigure';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import '@/units/skills/skillPrefab';
import { HuntFight } from './HuntFight';
import type { huntBossGroupPrefab } from './huntBossGroupPrefab';
import { huntData, huntNumber } from './huntData';
import { HuntEventType } from './huntRecords';

interface BossSkill {
  skillId: number;
  monsterId: number;
}

/** The place of the level among the settings of those who hunt. */
const LEVEL = 2;

/** The leader of a map: what it can do, and the ways to fight it. */
@component('huntBossPrefab')
export class huntBossPrefab extends HuntFight<{ mapId: number }> {
  protected get eventIncId(): number {
    // The key in the map's eventMap whose event is the final one, or 0 if none is.
    return huntData.getLeaderIncId(this.data!.mapId);
  }

  protected get finalEventId(): number {
    return huntData.getMap(this.data!.mapId)?.finalEventId ?? 0;
  }

  protected show(): void {
    const { _bossNmae, _bossLev, _sp, _skills } = this.$ui;
    const monsterId = huntData.getMonsterId(this.finalEventId);
    const monster = Invoke.Config.getRowInfo('monster', 'bid', monsterId);
    const name = Invoke.Config.getRowAttr('fb_hunt_finalevent', 'event_id', this.finalEventId, 'event_name');
    _bossNmae.$i18nLabel.init(name ?? '');
    // A monster without a row leaves "Lv." without a number.
    _bossLev.$Label.string = `Lv.${monster?.lv ?? ''}`;
    showBossFigure(_sp, monsterId);
    // Each skill takes the monster's id along, because its cell is given nothing else to tell
    // whose skill it is.
    const skills = (monster?.skill_show || []).map((skillId): BossSkill => ({ skillId, monsterId }));
    _skills.$ScrollViewE.initScrollview(skills, 'huntBossSkillPrefab');
    this.showRewards(HuntEventType.Boss);
  }

  _onBtnTeamTouchEnd(): void {
    openScreen<huntBossGroupPrefab>('mainScene/prefabs/huntPrefab/huntBoss/huntBossGroupPrefab', 'Canvas', this.data);
  }
}

/** A skill of a leader with its name; a tap explains it. */
@component('huntBossSkillPrefab')
export class huntBossSkillPrefab extends DizaView<BossSkill> {
  protected show({ skillId, monsterId }: BossSkill): void {
    // The same setting that recruits show as their level, so the skill is given the hunters' level
    // and not the leader's own.
    const hero_level = huntNumber('hero_pram', LEVEL);
    this.$ui._skillPrefab.$skillPrefab.setData({
      heroID: monsterId,
      hero_level,
      skillId,
      isMonster: true,
      showName: true,
    });
  }
}
