import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import '@/core/i18nLabel';
import { HP_CHANGE_TYPE } from '@/core/BattleGNS';
import { Camera, component, hex, instantiate, Node, type NodeData, NodePool, UITransform, worldOf } from '@/engine';
import { tween } from '@/engine/tween';
import { FormationCfg } from '@/formation/FormationCfg';
import { Diza } from '@/ui/screens/Diza';
import { BattleInfoMgr } from '../BattleInfoMgr';
import { buffTypeRow } from '../battleTables';
import { run } from '../play/pace';
import { ADD_BUFF_TEXT, type BuffText, type HpChangeInfo } from './HpChangeInfo';

declare module '@/engine/core/node' {
  interface Node {
    readonly $node2dFollowNode3dRoot: node2dFollowNode3dRoot;
  }
}

type FollowKind = 'hp' | 'buff';

interface Follower {
  id: number;
  type: FollowKind;
  node2d: Node;
  follow3dNode: Node;
  follow3dNode100?: Node | null;
}

const LABELS: Record<HP_CHANGE_TYPE, string> = {
  [HP_CHANGE_TYPE.add]: '_labHPAdd',
  [HP_CHANGE_TYPE.sub]: '_labHPSub',
  [HP_CHANGE_TYPE.subBaoji]: '_labHPSubBaoji',
  [HP_CHANGE_TYPE.subBuff]: '_labHPSubBuff',
  [HP_CHANGE_TYPE.shield]: '_labShield',
  [HP_CHANGE_TYPE.sacerd]: '_labSacerd',
};
const RESTRAINTS = [null, '_imgDamageAdd', '_imgDamageSub'];
/** Numbers over one unit stand so far above one another. */
const LINE = 32;

/** By what kind of buff it is: neither, good, bad. */
const TEXT_COLORS = ['#FFA800', '#5ee71a', '#ff3131'].map(hex);
const TEXT_INTERVAL = 0.4;

/**
 * What lies over a 3D battle and stays with its units: the numbers and texts that rise from them. It hears of them by
 * `battle3dAddHpChange` and `ADD_BUFF_TEXT`, and needs no more than to stand in the 2D layout.
 */
@component('node2dFollowNode3dRoot')
export class node2dFollowNode3dRoot extends Diza {
  /** The prefabs of a number and of a text, written out in place. */
  pfbHp: NodeData | null = null;
  pfBuffText: NodeData | null = null;

  /** Of the world that the units stand in. */
  private camera: Camera | null = null;
  /** Units that have faded away for a skill. */
  private heroIdHideMap = new Set<number>();
  private node2dFollowNode3dList: Follower[] = [];
  private readonly followers: Record<FollowKind, Map<number, Follower>> = { hp: new Map(), buff: new Map() };
  private readonly pfbHpNodePool = new NodePool();
  private readonly pfBuffTextNodePool = new NodePool();
  /** The texts that wait for the one before them, by unit. */
  private readonly addBuffTextMap = new Map<number, BuffText[]>();

  start(): void {
    const { Event } = EventManager;
    Event.on(EventKeyEnum.battleMain_destroy, this.onEventDestroy, this);
    Event.on(EventKeyEnum.battle_fadeOutOtherHero, this.onEventFadeOutOtherHero, this);
    Event.on(EventKeyEnum.battle_fadeInOtherHero, this.onEventFadeInOtherHero, this);
    Event.on(EventKeyEnum.battle3dAddHpChange, this.onEventAddHpChange, this);
    Event.on(ADD_BUFF_TEXT, this.onEventAddBuffText, this);
  }

  /** After the animations, which hit and move units. */
  lateUpdate(): void {
    this.updateNode2dFollowNode3d();
  }

  onDestroy(): void {
    this.pfbHpNodePool.clear();
    this.pfBuffTextNodePool.clear();
  }

  onEventDestroy(): void {
    this.node.destroy();
  }

  onEventFadeOutOtherHero(ids: readonly number[] = []): void {
    this.heroIdHideMap = new Set(ids);
  }

  onEventFadeInOtherHero(): void {
    this.heroIdHideMap.clear();
  }

  // ---- Following

  addNode2dFollowNode3d(follower: Follower): void {
    this.node2dFollowNode3dList.push(follower);
    this.sortNodes(follower.type);
  }

  updateNode2dFollowNode3d(): void {
    const { node2dFollowNode3dList: all } = this;
    if (all.some(isGone)) this.node2dFollowNode3dList = all.filter((follower) => !isGone(follower));
    for (const follower of this.node2dFollowNode3dList) {
      const { id, node2d, follow3dNode, follow3dNode100 } = follower;
      if (node2d.children.length === 0) continue;
      const camera = this.cameraOf(follow3dNode);
      if (!camera) return;
      const place = camera.worldToNode(follow3dNode.worldPosition, node2d.parent!);
      node2d.position = place;
      node2d.active = !this.heroIdHideMap.has(id);
      if (!follow3dNode100?.isValid) continue;
      const aside = camera.worldToNode(follow3dNode100.worldPosition, node2d.parent!);
      const scale = Math.abs(aside.x - place.x) / 100;
      if (scale > 0) node2d.setScale(scale, scale, scale);
    }
  }

  private cameraOf(node: Node): Camera | null {
    if (!this.camera?.isValid) this.camera = worldOf(node).getComponentInChildren(Camera);
    return this.camera;
  }

  /** What belongs to the near units is drawn over what belongs to the far ones. */
  sortNodes(type: FollowKind): void {
    const fight = BattleInfoMgr.getCurPlayBattleData();
    const rank = ({ id }: Follower): number => FormationCfg.POS_SORT[fight?.getHeroPosById(id) ?? 0] ?? 0;
    const followers = this.node2dFollowNode3dList.filter((follower) => follower.type === type && !isGone(follower));
    followers
      .sort((a, b) => rank(a) - rank(b))
      .forEach(({ node2d }, i) => {
        node2d.siblingIndex = i;
      });
  }

  /** All that rises from one unit stands in one node, which follows it: in the next fight its new figure. */
  private containerOf(
    type: FollowKind,
    { id, follow3dNode, follow3dNode100 }: Pick<HpChangeInfo, 'id' | 'follow3dNode' | 'follow3dNode100'>,
  ): Node | null {
    if (!follow3dNode.isValid) return null;
    const known = this.followers[type].get(id);
    if (known && !isGone(known)) return known.node2d;
    const node2d = known?.node2d ?? this.newContainer(type === 'hp' ? this.$ui._nodeHpRoot : this.$ui._nodeBuffRoot);
    const follower = { id, type, node2d, follow3dNode, follow3dNode100 };
    this.followers[type].set(id, follower);
    this.addNode2dFollowNode3d(follower);
    return node2d;
  }

  private newContainer(root: Node): Node {
    const node = new Node();
    node.attach(UITransform);
    node.layer = root.layer;
    root.addChild(node);
    return node;
  }

  // ---- Numbers

  onEventAddHpChange(info: HpChangeInfo): void {
    const container = this.containerOf('hp', info);
    if (container) this.addHpChange(container, info);
  }

  addHpChange(container: Node, { hpChangeType, showAdd, restrain = 0 }: HpChangeInfo): void {
    const node = this.pfbHpNodePool.get() ?? instantiate(this.pfbHp!);
    const labRoot = node.getChildByName('_labRoot')!;
    for (const child of labRoot.children) child.active = child.name === LABELS[hpChangeType];
    const label = labRoot.getChildByName(LABELS[hpChangeType])!;
    // The letter stands for the sign that the label has beside it.
    label.$Label.string = showAdd.replace(/^[a-z]/, '');
    node.opacity = 255;
    container.addChild(node);
    container.children.forEach((child, i, { length }) => {
      child.setPosition(0, LINE * (length - 1 - i));
    });

    labRoot.setPosition(0, 0);
    labRoot.setScale(0.8, 0.8, 0.8);
    run(tween(labRoot).to(0.2, { scale: 1 }, 'cubicIn').to(0.6, { y: 64 }, 'cubicOut'));
    const mark = labRoot.getChildByName(RESTRAINTS[restrain] ?? '');
    if (mark) {
      this.scheduleOnce(() => {
        mark.x = (label.width + mark.width) / 2;
        mark.active = true;
      }, 0.05);
    }
    const fading = tween(node)
      .delay(0.05 + 17 / 60)
      .to(0.5, { opacity: 0 })
      .delay(3);
    run(fading.call(() => this.pfbHpNodePool.put(node)));
  }

  // ---- Texts: one after the other

  onEventAddBuffText(text: BuffText): void {
    const waiting = this.addBuffTextMap.get(text.id);
    if (waiting) {
      waiting.push(text);
      return;
    }
    this.addBuffTextMap.set(text.id, [text]);
    this.addBuffText(text.id);
  }

  addBuffText(id: number): void {
    const text = this.addBuffTextMap.get(id)?.shift();
    if (!text) {
      this.addBuffTextMap.delete(id);
      return;
    }
    this.scheduleOnce(() => this.addBuffText(id), TEXT_INTERVAL);
    const container = this.containerOf('buff', text);
    if (container) this.riseText(container, text);
  }

  private riseText(container: Node, { buffId, test, i18nName }: BuffText): void {
    const type = buffId && !i18nName ? buffTypeRow(buffId) : null;
    const node = this.pfBuffTextNodePool.get() ?? instantiate(this.pfBuffText!);
    const label = node.getChildByName('lab')!;
    label.$i18nLabel.string = i18nName ?? (test ? '3_common6' : type?.getValFromColName('name'));
    label.$Label.color = TEXT_COLORS[type?.getValFromColName('attribute') ?? 0] ?? TEXT_COLORS[0];
    container.addChild(node);
    node.setPosition(0, -40);
    node.setScale(0.2, 0.2, 0.2);
    node.opacity = 80;
    const rising = tween(node)
      .to(0.7, { scale: 1, opacity: 255, y: 40 }, 'quadOut')
      .to(0.7, { scale: 0.2, opacity: 80, y: 80 }, 'quadIn')
      .to(0.1, { opacity: 0 });
    run(rising.call(() => this.pfBuffTextNodePool.put(node)));
  }
}

const isGone = ({ node2d, follow3dNode }: Follower): boolean => !node2d.isValid || !follow3dNode.isValid;
