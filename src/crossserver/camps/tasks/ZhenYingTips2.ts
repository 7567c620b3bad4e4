/*
 * Shows the thing a camp task has given and counts down until another may begin. The pair of item
 * and kind comes from the window's data or from a notification, and both ways end in updateInfo,
 * which sets the clock anew. Changes of the bag or of the task list only call for a new check of
 * the bag.
 */
import { Capability } from '#core/Capability';
import { CommonUtils } from '#core/CommonUtils';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { isSpying, slotOf } from './kinds';

/** How far it stands from the right and the upper edge; on phones buttons stand there. */
const PLACE = { right: 180, besideButtons: 320, top: 180 };

/** What a camp task has given, and when another one may begin. */
export class ZhenYingTips2 extends skinned(PopUpBase, 'ZhenYingTips2Skin') {
    private kind = 0;
    private stopClock = (): void => {};

    override refr(): void {
        super.refr();
        this.bindSubject(gd.task, gd.zhenying, gd.bag);
        this.updateInfo(this.opd.data);
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.campTaskItemFound) this.updateInfo(data);
        else if (id === Notif.bagChanged || id === Notif.taskListChanged) this.redraw(search);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        this.x = width - this.width - (Capability.mobileUI ? PLACE.besideButtons : PLACE.right);
        this.y = this.height + PLACE.top;
    }

    private updateInfo(pair: unknown): void {
        const [item = 0, kind = 0] = (pair ?? []) as readonly number[];
        // A pair without a kind keeps the one already known: after kind 3, a 0 leaves 3 in place.
        if (!this.kind || kind > 0) this.kind = kind;
        this.img_icon.source = CommonUtils.getMoneyIcon(item);
        const row = gd.zhenying.getZhenYingBanZhaunCfg(this.kind);
        const end = row ? (gd.zhenying.banzhuanTime[slotOf(row)] ?? 0) : 0;
        const show = (text: string): void => {
            this.txt_desc.runs = [{ text, color: Html.New106 }];
        };
        // Stopped before either outcome below, since an old countdown would go on writing over the
        // new text.
        this.stopClock();
        // An end of 0, for a kind without a row or without a time, is handled here too.
        if (DateUtil.serverNow() > end) return show(Lang.get('可更换'));
        const words = Lang.get(isSpying(this.kind) ? '更换情报' : '太庙换砖');
        // The stored time is in milliseconds, while countDown gets seconds: 90000 becomes 90.
        this.stopClock = this.countDown(
            end / 1000,
            left => show(`${words}${left}${Lang.get('秒')}`),
            () => show(Lang.get('可更换')),
        );
    }
}

/** Hides the panel once nothing is left. */
function search(): void {
    gd.zhenying.checkBagItemByType(0);
}
