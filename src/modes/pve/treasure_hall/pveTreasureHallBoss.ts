import '@/units/data/monsterRow';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { skillsOf } from '../hub/bossSkills';
import { pveTreasureHallHelper } from './pveTreasureHallHelper';

const HEADS = '$bundleRes/public/heroHead/';

/** Who waits on the furthest floor, and what he can do. */
@component('pveTreasureHallBoss')
export class pveTreasureHallBoss extends Popup {
  start(): void {
    const level = pveTreasureHallHelper.getBossConfig();
    if (!level) return;
    const { _bossImg, _bossName, _bossDes, _skills } = this.$ui;
    const head = Invoke.Config.getRowAttr('monster', 'bid', level.boss_id, 'head');
    if (head) Invoke.Loader.loadSpriteFrame(HEADS + head, _bossImg.$Sprite);
    _bossName.$i18nLabel.init(level.boss_name);
    _bossDes.$i18nLabel.init(level.boss_des);
    _skills.$ScrollViewE.initScrollview(skillsOf(level.boss_skill), 'pveTreasureHallSkillPrefab');
  }
}
