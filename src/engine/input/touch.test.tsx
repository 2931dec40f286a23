import { beforeEach, describe, expect, it } from 'vitest';
import {
  BlockInput,
  Button,
  drag,
  engine,
  instantiate,
  Mask,
  makeTouchEvent,
  type Node,
  type NodeData,
  type NodeTouchEvent,
  type Piece,
  press,
  ref,
  Slider,
  TOGGLED,
  Toggle,
  ToggleGroup,
  TouchCapture,
  TouchPoint,
  TouchType,
  tap,
  touchInput,
} from '@/engine';

let log: string[] = [];
const taken = () => log.splice(0);

/** Puts a prefab on the screen. */
function show(prefab: Piece): (name: string) => Node {
  const root = instantiate(prefab as NodeData);
  engine.scene.addChild(root);
  return (name) => (name === root.name ? root : root.findDescendant(name)!);
}

function hear(node: Node, ...types: string[]): void {
  for (const type of types) {
    node.on(type, (event: NodeTouchEvent) => log.push(`${node.name} ${type}${event.simulated ? ' simulated' : ''}`));
  }
}
const ALL = Object.values(TouchType);

beforeEach(() => {
  engine.scene.destroyAllChildren();
  log = [];
});

describe('a touch', () => {
  it('goes down to the topmost listening node and up again', () => {
    const find = show(
      <node name="root" width={400} height={400}>
        <node name="below" width={200} height={200} />
        <node name="cell" width={200} height={200} opacity={0}>
          <node name="deaf" width={200} height={200} />
        </node>
      </node>,
    );
    hear(find('root'), TouchType.End, TouchCapture.End);
    hear(find('below'), TouchType.End);
    hear(find('cell'), TouchType.End);
    tap(find('deaf'));
    expect(taken()).toEqual(['root touch-end:capture', 'cell touch-end', 'root touch-end']);
    find('cell').on(TouchType.Start, (event: NodeTouchEvent) => {
      event.through = true;
    });
    tap(find('deaf'));
    expect(taken()).toEqual(['root touch-end:capture', 'cell touch-end', 'root touch-end', 'below touch-end']);
  });

  it('finds no node that is scaled to nothing: it would lie everywhere', () => {
    const find = show(
      <node name="root" width={400} height={400}>
        <node name="button" width={50} height={50} x={100} />
        <node name="growing" width={50} height={50} scaleX={0} scaleY={0} />
      </node>,
    );
    for (const name of ['button', 'growing']) hear(find(name), TouchType.End);
    tap(find('button'));
    expect(taken()).toEqual(['button touch-end']);
  });

  it('ends as a tap only for the nodes on which it is lifted', () => {
    const find = show(
      <node name="root" width={400} height={400}>
        <node name="button" width={50} height={50} />
      </node>,
    );
    hear(find('root'), TouchType.End, TouchType.Cancel);
    hear(find('button'), TouchType.End, TouchType.Cancel);
    drag(find('button'), 100, 0);
    expect(taken()).toEqual(['button touch-cancel', 'root touch-end']);
  });

  it('that is held becomes a long press, whose release is no tap', () => {
    const find = show(<node name="icon" width={50} height={50} />);
    hear(find('icon'), TouchType.End);
    press(find('icon'), 1);
    expect(taken()).toEqual(['icon touch-end']);
    hear(find('icon'), TouchType.Long, TouchType.Cancel);
    press(find('icon'), 0.4);
    press(find('icon'), 0.6);
    expect(taken()).toEqual(['icon touch-end', 'icon touch-long', 'icon touch-cancel']);
  });

  it('that strays on a surface that follows the finger is no tap on what lies there', () => {
    const find = show(
      <node name="map" width={400} height={400}>
        <node name="level" width={100} height={100} />
      </node>,
    );
    hear(find('level'), TouchType.End, TouchType.Cancel);
    find('map').on(TouchType.Move, () => {});
    drag(find('level'), 20, 0);
    expect(taken()).toEqual(['level touch-cancel simulated', 'level touch-cancel']);
    drag(find('level'), 4, 0);
    expect(taken()).toEqual(['level touch-end']);
  });

  it('stops at a blocker and at what a mask hides', () => {
    const find = show(
      <node name="root" width={400} height={400}>
        <node name="button" width={100} height={100} />
        <node name="window" width={20} height={20} x={40}>
          <Mask />
          <node name="hidden" x={-40} width={100} height={100} />
        </node>
        <node name="wait" width={400} height={400} active={false}>
          <BlockInput />
        </node>
      </node>,
    );
    for (const name of ['root', 'button', 'hidden']) hear(find(name), TouchType.End);
    tap(find('button'));
    expect(taken()).toEqual(['button touch-end', 'root touch-end']);
    find('wait').active = true;
    tap(find('button'));
    expect(taken()).toEqual([]);
  });

  it('lists every finger under an index that stays', () => {
    const find = show(<node name="map" width={400} height={400} />);
    find('map').on(TouchType.Move, ({ touches }: NodeTouchEvent) =>
      log.push(touches.map((touch) => `${touch.id}:${touch.index} ${touch.previous.x}>${touch.location.x}`).join()),
    );
    touchInput.press(7, { x: 0, y: 0 });
    touchInput.press(8, { x: 10, y: 0 });
    touchInput.move(8, { x: 15, y: 0 });
    touchInput.release(7, { x: 0, y: 0 });
    touchInput.press(9, { x: 20, y: 0 });
    touchInput.move(9, { x: 21, y: 0 });
    touchInput.cancelAll();
    expect(taken()).toEqual(['7:0 0>0,8:1 10>15', '8:1 10>15,9:0 20>21']);
  });

  it('is no tap on what has come under a hasty finger', () => {
    const find = show(
      <node name="root">
        <node name="buy" width={200} height={200} />
        <node name="reward" width={200} height={200} active={false} />
        <node name="lights" width={200} height={200} />
      </node>,
    );
    find('lights').on(TouchType.Start, (event: NodeTouchEvent) => {
      event.through = true;
    });
    const [buy, reward] = [find('buy'), find('reward')];
    hear(buy, TouchType.End);
    hear(reward, TouchType.End);
    buy.on(TouchType.End, () => {
      reward.active = true;
    });
    reward.on(TouchType.End, () => {
      reward.active = false;
    });
    const heard = [10, 10.15, 10.3, 10.45, 10.6, 11, 11.3].map((time) => {
      touchInput.press(1, { x: 0, y: 0 }, undefined, time);
      touchInput.move(1, { x: 10, y: 0 }, undefined, time);
      touchInput.release(1, { x: 10, y: 0 }, undefined, time);
      return taken().join();
    });
    const [bought, closed] = ['buy touch-end', 'reward touch-end'];
    expect(heard).toEqual([bought, '', '', closed, '', bought, closed]);
  });

  it('counts on what has been in sight all along, wherever quick taps before it went', () => {
    const find = show(
      <node name="root" width={400} height={400}>
        <node name="one" x={-8} width={14} height={14} />
        <node name="two" x={8} width={14} height={14} />
        <node name="wait" width={400} height={400} active={false}>
          <BlockInput />
        </node>
      </node>,
    );
    hear(find('one'), TouchType.End);
    hear(find('two'), TouchType.End);
    const touch = (x: number, y: number, time: number): void => {
      touchInput.press(1, { x, y }, undefined, time);
      touchInput.release(1, { x, y }, undefined, time);
    };
    touch(-8, 0, 15);
    touch(8, 0, 15.15);
    touch(8, 12, 15.3);
    touch(8, 0, 15.45);
    find('wait').active = true;
    touch(8, 0, 15.6);
    touch(8, 0, 15.75);
    find('wait').active = false;
    touch(8, 0, 15.9);
    expect(taken()).toEqual(['one', 'two', 'two', 'two'].map((name) => `${name} touch-end`));
  });

  it('pays for nothing that has come where a finger taps on and on, before that rests or can have noticed', () => {
    const find = show(
      <node name="dialog" width={200} height={200}>
        <BlockInput />
        <node name="buy" x={50} width={100} height={100} />
        <node name="wait" width={200} height={200} active={false}>
          <BlockInput />
        </node>
        <node name="skip" width={200} height={200} />
      </node>,
    );
    const [buy, wait, skip] = [find('buy'), find('wait'), find('skip')];
    buy.awaitsRest = true;
    hear(buy, TouchType.End);
    skip.on(TouchType.End, () => {
      skip.active = false;
    });
    let waits: number | undefined;
    const tapOn = (pause: number, ...places: number[]): number[] => {
      touchInput.quickTaps.forget();
      skip.active = true;
      return places.map((x, i) => {
        wait.active = i === waits;
        touchInput.press(1, { x, y: 0 }, undefined, i * pause);
        touchInput.release(1, { x, y: 0 }, undefined, i * pause);
        return taken().length;
      });
    };
    expect(tapOn(0.3, 5, 5, 5, 5, 5, 5)).toEqual([0, 0, 0, 0, 1, 1]);
    expect(tapOn(0.3, 5, -5, 5, 5)).toEqual([0, 0, 0, 0]);
    expect(tapOn(0.6, 5, 5)).toEqual([0, 1]);
    // Whoever knows where it will come, and taps there too early, means it.
    waits = 1;
    expect(tapOn(0.3, -60, 50, 50)).toEqual([0, 0, 1]);
    expect(tapOn(0.3, 5, 5, 5)).toEqual([0, 0, 0]);
  });

  it('that quickly follows another can drag what has come there, but not tap it', () => {
    const find = show(
      <node name="root">
        <node name="new" width={400} height={400} />
        <node name="old" width={400} height={400} />
      </node>,
    );
    const touch = (time: number, way: number): void => {
      const [from, to] = [0, way].map((x) => ({ x, y: 0 }));
      touchInput.press(1, from, from, time);
      touchInput.move(1, to, to, time);
      touchInput.release(1, to, to, time);
    };
    hear(find('new'), TouchType.Move, TouchType.End, TouchType.Cancel);
    find('old').on(TouchType.End, () => find('old').destroy());
    touch(20, 0);
    touch(20.2, 0);
    expect(taken()).toEqual(['new touch-move', 'new touch-cancel']);
    touch(20.3, 50);
    expect(taken()).toEqual(['new touch-move', 'new touch-end']);
  });

  it('finds a button that holds back only once the player can have seen why', () => {
    const find = show(<node name="redraw" width={200} height={200} />);
    hear(find('redraw'), TouchType.End);
    // The answer comes 0.45 s after the first tap.
    const heard = [40, 40.5, 41].map((time, i) => {
      if (i === 1) touchInput.holdBack(find('redraw'));
      engine.step(0.05);
      touchInput.press(1, { x: 0, y: 0 }, undefined, time);
      touchInput.release(1, { x: 0, y: 0 }, undefined, time);
      engine.step(0.45);
      return taken().length;
    });
    expect(heard).toEqual([1, 0, 1]);
  });

  it('that has only stopped a list leaves the next tap to what lies there now', () => {
    const find = show(
      <node name="root">
        <node name="new" width={400} height={400} />
        <node name="list" width={400} height={400} />
      </node>,
    );
    const list = find('list');
    list.on(TouchType.Start, ({ touch }: NodeTouchEvent) => touch.claim(list));
    list.on(TouchType.End, () => list.destroy());
    hear(find('new'), TouchType.End);
    for (const time of [30, 30.2]) {
      touchInput.press(1, { x: 0, y: 0 }, undefined, time);
      touchInput.release(1, { x: 0, y: 0 }, undefined, time);
    }
    expect(taken()).toEqual(['new touch-end']);
  });

  it('is passed on by a listener, marks and all, and then goes its own way', () => {
    const find = show(
      <node name="root" width={400} height={400}>
        <node name="a" width={100} height={100} />
        <node name="b" x={200} width={100} height={100} />
      </node>,
    );
    const where = (event: NodeTouchEvent) =>
      log.push(`${event.currentTarget?.name} of ${event.target?.name} ${(event as unknown as { mark: string }).mark}`);
    for (const name of ['a', 'b', 'root']) find(name).on(TouchType.End, where);
    find('a').on(TouchType.End, (event: NodeTouchEvent) => find('b').dispatch(event));
    find('b').on(TouchType.End, (event: NodeTouchEvent) => event.stop());
    const event = makeTouchEvent(TouchType.End, [new TouchPoint(1, { x: 0, y: 0 })]);
    find('a').dispatch(Object.assign(event, { mark: 'guide' }));
    expect(taken()).toEqual(['a of a guide', 'b of b guide', 'root of a guide']);
  });
});

describe('a button', () => {
  it('that is switched off swallows touches, and gives back the one that it had begun', () => {
    const find = show(
      <node name="cell" width={400} height={400}>
        <node name="button" width={100} height={100}>
          <Button />
        </node>
      </node>,
    );
    hear(find('cell'), TouchType.End);
    hear(find('button'), ...ALL);
    find('button').once(TouchType.Start, () => {
      find('button').$Button.interactable = false;
    });
    tap(find('button'));
    expect(taken()).toEqual(['button touch-start', 'button touch-cancel']);
    tap(find('button'));
    expect(taken()).toEqual([]);
  });
});

describe('a toggle', () => {
  it('flips once after its listeners, also where the area around it flips it too', () => {
    const find = show(
      <node name="area" width={400} height={400}>
        <node name="box" width={100} height={100}>
          <Toggle checkMark={ref('mark')} />
          <node name="mark" />
        </node>
      </node>,
    );
    const toggle = find('box').$Toggle;
    find('box').on(TouchType.End, () => log.push(`heard ${toggle.isChecked}`));
    find('box').on(TOGGLED, () => log.push(`toggled ${toggle.isChecked}`));
    tap(find('box'));
    expect([...taken(), find('mark').active]).toEqual(['heard false', 'toggled true', true]);
    find('area').on(TouchType.End, () => {
      toggle.isChecked = !toggle.isChecked;
    });
    tap(find('box'));
    expect([...taken(), toggle.isChecked]).toEqual(['heard true', 'toggled false', false]);
    toggle.interactable = false;
    tap(find('box'));
    expect(taken()).toEqual(['heard false']);
  });

  it('unchecks the others of its group', () => {
    const find = show(
      <node name="tabs" width={400} height={400}>
        <ToggleGroup />
        <node name="1" width={40} height={40}>
          <Toggle />
        </node>
        <node name="2" width={40} height={40} x={50}>
          <Toggle />
        </node>
      </node>,
    );
    const state = () => [find('1').$Toggle.isChecked, find('2').$Toggle.isChecked];
    tap(find('1'));
    tap(find('2'));
    tap(find('2'));
    expect(state()).toEqual([false, true]);
    find('2').$Toggle.isChecked = false;
    expect(state()).toEqual([false, false]);
  });
});

it('slides under the finger, and may be set meanwhile', () => {
  const find = show(
    <node name="slider" width={200} height={40}>
      <Slider handle={ref('knob')} />
      <node name="knob" width={40} height={40} />
    </node>,
  );
  const slider = find('slider').$Slider;
  find('slider').on('slide', () => {
    log.push(slider.progress.toFixed(2));
    slider.progress = Math.round(slider.progress * 2) / 2;
  });
  slider.progress = 0.2;
  expect(taken()).toEqual([]);
  drag(find('slider'), 90, 0);
  expect([taken().at(-1), slider.progress, find('knob').x]).toEqual(['0.95', 1, 100]);
  // The half of the knob that lies outside.
  touchInput.press(1, { x: 110, y: 0 });
  touchInput.move(1, { x: 0, y: 0 });
  touchInput.cancelAll();
  expect(slider.progress).toBe(0.5);
});
