import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/tables' {
  interface Tables {
    /** The keywords of skills, with the text keys of what they mean. */
    skill_desc_affix: { id: number; affix_name: string; affix_desc: string };
  }
}

/** What the row needs beside its description. */
const HEAD = 35;

/** Explains a keyword of a skill's description. */
@component('skill_affix')
export class skill_affix extends DizaView<number> {
  protected show(id: number): void {
    const affix = Invoke.Config.getRowInfo('skill_desc_affix', 'id', id);
    const { _labName, _labDesc, _bg } = this.$ui;
    _labName.$i18nLabel.init(affix?.affix_name ?? '');
    _labDesc.$i18nLabel.init(affix?.affix_desc ?? '');
    this.node.height = _bg.height = HEAD + _labDesc.height;
  }
}
