import '@/units/data/monsterRow';
import { leaderOf } from '@/battle/ui/effects/monsterSigns';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { asName } from '@/player/playerName';
import { whenDayTurns } from '@/player/whenDayTurns';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';
import { countdown } from '@/ui/widgets/countdown';
import { showBossFigure } from '../hub/bossFigure';
import { skillsOf } from '../hub/bossSkills';
import { pveMobileFortressHelper as fortress } from './pveMobileFortressHelper';

interface Today {
  type: number;
  floorId: number;
}

const WEEK = 7;

/** When the next of these weekdays begins, by the daily refresh. */
export function nextOpening(days: readonly number[]): number {
  const today = Invoke.userData.getServerRefreshMoment().day() || WEEK;
  const ahead = days.map((day) => (day - today - 1 + WEEK) % WEEK);
  return TimeTool.getNextDayServerRefreshTime() + Math.min(...ahead) * DAY;
}

/** The bosses of the fortress: when they come, what they can do and who has beaten them first. */
@component('pveMFnewsPrefab')
export class pveMFnewsPrefab extends PopupView<Today> {
  private selected = 0;

  /** Closes with the screen beneath it: tomorrow there is another boss. */
  start(): void {
    whenDayTurns(this, () => this.node.destroy());
    super.start();
    // The screen beneath may still wait for them.
    askUntilKnown(this, (answered) => fortress.getFirstData(() => answered() && this.updateUI()));
  }

  protected preselect({ type }: Today): void {
    this.selected = type;
  }

  protected show(today: Today): void {
    const { selected } = this;
    const types = Invoke.Config.getRowInfos('fb_worlboss_type').map((row) => ({
      ...row,
      isToday: row.type === today.type,
    }));
    this.$ui._bosses.$ScrollViewE.setScrollviewDatas(types, { selected, select: this.select });
    this.showLevel(selected, selected === today.type ? today.floorId : fortress.getReachedFloor(selected));
  }

  private readonly select = (type: number): void => {
    this.selected = type;
    this.updateUI();
  };

  private showLevel(type: number, floor: number): void {
    const level = fortress.getLevel(type, floor);
    if (!level) return;
    const { _bossNmae, _bossLev, _sp, _additionAdd, _additionReduce, _skills } = this.$ui;
    const boss = leaderOf(level.unit_id);
    _bossNmae.$i18nLabel.init(level.boss_name);
    _bossLev.$Label.string = `Lv.${floor}`;
    _additionAdd.$i18nLabel.init(level.boss_weakdesc);
    _additionReduce.$i18nLabel.init(level.boss_restraindesc);
    showBossFigure(_sp, boss);
    const skills = Invoke.Config.getRowAttr('monster', 'bid', boss, 'skill_show');
    _skills.$ScrollViewE.initScrollview(skillsOf(skills, boss), 'pveSkillPrefab');
    this.showFirst(type, Math.max(1, floor - 1));
  }

  /** Who was the first to beat a floor, and what that adds to everybody's attributes. */
  private showFirst(type: number, floor: number): void {
    const [bonuses = {}] = fortress.getLevel(type, floor)?.buff_atr_show || [];
    showAttrs(this.$ui._addBg.children, Object.keys(bonuses), bonuses, { sign: '+' });
    const { userInfo } = fortress.getFirstDatas(type).find(({ lv }) => lv === floor) ?? {};
    const { _labFirst, _labWait, _firstPlayer, _playerName, _headPrefab } = this.$ui;
    _labFirst.$i18nLabel.init('fortress_first', [floor]);
    _labWait.active = !userInfo && fortress.isFirstKnown();
    _firstPlayer.active = userInfo !== undefined;
    if (!userInfo) return;
    _playerName.$i18nLabel.string = asName(userInfo.nickname);
    _headPrefab.$headPrefab.setData(userInfo);
  }
}

interface BossTab {
  type: number;
  open_day: readonly number[];
  isToday: boolean;
}

@component('pveMFnewsItem')
export class pveMFnewsItem extends DizaView<BossTab, { selected: number; select(type: number): void }> {
  protected show({ type, open_day, isToday }: BossTab): void {
    const { _labName, _labTime, _select } = this.$ui;
    _labName.$i18nLabel.init(fortress.getLevel(type, 1)?.boss_name ?? '');
    _select.active = type === this.other?.selected;
    if (isToday) countdown(_labTime, 0, { over: 'fortress_today' });
    else {
      countdown(_labTime, nextOpening(open_day), {
        words(left) {
          const { day, hour, minute } = TimeTool.parseRemainingTime(left);
          return { str: '4_FORTRESS12', params: [24 * day + hour, minute] };
        },
      });
    }
  }

  _onBtnTouchEnd(): void {
    this.other?.select(this.data!.type);
  }
}
