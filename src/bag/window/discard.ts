import { CallBack3 } from '#core/CallBack3';
import { gd } from '#core/gd';
import { baseLayer } from '#core/MainLayer';
import { UILayer } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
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

/** Whether nothing but the map lies at a point of the stage. */
export const isOverMap = (x: number, y: number): boolean =>
    ![baseLayer.mainLayer, baseLayer.popLayer, baseLayer.getLayerByUIType(UILayer.npcDialogs)].some(layer =>
        isTouched(layer, x, y),
    );

function isTouched(control: Control, x: number, y: number): boolean {
    if (!control.visible) return false;
    if (control.touchEnabled && control.isAt(x, y)) return true;
    return control.touchChildren && control instanceof Group && control.children.some(child => isTouched(child, x, y));
}
