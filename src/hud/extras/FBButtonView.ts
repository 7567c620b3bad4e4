import { Capability } from '#core/Capability';
import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { FBButtonID } from '#core/logic/instances';
import { mStage } from '#core/mStage';
import { Notif } from '#core/Notif';
import { UIBase } from '#ui/UIBase';
import { type FBButtonRender, HJFBButtonRender, HQLButtonRender } from './FBButtonRender';

/** Below the activity buttons, which stand lower on the mouse's screen. */
const PLACE = { x: 280, y: 138, mouse: 176 };
const PITCH = 68;

/** Id -> its button, from above downwards. */
const BUTTONS: readonly (readonly [id: number, make: () => FBButtonRender])[] = [
    [FBButtonID.hj, () => new HJFBButtonRender()],
    [FBButtonID.hql_tanmi, () => new HQLButtonRender()],
];

/** The buttons that the instance brings, below each other beside the tasks. */
export class FBButtonView extends UIBase {
    private readonly btnsDic = new Map<number, FBButtonRender>();

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst, gd.player);
        this.checkShowButton();
    }

    override update(id: number): void {
        if (id === Notif.mapEntered) this.redraw(this.checkShowButton);
    }

    override onResize(): void {
        Object.assign(this, { x: mStage.safeLeft + PLACE.x, y: Capability.mobileUI ? PLACE.y : PLACE.mouse });
    }

    /** Makes the buttons that the map calls for, and takes the others away. */
    checkShowButton(): void {
        let shown = 0;
        for (const [id, make] of BUTTONS) {
            if (!CommonUtils.checkFuBenBtn(id)) {
                this.btnsDic.get(id)?.dispose();
                this.btnsDic.delete(id);
                continue;
            }
            const button = this.btnsDic.get(id) ?? this.addChild(make());
            this.btnsDic.set(id, button);
            button.y = PITCH * shown++;
            button.show();
        }
    }
}
