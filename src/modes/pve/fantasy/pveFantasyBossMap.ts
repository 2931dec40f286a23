/*
 * The map of all bosses by race, with the stars won of each, and the popup that describes a single
 * boss. The map passes the chosen race and its choose callback to the tabs; a tapped tab calls
 * back, and both lists are filled anew. A boss row hands its id on to the info popup as that
 * popup's data. Star counts are not stored here but read from the helper at each drawing, so a
 * refresh is enough when the user data changes.
 */
import { uniq } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import '@/player/Reminder';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup, PopupView } from '@/ui/screens/Popup';
import { RACE_NAMES } from '@/units/data/raceNames';
import { setStars, showBossBust, showStarRows } from './bossView';
import { FOLDER, pveFantasyHelper as fantasy } from './pveFantasyHelper';

/**
 * The order of the tabs, in which race 6 comes fourth; the first entry is the one chosen on
 * opening.
 */
const RACES = [1, 2, 3, 6, 4, 5];
const [UNKNOWN, BEATEN] = [hex('#7B7B7B'), hex('#B9DF1B')];

/** The bosses of a race, in the order of their table. */
const bossesOf = (race: number): number[] =>
  uniq(Invoke.Config.getRowInfos('fantasyBattleBoss').map(({ bossid }) => bossid)).filter(
    (id) => Invoke.Config.getRowAttr('monster', 'bid', id, 'race') === race,
  );

/** All bosses there are, by their races, and the stars that the player has won of them. */
@component('pveFantasyBossMap')
export class pveFantasyBossMap extends Popup {
  start(): void {
    this.$ui._btnStarReward.$Reminder.refreshReminder(Red.pveFantasyStarReward);
    onUserChange(this, ['fantasyBattleData'], this.updateUI);
    this.showStars();
    this.choose(RACES[0]);
  }

  /** The guild may beat the player's boss meanwhile. */
  protected updateUI(): void {
    this.showStars();
    // A refresh is enough, since new stars change how the rows look but not which bosses belong to
    // the chosen race.
    this.$ui._bosses.$ScrollViewE.refresh();
  }

  private showStars(): void {
    const { _labStars, _labNext, _barNext, _labProgress } = this.$ui;
    const stars = fantasy.getOwnStarCount();
    // The fallback of 1 keeps the division below defined when there is no reward info.
    const { star_num = 1 } = fantasy.getCurStarRewardInfo() ?? {};
    _labStars.$Label.string = `${stars}`;
    // At the end no reward is left to come.
    _labNext.active = stars < star_num;
    _labNext.$i18nLabel.init('12_pveFantasy23', [star_num]);
    // Capped because the stars may pass the last threshold: 45 of 60 fill 0.75 of the bar, and 400
    // of 300 fill just the whole.
    _barNext.$ProgressBar.progress = Math.min(1, stars / star_num);
    _labProgress.$Label.string = `${stars}/${star_num}`;
  }

  /**
   * An arrow function, because the tabs call it detached from the popup and it still needs its own
   * this. The check of isValid covers a call that comes after the popup is gone.
   */
  private readonly choose = (race: number): void => {
    if (!this.isValid) return;
    // The races stay the same, but the tabs need the new choice to move their selection mark.
    this.$ui._tabs.$ScrollViewE.setScrollviewDatas(RACES, { race, choose: this.choose });
    this.$ui._bosses.$ScrollViewE.setScrollviewDatas(bossesOf(race));
  };

  _onBtnStarRewardTouchEnd(): void {
    openScreen(`${FOLDER}pveFantasyStarReward`, 'Canvas');
  }
}

/**
 * What all tabs share beside their own race: the race chosen now and the way to choose another. A
 * tab reads it as its other.
 */
interface Choice {
  race: number;
  choose(race: number): void;
}

@component('pveFantasyBossMapTab')
export class pveFantasyBossMapTab extends DizaView<number, Choice> {
  protected show(race: number): void {
    const { _imgRace, _labRace, _select } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/raceIcon/${race}`, _imgRace.$Sprite);
    _labRace.$i18nLabel.init(RACE_NAMES[race] ?? '');
    _select.active = this.other?.race === race;
  }

  _onBtnTouchEnd(): void {
    // Race ids start at 1, so the truth test drops only a tab that has no data yet.
    if (this.data) this.other?.choose(this.data);
  }
}

/** A boss with the stars won of it; those that were never beaten lie in the dark. */
@component('pveFantasyBossMapItem')
export class pveFantasyBossMapItem extends DizaView<number> {
  protected show(bossId: number): void {
    const { _strip, _lit, _mask } = this.$ui;
    const stars = fantasy.getOwnStarCountByBossId(bossId);
    showBossBust(this.$ui, bossId);
    // The strip and the mask exclude each other: one star is enough to light the boss.
    _strip.active = stars > 0;
    _mask.active = stars === 0;
    setStars(_lit, stars);
  }

  _onBtnLookTouchEnd(): void {
    openScreen<pveFantasyBossInfo>(`${FOLDER}pveFantasyBossInfo`, 'Canvas', this.data);
  }
}

/** What a boss can at the star level that the player knows; its data is the boss. */
@component('pveFantasyBossInfo')
export class pveFantasyBossInfo extends PopupView<number> {
  protected show(bossId: number): void {
    const { _labState, _labFixed, _random, _labMost } = this.$ui;
    const stars = fantasy.getOwnStarCountByBossId(bossId);
    // A boss never beaten is described at level 1, so its buffs can be read beforehand. The state
    // label goes by the real count instead and still marks it as unknown.
    const level = stars || 1;
    _labState.$i18nLabel.init(stars ? '12_pveFantasy33' : '12_pveFantasy32');
    _labState.$Label.color = stars ? BEATEN : UNKNOWN;
    showBossBust(this.$ui, bossId);
    // Ten stars fit in a row, so level 13 shows 10 in the first and 3 in the second.
    showStarRows(this.$ui, level);
    _labFixed.$i18nLabel.init(fantasy.getBuffDesc(fantasy.getBossBuffId1(bossId, level)));
    // Lists the random buffs possible at this level, one row each, whereas the label above holds
    // the fixed one.
    _random.$ScrollViewE.initScrollview(fantasy.getBossRandomBuffIds(bossId, level), 'pveFantasyBuffItem');
    _labMost.$i18nLabel.init('12_pveFantasy13', [fantasy.getBossMaxStar(bossId), '']);
  }
}

@component('pveFantasyBuffItem')
export class pveFantasyBuffItem extends DizaView<number> {
  protected show(buffId: number): void {
    this.$ui._labBuff.$i18nLabel.init(fantasy.getBuffDesc(buffId));
  }
}
