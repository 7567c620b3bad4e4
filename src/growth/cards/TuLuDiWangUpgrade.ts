import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { filters } from '#platform/filters';
import { PopUpBase } from '#ui/PopUpBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { attributesIn } from '../shared/attributes';
import { type EmperorRow, emperorRowsOf, nextRow, raise } from './cards';
import type { EmperorCard } from './TuLuDiWangRender';

const PRICES = 3;
const [GAINS, NEEDED] = [50, TextStyle.plain];

/** Raises the card of an emperor. */
export class TuLuDiWangUpgrade extends skinned(PopUpBase, 'TuLuDiWangUpgradeSkin') {
    private get card(): EmperorRow | undefined {
        return (this.opd.data as EmperorCard | undefined)?.row;
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.upgrade, this.btn_up);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.tulu, gd.bag);
        this.showCard();
    }

    override update(id: number): void {
        if (id === Notif.monsterCardsChanged || id === Notif.bagChanged) this.redraw(this.showCard);
    }

    private showCard(): void {
        const { card } = this;
        if (!card) return;
        const level = gd.tulu.getTuLuLvByIndex(card.order);
        const rows = emperorRowsOf(card);
        const next = nextRow(rows);
        this.img_pic.source = (rows[level] ?? card).pic;
        this.img_pic.filters = level ? null : [filters.gray];
        this.txt_level.text = String(level);
        this.txt_idle.visible = !level;
        this.txt_max.visible = !next;
        this.cur_attr.runs = Html.toEle(level ? attributesIn(rows[level]?.attr, GAINS) : '');
        this.next_attr.runs = Html.toEle(next ? attributesIn(next.attr, GAINS) : '');
        this.grp_next.visible = next !== undefined;
        const prices = readCost(next?.cost ?? '');
        for (let at = 0; at < PRICES; at++) this.showPrice(at, prices[at]);
    }

    private showPrice(at: number, price: { id: number; count: number } | undefined): void {
        const place = this.part(Group, `grp_cost${at}`);
        place.visible = place.includeInLayout = price !== undefined;
        if (!price) return;
        const held = gd.bag.getCount(price.id, true);
        this.part(BagEquipRender, `item${at}`).data = GridFactory.createItemGridVo(price.id, null, 1);
        this.part(Label, `txt_cost${at}`).runs = Html.toEle(
            Html.str(Html.numToWan(held), getCol(held >= price.count ? TextStyle.good : TextStyle.bad)) +
                Html.str(`/${Html.numToWan(price.count)}`, getCol(NEEDED)),
        );
    }

    /** Whether it can be paid is for the server to say. */
    private upgrade(): void {
        const next = this.card && nextRow(emperorRowsOf(this.card));
        if (next) raise(next);
        else if (this.card) ncm.err(Lang.get('已升级到满级'));
    }
}
