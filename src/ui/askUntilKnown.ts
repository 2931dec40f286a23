import { EventManager } from '@/core/EventManager';
import { Component, component, type Node } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { PlayerEvent } from '@/net/PlayerEvent';

/** Sends the question. With the answer, `answered` tells whether it is still wanted. */
type Ask = (answered: () => boolean) => void;

/** What its node shows depends on an answer that isn't there yet. */
@component('OpenQuestion')
class OpenQuestion extends Component {
  private question: Ask | null = null;

  onLoad(): void {
    EventManager.Event.on(PlayerEvent.missed, this.askNow, this);
  }

  onEnable(): void {
    const { question } = this;
    if (!question) return;
    const answered = (): boolean => {
      const isWanted = this.isValid && this.question === question;
      if (isWanted) this.question = null;
      return isWanted;
    };
    // The player may have come back to it before the first answer.
    connectorHelper.freely(() => question(answered));
  }

  onDestroy(): void {
    EventManager.Event.removeAll(this);
  }

  put(question: Ask): void {
    this.question = question;
    this.askNow();
  }

  /** Behind another tab it waits for the next look. */
  private askNow(): void {
    if (this.node.activeInHierarchy) this.onEnable();
  }
}

/**
 * Asks the server for what a screen shows, and once more at every further look at it, or when a lost line is back, until
 * there is an answer: one that failed leaves no empty list behind. A further question on the same node takes the place of
 * an open one.
 *
 *     askUntilKnown(this, (answered) => askRanking(type, {}, (ranking) => answered() && this.show(ranking)));
 */
export function askUntilKnown({ node }: { readonly node: Node }, ask: Ask): void {
  (node.getComponent(OpenQuestion) ?? node.addComponent(OpenQuestion)).put(ask);
}
