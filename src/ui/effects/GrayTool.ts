import { type Color, type Node, rgba } from '@/engine';
import './ColorAssembler2D';

declare module '@/engine/core/node' {
  interface Node {
    /** What a grey node looked like before. */
    _src_color_?: Color;
    _src_LabelOutline_color_?: Color;
    _src_Shadow_enabled_?: boolean;
    _src_ColorAssembler2D_enabled_?: boolean;
    /** The outline was added for the grey look and goes with it. */
    _add_LabelOutline_?: boolean;
  }
}

/** 0 takes all colour away, 1 darkens and keeps the hues. */
export type GrayMode = 0 | 1;

const DIM = 139;

const darkened = ({ r, g, b, a }: Color): Color => {
  const dim = (channel: number) => Math.floor((DIM * channel) / 255);
  return rgba(dim(r), dim(g), dim(b), a);
};

/** As bright as the colour looks. */
const bleached = ({ r, g, b, a }: Color): Color => {
  const gray = Math.floor(0.2126 * r + 0.7152 * g + 0.0722 * b);
  return rgba(gray, gray, gray, a);
};

/** Darkening starts from the first colour, so that it can be repeated; greying repeats by itself. */
function grayed(now: Color, source: Color, mode?: GrayMode): Color {
  if (mode === 1) return darkened(source);
  return mode ? now : bleached(now);
}

/**
 * Greys out what is locked, used up or unavailable, with everything below it, and restores it exactly.
 *
 *     GrayTool.grayNode(this.$ui._btnClaim, left === 0, 1);
 */
export class GrayTool {
  static grayNode(node: Node, isGray: unknown, mode?: GrayMode): void {
    if (isGray) GrayTool.setGrayAllChild(node, mode);
    else GrayTool.removeGrayAllChild(node);
  }

  /** Lets a button be pressed, or greys it out. */
  static enableButton(button: Node, isOpen: boolean, mode?: GrayMode): void {
    button.$Button.interactable = isOpen;
    GrayTool.grayNode(button, !isOpen, mode);
  }

  static setGrayAllChild(node: Node, mode?: GrayMode): void {
    GrayTool.setGraySpriteAllChild(node, mode);
    GrayTool.setGrayLabelAllChild(node, mode);
  }

  static removeGrayAllChild(node: Node): void {
    GrayTool.removeGraySpriteAllChild(node);
    GrayTool.removeGrayLabelAllChild(node);
  }

  static setGraySpriteAllChild(node: Node, mode?: GrayMode): void {
    node.walk((each) => GrayTool.setGraySprite(each, mode));
  }

  static removeGraySpriteAllChild(node: Node): void {
    node.walk(GrayTool.removeGraySprite);
  }

  static setGrayLabelAllChild(node: Node, mode?: GrayMode): void {
    node.walk((each) => GrayTool.setGrayLabel(each, mode));
  }

  static removeGrayLabelAllChild(node: Node): void {
    node.walk(GrayTool.removeGrayLabel);
  }

  static setGraySprite(node: Node, mode?: GrayMode): void {
    const { $Sprite } = node;
    if (!$Sprite) return;
    node._src_color_ ??= $Sprite.color;
    const { a } = $Sprite.color;
    if (mode === 1) $Sprite.color = rgba(DIM, DIM, DIM, a);
    else if (!mode) {
      $Sprite.color = rgba(255, 255, 255, a);
      $Sprite.grayscale = true;
    }
  }

  static removeGraySprite(node: Node): void {
    const { $Sprite } = node;
    if (!$Sprite) return;
    if (node._src_color_) $Sprite.color = node._src_color_;
    node._src_color_ = undefined;
    $Sprite.grayscale = false;
  }

  static setGrayLabel(node: Node, mode?: GrayMode): void {
    const { $Label, $LabelOutline, $LabelShadow, $ColorAssembler2D } = node;
    if (!$Label) return;
    node._src_color_ ??= $Label.color;
    $Label.color = grayed($Label.color, node._src_color_, mode);
    if ($LabelOutline) {
      node._src_LabelOutline_color_ ??= $LabelOutline.color;
      $LabelOutline.color = grayed($LabelOutline.color, node._src_LabelOutline_color_, mode);
    }
    if ($LabelShadow) {
      node._src_Shadow_enabled_ ??= $LabelShadow.enabled;
      $LabelShadow.enabled = false;
    }
    if ($ColorAssembler2D) {
      node._src_ColorAssembler2D_enabled_ ??= $ColorAssembler2D.enabled;
      $ColorAssembler2D.enabled = false;
    }
  }

  static removeGrayLabel(node: Node): void {
    const { $Label, $LabelOutline, $LabelShadow, $ColorAssembler2D } = node;
    if (!$Label) return;
    if (node._src_color_) $Label.color = node._src_color_;
    if (node._add_LabelOutline_) $LabelOutline?.destroy();
    else if ($LabelOutline && node._src_LabelOutline_color_) {
      $LabelOutline.color = node._src_LabelOutline_color_;
      $LabelOutline.enabled = true;
    }
    if ($LabelShadow) $LabelShadow.enabled = node._src_Shadow_enabled_ ?? $LabelShadow.enabled;
    if ($ColorAssembler2D) {
      $ColorAssembler2D.enabled = node._src_ColorAssembler2D_enabled_ ?? $ColorAssembler2D.enabled;
    }
    node._src_color_ = node._src_LabelOutline_color_ = undefined;
    node._src_Shadow_enabled_ = node._src_ColorAssembler2D_enabled_ = node._add_LabelOutline_ = undefined;
  }
}
