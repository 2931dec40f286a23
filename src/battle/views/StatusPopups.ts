import '@/core/i18nSprite';
import { instantiate, type Node, type NodeData } from '@/engine';
import { tween } from '@/engine/tween';
import { run } from '../play/pace';

/** So high above the newest status the ones before it stand, and so far aside. */
const ROOM = { x: 10, y: 35 };

/** Words in pictures that pop up over a unit, one above the other, and fade. */
export class StatusPopups {
  private list: Node[] = [];

  constructor(
    private readonly root: Node,
    private readonly prefab: NodeData,
  ) {}

  show(statusName: string): void {
    this.makeRoom();
    const node = instantiate(this.prefab);
    const picture = node.getChildByName('_imgStatus')!;
    picture.$Sprite.spriteFrame = null;
    picture.$i18nSprite.string = `battleStatus/${statusName}`;
    this.root.addChild(node);
    this.list.push(node);
    node.setScale(0.3, 0.3, 0.3);
    const movement = tween(node).to(0.2, { scale: 1 }).delay(0.4).to(0.1, { y: 15 }).to(0.1, { opacity: 0, y: 30 });
    run(
      movement.call(() => {
        this.list = this.list.filter((other) => other !== node);
        node.destroy();
      }),
    );
  }

  private makeRoom(): void {
    const newest = this.list.at(-1);
    if (!newest || newest.y >= ROOM.y) return;
    const { x, y } = newest;
    for (const node of this.list) {
      const picture = node.getChildByName('_imgStatus')!;
      picture.setPosition(picture.x + ROOM.x - x, picture.y + ROOM.y - y);
    }
  }
}
