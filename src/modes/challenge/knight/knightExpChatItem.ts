import { component, type Node, type NodeData } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { Bullets } from '@/ui/widgets/Bullets';
import '@/player/headPrefab';
import { type KnightChat, knightExpHelper, setting } from './knightExpHelper';

/** What players say while they wait for the expedition flies by, over and over. */
@component('knightExpChatItem')
export class knightExpChatItem extends Diza {
  static readonly settings = ['pfbItem'];
  /** A message with the head of who wrote it. */
  pfbItem: NodeData | null = null;
  private flying = 0;
  private readonly bullets = new Bullets(this, {
    apart: 50,
    region: () => [0, 100],
    seconds: () => [8, 15],
    landed: () => this.landed(),
  });

  start(): void {
    knightExpHelper.resetChatPlayList();
    this.schedule(this.flyNext, setting('interval_item') / 1000);
  }

  private flyNext(): void {
    const chat = knightExpHelper.readChatInfo();
    if (!chat) return;
    this.flying++;
    this.bullets.fly(this.pfbItem!, (bubble) => fill(bubble, chat));
  }

  private landed(): void {
    this.flying--;
    if (this.flying === 0 && knightExpHelper.isEmptyChatPlayList()) knightExpHelper.resetChatPlayList();
  }
}

function fill(bubble: Node, { content, userId, flag, headFrame }: KnightChat): void {
  bubble.findDescendant('_lab')!.$Label.string = content;
  bubble.findDescendant('_headPrefab')!.$headPrefab.setData({ userId, flag, headFrame, isClickShowInfo: true });
}
