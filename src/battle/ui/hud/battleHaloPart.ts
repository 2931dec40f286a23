import { Invoke } from '@/core/services';
import { component, hex, type NodeData, Prefab } from '@/engine';
import { getHalosDesByRaceArr, type HaloRow, type HaloType } from '@/formation/halos';
import '@/formation/embattle/embattleHalo';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleHaloPart: battleHaloPart;
  }
}

interface HaloBlock {
  pos: number;
  halo_type: HaloType;
  raceList: readonly number[];
}

const ACTIVE = hex('#FFAD30');
const INACTIVE = hex('#6C737B');

/** The halos of one position and kind, the active ones lit. */
@component('battleHaloPart')
export class battleHaloPart extends DizaView<HaloBlock> {
  /** The line of one halo. */
  lab_1: NodeData | null = null;

  protected show({ pos, halo_type, raceList }: HaloBlock): void {
    const { _bgHalo1, _layout } = this.$ui;
    const [active, races] = getHalosDesByRaceArr(raceList, pos, halo_type);
    _bgHalo1.getChildByName('embattleHalo')!.$embattleHalo.setRaceList(races);
    GrayTool.grayNode(_bgHalo1, active.length === 0);

    const rows: HaloRow[] = [];
    Invoke.Config.forEachTable('combat_halo', (row) => {
      const halo = row.getInfo();
      if (halo.halo_type === halo_type && halo.pos_info[0]?.[0] === pos) rows.push(halo);
    });
    while (_layout.children.length < rows.length) _layout.addChild(Prefab.within(this.lab_1!).instantiate());
    rows.forEach(({ id, tips_desc }, i) => {
      const { $i18nLabel, $Label } = _layout.children[i];
      $i18nLabel.init(tips_desc);
      $Label.color = active.includes(id) ? ACTIVE : INACTIVE;
    });
  }
}
