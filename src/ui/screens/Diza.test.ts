import { beforeEach, expect, it } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { openWaits } from '@/core/waits';
import { component, drag, engine, instantiate, type Node, providePrefabs, tap, view } from '@/engine';
import { open, stage } from '@/testing/stage';
import './ClearOfNotch';
import { Diza } from './Diza';

const heard: string[] = [];

@component('probeScreen')
class probeScreen extends Diza {
  start() {
    EventManager.Event.on('probe', () => heard.push('probe'), this);
  }
  _onBtnLTouchEnd(node: Node) {
    heard.push(`end ${node.name}`);
  }
  _onBtnClearTouchEnd() {
    heard.push('clear');
  }
  _onBtnLTouchCancel() {
    heard.push('cancel');
  }
  _onBtnLTouchEndCancel() {
    heard.push('never');
  }
  _onTouchEnd() {
    heard.push('own');
  }
  onOpacityByFullScreen(opacity: number) {
    heard.push(`${this.node.name} ${opacity}`);
  }
}

const box = (name: string) => ({
  width: 400,
  height: 300,
  components: [{ type: 'probeScreen' }],
  children: [
    {
      name: 'panel',
      children: [
        { name: '_btnL', width: 80, height: 40, children: [{ name: '_btnClear', width: 10, height: 10, x: 30 }] },
        { name: '_icon' },
      ],
    },
  ],
  name,
});
providePrefabs({
  'assets/test/a.tsx': async () => ({ default: box('a') }),
  'assets/test/b.tsx': async () => ({ default: box('b') }),
  'assets/test/slow.tsx': () => new Promise((resolve) => setTimeout(resolve, 50, { default: box('slow') })),
});

const loader = LoaderManager.getInstance();
beforeEach(async () => {
  await stage();
  heard.length = 0;
});

it('has a tap on a button that lies on another one heard by the upper one only', async () => {
  const node = await open('test/a');
  const { _btnL, _btnClear } = node.getComponent(probeScreen)!.$ui;
  for (const button of [_btnClear, _btnL, _btnClear]) tap(button);
  expect(heard).toEqual(['clear', 'own', 'end _btnL', 'own', 'clear', 'own']);
});

it('binds nodes and touch handlers by name', async () => {
  const node = await open('test/a');
  const screen = node.getComponent(probeScreen)!;
  expect(Object.keys(screen.$ui)).toEqual(['_btnL', '_btnClear', '_icon']);
  tap(screen.$ui._btnL);
  drag(screen.$ui._btnL, 150, 0);
  expect(heard).toEqual(['end _btnL', 'own', 'cancel', 'own']);
});

it('announces its opening and closing and then hears no more events', async () => {
  for (const event of ['openUIComplete://a', 'closeUI://a'])
    EventManager.Event.on(event, () => heard.push(event), heard);
  const node = await open('test/a');
  EventManager.Event.emit('probe');
  node.destroy();
  EventManager.Event.emit('probe');
  EventManager.Event.removeAll(heard);
  expect(heard).toEqual(['openUIComplete://a', 'probe', 'closeUI://a']);
});

it('refuses to open the same screen twice in a row until it is closed', async () => {
  const first = await open('test/a');
  await expect(open('test/a')).rejects.toThrow();
  expect(loader.isOpenPrefab('test/a')).toBe(true);
  first.destroy();
  expect(loader.isOpenPrefab('test/a')).toBe(false);
  await open('test/a');
});

it('leaves a screen that comes late under those that were asked for after it', async () => {
  const late = open('test/slow');
  const over = await open('test/a');
  expect((await late).siblingIndex).toBeLessThan(over.siblingIndex);
});

it('takes touches again when a screen closes before its start', async () => {
  await new Promise<void>((done) => {
    loader.loadPrefab('test/a', 'Canvas', (node) => {
      node.destroy();
      done();
    });
  });
  expect(openWaits()).toEqual([]);
});

it('hides what lies under a full-screen screen and brings it back', async () => {
  const says = (state: string) => heard.push(state);
  EventManager.Event.on(EventKeyEnum.switch_main, says, heard);
  const under = await open('test/a');
  const over = await open('test/b', 'TopFullScreen');
  expect([under.opacity, over.opacity]).toEqual([0, 255]);
  over.destroy();
  expect(under.opacity).toBe(255);
  EventManager.Event.removeAll(heard);
  expect(heard).toEqual(['a 0', 'basePrefab_opacity_0', 'a 255', 'basePrefab_opacity_255']);
});

it('keeps what stands at the sides clear of the notch of wide windows, also after the device was turned', async () => {
  const screen = await open('test/a');
  const add = (parent: Node): Node => {
    const bar = instantiate({ components: [{ type: 'Widget', props: { left: 16 } }, { type: 'ClearOfNotch' }] });
    parent.addChild(bar);
    engine.step(0);
    return bar;
  };
  const bar = add(screen);
  expect(bar.$Widget.left).toBe(16);
  view.resize(2400, 1080);
  expect(bar.$Widget.left).toBe(74.75);
  // The device says that its camera reaches further.
  view.resize(2400, 1080, 90);
  expect(bar.$Widget.left).toBe(106);
  view.resize(2400, 1080);
  // As for the menu of a host.
  bar.$Widget.left! += 10;
  const panel = screen.getChildByName('panel')!;
  screen.getComponent(probeScreen)!.fitScreenDigging(panel);
  expect([panel.$Widget.right, add(panel).$Widget.left]).toEqual([58.75, 16]);
  view.resize(1280, 720);
  expect([bar.$Widget.left, panel.$Widget.right]).toEqual([26, 0]);
});
