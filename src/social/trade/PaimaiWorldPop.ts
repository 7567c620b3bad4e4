/*
 * Lets the player browse everything on auction by category and rank, sorted by current price. A
 * tap on a category or rank stores the choice in a field and then calls getPmList, while the price
 * order is applied on this side to the products in gd.paimai. The rank list is a drop-down: fold
 * shows or hides it together with the backdrop that closes it.
 */
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import type { AuctionProduct } from '#net/messages/groups/BourseModel';
import { CommonBigRender } from './CommonBigRender';
import { PaimaiList } from './PaimaiList';
import { PaimaiRankRender } from './PaimaiRankRender';
import { pricesOf } from './prices';

const CATEGORIES = 33902;
/** Kinds of items with a list of their own; they show once their condition holds. */
const KINDS = [
    { category: 10, text: '侠侣装备' },
    { category: 9, text: '图录' },
    { category: 8, text: '宝石' },
];
/**
 * The rank is the index, so 0 stands for all ranks and 1 for 一阶.
 */
const RANKS = ['全部品阶', '一阶', '二阶', '三阶', '四阶', '五阶', '六阶'].map((text, rank) => ({ rank, text }));
const [FOLDED, OPEN] = [0.45, -0.45];

/**
 * Looks a category up in a text of the form "10#x&9#y". Category 10 finds the pair 10 and x, and x
 * is checked as its condition; category 8 finds no entry and is therefore offered.
 */
const isOffered = (category: number): boolean => {
    const entry = globalText(CATEGORIES)
        .split('&')
        .map(text => text.split('#'))
        .find(([own]) => Number(own) === category);
    return !entry || Logic.checkCondition(entry[1] ?? '') === true;
};

/** Everything on auction, by category, rank and price. */
export class PaimaiWorldPop extends skinned(PaimaiList, 'PaimaiWorldPopSkin') {
    firstOpen = true;
    ascendCurPrice = false;
    curMoney = [0];
    sroV = 0;

    override myCreated(): void {
        super.myCreated();
        this.listIn(this.list_product, this.scr_product);
        // The choice is kept in gd.paimai and not in this window, so one made earlier would still
        // stand without this reset.
        gd.paimai.curRank = null;
        this.list_type.itemRenderer = CommonBigRender;
        this.list_rank.itemRenderer = PaimaiRankRender;
        this.list_rank.items = RANKS;
        const categories = this.list_type as List<(typeof KINDS)[number]>;
        categories.items = [{ category: 0, text: '全部' }, ...KINDS.filter(({ category }) => isOffered(category))];
        categories.selectedIndex = 0;
        this.hold(
            categories.onItemTap(({ category }) => {
                // getPmList takes no arguments, so the category has to be set before it is called.
                this.category = category;
                this.getPmList();
            }),
        );
        this.hold(
            (this.list_rank as List<(typeof RANKS)[number]>).onItemTap(choice => {
                gd.paimai.curRank = choice;
                this.rank = choice.rank;
                this.txt_rank.text = choice.text;
                this.fold(false);
                this.getPmList();
            }),
        );
        this.addAutoEventListener(() => this.fold(!this.grp_rank.visible), this.btn_rank);
        this.addAutoEventListener(() => this.fold(false), this.rect_back);
        this.addAutoEventListener(this.sort, this.btn_sort);
        // Brings the list, the backdrop and the arrow into the same closed state from the start.
        this.fold(false);
    }

    protected override showProducts(): void {
        const sign = this.ascendCurPrice ? 1 : -1;
        const price = (product: AuctionProduct): number => pricesOf(product).now;
        // Sorts a copy, so the order in gd.paimai stays as it is. With prices 3 and 5, sign 1
        // gives 3, 5 and sign -1 gives 5, 3; the window starts with the dearest first.
        this.list_product.items = [...gd.paimai.products].sort((a, b) => sign * (price(a) - price(b)));
        this.grp_none.visible = !gd.paimai.products.length;
    }

    private fold(isOpen: boolean): void {
        this.grp_rank.visible = this.rect_back.visible = isOpen;
        this.img_rank.scaleY = isOpen ? OPEN : FOLDED;
        this.toTop();
    }

    private sort(): void {
        // The flag must flip first, as both the arrow and showProducts read it.
        this.ascendCurPrice = !this.ascendCurPrice;
        this.img_sort.scaleY = this.ascendCurPrice ? OPEN : FOLDED;
        this.toTop();
        this.showProducts();
    }
}
