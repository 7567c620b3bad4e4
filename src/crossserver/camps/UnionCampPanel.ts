/*
 * Shows how power is split between two camps and lets a guild's leaders join, leave or travel to
 * one. The page draws from `gd.zhenying`: `refr` paints what is already held and then sends
 * `send3`, and later news of the camp or its power comes back through `update` to the same
 * `updateInfo`. Joining and leaving both check the player's guild position first and end in
 * `send1`, whose first argument is the camp, or 0 to leave. A recent exit puts a priced
 * confirmation in between.
 */
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalNumber, globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ZhenyingModel } from '#net/messages/groups/ZhenyingModel';
import { travelFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { confirm } from '../confirm';

const [COURT, LAKES] = [1, 2];
const VICE_LEADER = 15;
const [REJOINS_AFTER, REJOIN_PRICE] = [43170, 43191];
const [RULES, LEAVING] = [2786, 2788];
const WAY = { [COURT]: 20043, [LAKES]: 20044 };
/** Where what belongs to the chosen camp stands. */
const PLACE = { court: 56, lakes: 481 };
/** Where what explains a mark stands. */
const TIP = { court: 60, lakes: 480 };
const NO_RIGHT = '当前权限不足，只有行会会长和副会长才可以选择阵营';

const two = (value: number): string => String(value).padStart(2, '0');

/** "1:02:05秒"; what is none at the front is left out. */
export function waitingText(ms: number): string {
    // Rounds up, so 500 ms still reads as 01 and not as 00. For 3,725,000 ms: 3725 seconds, 62
    // minutes, 1 hour, hence 1:02:05. Minutes are not yet reduced below 60 here, so whenever there
    // are hours the minutes part is present too, even as 00.
    const seconds = Math.ceil(ms / 1000);
    const minutes = Math.floor(seconds / 60);
    const hours = Math.floor(minutes / 60);
    const parts = [two(seconds % 60)];
    if (minutes) parts.unshift(two(minutes % 60));
    if (hours) parts.unshift(String(hours));
    return parts.join(':') + Lang.get('秒');
}

/** The court's share of all power, in percent. */
export function courtShare(court: number, lakes: number): number {
    // Truncates: 1 against 2 gives 33, and the caller writes the other side as 100 minus that, so
    // both labels add up to 100. With no power at all the bar stands in the middle, which also
    // avoids dividing by zero.
    const all = court + lakes;
    return all ? Math.max(0, Math.min(100, Math.trunc((court / all) * 100))) : 50;
}

/** The balance of the camps; leaders choose one for their guild. */
export class UnionCampPanel extends skinned(UIBase, 'UnionCampPanelSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.join(COURT), this.btn_joinRed);
        this.addAutoEventListener(() => this.join(LAKES), this.btn_joinBlue);
        this.addAutoEventListener(() => travelFrom(this, WAY[gd.zhenying.chooseZhenYing] ?? 0, true), this.btn_go);
        this.addAutoEventListener(leave, this.btn_exit);
        this.addHelp(this.btn_tips, RULES);
        this.addAutoEventListener(() => this.showTip(TIP.court, true), this.btn_full1);
        this.addAutoEventListener(() => this.showTip(TIP.lakes, true), this.btn_full2);
        this.addAutoEventListener(() => this.showTip(TIP.court, false), this.btn_weak1);
        this.addAutoEventListener(() => this.showTip(TIP.lakes, false), this.btn_weak2);
        this.addAutoEventListener(() => this.hideTip(), this.tipBlock);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.zhenying);
        // A tip left open from an earlier showing would otherwise still cover the page.
        this.hideTip();
        this.updateInfo();
        ZhenyingModel.ins().send3();
    }

    override update(id: number): void {
        if (id === Notif.campChanged || id === Notif.campPowerChanged) this.redraw(this.updateInfo);
    }

    private updateInfo(): void {
        const { ZYShiLiInfo: power, chooseZhenYing: camp } = gd.zhenying;
        // Before the power figures have come, all three count as 0, which gives an even bar and no
        // marks.
        const { jingYun: court = 0, shenFeng: lakes = 0, buffer = 0 } = power ?? {};
        const share = courtShare(court, lakes);
        this.label_redProgress.text = `${share}%`;
        this.label_blueProgress.text = `${100 - share}%`;
        Object.assign(this.bar_power, { maximum: 100, value: share });
        const hasCamp = power !== null && camp !== 0;
        this.grp1.visible = !hasCamp;
        this.grp2.visible = hasCamp;
        this.grp2.x = camp === COURT ? PLACE.court : PLACE.lakes;
        // A camp is full when it has more than twice the other's power: 201 against 100 is full,
        // 200 against 100 is not. At 0 against 0 neither is, so both can be joined.
        const [isCourtFull, isLakesFull] = [court > 2 * lakes, lakes > 2 * court];
        Object.assign(this.btn_joinRed, {
            label: Lang.get(isCourtFull ? '已饱和' : '入朝为官'),
            enabled: !isCourtFull,
        });
        Object.assign(this.btn_joinBlue, {
            label: Lang.get(isLakesFull ? '已饱和' : '游历江湖'),
            enabled: !isLakesFull,
        });
        this.btn_full1.visible = isCourtFull;
        this.btn_full2.visible = isLakesFull;
        // The weaker camp gets its mark, and only while a buff is set; at equal power neither
        // shows one.
        this.btn_weak1.visible = lakes > court && buffer !== 0;
        this.btn_weak2.visible = court > lakes && buffer !== 0;
    }

    /**
     * The block is shown along with the tip, and a tap on it closes both. The buff's text is
     * looked up at the moment of the tap, and an unknown buff gives an empty text.
     */
    private showTip(x: number, isFull: boolean): void {
        this.tipBlock.visible = this.grp_tips.visible = true;
        this.grp_tips.x = x;
        this.txt_tip.text = isFull
            ? `${Lang.get('饱和')}\n${Lang.get('当前阵营处于饱和阶段，行会无法加入')}`
            : (cm.buff[gd.zhenying.ZYShiLiInfo?.buffer ?? 0]?.txt ?? '');
    }

    private hideTip(): void {
        this.tipBlock.visible = this.grp_tips.visible = false;
    }

    /** Who has left a camp a short time ago waits, or pays. */
    private join(camp: number): void {
        if (!gd.zhenying.ZYShiLiInfo || !mayChoose()) return void ncm.err(Lang.get(NO_RIGHT));
        const { lastExit } = gd.zhenying;
        // Milliseconds still to wait. If the exit was at 1,000,000, the wait is 600,000 and it is
        // now 1,300,000, then 300,000 are left, written as 05:00. A `lastExit` of 0 means there is
        // no wait, whatever the sum gives.
        const left = lastExit + globalNumber(REJOINS_AFTER) - DateUtil.serverNow();
        if (!lastExit || left <= 0) return ZhenyingModel.ins().send1(camp, 0);
        // The price is one item id followed by its count. The 1 sent after confirming, in place of
        // 0, tells this paid way from the free one.
        const [item = 0, count = 0] = readNumbers(globalText(REJOIN_PRICE));
        const price = `<font color='#28EF01'>${count}${cm.item[item]?.[ITEM.plainName] ?? ''}</font>`;
        confirm(
            `${Lang.get('距离上次退出阵营CD还有')}${waitingText(left)}${Lang.get('，消耗')}${price}${Lang.get('可立即加入阵营!')}`,
            () => ZhenyingModel.ins().send1(camp, 1),
        );
    }
}

/**
 * Positions rise with rank, so the comparison lets in the vice leader and whoever stands above.
 */
const mayChoose = (): boolean => gd.union.getUnionPosition() >= VICE_LEADER;

function leave(): void {
    if (mayChoose()) confirm(Lang.getId(LEAVING), () => ZhenyingModel.ins().send1(0, 0));
    else ncm.err(Lang.get(NO_RIGHT));
}
