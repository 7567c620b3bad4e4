import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { RechargeModel } from '#net/messages/groups/RechargeModel';
import { ActivityPage } from '../ActivityPage';
import { family } from '../model/ActivityGoals';
import { ActivityTianShiTouZiBtnRender, type PageTab } from './ActivityTianShiTouZiBtnRender';
import { FUND_NEWS, type FundDay, fundDays } from './fundDays';

interface Parts {
    list_btn: List;
}

/** Funds on tabs of one page: the activity's own, and those of its `showGroup`. */
export abstract class FundPage extends needs<Parts>()(ActivityPage) {
    /** The tabs. */
    actMsgArr: Row<'activitys'>[] = [];
    tabIndex = 0;
    /** The funds are not sold any more. */
    passTime = false;

    override myCreated(): void {
        super.myCreated();
        this.list_btn.itemRenderer = ActivityTianShiTouZiBtnRender;
    }

    override refr(): void {
        super.refr();
        const { id, param } = this.actMsg;
        if (!param) return;
        this.bindSubject(gd.store, gd.recharge);
        this.actMsgArr = family(id)
            .filter(fund => gd.activity.checkTouziShow(fund))
            .flatMap(fund => cm.activitys[fund] ?? []);
        this.showTime();
        this.actMsg = this.actMsgArr[0] ?? this.actMsg;
        this.opened();
        RechargeModel.ins().send1();
        this.updateInfo();
    }

    override update(id: number): void {
        if (FUND_NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        this.list_btn.items = this.actMsgArr.map(
            ({ id, description: text }, at): PageTab => ({
                isActive: at === this.tabIndex,
                text,
                hint: gd.activity.checkTouZiHint(id),
                callback: () => this.choose(at),
            }),
        );
        const days = fundDays(this.actMsg, this.passTime);
        if (days) this.showDays(days);
    }

    /** Counts down; it stands on the activity's own row. */
    protected abstract showTime(): void;
    protected abstract showDays(days: FundDay[]): void;
    /** The list that shows them. */
    protected abstract get days(): List;
    /** The first tab has been chosen. */
    protected opened(): void {}

    /** What they are sold until is over. */
    protected readonly ended = (): void => {
        this.passTime = true;
        this.redraw(this.updateInfo);
    };

    private choose(tab: number): void {
        this.tabIndex = tab;
        this.actMsg = this.actMsgArr[tab] ?? this.actMsg;
        this.updateInfo();
    }
}
