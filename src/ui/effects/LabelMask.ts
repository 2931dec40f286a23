import { Component, component, rgba } from '@/engine';

declare module '@/engine/core/node' {
  interface Node {
    readonly $LabelMask: LabelMask;
  }
}

/**
 * Dims the label beside it, whatever colour that has.
 *
 *     node.$LabelMask.setLabelMask(!isOpen);
 */
@component('LabelMask')
export class LabelMask extends Component {
  static readonly once = true;

  isGray = false;
  /** What white becomes. */
  grayRGB = 80;

  setLabelMask(isGray: boolean, grayRGB = 80): void {
    [this.isGray, this.grayRGB] = [isGray, grayRGB];
    const { $Label } = this.node;
    if (!this.isValid || !$Label) return;
    const { r, g, b } = $Label.color;
    const share = grayRGB / 255;
    $Label.corners = isGray ? Array(4).fill(rgba(r * share, g * share, b * share)) : null;
  }
}
