import type { TextParams } from '@/core/i18nLabel';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { component, instantiate, type Node, type Vec2 } from '@/engine';
import { tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';

interface ClickTipsOptions {
  /** Where the pointer goes. */
  parent: Node | null | undefined;
  /** Where the hand points, in the parent's space. */
  position?: Vec2;
  /** The bubble's text key; no bubble without it. */
  i18nString?: string;
  i18nParams?: TextParams;
  /** Where the bubble sits, seen from the hand. */
  tipsPosition?: Vec2;
  bHideHandAnim?: boolean;
  handScale?: number;
}

const PREFAB = 'public/prefabs/clickTips';

/**
 * A hand that points at something, with a speech bubble if there is something to say. Whoever adds it removes it:
 *
 *     this.tips = clickTips.add({ parent: this.$ui._btnTeam, i18nString: '5_pvpDuel44', tipsPosition: { x: -324, y: 0 } });
 *     …
 *     this.tips?.destroy();
 */
@component('clickTips')
export class clickTips extends DizaView<ClickTipsOptions> {
  /** The holder comes at once, the pointer as soon as it is loaded. */
  static add(options: ClickTipsOptions): Node | undefined {
    const { parent, position = { x: 0, y: 0 } } = options;
    if (!parent?.isValid) return undefined;
    const holder = instantiate({ name: 'clickTips', width: 0, height: 0 });
    parent.addChild(holder);
    holder.position = position;
    LoaderManager.getInstance().loadPrefab(PREFAB, holder, (node) => node.getComponent(clickTips)!.setData(options));
    return holder;
  }

  start(): void {
    const { _hand, _ring } = this.$ui;
    tween(_hand)
      .to(0.35, { scale: 0.88 }, 'sineInOut')
      .to(0.55, { scale: 1 }, 'sineInOut')
      .delay(0.3)
      .forever()
      .start();
    tween(_ring)
      .set({ scaleX: 0.3, scaleY: 0.3, opacity: 0 })
      .delay(0.35)
      .set({ opacity: 255 })
      .to(0.7, { scaleX: 1, scaleY: 1, opacity: 0 }, 'quadOut')
      .delay(0.15)
      .forever()
      .start();
    super.start();
  }

  protected show({ i18nString, i18nParams, tipsPosition, bHideHandAnim, handScale }: ClickTipsOptions): void {
    const { _nodeDialogue, _RichText, _nodeClickAnim } = this.$ui;
    _nodeDialogue.active = Boolean(i18nString);
    if (i18nString) {
      if (tipsPosition) _nodeDialogue.position = tipsPosition;
      _RichText.$i18nLabel.init(i18nString, i18nParams);
    }
    _nodeClickAnim.active = !bHideHandAnim;
    if (handScale) _nodeClickAnim.setScale(handScale, handScale, handScale);
  }
}
