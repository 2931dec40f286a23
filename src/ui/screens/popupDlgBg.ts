import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from './Diza';

const TITLE_SECONDS = 0.09;

/**
 * The opening animation of pop-up backgrounds: the title drops in, the back unfolds, the content appears.
 *
 *     <node is={part(popupDlgBg, { titleBg: ref('title'), contentBg: ref('back'), content: ref('content') })}>
 */
@component('popupDlgBg')
export class popupDlgBg extends Diza {
  static readonly settings = ['titleBg', 'contentBg', 'content', 'showAni'];

  titleBg: Node | null = null;
  contentBg: Node | null = null;
  content: Node | null = null;
  /** Keeps the content hidden at first. */
  showAni = true;

  start(): void {
    const { titleBg, contentBg, content, showAni, node } = this;
    if (titleBg) {
      titleBg.setScale(1.8, 1.8, 1.8);
      tween(titleBg).to(TITLE_SECONDS, { scale: 0.9 }).to(0.03, { scale: 1 }).start();
    }
    if (contentBg) {
      contentBg.scaleY = 0.01;
      const show = (): void => {
        if (content?.isValid) content.opacity = 255;
      };
      tween(contentBg).delay(TITLE_SECONDS).to(0.2, { scaleY: 1 }).call(show).start();
    }
    if (!content) return;
    node.opacity = 0;
    tween(node).to(0.5, { opacity: 255 }).start();
    if (!showAni) return;
    content.opacity = 0;
    tween(content)
      .delay(TITLE_SECONDS + 1.6)
      .to(0.05, { opacity: 255 })
      .start();
  }
}
