import { expect, it } from 'vitest';
import { engine, instantiate, type NodeData, part, ref } from '@/engine';
import { run } from '@/testing/stage';
import { popupDlgBg } from './popupDlgBg';

it.each([
  ['with its back', 0.3, { contentBg: ref('back') }],
  ['late without a back', 1.75, {}],
])('shows the content %s', (_, seconds, refs) => {
  const popup = instantiate(
    (
      <node is={part(popupDlgBg, { titleBg: ref('title'), content: ref('content'), ...refs })}>
        <node name="title" />
        <node name="back" />
        <node name="content" />
      </node>
    ) as NodeData,
  );
  engine.scene.addChild(popup);
  const content = popup.getChildByName('content')!;
  run(seconds - 0.1);
  expect(content.opacity).toBe(0);
  run(0.15);
  expect(content.opacity).toBe(255);
  expect(popup.getChildByName('title')!.scaleX).toBe(1);
});
