import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { buildWishHelper } from './buildWishHelper';

/** Has a picture of its own in the ultimate pools. */
const SPECIAL = 24508;

/** The picture of the unit that the player wishes for. */
export function showWished(picture: Node, activityId: number): void {
  const id = buildWishHelper.getWishHeroId(activityId)!;
  const isUltimate = ActivityHelper.getActivityInfoById(activityId)?.type === ActivityType.guangWishBuild;
  const path =
    isUltimate && id === SPECIAL
      ? `mainScene/img/buildPrefab/${SPECIAL}`
      : `$bundleRes/public/heroPicture/${Invoke.Card.GetHeroResourceById(id)}`;
  Invoke.Loader.loadSpriteFrame(path, picture.$Sprite);
}

type Guarantees = Readonly<Record<'_drawcardNum' | '_labMust1' | '_labMust2', Node>>;

/** How many draws are left until the wish comes true. */
export function showDrawsLeft(ui: Record<string, Node>, activityId: number): void {
  const { _drawcardNum, _labMust1, _labMust2 } = ui as Guarantees;
  const { wished, second } = buildWishHelper.getDrawsLeft(activityId);
  const id = buildWishHelper.getWishHeroId(activityId);
  if (id) _drawcardNum.$i18nLabel.init('draws_sureWithin', [wished, `<LAN>${Invoke.Bag.GetNameById(id)}</LAN>`]);
  _labMust1.active = _labMust2.active = second !== undefined;
  if (second !== undefined) _labMust1.$i18nLabel.init('4_wish42', [second]);
}
