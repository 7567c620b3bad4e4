import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { MonstercardModel } from '#net/messages/groups/MonstercardModel';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { type CardRow, firstRows, nextRow, raise, rowsOf } from './cards';
import { type CardGroup, TuLuBtnItemRender } from './TuLuBtnItemRender';
import { TuLuRender } from './TuLuRender';

/** What a card would bring that isn't activated. */
const IDLE = 40071;

/** The book of cards. Each is raised for more of the same, and whole groups bring something on top. */
export class TuLuInfo extends skinned(UIBase, 'TuLuInfoSkin') {
    private get groups(): List<CardGroup> {
        return this.list_group as List<CardGroup>;
    }

    private get cards(): List<CardRow> {
        return this.list_card as List<CardRow>;
    }

    override myCreated(): void {
        super.myCreated();
        this.groups.itemRenderer = TuLuBtnItemRender;
        this.cards.itemRenderer = TuLuRender;
        this.groups.items = Object.entries(cm.tuluNew).map(([group, cards]) => ({
            group: Number(group),
            name: firstRows(cards)[0]?.groupname ?? '',
        }));
        this.groups.selectedIndex = 0;
        this.hold(this.groups.onSelect(() => this.showGroup()));
        this.hold(this.cards.onSelect(() => this.showCard()));
        this.addAutoEventListener(this.upgrade, this.btn_up);
        this.addAutoEventListener(this.showNext, this.btn_next);
        this.addAutoEventListener(() => this.closeNext(), this.rect_back, this.btn_closeNext);
        const { group = 0 } = this.groups.selectedItem ?? {};
        const open = (window: number, data?: () => number) => () => uim.showOrHide(window, new UIData(data?.()));
        this.addAutoEventListener(
            open(UIType.TuLuSuitAlert, () => this.groups.selectedItem?.group ?? group),
            this.btn_suit,
        );
        this.addAutoEventListener(open(UIType.TuLuBagPop), this.btn_bag);
        this.addAutoEventListener(open(UIType.TuLuRecyclePop), this.btn_recycle);
        this.addAutoEventListener(open(UIType.TuLuDiWang), this.btn_emperors);
    }

    override refr(): void {
        super.refr();
        MonstercardModel.ins().send1();
        this.bindSubject(gd.tulu, gd.bag);
        this.closeNext();
        this.showGroup();
    }

    override update(id: number): void {
        if (id === Notif.monsterCardsChanged) this.redraw(this.showCard);
        else if (id === Notif.bagChanged) this.redraw(this.showDot);
    }

    /** The same place of the list stays chosen. */
    private showGroup(): void {
        const place = this.cards.selectedIndex;
        this.cards.items = firstRows(cm.tuluNew[this.groups.selectedItem?.group ?? 0]);
        this.cards.selectedIndex = Math.min(Math.max(place, 0), this.cards.items.length - 1);
        this.showCard();
    }

    private showCard(): void {
        const card = this.cards.selectedItem;
        this.grp_info.visible = card !== undefined;
        if (!card) return;
        const rows = rowsOf(card);
        const level = gd.tulu.getTuLuLvByIndex(card.order);
        const next = nextRow(rows);
        this.txt_name.text = card.name;
        this.txt_level.text = level ? Lang.get('{0}星', level) : '';
        this.txt_idle.visible = !level;
        this.cur_attr.runs = Html.toEle(gainsOf(rows[level] ?? card, level ? NEXT : IDLE));
        this.addCost(this.gp_cost, next?.cost);
        this.grp_cost.visible = next !== undefined;
        this.btn_up.enabled = next !== undefined;
        this.btn_up.label = Lang.get(next ? '升级' : '已满级');
        this.next_attr.runs = Html.toEle(next ? gainsOf(next, NOW) : Lang.get('已满级'));
        this.showDot();
    }

    private showDot(): void {
        const card = this.cards.selectedItem;
        const next = card && nextRow(rowsOf(card));
        this.updateHint(this.btn_up, Boolean(next) && Logic.checkCostItems(next?.cost));
    }

    private showNext(): void {
        const card = this.cards.selectedItem;
        if (card && nextRow(rowsOf(card))) this.grp_next.visible = this.rect_back.visible = true;
        else ncm.err(Lang.get('已满级'));
    }

    private closeNext(): void {
        this.grp_next.visible = this.rect_back.visible = false;
    }

    private upgrade(): void {
        const card = this.cards.selectedItem;
        if (!card) return;
        const next = nextRow(rowsOf(card));
        if (!next) return ncm.err(Lang.get('已升级到满级'));
        if (Logic.checkCostItems(next.cost, true, true)) raise(next);
    }
}

const gainsOf = ({ attr, attrShow }: CardRow, style: number): string =>
    [attributesIn(attr, style), attrShow && Html.str(attrShow, getCol(style))].filter(Boolean).join('<br>');
