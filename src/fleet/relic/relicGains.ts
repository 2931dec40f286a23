import { component, hex, instantiate, type Node, type NodeData } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/list/ScrollViewE';
import {
  getPilotAwakeAttrByID,
  getPilotLocalSpecAdd,
  getSpecialAdd,
  type RelicAttrLine,
  type RelicSpecialLine,
} from './relicLines';
import { AttrKind, remainsAttribute1Prefab } from './remainsAttribute1Prefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $relicGains: relicGains;
  }
}

interface RelicState {
  id: number;
  star: number;
  isAwakened: boolean;
  /** Leaves out what the awakening adds. */
  isStarOnly?: boolean;
}

const ROW = 32;
/** Two attributes fit beside each other from this width on. */
const WIDE = 400;
const [ACTIVE, WAITING] = [hex('#FF9B2F'), hex('#7B7B7B')];

/** All that a relic gives in some state: attributes, in two columns if there is room, and what is special. The kit has it as `RelicGains`. */
@component('relicGains')
export class relicGains extends DizaView<RelicState> {
  static readonly settings = ['line'];
  line: NodeData | null = null;

  protected show({ id, star, isAwakened, isStarOnly = false }: RelicState): void {
    this.$ui._layer.destroyAllChildren();
    const stars = getPilotLocalSpecAdd({ id, star });
    const columns = this.$ui._layer.width < WIDE ? 1 : 2;
    for (const [i, line] of stars.entries()) this.add(line, AttrKind.star, i % columns, Math.floor(i / columns));
    const below = Math.ceil(stars.length / columns);
    const awakening = isStarOnly ? [] : getPilotAwakeAttrByID(id);
    for (const [i, line] of awakening.entries()) this.add(line, AttrKind.awakening, 0, below + i);
    this.$ui._layer.height = ROW * (below + awakening.length);
    this.showSpecials(getSpecialAdd(id, star, isAwakened));
  }

  private add(line: RelicAttrLine, kind: AttrKind, column: number, row: number): void {
    const { _layer } = this.$ui;
    const node = instantiate(this.line!);
    node.setPosition((column - 1) * (_layer.width / 2), -ROW * (row + 0.5));
    _layer.addChild(node);
    node.getComponent(remainsAttribute1Prefab)!.setData(line, kind, this.data!.isAwakened);
  }

  private showSpecials(lines: readonly RelicSpecialLine[]): void {
    const { _bgSpecial, _scrollViewSpecial } = this.$ui;
    _bgSpecial.active = lines.length > 0;
    _scrollViewSpecial.$ScrollViewE.setDefaultItemDatas(lines, {
      cbUpdateUI: ({ $ui }, line) => showSpecial($ui, line),
    });
  }
}

function showSpecial({ _imgDian, _lab }: Record<string, Node>, line: RelicSpecialLine): void {
  const isActive = !line.awakenTag || Boolean(line.bAwaken);
  _imgDian.active = isActive;
  _lab.$i18nLabel.init(line.string, line.params);
  _lab.$RichText.color = isActive ? ACTIVE : WAITING;
}
