import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { ActivityHelper } from '@/timed/ActivityHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/bag/itemIconPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { inFront } from '@/ui/screens/inFront';
import { PopupView } from '@/ui/screens/Popup';
import { buildWishHelper } from './buildWishHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.build_wish_race]: [race: number];
    [EventKeyEnum.build_wish_drop]: [chosen: number | HeroRecord];
  }
}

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
  if (!type) {
    // The event has ended while the player was choosing.
    TooltipText.i18nShow('8_upStarGift_15');
    done();
    return;
  }
  ActivityHelper.ActivityHelper_sendMsg(type, { activityId, num: 1, select }, () => {
    Invoke.Event.emit(EventKeyEnum.build_wish_set_hero);
    done();
  });
}

/** Lets the player choose what to wish for in a pool. That of another pool may lie beneath. */
@component('buildWishSelect')
export class buildWishSelect extends PopupView<number> {
  selectRace = 0;
  selectDropIndex = -1;

  setActivityId(activityId: number): void {
    this.setData(activityId);
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.build_wish_race, inFront(this, this.chooseRace), this);
    Invoke.Event.on(EventKeyEnum.build_wish_drop, inFront(this, this.choose), this);
    super.start();
  }

  protected preselect(activityId: number): void {
    this.selectRace = 0;
    this.selectDropIndex = buildWishHelper.getWishIndex(activityId);
  }

  protected show(activityId: number): void {
    const wishes = buildWishHelper.getWishes(ActivityHelper.getActivitySum(activityId) ?? 0);
    const race = this.selectRace;
    const units = wishes
      .map(({ heroId }, dropIndex) => ({ heroId, dropIndex }))
      .filter(({ heroId }) => race === 0 || Invoke.Card.GetRaceById(heroId) === race);
    this.$ui._races.$ScrollViewE.setScrollviewDatas(
      RACE_NAMES.map((_, i) => i),
      this,
    );
    this.$ui._units.$ScrollViewE.setScrollviewDatas(units, this);
  }

  private chooseRace(race: number): void {
    this.selectRace = race;
    this.updateUI();
  }

  private choose(dropIndex: number | HeroRecord): void {
    if (typeof dropIndex !== 'number') return;
    this.selectDropIndex = dropIndex;
    this.updateUI();
  }

  _onBtnSureTouchEnd(): void {
    const { selectDropIndex } = this;
    if (selectDropIndex < 0) TooltipText.i18nShow('5_buildWish6');
    else if (selectDropIndex === buildWishHelper.getWishIndex(this.data!)) this.node.destroy();
    else saveWish(this.data!, selectDropIndex, () => this.isValid && this.node.destroy());
  }
}

/** A race to choose from. */
@component('buildWishSelectItemL')
export class buildWishSelectItemL extends DizaView<number, buildWishSelect> {
  protected show(race: number): void {
    const { _icon, _raceName, _imgSelect1 } = this.$ui;
    const isChosen = this.other!.selectRace === race;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/raceIcon/${race}`, _icon.$Sprite);
    _raceName.$i18nLabel.init(RACE_NAMES[race]);
    _imgSelect1.active = isChosen;
    _icon.$Sprite.color = isChosen ? CHOSEN : OTHER;
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.build_wish_race, this.data!);
  }
}

/** A unit to wish for. */
@component('buildWishSelectItemR')
export class buildWishSelectItemR extends DizaView<WishChoice, buildWishSelect> {
  protected show({ heroId, dropIndex }: WishChoice): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id: heroId });
    this.$ui._imgSelect.active = this.other!.selectDropIndex === dropIndex;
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
