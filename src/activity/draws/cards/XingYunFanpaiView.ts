/*
 * Joins the activity's prize table with the flips known so far, and feeds the same array to two
 * lists: the cards and the preview of prizes. When a card is flipped, the page rebuilds the array
 * while the card concerned animates by itself and ignores the new data until it has turned. The
 * wheel state, which is held apart from the flips, supplies the labels for chances and recharges.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { XingYunFanPaiItem1 } from './XingYunFanPaiItem1';

/**
 * Recharge amounts are divided by this for display: 3800 is shown as 38.
 */
const CENTS = 100;

/** A card, and the prize of the same place in the preview. */
export interface FlipCard {
    /**
     * Together with the card's place in the list, this is what a tap sends.
     */
    actId: number;
    /** The card was turned over, and shows this prize. */
    fanPaiData: In<4175>['FanPaiInfoBean'];
    /** Some card has brought the prize. */
    rewardIsChose: boolean;
    /**
     * The prize of this row in the table. It is not what the card hides: that comes from the
     * flip's rewardIndex.
     */
    itemData: GridData | null;
}

class XingYunFanPaiPreviewItem extends skinned(ItemRendererBase<FlipCard>, 'XingYunFanPanSkin.preview_list') {
    /**
     * Takes the prize from its own row, so the preview keeps its order whatever the cards bring.
     */
    protected override toInitDataBase(): void {
        this.item.data = this.data?.itemData ?? null;
        this.img_selected.visible = this.data?.rewardIsChose === true;
    }
}

/** Cards to be turned over, one for each chance that was earned. */
export class XingYunFanpaiView extends skinned(ActivityPage, 'XingYunFanPanSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = XingYunFanPaiItem1;
        this.preview_list.itemRenderer = XingYunFanPaiPreviewItem;
        this.addAutoEventListener(() => Logic.openPay(), this.btn_buy);
    }

    override refr(): void {
        super.refr();
        this.showTimeLeft(this.text_time, { prefix: '活动剩余时间：', ended: '活动已结束' });
        this.updateInfo();
    }

    /**
     * Both notifications lead to the full rebuild, since a flip changes the cards, the preview
     * marks and the chances left.
     */
    override update(id: number): void {
        if (id === Notif.wheelStateChanged || id === Notif.cardFlipped) this.redraw(this.updateInfo);
    }

    private updateInfo(): void {
        const { id } = this.actMsg;
        const flips = gd.activity.fanpaiInfo[id] ?? [];
        // A flip is matched twice: by index for the card that was turned, by rewardIndex for the
        // prize it brought. With index 1 and rewardIndex 4, card 1 shows its face and preview
        // entry 4 is marked. Cards send and compare their list position, so a row's index has to
        // equal its place here.
        const cards = Object.values(cm.fuliwheel[id] ?? {}).map(
            ({ index, item }): FlipCard => ({
                actId: id,
                fanPaiData: flips.find(flip => flip?.index === index) ?? null,
                rewardIsChose: flips.some(flip => flip?.rewardIndex === index),
                itemData: BoxUtil.getOne(item),
            }),
        );
        this.list_item.items = cards;
        this.preview_list.items = cards;
        this.updataLabel();
    }

    /**
     * Until the wheel state is known the labels stay as they are. An extraRechargeCount of 0 means
     * that no further chance can be bought: the button disappears and the closing text replaces
     * the amount.
     */
    private updataLabel(): void {
        const wheel = gd.activity.fuliWheelInfo[this.actMsg.id];
        if (!wheel) return;
        const { canDrawCount, extraRechargeCount } = wheel;
        const count = Html.str(canDrawCount, canDrawCount > 0 ? Html.New161 : Html.New165);
        this.text_count.runs = Html.toEle(`${Lang.get('当前拥有翻牌机会：')}${count}${Lang.get('次')}`);
        this.btn_buy.visible = extraRechargeCount !== 0;
        const missing = Html.str(extraRechargeCount / CENTS, Html.New161);
        this.text_des.runs = Html.toEle(
            extraRechargeCount
                ? `${Lang.get('再充')}${missing}${Lang.get('元\n即可获得一次翻牌机会')}`
                : Html.str(Lang.get('您已经获得全部机会\n感谢您的参与'), Logic.getCol(TextStyle.good)),
        );
    }
}
