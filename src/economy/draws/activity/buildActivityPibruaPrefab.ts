import { showItemPicture } from '@/bag/itemPicture';
import { type DrawCostInfo, DrawKind } from '@/economy/draws/drawTypes';
import { buildWishHelper } from '@/economy/draws/wish/buildWishHelper';
import { showDrawsLeft } from '@/economy/draws/wish/wished';
import { component } from '@/engine';
import { robotRow } from '@/fleet/pibro/pibroTables';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { ActivityPoolPanel } from './ActivityPoolPanel';
import type { buildActivitySelItemPrefab } from './buildActivitySelItemPrefab';

/** A pool among the activities in which the player wishes for a companion robot. */
@component('buildActivityPibruaPrefab')
export class buildActivityPibruaPrefab extends ActivityPoolPanel {
  protected readonly kind = DrawKind.activity;
  protected readonly reds = [Red.BuildPibrua10, Red.BuildPibruaGift, Red.BuildPibrua] as const;

  /** Robots take no room among the units. */
  protected get cost(): DrawCostInfo | null {
    const cost = super.cost;
    return cost && { ...cost, isPolit: true };
  }

  protected isFree(): boolean {
    return buildWishHelper.isDailyFree(this.activityId);
  }

  protected get subject(): string {
    return robotRow(this.pool!.hero_show)?.name ?? '';
  }

  protected showSubject(): void {
    const { _nodeSelect0, _nodeSelect1, _hero_name2, _robot } = this.$ui;
    const id = buildWishHelper.getWishHeroId(this.activityId);
    _nodeSelect0.active = !id;
    _nodeSelect1.active = id !== null;
    if (!id) return;
    showItemPicture(_robot.$Sprite, id);
    _hero_name2.$i18nLabel.init(robotRow(id)?.name ?? '');
    showDrawsLeft(this.$ui, this.activityId);
  }

  protected draw(num: number, isFree = false): void {
    if (buildWishHelper.getWishIndex(this.activityId) < 0) TooltipText.i18nShow('11_activity188');
    else super.draw(num, isFree);
  }

  _onBtnSetHeroTouchEnd(): void {
    openScreen<buildActivitySelItemPrefab>(
      'mainScene/prefabs/ActivityPrefab/buildPrefab/buildActivitySelItemPrefab',
      'Canvas',
      this.activityId,
    );
  }
}
