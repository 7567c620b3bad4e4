/*
 * Shows what a power grants at its present level and at the next, with the price of raising it,
 * and sends the request when the button is tapped. The type and its row are looked up on each use
 * and not stored, so the display, the money tip and the upgrade agree on the level. A row without
 * a price is treated as the highest level. Sending changes nothing on show; the window redraws
 * once the power or the bag changes.
 */
import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { ShenweitupoModel } from '#net/messages/groups/ShenweitupoModel';
import { PopUpBase } from '#ui/PopUpBase';
import { moneyTipOn } from '#ui/tips/itemTips';
import { attributesIn, NEXT } from '../shared/attributes';
import { ownPart, SIGNS } from './ShenWeiPanel';

const NAME_LENGTH = 4;

interface Parts {
    txt_title: Label;
    txt_now: Label;
    txt_next: Label;
    txt_count: Label;
    txt_max: Label;
    img_sign: Image;
    img_cost: Image;
    grp_up: Group;
    grp_next: Group;
    btn_up: Button;
}

/** Raises one of the powers in chaos: `data` is its type. */
export class PowerWindow extends needs<Parts>()(PopUpBase) {
    /** Stands where a level brings nothing. */
    protected readonly nothing: string = '';

    protected get type(): number {
        return Number(this.opd.data ?? 0);
    }

    private get row(): Row<'shenweiCfg'> | undefined {
        return gd.shenwei.getShenWeiCfgByLv(this.type);
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.upgrade, this.btn_up);
        // Passes a function, because the price can change with the level after the window has been
        // created.
        moneyTipOn(this.img_cost, () => readCost(this.row?.cost ?? '')[0]?.id ?? 0);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.shenwei, gd.bag);
        this.showPower();
    }

    override update(id: number): void {
        if (id === Notif.divineMightChanged || id === Notif.bagChanged) this.redraw(this.showPower);
    }

    protected showPower(): void {
        const { row } = this;
        if (!row) return;
        const [price] = readCost(row.cost);
        const level = gd.shenwei.getShenWeiLvByType(this.type);
        this.img_sign.source = SIGNS[this.type] ?? '';
        this.txt_title.text = row.name.slice(0, NAME_LENGTH);
        this.txt_now.runs = Html.toEle(this.gainsAt(level));
        this.grp_up.visible = this.grp_next.visible = price !== undefined;
        this.txt_max.visible = !price;
        // Without a price the groups for raising and for the next level are hidden already, so
        // their contents need no update.
        if (!price) return;
        this.txt_next.runs = Html.toEle(this.gainsAt(level + 1));
        this.img_cost.source = CommonUtils.getMoneyIcon(price.id);
        this.txt_count.text = String(price.count);
        this.txt_count.color = gd.bag.getCount(price.id, true) >= price.count ? Html.New101 : Html.New106;
        this.updateHint(this.btn_up, gd.shenwei.getRedState(this.type));
    }

    private gainsAt(level: number): string {
        // Looks up the row for the given level, not the present one, so the same method serves
        // both columns. Where the text comes out empty, the nothing field stands in, which a
        // subclass can override.
        return attributesIn(ownPart(gd.shenwei.getShenWeiCfgByLv(this.type, level)?.attribute), NEXT) || this.nothing;
    }

    private upgrade(): void {
        const [price] = readCost(this.row?.cost ?? '');
        if (!price?.id) return;
        // Goods are checked before conditions, so a player who lacks both is told of the goods
        // only. Holding exactly the price is enough, as in the colour of the count.
        if (gd.bag.getCount(price.id, true) < price.count) return ncm.err(Lang.get('所需材料不足！'));
        if (!Logic.checkCondition(this.row?.conditions ?? '')) return ncm.err(Lang.get('条件不足！'));
        ShenweitupoModel.ins().send2(this.type);
    }
}
