import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';

/** The setting with the condition under which the preview shows at all. */
const SHOWN = 42766;
const HIDDEN = 1;
/** Beside the tasks, below the activity buttons, which stand lower on the mouse's screen. */
const PLACE = { x: 239.5, touch: 60, mouse: 94 };

interface Parts {
    func_open: Group;
    func_img: Button;
    txt_tips: Label;
}

/** The first function, in the order of the table, that is still closed. */
function nextFunction(): Row<'funcopen'> | undefined {
    return Object.values(cm.funcopen).find(({ conditionid }) => !Logic.checkCondition(conditionid));
}

/** Shows what opens next; a tap tells more. `isFree`: there is room for it. */
export function showNextFunction({ func_open, func_img, txt_tips }: Parts, isFree: boolean): void {
    const next = isFree ? nextFunction() : undefined;
    func_open.visible = Boolean(next && next.reveal !== HIDDEN && Logic.checkCondition(globalText(SHOWN)));
    if (!next || !func_open.visible) return;
    txt_tips.text = next.text2;
    func_img.source = next.icon;
    const y = Capability.mobileUI ? PLACE.touch : PLACE.mouse;
    Object.assign(func_open, { x: PLACE.x + txt_tips.width / 2, y });
}

export function openPreview(): void {
    const next = nextFunction();
    if (next?.link) uim.show(UIType.FuncOpenCtrl, new UIData(next));
}
