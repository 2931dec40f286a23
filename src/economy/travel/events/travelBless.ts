/*
 * Shows a blessing's name, text and picture until a tap, or for one second in auto mode. Closing
 * ends the move, except for CHARGE: that is first reported to the server, and then TRAVEL_GO
 * starts another walk.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { travelData } from '../travelData';
import { CHARGE, travelHelper } from '../travelHelper';
import { type TravelMove, travelNet } from '../travelNet';
import { endMove } from './showEvent';

const READ_IN_AUTO = 1;

/** A new blessing. The charge takes the token on as soon as the player has read of it. */
@component('travelBless')
export class travelBless extends DizaView<{ blessId: number }> {
  protected show({ blessId }: { blessId: number }): void {
    const { name, desc } = travelHelper.getBlessInfo(blessId);
    const { _txtName, _txtDesc, _imgIcon } = this.$ui;
    _txtName.$i18nLabel.init(name);
    _txtDesc.$i18nLabel.init(desc, [travelData.getBlessDataById(blessId)?.value1 || '']);
    Invoke.Loader.loadSpriteFrame(travelHelper.getBlessBigPic(blessId), _imgIcon.$Sprite);
    if (travelHelper.isAuto) this.scheduleOnce(() => this.close(), READ_IN_AUTO);
  }

  _onMaskTouchEnd(): void {
    this.close();
  }

  private close(): void {
    const { blessId } = this.data!;
    this.node.destroy();
    if (blessId === CHARGE) charge();
    else endMove();
  }
}

function charge(): void {
  // Auto mode goes off before the end is announced, so that those who hear it already find it off.
  const failed = (): void => {
    travelHelper.isAuto = false;
    endMove();
  };
  travelNet.doBlessEvent(
    { blessId: CHARGE },
    () => {
      // Without a result there is neither a dice number nor an event, so the board goes straight
      // to the walk, lit and at the charged pace.
      const move: TravelMove = { isCharge: true };
      Invoke.Event.emit(EventKeyEnum.TRAVEL_GO, move);
    },
    failed,
  );
}
