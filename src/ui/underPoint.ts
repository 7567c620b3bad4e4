import { baseLayer } from '#core/MainLayer';
import { UILayer } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { isWindowInMainLayer } from './manager/ranges';

/** Whether a window takes touches at a point of the stage. */
export const isOverWindow = (x: number, y: number): boolean =>
    [
        baseLayer.popLayer,
        baseLayer.getLayerByUIType(UILayer.npcDialogs),
        ...baseLayer.mainLayer.children.filter(view => isWindowInMainLayer(Number(Reflect.get(view, 'uiType')))),
    ].some(layer => isTouched(layer, x, y));

/** Whether nothing but the map lies at a point of the stage. */
export const isOverMap = (x: number, y: number): boolean =>
    !isOverWindow(x, y) && !isTouched(baseLayer.mainLayer, x, y);

function isTouched(control: Control, x: number, y: number): boolean {
    if (!control.visible) return false;
    if (control.touchEnabled && control.isAt(x, y)) return true;
    return control.touchChildren && control instanceof Group && control.children.some(child => isTouched(child, x, y));
}
