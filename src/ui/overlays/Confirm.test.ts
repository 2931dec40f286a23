import { beforeEach, expect, it, vi } from 'vitest';
import { EnumLanguage } from '@/core/EnumLanguage';
import { i18nMgr } from '@/core/i18nMgr';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { engine, type Node, tap } from '@/engine';
import { overlays } from '@/net/overlays';
import { run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { Confirm } from './Confirm';
import './connectionOverlays';
import type { ConfirmParam } from '@/ui/screens/MessageBox';

const PREFAB = 'public/prefabs/Confirm';
let canvas: Node;
beforeEach(async () => {
  canvas = await stage(PREFAB);
});

const dialogs = () => {
  const found: Node[] = [];
  canvas.walk((node) => node.__prefabPath === PREFAB && found.push(node));
  return found;
};

/** The dialog that `ask` opens, once it takes touches. */
async function shown(ask: () => void): Promise<Node> {
  const before = dialogs();
  ask();
  const dialog = await vi.waitUntil(() => dialogs().find((one) => !before.includes(one)));
  run(0.3);
  return dialog;
}
const ask = (params: ConfirmParam) => shown(() => Confirm.show(params));
const part = (dialog: Node, name: string) => dialog.findDescendant(name)!;
function tapBeside(dialog: Node): void {
  part(dialog, '_box').y += 1000;
  tap(part(dialog, '_mask'));
  if (dialog.isValid) part(dialog, '_box').y -= 1000;
}

it.each<[string, ConfirmParam]>([
  ['_nodeTop', {}],
  ['_nodeModal', { isModal: true }],
  ['Canvas', { isModal: true, isModalTop: true }],
])('opens on %s', async (layer, params) => {
  expect((await ask(params)).parent?.name).toBe(layer);
});

it('answers with either button, and only then with the mask', async () => {
  const answers: string[] = [];
  const cbClickL = () => answers.push('left');
  const cbClickR = () => answers.push('right');
  for (const name of ['_btnL', '_btnR']) {
    const dialog = await ask({ cbClickL, cbClickR });
    tapBeside(dialog);
    expect(dialog.isValid).toBe(true);
    tap(part(dialog, name));
    expect(dialog.isValid).toBe(false);
  }
  const dialog = await ask({ cbClickL, cbClickR, bClickMaskClose: true });
  tapBeside(dialog);
  expect(dialog.isValid).toBe(false);
  expect(answers).toEqual(['left', 'right']);
});

it('centres a single button', async () => {
  const dialog = await ask({ bOneBtn: true });
  expect([part(dialog, '_btnL').active, part(dialog, '_btnR').x]).toEqual([false, 0]);
});

it('says what it costs with the icon and the name of the item', async () => {
  useTables({
    item: [{ id: 99999, name: 'item_voucher', img: 'voucher' }],
    language_en: [
      { key: '10_base_10002', EN: 'Pay with {0} {1} {2}?' },
      { key: 'item_voucher', EN: 'vouchers' },
    ],
  });
  i18nMgr.setLanguage(EnumLanguage.EN);
  const dialog = await ask({ itemInfo: { id: 99999, num: 6 } });
  expect(part(dialog, '_labTip').$RichText.string).toMatch(/^Pay with <img src="voucher" .*> 6 vouchers\?$/);
});

it('lets a button ask the next question, which then keeps others away', async () => {
  const first = await ask({ cbClickR: () => Confirm.show({ strTip: 'second' }) });
  const second = await shown(() => tap(part(first, '_btnR')));
  expect(first.isValid).toBe(false);
  Confirm.show({ strTip: 'third' });
  await new Promise((done) => setTimeout(done, 20));
  expect(dialogs()).toEqual([second]);
  expect(LoaderManager.getInstance().isOpenPrefab(PREFAB)).toBe(true);
});

it('tells of a lost connection over any question, until it is back', async () => {
  const question = await ask({ strTip: 'question' });
  let close = () => {};
  const alert = await shown(() => {
    close = overlays.alert('3_common5', () => {});
  });
  expect(question.isValid).toBe(true);
  close();
  expect(alert.isValid).toBe(false);
  // Also when it is back before the dialog has come.
  overlays.alert('3_common5', () => {})();
  await new Promise((done) => setTimeout(done, 20));
  engine.step(0);
  expect(dialogs()).toEqual([question]);
});
