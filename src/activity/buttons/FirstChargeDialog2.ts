/*
 * Shows a small reminder with a changing figure and a countdown, and closes when the time is up or
 * the player dismisses it. Each refresh starts again with the first figure, sets the timer that
 * moves on to the next, and begins a countdown whose reports drive the text. A tap on the
 * background closes the reminder and opens the full window instead.
 */
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { UIBase } from '#ui/UIBase';
import { modelsOfCareer, showModel } from '../packs/first/models';

const SWAP_BETWEEN = 5000;
/** Seconds. */
const LASTS = 1800;
/** Where a figure stands; the second one needs more room. */
const [PLACE, SECOND] = [
    { x: 140, y: 305 },
    { x: 180, y: 340 },
];

/** Hangs below the button of the first recharge for half an hour, and shows in turn what it brings. */
export class FirstChargeDialog2 extends skinned(UIBase, 'FirstChargeDialog2Skin') {
    private readonly model = new UISceneEffectAnimation();
    private modelIndex = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.open, this.img_bg);
        this.addAutoEventListener(() => this.preDis(), this.btn_close);
    }

    override refr(): void {
        super.refr();
        this.hold(() => this.model.dispose());
        this.modelIndex = 0;
        this.updateModel();
        this.every(SWAP_BETWEEN, () => this.changeModel());
        // The server's clock counts milliseconds and the countdown seconds. The end is reckoned
        // from this refresh, so another refresh gives the full half hour again.
        const endTime = DateUtil.serverNow() / 1000 + LASTS;
        this.countDown(
            endTime,
            left => this.showTime(left),
            () => this.preDis(),
        );
    }

    private open(): void {
        this.preDis();
        uim.show(UIType.FirstChargeDialog);
    }

    private changeModel(): void {
        // With three figures the index goes 0, 1, 2, 0. An empty list would mean a remainder by
        // zero, hence NaN, so the divisor is at least 1.
        this.modelIndex = (this.modelIndex + 1) % Math.max(1, modelsOfCareer().length);
        this.updateModel();
    }

    private updateModel(): void {
        const place = this.modelIndex === 1 ? SECOND : PLACE;
        showModel(this.model, this.grp_m, modelsOfCareer()[this.modelIndex] ?? 0, place);
    }

    private showTime(left: number): void {
        // Looked at with each report of the countdown, so a notice that opens or closes takes
        // effect at the next one.
        this.grp_all.visible = !gd.bag.isFullNoticeOpen; // which has the same place
        const time = Html.str(DateUtil.getLeftTimeStr4(left), getCol(TextStyle.good));
        this.txt_time.runs = Html.toEle(`${Lang.get('获新服优势 ')}${time}`);
    }
}
