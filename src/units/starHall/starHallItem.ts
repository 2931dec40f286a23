import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/widgets/starsPrefab';
import type { StarHallEntry } from './starHallRules';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.starHallChange]: [entry: StarHallEntry];
  }
}

const ART = '$bundleRes/public/';

/** A unit that the star hall can raise, and how much of what that takes is there; the list shares the selected id. */
@component('starHallItem')
export class starHallItem extends DizaView<StarHallEntry, number> {
  protected show({ id, race, rarity, star, haveHeros, needHeros }: StarHallEntry): void {
    const { Card, Loader } = Invoke;
    const { _imgRace, _imgColor, _imgHead, _imgGrade, _starsPrefab, _progressBar, _labNum, _imgSelect } = this.$ui;
    Loader.loadSpriteFrame(`${ART}preload/race/${race}`, _imgRace.$Sprite);
    Loader.loadSpriteFrame(`${ART}preload/cardMin/img_color_min_${rarity}`, _imgColor.$Sprite);
    Loader.loadSpriteFrame(`${ART}heroHead/${Card.GetHeroResourceById(id)}`, _imgHead.$Sprite);
    Loader.loadSpriteFrame(`${ART}preload/card/img_grade_${rarity}`, _imgGrade.$Sprite);
    _starsPrefab.$starsPrefab.setStar(star);
    _progressBar.$ProgressBar.progress = haveHeros / needHeros;
    _labNum.$Label.string = `${haveHeros}/${needHeros}`;
    _imgSelect.active = id === this.other;
  }

  _onTouchEnd(): void {
    if (this.data && this.data.id !== this.other) Invoke.Event.emit(EventKeyEnum.starHallChange, this.data);
  }
}
