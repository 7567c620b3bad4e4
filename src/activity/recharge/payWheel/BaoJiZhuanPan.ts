/*
 * Runs an activity page on which buying a pack earns a turn of a wheel with ten sectors. Opening
 * the page asks the server for the player's record, which is then read from
 * `gd.activity.baojiDic`. `update` compares that record with the last one shown, redraws the
 * milestones and, if the record names a sector, spins the dial. Purchases left and news of winners
 * wait until the dial has stopped, so that the page doesn't give the result away early.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { escapeText } from '#core/text/richText';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { DialSpin } from '../../draws/DialSpin';

/**
 * Given to `Lang.get` in place of a text, with a winner's name and the `returncost` won as its
 * arguments.
 */
const NEWS_OF_OTHERS = 2890;
/** From here on nobody counts how often it may be bought. */
const ENDLESS = 9999;
const SECTORS = { sectors: 10, middle: 22.5, glowAt: 45 } as const;

/** A sector of the wheel. */
class BaoJiZhuanpanCell extends skinned(ItemRendererBase<Row<'fuliwheel'>>, 'BaoJiZhuanpanCellSkin') {
    protected override toInitDataBase(): void {
        // A row with a `returncost` of 50 asks for the image `crit_word_digital_50`, so a new
        // value in the table needs a picture of that name.
        if (this.data) this.img_b.source = `crit_word_digital_${this.data.returncost}`;
    }
}

interface Milestone {
    row: Row<'baojilianchongCfg'>;
    isReached: boolean;
    isTaken: boolean;
}

/** What so many purchases bring on top. */
class dayRewardCell extends skinned(ItemRendererBase<Milestone>, 'dayRewardCellSkin') {
    protected override toInitUIInfo(): void {
        // The row is looked up at the tap, so a cell that has since been given another milestone
        // claims the current one.
        this.red_gp.onTap(() => this.data && ActivityModel.ins().send279(this.data.row.actid, this.data.row.id));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { row, isReached, isTaken } = this.data;
        this.list.items = BoxUtil.getEach(row.reward);
        this.txt_day.text = Lang.get('累计{0}次', row.day);
        this.img_ylq.visible = isTaken;
        // Reached and taken exclude each other here: below the count neither mark shows, then the
        // claim, then `img_ylq` alone.
        this.red_gp.visible = isReached && !isTaken;
    }
}

/** Whoever buys the pack turns a wheel that says how much of the price comes back. */
export class BaoJiZhuanPan extends skinned(ActivityPage, 'BaoJiZhuanPanSkin') {
    private dial: DialSpin | null = null;
    /** The last record that was shown; news of other wheels bring no new one. */
    private shown: In<4280> | undefined;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = BaoJiZhuanpanCell;
        this._list.itemRenderer = dayRewardCell;
        const [pointer, glow, buttons] = [this.rotationGro, this.rotationGro0, [this.gro_go]];
        this.dial = new DialSpin(this, { pointer, glow, buttons, ...SECTORS });
        this.addAutoEventListener(() => ActivityModel.ins().send278(this.actMsg.id), this.gro_go);
        this.addAutoEventListener(() => Logic.toPay(this.product), this.btn_recharge);
    }

    override refr(): void {
        super.refr();
        const { id } = this.actMsg;
        // Noted before the request goes out. A notice that brings the same object again is then
        // ignored, and its old `currentIndex` can't start a turn.
        this.shown = this.record;
        ActivityModel.ins().send277(id); // answered by `payWheelChanged`
        this.rotationGro0.visible = false;
        this.btn_recharge.label = Lang.get('{0}元购买', cm.recharge[this.product]?.rmb ?? 0);
        this.list_item.items = Object.values(cm.fuliwheel[id] ?? {});
        this.reward_list.items = BoxUtil.getItemOrBox(Object.values(cm.purchase[id] ?? {})[0]?.reward ?? '');
        this.showTimeLeft(this.txt_time);
        this.showCount();
        this.showMilestones();
    }

    override update(id: number): void {
        const { record } = this;
        // Compared by identity, so a record has to be replaced in `baojiDic` to count as new; one
        // changed in place would go unnoticed.
        if (id !== Notif.payWheelChanged || !record || record === this.shown) return;
        this.shown = record;
        const { currentIndex } = record;
        this.showMilestones();
        if (currentIndex <= 0) {
            if (this.gro_go.touchEnabled) this.showCount(); // while the wheel turns, nobody knows yet who has won
            return;
        }
        // Stays off for the whole turn; `showCount` decides again once `stopped` runs.
        this.btn_recharge.enabled = false;
        // The server counts sectors from 1 and the dial from 0: a `currentIndex` of 1 stops at
        // sector 0, and 10 at sector 9.
        this.dial?.spin(currentIndex - 1, () => this.stopped());
    }

    private get record(): In<4280> | undefined {
        return gd.activity.baojiDic[this.actMsg.id];
    }

    /**
     * First number of `param`; the second, read in `showCount`, is how often the pack may be
     * bought.
     */
    private get product(): number {
        return readNumbers(String(this.actMsg.param))[0] ?? 0;
    }

    /** What was won is only told now. */
    private stopped(): void {
        gd.bag.showErrArrs2();
        if (gd.activity.baojiAnnounce) ncm.showAnnouce(gd.activity.baojiAnnounce);
        // Emptied once shown, or the next stop would announce the same win again.
        gd.activity.baojiAnnounce = '';
        this.showCount();
    }

    /** How often the pack may still be bought, and who has won. */
    private showCount(): void {
        const most = readNumbers(String(this.actMsg.param))[1] ?? 0;
        // With a limit of 10 and 3 purchases this gives 7; 12 purchases give 0 rather than -2.
        const left = Math.max(0, most - (this.record?.rechargeCount ?? 0));
        const count = Html.str(`${left}/${most}`, left > 0 ? Html.New172 : Html.New118);
        this.btn_recharge.enabled = !this.record || left > 0;
        this.txt_num.visible = this.record !== undefined && most < ENDLESS;
        this.txt_num.runs = Html.toEle(Lang.get('剩余可购买次数：') + count);
        const sectors = Object.values(cm.fuliwheel[this.actMsg.id] ?? {});
        // Skips empty entries and builds a new array, so the sorting below leaves the record's own
        // list in its order.
        const wins = (this.record?.allBeans ?? []).flatMap(win => win ?? []);
        const lines = wins
            .sort((a, b) => b.time.toNumber() - a.time.toNumber())
            .map(({ name, cfgId }) => {
                const worth = sectors.find(({ index }) => index === cfgId)?.returncost ?? 0;
                // The line is parsed as markup afterwards, so a player's name has to be escaped
                // first.
                return Lang.get(NEWS_OF_OTHERS, escapeText(name), worth);
            });
        this.txt_desc.runs = Html.toEle(lines.join('<br>'));
    }

    private showMilestones(): void {
        const { rechargeCount = 0, rewardList = [] } = this.record ?? {};
        this.txt_buyNum.text = rechargeCount;
        // Copied because `sort` works in place and would reorder the shared table. After 5
        // purchases, a row with `day` 3 is reached and one with `day` 10 is not.
        this._list.items = [...(cm.baojilianchongCfg[this.actMsg.id] ?? [])]
            .sort((a, b) => a.id - b.id)
            .map(
                (row): Milestone => ({
                    row,
                    isReached: row.day <= rechargeCount,
                    isTaken: rewardList.includes(row.id),
                }),
            );
    }
}
