/*
 * Presents a floor's boss and the players who beat it with the least power, and turns to the
 * floors beside it. Turning sets new data on the same popup, so show runs again for each floor and
 * has to replace everything from the one before. The list of players comes later from the server,
 * and each of its rows can play the recorded battle.
 */
import { playerName } from '@/player/playerName';
import '@/units/data/monsterRow';
import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import { leaderOf } from '@/battle/ui/effects/monsterSigns';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';
import '@/player/headPrefab';
import { skillsOf } from '../hub/bossSkills';
import { type LeastPower, pveMAHelper } from './pveMAHelper';

type Place = Pick<ReturnType<typeof pveMAHelper.levelsOf>[number], 'type' | 'floor'>;

const RACES = '$bundleRes/public/preload/raceIcon/';

/** The boss of a floor: what is good against it, its skills, and who has beaten it with the least power. */
@component('pveMAnewsPrefab')
export class pveMAnewsPrefab extends PopupView<Place> {
  protected show({ type, floor }: Place): void {
    const level = levelAt(type, floor);
    if (!level) return;
    const { Config, Loader } = Invoke;
    const { _bossName, _level, _bg, _raceAdd, _raceReduce, _additionAdd, _additionReduce, _skills } = this.$ui;
    _bossName.$i18nLabel.init(level.boss_name);
    _level.$i18nLabel.init('4_MA4', [floor]);
    _additionAdd.$i18nLabel.init(level.boss_weakdesc);
    _additionReduce.$i18nLabel.init(level.boss_restraindesc);
    Loader.loadSpriteFrame(`mainScene/img/pveMAPrefab/${type}_${type}`, _bg.$Sprite);
    Loader.loadSpriteFrame(RACES + level.camp_weak, _raceAdd.$Sprite);
    Loader.loadSpriteFrame(RACES + level.camp_restrain, _raceReduce.$Sprite);
    // An arrow is there only if its floor exists: on floor 1 there is no floor 0, so the left one
    // is hidden.
    this.$ui._left.active = levelAt(type, floor - 1) !== undefined;
    this.$ui._right.active = levelAt(type, floor + 1) !== undefined;
    const boss = leaderOf(level.unit_id);
    const skills = Config.getRowAttr('monster', 'bid', boss, 'skill_show');
    _skills.$ScrollViewE.initScrollview(skillsOf(skills, boss), 'pveSkillPrefab');
    // Empties the list first, or the players of the previous floor would stand under this one
    // until the answer comes.
    this.showClears(null);
    askUntilKnown(this, (answered) =>
      pveMAHelper.getMinPowerList({ stageId: level.id }, (list) => answered() && this.showClears(list)),
    );
  }

  /** Without a list it isn't known yet whether there are any. */
  private showClears(list: readonly LeastPower[] | null): void {
    // null gives undefined here, which isn't 0, so the text stays hidden while the answer is
    // awaited; only an empty list shows it.
    this.$ui._labWait.active = list?.length === 0;
    this.$ui._clears.$ScrollViewE.setScrollviewDatas(list ?? []);
  }

  private turn(step: 1 | -1): void {
    if (!this.data) return;
    const { type, floor } = this.data;
    // Past either end levelAt finds nothing and the data stays as it is.
    if (levelAt(type, floor + step)) this.setData({ type, floor: floor + step });
  }

  _onLeftTouchEnd(): void {
    this.turn(-1);
  }

  _onRightTouchEnd(): void {
    this.turn(1);
  }
}

/**
 * Searches by floor number and not by position, so a floor outside the table gives undefined;
 * show, the arrows and turn all rely on that.
 */
const levelAt = (type: number, floor: number) => pveMAHelper.levelsOf(type).find((level) => level.floor === floor);

/** A victory to be watched. */
@component('pveMAVideotape')
export class pveMAVideotape extends DizaView<LeastPower> {
  protected show({ nickname, teamPower, ...head }: LeastPower): void {
    const { _labName, _teamPower, _headPrefab } = this.$ui;
    _labName.$Label.string = playerName(nickname);
    _teamPower.$Label.string = `${teamPower}`;
    _headPrefab.$headPrefab.setData({ ...head, isClickShowInfo: true });
  }

  _onBtnVideoTouchEnd(): void {
    if (this.data) BattleRecordMgr.playBattleVideo(this.data.uuid);
  }
}
