import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalNumber, globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { readCost, readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { IcetreasureModel } from '#net/messages/groups/IcetreasureModel';
import { Long } from '#net/messages/Long';
import { UseConsumptionOb } from '../costs/UseConsumptionOb';
import { PopUpBase } from '../PopUpBase';

const TICKET = 43049;
const MOST_A_DAY = 43052;
const TICKETS_EACH = 43054;
const COUNT_COLOUR = TextStyle.good;

/** Sells flights through the secret realm; its data is how many purchases are wanted. Each one of a day has its own price. */
export class ZWayGetDialog2 extends skinned(PopUpBase, 'ZWayGetDialogSkin2') {
    /** How many of the wanted purchases are left today. */
    buyNum = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.onClickHandler, this.btn_buy);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.iceTreasure, gd.bag);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.iceTreasureStateChanged || id === Notif.iceTreasureStockChanged)
            this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const info = gd.iceTreasure.changanmijingInfo;
        if (!info) return;
        const wanted = Number(this.opd.data) || 1;
        const prices = Array.from({ length: wanted }, (_, at) => cm.cxh[info.buyCount + at + 1]).flatMap(
            row => readCost(row?.cost ?? '')[0] ?? [],
        );
        this.buyNum = prices.length;
        const total = prices.reduce((sum, { count }) => sum + count, 0);
        const cost = total > 0 ? new UseConsumptionOb(`${prices[0]?.id}#${total}`, '', null, false, true) : null;
        this.addUseConsumption(cost, 50, 130);
        this.btn_buy.visible = total > 0;
        this.txt_tips.visible = total <= 0;
        const [ticket = 0] = readNumbers(globalText(TICKET));
        const cell = GridFactory.createItemGridVo(ticket, Long.Zero, globalNumber(TICKETS_EACH) * this.buyNum);
        this.item.data = cell;
        this.txt_name.text = cell.config?.[ITEM.name] ?? '';
        const most = globalNumber(MOST_A_DAY);
        const left = Html.str(`(${most - info.buyCount}/${most})`, Logic.getCol(COUNT_COLOUR));
        this.txt_count.runs = Html.toEle(`${Lang.get('今日购买  ')}${left}`);
    }

    private onClickHandler(): void {
        IcetreasureModel.ins().send7(this.buyNum);
    }
}
