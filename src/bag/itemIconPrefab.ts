import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { component, hex, type Node, rgba, type Vec3, vec3 } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/widgets/starsMaxPrefab';
import '@/ui/widgets/starsPrefab';
import { explainOnTap } from './explainOnTap';
import type { ItemIconOptions } from './ItemIconOptions';
import { type ItemLook, itemLook, NOTHING } from './itemLook';
import { showSpecialOverlay } from './specialOverlay';

declare module '@/engine/core/node' {
  interface Node {
    readonly $itemIconPrefab: itemIconPrefab;
  }
}

const FRAMES = '$bundleRes/public/preload/common_frame/item_';
const RACES = '$bundleRes/public/preload/race/';
const JOBS = '$bundleRes/public/preload/job/';
const SYNCED = rgba(185, 223, 27);
const WHITE = rgba();
const NOWHERE = vec3();
const SUIT_STARS = 'public/prefabs/starsMaxPrefabV';

/**
 * The square icon of everything that can be owned or met. The kit has it as `ItemIcon`; a list takes it as its cell.
 *
 *     this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id: 3, num: 200, isClickShowInfo: true });
 *     this.$ui._rewards.$ScrollViewE.initScrollview(rewards, 'itemIconPrefab');
 */
@component('itemIconPrefab')
export class itemIconPrefab extends DizaView<ItemIconOptions, { hideHeroLevel?: boolean }> {
  private look = NOTHING;
  private isGray = false;
  private starPlace: Vec3 | null = null;

  setItemId(id: number, idAlias?: string | null): void {
    this.setData({ id, idAlias });
  }

  protected show(options: ItemIconOptions): void {
    const look = options.id ? itemLook(options, this.other?.hideHeroLevel) : NOTHING;
    this.look = look;
    this.showPicture(look, options.bGray);
    this.showNumbers(options, look);
    this.showUnit(look, options.starPosOffset);
    this.showEquip(look);
    showSpecialOverlay(this.node, () => this.look.overlay);
    this.playEffect(look);
    const { id, idAlias, isClickShowInfo, isMonsterId } = options;
    explainOnTap(this.node, isClickShowInfo && id && !isMonsterId ? { id, idAlias: idAlias ?? '' } : null);
  }

  private showPicture({ picture, isHead, quality }: ItemLook, isGray = false): void {
    const { _icon, _color } = this.$ui;
    Invoke.Loader.loadSpriteFrame(FRAMES + (quality || 1), _color.$Sprite);
    _icon.active = picture !== '';
    if (picture) Invoke.Loader.loadSpriteFrame(picture, _icon.$Sprite);
    const scale = isHead ? 0.7 : 0.6;
    _icon.setScale(scale, scale, scale);
    // Its screen may have greyed it with all around it before it was first drawn.
    if (isGray || this.isGray) for (const { $Sprite } of [_icon, _color]) $Sprite.grayscale = isGray;
    this.isGray = isGray;
  }

  private showNumbers({ num, strCost, colorCost }: ItemIconOptions, { isHead, star }: ItemLook): void {
    const { _labCount, _labCost } = this.$ui;
    // Tables may write a count as text. A single unit needs none, and more of them have theirs above the stars.
    const count = Number(num ?? Number.NaN);
    _labCount.$Label.string = Number.isNaN(count) || (isHead && count === 1) ? '' : CoinTool.overLength(count);
    _labCount.y = star > 0 ? -18 : -35;
    _labCost.$Label.string = strCost ?? '';
    _labCost.$Label.color = colorCost ? hex(colorCost) : WHITE;
  }

  private showUnit({ level, star, race, job }: ItemLook, starOffset?: Vec3): void {
    const { _imgHeroLevelBg, _labHeroLevel, _starsPrefab, _imgRace, _imgJobMin } = this.$ui;
    _imgHeroLevelBg.active = level !== undefined;
    if (level) {
      _labHeroLevel.$Label.string = `${level.value}`;
      _labHeroLevel.$Label.color = level.isSynced ? SYNCED : WHITE;
    }
    _starsPrefab.$starsPrefab.setStar(star);
    this.moveStars(starOffset);
    showBadge(_imgRace, RACES, race);
    showBadge(_imgJobMin, JOBS, job);
  }

  private moveStars(offset = NOWHERE): void {
    const { _starsPrefab } = this.$ui;
    this.starPlace ??= _starsPrefab.position;
    const { x, y, z } = this.starPlace;
    _starsPrefab.position = { x: x + offset.x, y: y + offset.y, z: z + offset.z };
  }

  private showEquip({ strong, suitStar }: ItemLook): void {
    const { _imgStrongBg, _labStrong, _rootEquipStrongStarsMax } = this.$ui;
    _imgStrongBg.active = strong > 0;
    if (strong) _labStrong.$Label.string = `+${strong}`;
    _rootEquipStrongStarsMax.active = suitStar > 0;
    if (!suitStar) return;
    Invoke.Loader.loadPrefabSingle(SUIT_STARS, _rootEquipStrongStarsMax, 'starsMaxPrefabV', ({ $starsMaxPrefab }) =>
      $starsMaxPrefab.setData({ star: this.look.suitStar, max: this.look.suitStar }),
    );
  }

  private playEffect({ effect }: ItemLook): void {
    const { _spineColorEffect } = this.$ui;
    _spineColorEffect.active = effect !== undefined;
    if (!effect) return;
    Invoke.Loader.loadSpineSkeleton(effect.path, _spineColorEffect.$Skeleton);
    _spineColorEffect.$Skeleton.setAnimation(0, effect.animation, effect.isEndless);
  }
}

function showBadge(node: Node, folder: string, kind: number): void {
  node.active = kind > 0;
  if (kind) Invoke.Loader.loadSpriteFrame(folder + kind, node.$Sprite);
}
