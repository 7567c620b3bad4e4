import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { moneyTipOn } from '#ui/tips/itemTips';
import { ActivityPage } from '../../ActivityPage';

const TIME = 50;

/** One pack that can be bought in any number. */
export class ActivityJinTiaoLiBao extends skinned(ActivityPage, 'ActivityJinTiaoLiBaoSkin') {
    /** `null`: it is not for this player. */
    cfg: Row<'store'> | null = null;
    /** How many are chosen. */
    num = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.showBuyPanel(), this.btn_buy);
        this.addAutoEventListener(() => this.updateBuyPanel(this.num + 1), this.jiaBtn);
        this.addAutoEventListener(() => this.updateBuyPanel(this.num - 1), this.jianBtn);
        this.addAutoEventListener(() => this.closeBuyPanel(), this.btn_buyPanelClose, this.rect_block);
        this.addAutoEventListener(this.buy, this.btn_buyPanelBuy);
        // an empty field is left alone until the player has finished
        this.hold(this.textBuyNum.onChange(text => text && this.updateBuyPanel(Math.floor(Number(text)))));
        this.hold(this.textBuyNum.onFocus(() => this.updateBuyPanel(this.num)));
        for (const icon of [this.costImg, this.costImg1]) moneyTipOn(icon, () => this.cfg?.moneyType ?? 0);
    }

    override refr(): void {
        super.refr();
        this.closeBuyPanel();
        this.updateInfo();
        this.showTimeLeft(this.txt_time, { style: TIME });
    }

    updateInfo(): void {
        const row = cm.store[readNumbers(String(this.actMsg.param))[0] ?? 0];
        this.cfg = row && Logic.checkCondition(row.showCondition, true) ? row : null;
        const money = cm.item[this.cfg?.moneyType ?? 0]?.[ITEM.name] ?? '';
        this.btn_buy.label = this.cfg ? `${gd.store.getNextPrice(this.cfg)}${money}` : '';
        this.btn_buy.visible = this.cfg !== null;
        this.list.items = BoxUtil.getItemOrBox(this.cfg?.itemId ?? '');
    }

    private showBuyPanel(): void {
        this.rect_block.visible = this.grp_buyPanel.visible = true;
        this.updateBuyPanel(1);
    }

    private closeBuyPanel(): void {
        this.rect_block.visible = this.grp_buyPanel.visible = false;
    }

    private updateBuyPanel(count: number): void {
        if (!this.cfg) return;
        this.num = Math.max(1, count || 1);
        const { moneyType } = this.cfg;
        const price = gd.store.getNextPrice(this.cfg);
        const total = price * this.num;
        this.textBuyNum.text = this.num;
        this.label_price.text = price;
        this.label_total.text = total;
        this.label_total.style = total > gd.bag.getCount(moneyType, true) ? TextStyle.bad : TextStyle.plain;
        this.costImg.source = this.costImg1.source = CommonUtils.getMoneyIcon(moneyType);
    }

    private buy(): void {
        if (this.cfg) gd.store.commonBuy(this.cfg, this.num);
        this.closeBuyPanel();
    }
}
