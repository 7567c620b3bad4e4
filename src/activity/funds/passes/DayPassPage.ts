import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';

interface Parts {
    /** The days. */
    list: List;
    btn_buy: Button;
    /** What the two tiers cost and bring; it opens over the days. */
    gp_buy: Group;
    closeBtn: Button;
    txt_l: Label;
    txt_r: Label;
    btn_zero: Button;
    btn_h: Button;
    /** Say that a tier was bought. */
    img_l: Label;
    img_r: Label;
}

const SECOND_TIER = 2862;

/** A pass with three rewards a day: a free one, and one for each tier that was bought. */
export abstract class DayPassPage extends needs<Parts>()(ActivityPage) {
    protected abstract readonly cell: RendererClass;

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = this.cell;
        this.addAutoEventListener(() => this.openShop(true), this.btn_buy);
        this.addAutoEventListener(() => this.openShop(false), this.closeBtn);
        this.addAutoEventListener(this.buyFirst, this.btn_zero);
        this.addAutoEventListener(() => this.pay(this.second), this.btn_h);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.openShop(false);
        this.showAll();
    }

    override update(id: number): void {
        if (id === Notif.passStateChanged || id === Notif.bagChanged) this.redraw(this.showAll);
    }

    protected abstract days(): Row<'zhanling'>[][];
    /** The activity whose product is the second tier. */
    protected abstract readonly second: Row<'activitys'> | undefined;
    protected abstract hasTier(tier: number): boolean;
    /** Says what the first tier costs, and whether the player should look at it. */
    protected abstract showFirst(): boolean;
    protected abstract buyFirst(): void;

    protected productOf(row: Row<'activitys'> | undefined): Row<'recharge'> | undefined {
        return cm.recharge[Number(row?.param)];
    }

    protected pay(row: Row<'activitys'> | undefined): void {
        const product = this.productOf(row);
        if (product) Logic.toPay(product.id);
    }

    private openShop(isOpen: boolean): void {
        this.gp_buy.visible = isOpen;
    }

    private showAll(): void {
        if (!this.actMsg.param) return;
        this.list.items = this.days();
        const isCalling = this.showFirst();
        this.updateHint(this.btn_buy, isCalling);
        this.updateHint(this.btn_zero, isCalling);
        const price = this.productOf(this.second)?.rmb ?? 0;
        this.txt_r.text = Lang.get(SECOND_TIER, '', price);
        this.btn_h.label = `￥${price}`;
        this.img_l.visible = this.hasTier(1);
        this.img_r.visible = this.hasTier(2);
        this.btn_zero.visible = !this.img_l.visible;
        this.btn_h.visible = !this.img_r.visible;
    }
}
