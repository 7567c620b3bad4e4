/*
 * Shows one continent's guardians and the button for its title. On refr it requests fresh data,
 * binds to the two data sources and draws at once from what is already held; later notifications
 * redraw the part they touch. The continent comes from the arguments the window was opened with,
 * and the chart, the texts and the claim request all use it.
 */
import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { LinggentianmingModel } from '#net/messages/groups/LinggentianmingModel';
import { followTextLink } from '#ui/tips/followTextLink';
import { UIBase } from '#ui/UIBase';
import { showChart } from './chart';
import { LgLifeCell } from './LgLifeCell';

/**
 * These must match the numbers that canChenghaoByType returns; 0 stands for an incomplete
 * continent.
 */
const [READY, CLAIMED] = [1, 2];
const GUARDIAN_NEWS: readonly number[] = [Notif.destiniesArrived, Notif.destinyActivated, Notif.bagChanged];

/** The guardians of one continent, and the title for having them all. */
export class LinggenLifeUpView extends skinned(UIBase, 'LingGenLifeUpSkin') {
    private area = 1;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = LgLifeCell;
        // The area is read at the tap, so the request names the continent that refr set last.
        this.addAutoEventListener(() => LinggentianmingModel.ins().send3(this.area), this.btn_up);
        this.hold(this.txt_info.onLink(link => followTextLink(link, this.txt_info.toStage(0, 0))));
    }

    override refr(): void {
        super.refr();
        LinggentianmingModel.ins().send1();
        this.bindSubject(gd.linggentianmingData, gd.bag);
        // A missing, zero or non-numeric argument falls back to continent 1.
        this.area = Number(this.opd.args[1]) || 1;
        this.showGuardians();
    }

    override update(id: number): void {
        if (GUARDIAN_NEWS.includes(id)) this.redraw(this.showGuardians);
        else if (id === Notif.destinyContinentClaimed) this.redraw(this.showTitle);
    }

    private showGuardians(): void {
        this.txt_land.text = Lang.get('第{0}大陆称号', this.area);
        showChart(this, this.area, 194, 4);
        this.txt_info.runs = Html.toEle(cm.linggentianmingGoal[this.area]?.tips);
        this.showTitle();
    }

    private showTitle(): void {
        const state = gd.linggentianmingData.canChenghaoByType(this.area);
        this.img_red.visible = state === READY;
        // State 0 is grey with the label for activating, 1 is in colour with the red dot, and 2 is
        // grey with the label for already activated.
        this.btn_up.filters = state === READY ? null : [FilterUtil.FILTER_GRAY];
        this.btn_up.label = Lang.get(state < CLAIMED ? '激活称号' : '已激活');
    }
}
