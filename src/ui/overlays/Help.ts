import { isComponentValid } from '@/core/GameDecorator';
import type { TextParams } from '@/core/i18nLabel';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { component, type Node } from '@/engine';
import { Popup } from '@/ui/screens/Popup';

declare module '@/engine/core/node' {
  interface Node {
    readonly $Help: Help;
  }
}

export interface HelpText {
  strTitle: string;
  /** The title is a text key. */
  isI18nTitle?: boolean;
  paramsTitle?: TextParams;
  strText: string;
  isI18nText?: boolean;
  paramsText?: TextParams;
}

/**
 * Explains something on a page of its own:
 *
 *     Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: 'summon_help', isI18nText: true });
 */
@component('Help')
export class Help extends Popup {
  static show(text: HelpText): void {
    LoaderManager.getInstance().loadPrefab('public/prefabs/Help', 'Canvas', (node) =>
      node.getComponent(Help)!.setString(text),
    );
  }

  @isComponentValid()
  setString({ strTitle, isI18nTitle, paramsTitle, strText, isI18nText, paramsText }: HelpText): void {
    const write = (node: Node, text: string, isKey = false, params: TextParams = []): void => {
      if (isKey) node.$i18nLabel.init(text, params);
      else node.$i18nLabel.string = text;
    };
    write(this.$ui._labTitle, strTitle, isI18nTitle, paramsTitle);
    write(this.$ui._richtext, strText, isI18nText, paramsText);
  }
}
