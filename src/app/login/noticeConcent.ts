/*
 * Shows the text of one notice as a column of rich text nodes, one for each line between '\r\n'
 * breaks, and adds nodes by cloning the first label.
 */
import { cloneNode, component, type Node } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $noticeConcent: noticeConcent;
  }
}

interface Page {
  index: number;
  content: string;
}

/** The page of one notice: a rich text for each of its lines. */
@component('noticeConcent')
export class noticeConcent extends DizaView<Page> {
  /**
   * A page is kept while other tabs are shown, so enabling it again starts at the top.
   */
  onEnable(): void {
    this.$ui._scrollViewContent.$ScrollView.scrollToOffset({ x: 0, y: 0 });
  }

  protected show({ content }: Page): void {
    this.setLab(content);
  }

  setLab(content: string): void {
    for (const [index, line] of content.split('\r\n').entries()) {
      this.line(index).$RichText.string = `<b><color=#2A2926>${line}</color></b>`;
    }
  }

  private line(index: number): Node {
    const { _label } = this.$ui;
    if (index === 0) return _label;
    const name = `lab_${index}`;
    const present = _label.parent!.getChildByName(name);
    if (present) return present;
    const line = cloneNode(_label);
    line.name = name;
    _label.parent!.addChild(line);
    return line;
  }
}
