import { CallBack3 } from '#core/CallBack3';
import { Capability } from '#core/Capability';
import { globalNumber } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, uim } from '#core/late';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { ItemRenderer } from '#kit/lists/ItemRenderer';

const [WIDTH, HEIGHT] = [90, 50];
const FONT_SIZE = 13;
/** Where equipment is recycled, and the window with the recycling of a privilege. */
const [RECYCLING, PRIVILEGE] = [670, 546];
/** Leads to the NPC who recycles. */
const RECYCLER = 10801;

/** The bubble over the bag's button that says that it is full. */
export class BagNumberTips extends ItemRenderer<unknown> {
    override createChildren(): void {
        super.createChildren();
        this.width = WIDTH;
        const back = Object.assign(new Image('h_bg1'), { width: WIDTH, height: HEIGHT });
        back.grid = [30, 15, 5, 5];
        const arrow = Object.assign(new Image('bg_tips_arrow'), { x: 102, y: 48, rotation: 45 });
        arrow.visible = !Capability.mobileUI;
        for (const part of [back, arrow, line('背包已满', '46', 8), line('点击回收', '50', 28)]) this.addChild(part);
        back.onTap(() => uim.show(RECYCLING));
    }

    /** The answer to the question what to do with a full bag. */
    readonly answer = new CallBack3((choice: number) => {
        if (late.AlertDialog.isAgreed(choice)) uim.show(PRIVILEGE);
        else if (choice === late.AlertDialog.CANCEL) Logic.deliverToFindNpc(globalNumber(RECYCLER));
    });
}

function line(text: string, style: string, y: number): Label {
    const label = new Label(Lang.get(text));
    Object.assign(label, { style, size: FONT_SIZE, y, horizontalCenter: 0, touchEnabled: false });
    return label;
}
