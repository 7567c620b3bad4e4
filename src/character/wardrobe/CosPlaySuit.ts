import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost, readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { TitleModel } from '#net/messages/groups/TitleModel';
import { followFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { SuitCard } from './SuitCard';
import { SuitCell } from './SuitCell';
import { suitItemCell } from './suitItemCell';

type Suit = Row<'fashionSuitAttrCfg'>;

const RULES = 2881;
const [NOW, NEXT, FULL] = [TextStyle.plain, TextStyle.good, TextStyle.bad];
const WITH_BONUS = 1;
const BONUSES = [1, 2, 3, 4, 5, 6];
/** What comes or ends without being worn is told by the server alone. */
const OWNED_NEWS = [33003, 33004];
/** What changes what is owned, how far it has come, or whether it can rise. */
const NEWS: readonly number[] = [
    ...OWNED_NEWS,
    ...[Notif.titleWorn, Notif.titleTakenOff, Notif.mountChanged, Notif.bagChanged],
];

/** Looks that belong together: each grows with further cards, and enough of them bring more. */
export class CosPlaySuit extends skinned(UIBase, 'CosPlaySuitSkin') {
    private get suit(): Suit | undefined {
        return gd.fame.getFashingTypeList()[this.list_suit.selectedIndex];
    }

    /** The chosen look. */
    private get title(): Row<'title'> | undefined {
        return cm.title[readNumbers(this.suit?.titleid ?? '')[this._list.selectedIndex] ?? 0];
    }

    override myCreated(): void {
        super.myCreated();
        this.list_suit.itemRenderer = suitItemCell;
        this._list.itemRenderer = SuitCard;
        this.hold(
            this.list_suit.onItemTap(() => {
                this._list.selectedIndex = 0;
                this.redraw(this.showCards);
            }),
        );
        this.hold(this._list.onItemTap(() => this.redraw(this.showDetails)));
        this.addHelp(this.btn_lang, RULES);
        this.addAutoEventListener(this.upgrade, this.btn_up);
        this.addAutoEventListener(() => followFrom(this, this.suit?.link), this.btn_get);
        this.addAutoEventListener(this.showBonuses, this.btn_all_attr);
        this.addAutoEventListener(() => this.hideBonuses(), this.gp_suit);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.fame, gd.zuoqi, gd.bag, TitleModel.ins());
        this.hideBonuses();
        this.showSuits();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showSuits);
    }

    private showSuits(): void {
        const suits = gd.fame.getFashingTypeList();
        this.list_suit.items = suits;
        if (this.list_suit.selectedIndex < 0) this.list_suit.selectedIndex = 0;
        this._list.visible = this.grp_detail.visible = suits.length > 0;
        this.showCards();
    }

    private showCards(): void {
        this._list.items = [...readNumbers(this.suit?.titleid ?? '')];
        if (this._list.selectedIndex < 0) this._list.selectedIndex = 0;
        this.showDetails();
    }

    private showDetails(): void {
        const { suit, title } = this;
        if (!suit || !title) return;
        const { level = 0 } = gd.fame.titleDic[title.id] ?? {};
        const canRise = gd.fame.canShowBtn(title.id);
        this.btn_up.visible = this.grp_cost.visible = canRise;
        this.btn_get.visible = !canRise && level < title.upgrade && suit.link !== '';
        this.btn_all_attr.visible = suit.fashiondistinction === WITH_BONUS;
        this.addCost(this.gp_cost, canRise ? `${cardOf(title)}#1` : '');
        this.updateHint(this.btn_up, gd.fame.canUpOne(title.id));
        const gainsAt = (at: number, style: number): string =>
            CommonUtils.getAttrByDisplay3(timesOf(title, at), true, getCol(style), getCol(style));
        const notice = (text: string, style: number): string => Html.str(Lang.get(text), getCol(style));
        this.att0.runs = Html.toEle(level ? gainsAt(level, NOW) : notice('无属性', NOW));
        this.att1.runs = Html.toEle(level < title.upgrade ? gainsAt(level + 1, NEXT) : notice('已满级', FULL));
    }

    private upgrade(): void {
        const { title } = this;
        if (title && gd.bag.checkEnoughCost(`${cardOf(title)}#1`)) TitleModel.ins().send11(title.id);
    }

    showBonuses(): void {
        const { suit } = this;
        if (!suit) return;
        const tiers = gd.fame.getFashionAttrs(suit.suitId);
        this.gp_suit.visible = true;
        for (const at of BONUSES) {
            const cell = this.part(SuitCell, `cell_${at}`);
            const tier = tiers[at - 1];
            cell.visible = cell.includeInLayout = tier !== undefined;
            if (tier) cell.refreshAttr(tier, suit.titleid);
        }
    }

    private hideBonuses(): void {
        this.gp_suit.visible = false;
    }
}

export const cardOf = ({ needItem }: Row<'title'>): number => readCost(needItem)[0]?.id ?? 0;

/** A look gives as much again with each level. */
const timesOf = ({ describe, attribute }: Row<'title'>, level: number): string =>
    CommonUtils.getAttributeBycareer(describe || attribute)
        .split('|')
        .filter(Boolean)
        .map(entry => entry.split('#').map(Number))
        .map(([id, value = 0]) => `${id}#${value * level}`)
        .join('|');
