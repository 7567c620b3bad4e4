import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { moneyTipOn } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { closing } from './closing';

/** What opens chests, in the store. */
const KEYS = 3_100_002;
const [LACKING, ENOUGH, FREE] = [49, 46, 50];
const GAP = 5;

/** Follows the chests of a treasure book: how many are open, what the next one costs, and the time. */
export class H5CbtDugBookCtrl extends skinned(UIBase, 'H5cbtDugBookSkin') {
    costId = 0;
    /** How much the player lacks for the next chest. */
    chaNum = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(
            () => uim.show(UIType.StoreBuyItemAlert, new UIData({ storeId: KEYS, initNum: 1 })),
            this.buyBtn,
        );
        this.addAutoEventListener(() => uim.showOrHide(UIType.H5CbtRewardDialog), this.btn_jl);
        moneyTipOn(this.img_cost, () => this.costId);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.cangbaotu, gd.bag);
        this.showCost();
        this.showTime();
    }

    override update(id: number): void {
        if (id === Notif.treasureBookChanged || id === Notif.bagChanged) this.redraw(this.showCost);
    }

    override closed(): void {
        super.closed();
        if (uim.getUI(UIType.H5CbtRewardDialog)) uim.hide(UIType.H5CbtRewardDialog);
    }

    private showCost(): void {
        const { bookItemid, bookDugIndexs } = gd.cangbaotu;
        if (!bookItemid) return;
        this.txt_ykq.text = Lang.get('当前已开启宝箱：{0}', bookDugIndexs.length);
        const row = cm.baotucost[bookItemid]?.[bookDugIndexs.length + 1];
        const [cost] = readCost(row?.cost ?? '');
        if (cost) {
            const held = gd.bag.getCount(cost.id, true);
            this.costId = cost.id;
            this.chaNum = Math.max(0, cost.count - held);
            this.img_cost.source = CommonUtils.getMoneyIcon(cost.id);
            this.txt_cost.text = ` ${held}/${cost.count}`;
            this.txt_cost.color = getCol(this.chaNum ? LACKING : ENOUGH);
        } else if (row) {
            this.txt_cost.text = Lang.get('无');
            this.txt_cost.color = getCol(FREE);
        }
        if (row) this.img_cost.visible = cost !== undefined;
        this.buyBtn.x = this.txt_cost.x + this.txt_cost.width + GAP;
    }

    private showTime(): void {
        this.countDown(closing(), left => {
            const text = DateUtil.getTimeStrHMS(left);
            this.txt_time.runs = [{ text: Lang.get('副本倒计时：') }, { text, color: Html.New161 }];
        });
    }
}
