import { CallBack3 } from '#core/CallBack3';
import { gd } from '#core/gd';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import type { DragRecord } from '#ui/drag/DragEventData';

const SURE = 6;

/** Something was dragged out of the bag and let go over the map: it is thrown away, if the player means it. */
export function discard({ id, lid, count = 1 }: DragRecord): void {
    if (!lid) return;
    const go = (): void => gd.bag.sendReqGiveUpItem(id, lid, count);
    if (count > 1 || !gd.bag.showDiscardAlert) return go(); // of many things it asks how many
    const answered = (answer: number): void => {
        if (answer === AlertDialog.AGREE_SELECT) gd.bag.showDiscardAlert = false;
        if (AlertDialog.isAgreed(answer)) go();
    };
    AlertDialog.showAlertById(SURE, new CallBack3(answered));
}
