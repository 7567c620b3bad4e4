import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { getConditionShow } from '#core/conditions/texts';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { XuanshangModel } from '#net/messages/groups/XuanshangModel';
import { leaveWindow } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { goAfter, preyOf } from './bounties';
import { type BountyTab, XuanShangTabRender } from './XuanShangTabRender';

/** The first bounty is claimed by itself, after so many seconds. */
const [FIRST, PATIENCE] = [1, 5];
/** The main task that tells of bounties, once it is accepted. */
const INTRODUCTION = { task: 25, state: 2 };

/** Bounties: whom to kill, what for, and the reward. */
export class XuanShang extends skinned(UIBase, 'XuanShangSkin') {
    /** The bounty that is shown. */
    curType = 0;
    private stopCounting: (() => void) | null = null;

    override myCreated(): void {
        super.myCreated();
        this.hold(this.tab_list.onItemTap(tab => this.choose(tab as BountyTab)));
        this.addAutoEventListener(this.act, this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.stopCounting = null;
        this.bindSubject(gd.xuanShang, gd.player);
        const task = gd.task.ingTaskid;
        if (task?.id === INTRODUCTION.task && task.state === INTRODUCTION.state)
            gd.task.sendNotif(Notif.taskGuide, task);
        this.begin();
    }

    override update(id: number): void {
        if (id === Notif.bountyArrived) this.redraw(this.goOn);
        else if (id === Notif.levelChanged) this.redraw(this.listTabs);
    }

    /** Lists the bounties, and chooses the first one. */
    private begin(): void {
        this.curType = gd.xuanShang.minType ?? FIRST;
        this.listTabs();
        this.later(0, () => this.tab_list.reveal(this.tab_list.selectedIndex));
    }

    /** Every kill is told: the bounty that the player looks at stays until it is paid. */
    private goOn(): void {
        if (gd.xuanShang.allTypeData[this.curType]?.hasDraw) this.begin();
        else this.listTabs();
    }

    /** Bounties that are open to the player and not paid. */
    private listTabs(): void {
        const { allTypeData, hintData } = gd.xuanShang;
        const rows = Object.values(cm.xuanShang).filter(
            ({ type, condition2 }) => Logic.checkCondition(condition2) && !allTypeData[type]?.hasDraw,
        );
        const tabs = rows.map(
            ({ type, typeName, showtype }): BountyTab => ({
                value: type,
                showDesc: typeName,
                hintFlag: hintData[type] ?? false,
                showtype,
            }),
        );
        this.tab_list.itemRenderer = XuanShangTabRender;
        this.tab_list.items = tabs;
        const at = tabs.findIndex(({ value }) => value === this.curType);
        this.tab_list.selectedIndex = Math.max(0, at);
        this.showBounty();
    }

    private choose({ value }: BountyTab): void {
        this.curType = value;
        this.showBounty();
    }

    private showBounty(): void {
        const row = cm.xuanShang[this.curType];
        const { finishXuanShang } = gd.xuanShang;
        const isShown = !finishXuanShang && row !== undefined && Logic.checkCondition(row.condition2);
        this.grp_info.visible = isShown;
        this.grp_none.visible = !isShown;
        const next = row && !finishXuanShang ? `\n${getConditionShow(row.condition2)}` : '';
        this.txt_none.text = Lang.get(finishXuanShang ? '全部完成' : '前往新大陆，可解锁更多BOSS') + next;
        if (isShown) this.showDetails(row);
        else this.stopClaiming();
    }

    private showDetails(row: Row<'xuanShang'>): void {
        this.boss_list.items = preyOf(row);
        this.reward_list.items = BoxUtil.getItemOrBox(row.reward);
        const record = gd.xuanShang.allTypeData[row.type];
        const isPaid = record?.hasDraw === true;
        const isDue = this.isDone && !isPaid;
        this.btn_get.label = Lang.get(isPaid ? '已领取' : isDue ? '领取奖励' : '前往击杀');
        this.btn_get.enabled = !isPaid;
        this.updateHint(this.btn_get, isDue);
        if (isDue && row.type === FIRST) this.claimSoon();
        else this.stopClaiming();
    }

    private get isDone(): boolean {
        const kills = gd.xuanShang.allTypeData[this.curType]?.killInfoList;
        return kills !== undefined && !kills.includes(0);
    }

    private stopClaiming(): void {
        this.stopCounting?.();
        this.stopCounting = null;
        this.txt_time.text = '';
    }

    private claimSoon(): void {
        if (this.stopCounting) return; // it counts already
        let left = PATIENCE;
        const show = (): void => {
            this.txt_time.text = Lang.get('立即领取({0})', left);
        };
        show();
        const stop = this.every(1000, () => {
            show();
            if (left <= 0) {
                stop();
                this.stopCounting = null;
                this.act();
            }
            left--;
        });
        this.stopCounting = stop;
    }

    /** Claims the reward, or leads to the first monster that is still wanted. */
    private act(): void {
        if (this.isDone) {
            XuanshangModel.ins().send2(this.curType);
            return;
        }
        const row = cm.xuanShang[this.curType];
        const kills = gd.xuanShang.allTypeData[this.curType]?.killInfoList ?? [];
        const wanted = row && preyOf(row).find(({ index }) => kills[index] !== 1);
        if (!wanted) return;
        leaveWindow(this);
        goAfter(wanted.mid);
    }
}
