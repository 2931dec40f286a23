import { type Component, type ComponentClass, engine, Label, Node, RichText, UITransform } from '@/engine';

/** Measures texts and settles layouts within the call. */
export class CompontTool {
  /** The height that a text needs at a width. */
  static getTextHeightByContent(text: string, width: number, fontSize: number, lineHeight: number): number {
    const label = measure('calculateLabel', Label);
    Object.assign(label, { string: text, fontSize, lineHeight, overflow: 'resizeHeight' });
    label.node.width = width;
    return label.node.height;
  }

  /** The width of a text with tags, in as many lines as it has. */
  static getTextWidthByContent(text: string, fontSize: number): number {
    const label = measure('calculateWidthLabel', RichText);
    Object.assign(label, { string: text, fontSize });
    return label.node.width;
  }

  /** Aligns a node and all below it, once: from here on they stay as they are. */
  static nodeAlignment(node: unknown): void {
    if (!(node instanceof Node)) return;
    for (const child of node.children) CompontTool.nodeAlignment(child);
    for (const rule of [node.$Widget, node.$Layout]) {
      if (!rule) continue;
      rule.enabled = true;
      rule.arrange();
      rule.enabled = false;
    }
  }
}

/** The scene's hidden node for measuring. */
function measure<T extends Component>(name: string, type: ComponentClass<T>): T {
  let node = engine.scene.getChildByName(name);
  if (!node) {
    node = new Node(name);
    node.attach(UITransform);
    node.attach(type);
    node.addComponent('UIOpacity');
    node.opacity = 0;
    engine.scene.addChild(node);
  }
  return node.getComponent(type)!;
}
