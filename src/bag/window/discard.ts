import { CallBack3 } from '#core/CallBack3';
import { gd } from '#core/gd';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import type { DragRecord } from '#ui/drag/DragEventData';
import { isAgreed } from '../cellKeys';

const SURE = 6;

/** Something was dragged out of the bag and let go over the map: it is thrown away, if the player means it. */
export function discard({ id, lid, count = 1 }: DragRecord): void {
    if (!lid) return;
    const go = (): void => gd.bag.sendReqGiveUpItem(id, lid, count);
    if (count > 1) return go(); // which asks how many
    AlertDialog.showAlertById(SURE, new CallBack3((answer: number) => isAgreed(answer) && go()));
}
