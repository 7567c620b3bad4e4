/*
 * Shows how a floor ended and what it brings, then goes on by itself after five seconds. refr
 * settles isSuccess, hasNext and isHere first, since the buttons and the countdown depend on them.
 * Buttons and countdown share clickNext and clickExit, which both close the window; only the exit
 * button asks before leaving.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late } from '#core/late';
import { skinned } from '#kit/skins/skinned';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { TongtianroadModel } from '#net/messages/groups/TongtianroadModel';
import { askToLeave, leaveMap, thisRun } from '#ui/leaveMap';
import { PopUpBase } from '#ui/PopUpBase';

const SECONDS = 5;
const LEAVING = '是否离开通天之路？';

/** How a floor of the road to heaven has ended; it goes on by itself after a while. */
export class TongTianLuResultPop extends skinned(PopUpBase, 'TongTianLuResultPopSKin') {
    isSuccess = true;
    /** The tower goes on above, here. */
    private hasNext = false;
    /**
     * refr gets a new one from thisRun; it is called at the moment of leaving or going on, not
     * when the window opens.
     */
    private isHere = (): boolean => false;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.clickNext, this.btn_next);
        this.addAutoEventListener(() => this.clickExit(true), this.btn_back);
    }

    override refr(): void {
        super.refr();
        this.isHere = thisRun();
        const { configId = 0, success = 0 } = (this.opd.data ?? {}) as { configId?: number; success?: number };
        const floor = cm.tongtian[configId];
        const next = cm.tongtian[floor?.nextId ?? 0];
        this.isSuccess = success !== 0;
        // A next floor whose map conditions are not met counts as none: after a win the next
        // button hides and the countdown leads out.
        this.hasNext = next !== undefined && Logic.checkCondition(next.mapConditions);
        this.img_result0.visible = this.img_result2.visible = this.isSuccess;
        this.img_result1.visible = this.img_result3.visible = this.txt_info.visible = !this.isSuccess;
        this.btn_next.visible = !this.isSuccess || this.hasNext;
        this.btn_next.label = Lang.get(this.isSuccess ? '继续挑战' : '重新挑战');
        this.list_item.items = BoxUtil.getItemOrBox((this.isSuccess ? floor?.rewards : floor?.show) ?? '');
        if (!this.isSuccess) DuplicateModel.ins().send3();
        this.showTime();
    }

    private showTime(): void {
        const text = this.isSuccess && this.hasNext ? '{0}秒后进入下一层' : '{0}秒后退出';
        // After a win this enters the next floor or, without one, leaves the map unasked. After a
        // failure it just closes the window.
        this.countDown(
            DateUtil.serverNow() / 1000 + SECONDS,
            left => {
                this.txt_time.text = Lang.get(text, left);
            },
            () => (this.isSuccess && this.hasNext ? this.clickNext() : this.clickExit(false)),
        );
    }

    /** Whoever has failed stands outside already, and tries again from there. */
    private clickNext(): void {
        if (!this.isSuccess || this.isHere()) TongtianroadModel.ins().send2();
        this.closeUI();
    }

    private clickExit(asks: boolean): void {
        // Both are read before the window closes, so the steps after it do not depend on its
        // fields.
        const { isSuccess, isHere } = this;
        this.closeUI();
        if (!isSuccess || !isHere()) return;
        if (asks) askToLeaveRoad(isHere);
        else leaveMap();
    }
}

function askToLeaveRoad(isHere: () => boolean): void {
    // The run may end while the question stands open, so isHere is asked once more before leaving.
    const alert = askToLeave(LEAVING, answer => late.AlertDialog.isAgreed(answer) && isHere() && leaveMap());
    const { endTime } = gd.arpgInst;
    if (endTime) alert?.closeAt(endTime); // by then everybody has been put out
}
