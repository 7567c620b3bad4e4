/*
 * Tells how long the activity's boss remains and offers up to two ways to travel there. Labels and
 * destinations are read from a global text once, at creation, while each refresh looks at the boss
 * again and starts the countdown.
 */
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '../PopUpBase';
import { travelFrom } from '../travelFrom';

/** "label#teleport&label#teleport" */
const WAYS = 38602;
const TEXT = 38603;

/** The special boss of an activity: how long it stays, and the ways to it. */
export class SpecialActivityAlert extends skinned(PopUpBase, 'SpecialActivityAlertSkin') {
    override myCreated(): void {
        super.myCreated();
        // "A#12&B#34" becomes [["A", "12"], ["B", "34"]], one pair for each button.
        const ways = globalText(WAYS)
            .split('&')
            .map(way => way.split('#'));
        [this.btn_go1, this.btn_go2].forEach((button, at) => {
            const [label = '', deliverId] = ways[at] ?? [];
            button.label = label;
            // With fewer than two ways, the button without a label is hidden.
            button.visible = label !== '';
            this.addAutoEventListener(() => {
                travelFrom(this, Number(deliverId), true);
                this.closeUI();
            }, button);
        });
    }

    override refr(): void {
        super.refr();
        const { specialActivityBossAlive, specialActivityBossEndTime } = gd.activity;
        // Without a living boss the text shows zero and no countdown starts, so the window stays
        // open instead of closing itself.
        if (!specialActivityBossAlive) return this.updateTime(0);
        this.countDown(
            specialActivityBossEndTime,
            left => this.updateTime(left),
            () => this.closeUI(),
        );
    }

    private updateTime(left: number): void {
        this.txt_desc.text = Lang.get(globalText(TEXT), DateUtil.getLeftTimeStr3(left));
    }
}
