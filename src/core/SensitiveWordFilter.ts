import { provide } from '@/core/services';
import { bannedWords } from './bannedWords';

declare module '@/core/services' {
  interface Services {
    SensitiveWordFilter: SensitiveWordFilter;
  }
}

/** The children of a node by their character; most nodes have none or one. */
export class Dictionary {
  private nodes: Map<string, TreeNode> | null = null;

  get isEmpty(): boolean {
    return !this.nodes;
  }

  GetName(character: string): TreeNode | undefined {
    return this.nodes?.get(character);
  }

  SetName(character: string, node: TreeNode): void {
    this.nodes ??= new Map();
    this.nodes.set(character, node);
  }
}

/** One character of the banned words; those with the same beginning share nodes. */
export class TreeNode {
  readonly data = new Dictionary();
  /** A banned word ends here. */
  isEnd = false;

  constructor(
    readonly value = '',
    readonly parent: TreeNode | null = null,
  ) {}

  get isLeaf(): boolean {
    return this.data.isEmpty;
  }

  getChild(character: string): TreeNode | undefined {
    return this.data.GetName(character);
  }

  addChild(character: string): TreeNode {
    const child = new TreeNode(character, this);
    this.data.SetName(character, child);
    return child;
  }

  getFullWord(): string {
    return (this.parent?.getFullWord() ?? '') + this.value;
  }
}

/**
 * Finds and masks banned words in what players write. Only ideographs count: whatever else stands between them is
 * skipped, so that blanks or letters hide no word.
 */
export class SensitiveWordFilter {
  private static instance: SensitiveWordFilter | null = null;
  treeRoot = new TreeNode();

  static getInstance(): SensitiveWordFilter {
    SensitiveWordFilter.instance ??= new SensitiveWordFilter();
    return SensitiveWordFilter.instance;
  }

  /** Replaces the whole list. */
  regSensitiveWords(words: Iterable<string>): void {
    this.treeRoot = new TreeNode();
    for (const word of words) {
      let node = this.treeRoot;
      for (const character of word) node = node.getChild(character) ?? node.addChild(character);
      node.isEnd = true;
    }
  }

  /** The text with a "*" for every ideograph of a banned word. */
  replaceSensitiveWord(text: string): string {
    let masked = '';
    let copied = 0;
    for (let i = 0; i < text.length; i++) {
      const end = this.wordEnd(text, i);
      if (!end) continue;
      masked += text.slice(copied, i) + text.slice(i, end).replace(IDEOGRAPHS, '*');
      copied = end;
      i = end - 1;
    }
    return masked + text.slice(copied);
  }

  containsBadWords(text: string): boolean {
    for (let i = 0; i < text.length; i++) if (this.wordEnd(text, i)) return true;
    return false;
  }

  /** Where the longest banned word that begins at this place ends; 0 when none does. */
  private wordEnd(text: string, start: number): number {
    let node = isIdeograph(text, start) ? this.treeRoot.getChild(text[start]) : undefined;
    let end = 0;
    for (let i = start + 1; node; i++) {
      if (node.isEnd) end = i;
      while (i < text.length && !isIdeograph(text, i)) i++;
      node = i < text.length ? node.getChild(text[i]) : undefined;
    }
    return end;
  }
}

const IDEOGRAPHS = /[\u4e00-\u9fa5]/g;

function isIdeograph(text: string, at: number): boolean {
  const code = text.charCodeAt(at);
  return code >= 0x4e00 && code <= 0x9fa5;
}

provide('SensitiveWordFilter', () => {
  const filter = SensitiveWordFilter.getInstance();
  filter.regSensitiveWords(bannedWords);
  return filter;
});
