/*
 * Checks which events an edit box sends, and in what order, when text is typed, cut to its limit
 * or set by code. Node listeners and the form's named handler write to one shared log, which the
 * tests compare with the expected entries.
 */
import { beforeEach, expect, it } from 'vitest';
import {
  Component,
  component,
  EditBox,
  EditEvent,
  engine,
  instantiate,
  Label,
  type NodeData,
  ref,
  tap,
  typeInto,
} from '@/engine';

const log: string[] = [];
/**
 * Empties the log as it reads it, so each check sees only what came after the one before.
 */
const taken = () => log.splice(0);

@component('nameForm')
class nameForm extends Component {
  endEdit(box: EditBox) {
    log.push(`endEdit ${box.string}`);
  }
}

function openForm() {
  const form = instantiate(
    (
      <node name="form" is={nameForm}>
        <node name="box" width={200} height={40}>
          <EditBox
            textLabel={ref('text', Label)}
            placeholderLabel={ref('hint', Label)}
            placeholder="Name"
            maxLength={4}
            onEditingEnded="endEdit"
          />
          <node name="text">
            <Label />
          </node>
          <node name="hint">
            <Label />
          </node>
        </node>
        <node name="other" x={300} width={200} height={40}>
          <EditBox />
        </node>
      </node>
    ) as NodeData,
  );
  engine.scene.addChild(form);
  const node = form.getChildByName('box')!;
  // Registered before a test adds its own listeners, so the log records the text before they can
  // change it.
  for (const event of Object.values(EditEvent)) node.on(event, (box: EditBox) => log.push(`${event} ${box.string}`));
  return { form, node, box: node.$EditBox };
}

beforeEach(() => engine.scene.destroyAllChildren());

it('tells what the player types, up to its limit, and nothing that code sets', () => {
  const { node, box } = openForm();
  const hint = node.getChildByName('hint')!.$Label;
  expect([box.placeholder, hint.enabled]).toEqual(['Name', true]);
  typeInto(node, '星星abc');
  expect(taken()).toEqual(['editing-began ', 'text-changed 星星ab', 'editing-ended 星星ab', 'endEdit 星星ab']);
  expect([node.getChildByName('text')!.$Label.string, hint.enabled]).toEqual(['星星ab', false]);
  box.string = '';
  expect([taken(), hint.enabled]).toEqual([[], true]);
});

// With a limit of 4, the surplus is cut just before the cursor. The first text has 6 letters, so
// the 2 before position 3, X and Y, go. In the second the emoji takes two code units, so cursor 4
// stands after 3 letters and only Y goes.
it.each([
  ['星XY星ab', 3, '星星ab'],
  ['X😀Yab', 4, 'X😀ab'],
])('takes of "%s", with the cursor at %i, only what fits: "%s"', (text, cursor, left) => {
  openForm().box.type(text, cursor);
  expect(taken()).toEqual([`text-changed ${left}`]);
});

// The emptying inside the listener adds no second `text-changed`, because setting `string` emits
// nothing. Focusing the other box blurs this one first, which brings the two closing entries, now
// with empty text.
it('may be emptied by its own listener, and ends when another box is touched', () => {
  const { form, node, box } = openForm();
  node.on(EditEvent.Changed, () => {
    box.string = '';
  });
  tap(node);
  box.type('x');
  tap(form.getChildByName('other')!);
  expect(taken()).toEqual(['editing-began ', 'text-changed x', 'editing-ended ', 'endEdit ']);
});
