/*
 * Shows a button with the time left in the treasure heaven; a tap sends the request to enter.
 * Everything hangs on two values in gd.activity: cid picks the row, and mapCreateTime plus the
 * row's mapExist gives the end. Each change of them starts the countdown afresh, and the button
 * hides when cid has no row or the time is over.
 */
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { leftEdge } from '#ui/npc/leftEdge';
import { UIBase } from '#ui/UIBase';

const ACTIVITY = 19858;
const TIME = 50;
const DAY = 86_400;
const PLACE = { x: 200, touch: 280, mouse: 284 };

/** Leads into the treasure heaven as long as it is open. */
export class YuanBaoTianTangEnter extends skinned(UIBase, 'YuanBaoTianTangEnterSkin') {
    /**
     * Stops the running countdown; does nothing until one has been started.
     */
    private stopCount = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => ActivityModel.ins().send220(ACTIVITY), this);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity);
        this.showHeaven();
    }

    override update(id: number): void {
        if (id === Notif.ingotHeavenChanged) this.redraw(this.showHeaven);
    }

    override onResize(): void {
        Object.assign(this, { x: leftEdge() + PLACE.x, y: Capability.mobileUI ? PLACE.touch : PLACE.mouse });
    }

    private showHeaven(): void {
        const { cid, mapCreateTime } = gd.activity;
        const heaven = cm.heaven[cid];
        // This comes before the early return, or an old countdown would go on writing its time and
        // could hide the button when it ends.
        this.stopCount();
        this.visible = heaven !== undefined;
        if (!heaven) return;
        this.text_name.text = cm.item[heaven.useItem]?.[ITEM.plainName] ?? '';
        // Both parts are in seconds: a map made at 1000 that lasts 1800 ends at 2800.
        this.stopCount = this.countDown(
            mapCreateTime + heaven.mapExist,
            left => {
                const text = left > DAY ? DateUtil.getLeftTimeStr2(left) : DateUtil.getTimeStrHMS(left);
                this.text_Time.runs = [{ text, color: getCol(TIME) }];
            },
            () => {
                this.visible = false;
            },
        );
    }
}
