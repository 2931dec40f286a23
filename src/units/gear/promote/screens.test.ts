import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { LoaderManager, type ParentMode } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { type Node, TouchType, tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { Diza } from '@/ui/screens/Diza';

const EQUIP = 'mainScene/prefabs/CardDetails/cardEquip/';
const [DETAILS, HUB, STRONG, REFINE, SUCCESS, FORGE, BLESS, REPLACE, REFORM] = [
  'equip_details',
  'equipPromotePrefab',
  'equipPromoteStrongPrefab',
  'equipPromoteRefinePrefab',
  'equipPromoteRefineSuccPrefab',
  'equipPromoteForgePrefab',
  'equipPromoteBlessPrefab',
  'equipPromoteReplaceBlessPrefab',
  'equipPromoteReformPrefab',
] as const;
const ONE_KEY = 'mainScene/prefabs/varkonPrefab/varkonOneKeyForge';

await useDemo();
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();

const uiOf = (node: Node, name: string): Record<string, Node> => node.getComponent<Diza>(name)!.$ui;
const piece = (idAlias: string) => Invoke.equipData.getDataByIdAlias(idAlias)!;
const press = (node: Node) => {
  tap(node);
  run(0.3);
};

async function openPanel(panel: string, idAlias: string, layer: ParentMode = 'Canvas'): Promise<Record<string, Node>> {
  const node = await open(EQUIP + panel, layer, (one) =>
    one.getComponent<Diza & { setData(data: unknown): void }>(panel)!.setData(piece(idAlias)),
  );
  return uiOf(node, panel);
}

beforeAll(() => login());
beforeEach(async () => {
  toast.mockClear();
  await stage(
    ...[DETAILS, HUB, STRONG, REFINE, SUCCESS, FORGE, BLESS, REPLACE, REFORM].map((name) => EQUIP + name),
    ONE_KEY,
  );
});

test('the details of a worn piece lead to where it is strengthened', async () => {
  const info = Invoke.heroData.getDataByIdAlias('h_1')!;
  const details = await open(EQUIP + DETAILS, 'Canvas', (node) =>
    node.getComponent<Diza & { setData(data: unknown): void }>(DETAILS)!.setData({ info, pos: 1, type: 0 }),
  );
  tap(uiOf(details, DETAILS)._btn_up);
  const hub = await opened(EQUIP + HUB);
  expect(details.isValid).toBe(false);
  const tabs = uiOf(hub, HUB);
  expect(['strong', 'forge', 'bless', 'reform'].map((tab) => tabs[`_toggle_${tab}`].active)).toEqual([
    true,
    false,
    true,
    false,
  ]);
  expect(tabs._panels.getChildByName(STRONG)?.active).toBe(true);
});

test('a piece of a suit says from which star on it can be blessed', async () => {
  const equipdata = piece('e_5003');
  const details = await open(EQUIP + DETAILS, 'Canvas', (node) =>
    node.getComponent<Diza & { setData(data: unknown): void }>(DETAILS)!.setData({ equipdata, type: 0 }),
  );
  run(0.1);
  expect([equipdata.star, uiOf(details, DETAILS)._labHint.$Label.string]).toEqual([2, expect.stringContaining('3')]);
});

test('the line at the top says what the piece below needs, whatever else is open', async () => {
  const hubs = [];
  for (const idAlias of ['e_5012', 'e_5003', 'e_5023']) hubs.push(await openPanel(HUB, idAlias, 'TopNotWait'));
  run(0.1);
  expect(hubs.map((ui) => ui._txt_topTips.$Label.string)).toEqual([
    expect.stringContaining('精炼'),
    expect.stringContaining('材料'),
    '',
  ]);
});

test('a piece of a suit can be strengthened whatever its grade', async () => {
  const equipdata = piece('e_5013');
  const details = await open(EQUIP + DETAILS, 'Canvas', (node) =>
    node.getComponent<Diza & { setData(data: unknown): void }>(DETAILS)!.setData({ equipdata, type: 0 }),
  );
  tap(uiOf(details, DETAILS)._btn_up);
  await opened(EQUIP + HUB);
  expect(toast).not.toHaveBeenCalled();
});

test('a hold chooses more and more of a material, up to the cap; then the piece is refined', async () => {
  const ui = await openPanel(STRONG, 'e_5012');
  // It starts at the cap of its stars.
  const refine = await vi.waitUntil(() => ui._node_refine.getChildByName(REFINE)?.children[0]);
  run(0.3);
  press(uiOf(refine, REFINE)._btn_all);
  const success = await opened(EQUIP + SUCCESS);
  expect(piece('e_5012').star).toBe(1);
  success.destroy();
  run(0.3);

  expect(ui._node_strong.active).toBe(true);
  press(ui._btn_up_equip);
  expect(toast).toHaveBeenLastCalledWith('10_equipPromote_10012');
  const material = ui._equipMaterItem2;
  const touch = uiOf(material, 'equipPromoteStrongMatItem')._node_touch;
  touch.emit(TouchType.Start, {});
  run(4);
  touch.emit(TouchType.End, {});
  expect(toast).toHaveBeenLastCalledWith('equip_58');
  press(ui._btn_up_equip);
  await vi.waitFor(() => expect(piece('e_5012').strong).toBe(10));
});

test.each([
  [STRONG, 'e_5003', 'e_5022', '_btn_up_equip'],
  [FORGE, 'e_5031', 'e_5021', '_btn_forge'],
])(
  '%s uses up what was chosen there, also when another piece was developed above it',
  async (panel, own, other, go) => {
    const request = vi.spyOn(Invoke.Net, 'request').mockReturnValue();
    const ui = await openPanel(panel, own);
    press(ui._btn_all);
    press(ui[go]);
    const page = await open(EQUIP + HUB, 'TopFullScreen');
    const above = await openPanel(panel, other);
    press(above._btn_all);
    Invoke.Event.emit(EventKeyEnum.EQUIPPROMOTEFORGE, 'e_5031_spare');
    LoaderManager.getInstance().closeWithDialogs(page);
    press(ui[go]);
    const [before, after] = request.mock.calls.map(([, data]) => data);
    request.mockRestore();
    expect([before, after]).toEqual([expect.objectContaining({ idAlias: own }), before]);
  },
);

test('a page beneath shows what has become of its piece above', async () => {
  const panels = [await openPanel(STRONG, 'e_5022'), await openPanel(STRONG, 'e_5022', 'TopNotWait')];
  const levels = () => panels.map((ui) => ui._txt_level.$Label.string);
  const [before] = levels();
  press(panels[1]._btn_all);
  press(panels[1]._btn_up_equip);
  await vi.waitFor(() => expect(levels()[1]).not.toBe(before));
  expect(levels()[0]).toBe(levels()[1]);
});

test('forging uses up the chosen pieces and makes the next kind, also of what the unit wears', async () => {
  const ui = await openPanel(FORGE, 'e_5001');
  press(ui._btn_all);
  press(ui._btn_forge);
  await vi.waitFor(() => expect(piece('e_5001').id).toBe(5002));
  expect(piece('e_5001_spare').num).toBe(10);

  const oneKey = await open(ONE_KEY, 'Canvas', (node) =>
    node.getComponent<Diza & { setData(data: unknown): void }>('varkonOneKeyForge')!.setData({ idAlias: 'h_1' }),
  );
  const toggle = (idAlias: string) => Invoke.Event.emit(EventKeyEnum.ONEKEYFORGE, idAlias);
  const { _btnBuy } = uiOf(oneKey, 'varkonOneKeyForge');
  toggle('e_5011');
  toggle('e_5021');
  press(_btnBuy);
  expect(toast).toHaveBeenLastCalledWith('oneKeyForge_none');
  toggle('e_5021');
  press(_btnBuy);
  await vi.waitFor(() => expect([piece('e_5011').id, piece('e_5021').id]).toEqual([5011, 5023]));
});

test('a blessing offers skills, of which one is taken', async () => {
  const ui = await openPanel(BLESS, 'e_5013');
  press(ui._btn_bless);
  await vi.waitFor(() => expect(piece('e_5013').blessing1Lev).toBe(3));
  const offered = piece('e_5013').skill1SelArr!;
  run(0.3);
  tap(ui._scrollview.$ScrollViewE.getNodeItemByIndex(1)!);
  press(uiOf(await opened(EQUIP + REPLACE), REPLACE)._btnSure);
  await vi.waitFor(() => expect(piece('e_5013').skill![0]).toBe(offered[1]));
});

test('a reform uses up free pieces, and needs a star for each level', async () => {
  const ui = await openPanel(REFORM, 'e_5013');
  press(ui._btn_all);
  await vi.waitFor(() => expect(piece('e_5013').soulLev).toBe(1));
  run(0.3);
  press(ui._btn_all);
  expect(toast).toHaveBeenLastCalledWith('equip_47', [5]);
});
