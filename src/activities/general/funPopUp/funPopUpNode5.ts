import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { unitOfDraw } from '@/timed/drawnUnit';
import type { Tip } from './funPopUpHelper';
import { funPopUpNode } from './funPopUpNode';

const PICTURES = '$bundleRes/public/';

/** A draw, and the unit that it is for. */
@component('funPopUpNode5')
export class funPopUpNode5 extends funPopUpNode {
  protected draw(tip: Tip): void {
    this.write('_labDes', tip.des);
    const { _unit, _labTitle, _race, _grade, _job, _hero } = this.$ui;
    const id = unitOfDraw(this.activity?.dataList.sum);
    _unit.active = id !== null;
    if (id === null) return;
    const { Card, Loader } = Invoke;
    _labTitle.$i18nLabel.init(Card.GetNameById(id));
    this.write('_labLocation', Card.GetLocationById(id));
    Loader.loadSpriteFrame(`${PICTURES}preload/race/${Card.GetRaceById(id)}`, _race.$Sprite);
    Loader.loadSpriteFrame(`${PICTURES}preload/card/img_grade_${Card.GetRarityById(id)}`, _grade.$Sprite);
    Loader.loadSpriteFrame(`${PICTURES}preload/job/${Card.GetJobById(id)}`, _job.$Sprite);
    Loader.loadSpriteFrame(`${PICTURES}heroPictureBattle/${Card.GetHeroResourceById(id)}`, _hero.$Sprite);
  }
}
