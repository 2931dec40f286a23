import { isComponentValid } from '@/core/GameDecorator';
import type { TextParams } from '@/core/i18nLabel';
import { LoaderManager, openClosable, type ParentMode } from '@/core/loader/LoaderManager';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

const PREFAB = 'public/prefabs/TooltipText';
const SHOWN_SECONDS = 1.5;
const FADE_SECONDS = 0.15;
const ROW_HEIGHT = 55;
const ROW_SECONDS = 0.2;
const REWARDS = 'public/prefabs/getItems';
/** Where a message leaves the goods of the reward pop-up free. */
const ABOVE_REWARDS = 270;

/**
 * A short message in the middle of the screen that goes away by itself. While one is shown, further ones are dropped.
 *
 *     TooltipText.i18nShow('3_common4');                  // a text key
 *     TooltipText.i18nShow('5_likeGold', [5], 3);         // with parameters, for 3 seconds
 *     TooltipText.show('<color=#7be495>Saved</color>');   // a text as it stands
 *     TooltipText.i18nShowArr(this.node, keys, params);   // several, one below the other
 */
@component('TooltipText')
export class TooltipText extends Diza {
  static show(text: string, seconds?: number): void {
    TooltipText.open('Modal', (toast) => toast.setString(text, seconds));
  }

  static i18nShow(key: string, params?: TextParams, seconds?: number): void {
    TooltipText.open('Modal', (toast) => toast.setI18nString(key, params, seconds));
  }

  /** The result closes it before its time. */
  static i18nShowClosable(key: string, seconds?: number): () => void {
    return TooltipText.open('Modal', (toast) => toast.setI18nString(key, [], seconds));
  }

  /** Ends with its owner: what has not been shown by then stays away. */
  static i18nShowArr(owner: Node, keys: readonly string[], params: readonly TextParams[] = [], seconds?: number): void {
    const rows = tween(owner);
    for (const [index, key] of keys.entries()) {
      const show = (toast: TooltipText): void => {
        toast.node.setPosition(0, -ROW_HEIGHT * index, 0);
        toast.setI18nString(key, params[index], seconds);
      };
      rows.call(() => TooltipText.open('TopNotWait', show)).delay(ROW_SECONDS);
    }
    rows.start();
  }

  private static open(layer: ParentMode, fill: (toast: TooltipText) => void): () => void {
    return openClosable(PREFAB, layer, (node) => fill(node.getComponent(TooltipText)!));
  }

  start(): void {
    if (LoaderManager.getInstance().isInFront(REWARDS)) this.$ui._toast.y = ABOVE_REWARDS;
    this.node.opacity = 0;
    this.node.setScale(0.9, 0.9, 0.9);
    tween(this.node).to(FADE_SECONDS, { opacity: 255, scale: 1 }, 'quadOut').start();
  }

  @isComponentValid()
  setString(text: string, seconds?: number): void {
    this.$ui._lab.$RichText.string = text;
    this.timeoutDestroy(seconds);
  }

  @isComponentValid()
  setI18nString(key: string, params?: TextParams, seconds?: number): void {
    this.$ui._lab.$i18nLabel.init(key, params);
    this.timeoutDestroy(seconds);
  }

  @isComponentValid()
  timeoutDestroy(seconds?: number): void {
    this.scheduleOnce(() => this.node.destroy(), seconds || SHOWN_SECONDS);
  }
}
