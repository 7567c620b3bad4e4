import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { UIBase } from '#core/contracts/types';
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
/** With a mouse it stands right of the activity buttons, each so wide. */
const [FIRST, BUTTON, ABOVE] = [319, 78, -123];
const TOUCH = { x: 239.5, y: 60 };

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
    if (Capability.mobileUI) Object.assign(func_open, { x: TOUCH.x + txt_tips.width / 2, y: TOUCH.y });
    else {
        const bar: (UIBase & { btnGro1?: Group }) | undefined = uim.getUI(UIType.ActiveButtonsUICtrl);
        Object.assign(func_open, { x: FIRST + BUTTON * (bar?.btnGro1?.children.length ?? 0), y: ABOVE });
    }
}

export function openPreview(): void {
    const next = nextFunction();
    if (next?.link) uim.show(UIType.FuncOpenCtrl, new UIData(next));
}
