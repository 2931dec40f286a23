import { Invoke } from '@/core/services';
import { component, TouchType } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { GuildMemberEntry } from './GuildRecord';
import { actionsOn, MEMBER_ACTIONS } from './memberActions';

declare module '@/engine/core/node' {
  interface Node {
    readonly $guildOperationBtnsPrefab: guildOperationBtnsPrefab;
  }
}

const BUTTON = 'mainScene/prefabs/guildPrefab/guildOperationBtnPrefab';

/** The buttons for all that the player can do about a member, from right to left beside its anchor. */
@component('guildOperationBtnsPrefab')
export class guildOperationBtnsPrefab extends DizaView<GuildMemberEntry> {
  protected show(member: GuildMemberEntry): void {
    const { _buttons } = this.$ui;
    // They come under the finger, and members leave or are expelled unasked.
    _buttons.awaitsRest = true;
    _buttons.destroyAllChildren();
    const actions = actionsOn(member);
    Invoke.Loader.loadPrefab(BUTTON, null, (_node, prefab) => {
      if (!this.isValid || this.data !== member) return;
      for (const [i, action] of actions.entries()) {
        const button = Invoke.Loader.instantiatePrefab(prefab, _buttons);
        button.name = `${action}`;
        button.x = -10 - button.width / 2 - (actions.length - 1 - i) * 1.05 * button.width;
        button.getChildByName('label')!.$i18nLabel.init(MEMBER_ACTIONS[action].label);
        button.on(TouchType.End, () => MEMBER_ACTIONS[action].run(member, (text) => this.tell(text)));
      }
    });
  }

  private tell(text: string): void {
    if (this.isValid) TooltipText.i18nShow(text);
  }

  _onMaskTouchEnd(): void {
    this.node.active = false;
  }
}
