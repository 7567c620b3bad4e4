import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ActivityPage } from '../../ActivityPage';
import { ActivityRenHuangJiSiCommit } from './ActivityRenHuangJiSiCommit';
import { ActivityRenHuangJiSiRender } from './ActivityRenHuangJiSiRender';
import { offerings } from './offerings';

const RULES = 2758;
const STATES = ['未召唤', '已召唤', '已击杀'];

/** Players hand things in until the emperor's boss comes. */
export class ActivityRenHuangJiSi extends skinned(ActivityPage, 'ActivityRenHuangJiSiSkin') {
    protected readonly cell: RendererClass = ActivityRenHuangJiSiRender;
    private dialog: ActivityRenHuangJiSiCommit | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = this.cell;
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        ActivityModel.ins().send236(this.actMsg.id); // answered by both notifications below
        this.bindSubject(gd.bag);
        this.showTimeLeft(this.txt_time, { prefix: '剩余时间：' });
        this.updateInfo();
        this.updateBossState();
    }

    override update(id: number): void {
        if (id === Notif.sacrificeCountsChanged || id === Notif.bagChanged) this.redraw(this.updateInfo);
        else if (id === Notif.emperorBossStateChanged) this.redraw(this.updateBossState);
    }

    override hide(): void {
        this.closeDialog();
        super.hide();
    }

    updateInfo(): void {
        const all = offerings(this.onCommitClick);
        const sum = (count: (one: (typeof all)[number]) => number): number =>
            all.reduce((total, one) => total + count(one) * one.cfg.degree, 0);
        const [made, total] = [sum(one => one.made), sum(one => one.cfg.count)];
        this.txt_total.text = `${made}/${total}`;
        this.bar_total.maximum = total;
        this.bar_total.value = Math.min(made, total);
        this.list_item.items = all;
    }

    private updateBossState(): void {
        this.txt_state.text = Lang.get(STATES[gd.activity.renHuangBossState] ?? '');
    }

    private readonly onCommitClick = (cfg: Row<'landopen4'>): void => {
        this.closeDialog();
        const { id } = this.actMsg;
        const callback = (count: number): void => {
            this.closeDialog();
            if (count > 0) ActivityModel.ins().send215(id, cfg.phase, cfg.order, count);
        };
        this.dialog = this.addChild(new ActivityRenHuangJiSiCommit());
        Object.assign(this.dialog, { horizontalCenter: 0, verticalCenter: 0 });
        this.dialog.show(new UIData({ cfg, callback }));
    };

    private closeDialog(): void {
        this.dialog?.hide();
        this.dialog?.preDis();
        this.dialog = null;
    }
}
