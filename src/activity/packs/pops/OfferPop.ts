import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { mum } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { List } from '#kit/lists/List';
import type { Scroller } from '#kit/lists/Scroller';
import { RadioButton } from '#kit/RadioButton';
import { RadioGroup } from '#kit/RadioGroup';
import { needs } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { buyPack, isBoughtOut } from '../purchases/purchases';

/** What a tab sells: a pack for money, or a row of a store. */
export interface Offer {
    activity: Row<'activitys'>;
    label: string;
    pack?: Row<'purchase'>;
    goods?: Row<'store'>;
}

interface Parts {
    scr_tabs: Scroller;
    grp_tabs: Group;
    list_item: List;
    btn_go: Button;
    /** The offer, and what stands there when none is left. */
    grp_offer: Group;
    grp_none: Group;
}

/** Size of a tab, and of all of them when they scroll. */
const [TAB, ROW, MOST] = [140, 600, 4];

const soldBy = (offer: Offer | null) => offer?.pack ?? offer?.goods;

/** A window with an offer on each of its tabs. */
export abstract class OfferPop extends needs<Parts>()(PopUpBase) {
    protected offer: Offer | null = null;
    private stopListening = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.buy, this.btn_go);
        mum.resiger(this);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.offer = null;
        this.showTabs();
    }

    override update(id: number, _data?: unknown): void {
        if (id === Notif.purchasesChanged) this.redraw(this.showOffer);
    }

    override dispose(): void {
        super.dispose();
        mum.destory(this.uiType);
    }

    protected abstract findOffers(): Offer[];

    /** The tab that the player has chosen stays. */
    protected showTabs(): void {
        const offers = this.findOffers();
        const chosen = Math.max(
            0,
            offers.findIndex(offer => soldBy(offer) === soldBy(this.offer)),
        );
        this.offer = offers[chosen] ?? null;
        this.grp_tabs.removeChildren();
        const group = new RadioGroup();
        for (const [value, { label }] of offers.entries()) {
            const tab = this.grp_tabs.addChild(new RadioButton(label, 'btn_bronze_s'));
            Object.assign(tab, {
                value,
                group,
                selected: value === chosen,
                onSource: 'btn_red_s',
                width: TAB - 5,
                height: 42,
            });
            Object.assign(tab.caption, { size: 18, color: 0xfff3c4, stroke: 2 });
        }
        this.scr_tabs.visible = offers.length > 1;
        this.scr_tabs.width = offers.length > MOST ? ROW : TAB * offers.length - 5;
        this.stopListening();
        this.stopListening = this.hold(
            group.onChange(at => {
                this.offer = offers[Number(at)] ?? null;
                this.showOffer();
            }),
        );
        this.showOffer();
    }

    protected showOffer(): void {
        const { pack } = this.offer ?? {};
        this.grp_none.visible = !this.offer;
        this.grp_offer.visible = this.offer !== null;
        if (!pack) return;
        this.list_item.items = BoxUtil.getItemOrBox(pack.reward);
        const isOut = isBoughtOut(pack);
        this.btn_go.label = isOut ? Lang.get('已购买') : `￥${pack.rmb}`;
        this.btn_go.enabled = !isOut;
    }

    protected buy(): void {
        if (this.offer?.pack) buyPack(this.offer.pack);
    }
}
