import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { ofPlayer } from '@/net/loginData';
import { ActivityHelper } from '@/timed/ActivityHelper';
import '@/bag/itemIconPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';
import { buildWishHelper } from './buildWishHelper';

export interface WishChoice {
  heroId: number;
  dropIndex: number;
}

const CHOSEN = hex('#ffffff');
const OTHER = hex('#415168');

/** All races, then each of them. */
const RACE_NAMES = [
  '3_syncTargetSelect0',
  '4_wish17',
  '4_wish15',
  '4_wish16',
  '4_wish19',
  '4_wish20',
  '4_wish18',
] as const;

/** Tells the server what is wished for. */
export function saveWish(activityId: number, select: number, done: () => void): void {
  const { type } = ActivityHelper.getActivityInfoById(activityId) ?? {};
  if (!type) return;
  ActivityHelper.ActivityHelper_sendMsg(type, { activityId, num: 1, select }, () => {
    Invoke.Event.emit(EventKeyEnum.build_wish_set_hero);
    done();
  });
}

/** Lets the player choose what to wish for in a pool. */
@component('buildWishSelect')
@ofPlayer
export class buildWishSelect extends PopupView<number> {
  static selectRace = 0;
  static selectDropIndex = -1;

  setActivityId(activityId: number): void {
    this.setData(activityId);
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.build_wish_race, this.chooseRace, this);
    Invoke.Event.on(EventKeyEnum.build_wish_drop, this.choose, this);
    super.start();
  }

  protected preselect(activityId: number): void {
    buildWishSelect.selectRace = 0;
    buildWishSelect.selectDropIndex = buildWishHelper.getWishIndex(activityId);
  }

  protected show(activityId: number): void {
    const wishes = buildWishHelper.getWishes(ActivityHelper.getActivitySum(activityId) ?? 0);
    const race = buildWishSelect.selectRace;
    const units = wishes
      .map(({ heroId }, dropIndex) => ({ heroId, dropIndex }))
      .filter(({ heroId }) => race === 0 || Invoke.Card.GetRaceById(heroId) === race);
    this.$ui._races.$ScrollViewE.setScrollviewDatas(RACE_NAMES.map((_, i) => i));
    this.$ui._units.$ScrollViewE.setScrollviewDatas(units);
  }

  private chooseRace(race: number): void {
    buildWishSelect.selectRace = race;
    this.updateUI();
  }

  private choose(dropIndex: number): void {
    buildWishSelect.selectDropIndex = dropIndex;
    this.updateUI();
  }

  _onBtnSureTouchEnd(): void {
    const { selectDropIndex } = buildWishSelect;
    if (selectDropIndex < 0) TooltipText.i18nShow('5_buildWish6');
    else if (selectDropIndex === buildWishHelper.getWishIndex(this.data!)) this.node.destroy();
    else saveWish(this.data!, selectDropIndex, () => this.isValid && this.node.destroy());
  }
}

/** A race to choose from. */
@component('buildWishSelectItemL')
export class buildWishSelectItemL extends DizaView<number> {
  protected show(race: number): void {
    const { _icon, _raceName, _imgSelect1 } = this.$ui;
    const isChosen = buildWishSelect.selectRace === race;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/raceIcon/${race}`, _icon.$Sprite);
    _raceName.$i18nLabel.init(RACE_NAMES[race]!);
    _imgSelect1.active = isChosen;
    _icon.$Sprite.color = isChosen ? CHOSEN : OTHER;
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.build_wish_race, this.data);
  }
}

/** A unit to wish for. */
@component('buildWishSelectItemR')
export class buildWishSelectItemR extends DizaView<WishChoice> {
  protected show({ heroId, dropIndex }: WishChoice): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id: heroId });
    this.$ui._imgSelect.active = buildWishSelect.selectDropIndex === dropIndex;
  }

  _onBgTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.build_wish_drop, this.data!.dropIndex);
  }
}

/** The same for the pages of the activities. */
@component('buildActivitySelectItemL')
export class buildActivitySelectItemL extends buildWishSelectItemL {}

@component('buildActivitySelectItemR')
export class buildActivitySelectItemR extends buildWishSelectItemR {}
