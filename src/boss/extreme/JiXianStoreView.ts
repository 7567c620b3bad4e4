import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { grid, rows } from '#kit/lists/layouts';
import { RadioButton } from '#kit/RadioButton';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { moneyTipOn } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { JiXianStoreCell } from './JiXianStoreCell';
import { LargeJiXianStoreCell } from './LargeJiXianStoreCell';

const STORE = 142;
/** What the challenge pays. */
const COINS = 98;
/** The offers above the tabs, and the tabs by their tags. */
const HOT = 0;
const TABS: Readonly<Record<number, string>> = { 1: '装扮', 2: '极限', 3: '材料', 4: '珍品' };

/** So few offers fill their tab in larger rows; half as many, in rows as wide as the page. */
const FEW = 4;

const tagOf = ({ storeTag }: Row<'store'>): number => readNumbers(storeTag)[0] ?? HOT;

/** The store of the extreme challenge. A tab is there as long as it has offers. */
export class JiXianStoreView extends skinned(UIBase, 'JiXianStoreSkin') {
    /** The tab that is shown. */
    rodioIdx = 1;

    override myCreated(): void {
        super.myCreated();
        this.img_money.source = CommonUtils.getMoneyIcon(COINS);
        moneyTipOn(this.img_money, () => COINS);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.bag, gd.recharge);
        this.showOffers();
        StoreModel.ins().send2(STORE);
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.storePurchased) StoreModel.ins().send2(STORE);
        const concerns = [Notif.storePurchased, Notif.dailyRechargeChanged, Notif.bagChanged, Notif.currenciesChanged];
        if (concerns.some(one => one === id) || (id === Notif.storeListArrived && data === STORE))
            this.redraw(this.showOffers);
    }

    override dispose(): void {
        super.dispose();
        uim.hide(UIType.StoreBuyItemAlert);
    }

    private showOffers(): void {
        const offers = gd.store
            .getStroeListById(STORE)
            .sort((a, b) => a.index - b.index)
            .filter(({ showCondition }) => Logic.checkCondition(showCondition));
        const tags = Object.keys(TABS)
            .map(Number)
            .filter(tag => offers.some(row => tagOf(row) === tag));
        if (!tags.includes(this.rodioIdx)) this.rodioIdx = tags[0] ?? this.rodioIdx;
        this.showTabs(tags);
        this.list_hot.items = offers.filter(row => tagOf(row) === HOT);
        this.showTagged(offers.filter(row => tagOf(row) === this.rodioIdx));
        this.txt_money.text = Html.numToWan3(gd.bag.getCount(COINS, true));
    }

    private showTagged(offers: readonly Row<'store'>[]): void {
        const { list_store: list } = this;
        list.itemRenderer = offers.length > FEW ? JiXianStoreCell : LargeJiXianStoreCell;
        if (offers.length > FEW / 2) list.layout = grid({ columns: offers.length > FEW ? 3 : 2, gapX: 6, gapY: 8 });
        else list.layout = rows({ gap: 8, align: 'justify' });
        list.items = offers;
    }

    private showTabs(tags: readonly number[]): void {
        const group = new RadioGroup();
        this.radio_gp.removeChildren();
        for (const tag of tags) {
            const tab = new RadioButton(Lang.get(TABS[tag] ?? ''), 'tab_off');
            Object.assign(tab, { value: tag, group, width: 116, height: 38, selected: tag === this.rodioIdx });
            this.radio_gp.addChild(tab);
        }
        group.onChange(tag => {
            this.rodioIdx = Number(tag);
            this.redraw(this.showOffers);
        });
    }
}
