/*
 * Lets the player pick a kind of companion and asks before sending the choice. `at` is the kind on
 * view and `shown` the row that updateInfo() found for it; price and question work from `shown`,
 * so updateInfo() has to run before them. A first choice goes out as send3, a change as send4,
 * both with the id of that row.
 */
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import { ChongwuModel } from '#net/messages/groups/ChongwuModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT } from '../shared/attributes';

/** Kinds of companions, as they stand from left to right, with the pictures of their titles. */
const KINDS = [
    { type: 2000, title: 'word_pet_2' },
    { type: 3000, title: 'word_pet_4' },
    { type: 4000, title: 'word_pet_3' },
] as const;
const ALERT = { choose: 204, change: 205 };
const SCALE = 3;

/** Which companion goes with the player. */
export class ChongWuSelectPanel extends skinned(UIBase, 'ChongWuSelectPanelSkin') {
    private readonly figure = new NpcFigure();
    private at = 0;
    private shown: Row<'chongWu'> | undefined;

    override myCreated(): void {
        super.myCreated();
        for (const at of KINDS.keys())
            this.addAutoEventListener(() => this.chooseHead(at), this.part(Control, `head${at}`));
        this.addAutoEventListener(() => this.ask(ALERT.choose), this.btn_sure);
        this.addAutoEventListener(this.change, this.btn_change);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.chongWu, gd.bag);
        const own = KINDS.findIndex(({ type }) => type === cm.chongWu[gd.chongWu.cfgId]?.type);
        // When the player's companion is of none of the KINDS, the head chosen last stays, at
        // first the leftmost.
        if (own >= 0) this.at = own;
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.petChanged) this.redraw(this.updateInfo);
        else if (id === Notif.bagChanged) this.redraw(this.showPrice);
    }

    override closed(): void {
        super.closed();
        this.figure.dispose();
    }

    private chooseHead(at: number): void {
        // A tap on the head already chosen redraws nothing.
        if (at === this.at) return;
        this.at = at;
        this.updateInfo();
    }

    /** Shows the chosen kind at the level that the player's companion has. */
    private updateInfo(): void {
        const { cfgId } = gd.chongWu;
        const { type, title } = KINDS[this.at] ?? KINDS[0];
        const level = gd.chongWu.getChongWuLevel();
        // Type and level pick the row: with a companion of level 5, a tap on the third head looks
        // for type 4000 at level 5. If the companion has no row, the level sought is 0.
        const row = Object.values(cm.chongWu).find(one => one.type === type && one.level === level);
        // The type doubles as a row id here, and that row must exist too. If either is missing,
        // the panel keeps what it showed.
        if (!row || !cm.chongWu[type]) return;
        this.shown = row;
        for (const at of KINDS.keys()) this.part(Control, `img_circle${at}`).visible = at === this.at;
        this.figure.init(this.grp_model, row.model, SCALE);
        this.img_title.source = title;
        this.txt_name.text = row.name;
        this.txt_attr.runs = Html.toEle(attributesIn(row.attr, NEXT));
        this.btn_sure.visible = this.img_red.visible = cfgId === 0;
        this.btn_change.visible = this.txt_price.visible = this.txt_tips.visible = cfgId !== 0;
        this.showPrice();
    }

    private showPrice(): void {
        // The first entry counts; a row without a cost gets an empty text in the good colour.
        const [price] = readCost(this.shown?.cost ?? '');
        this.txt_price.text = price ? `${cm.item[price.id]?.[ITEM.plainName] ?? ''}*${price.count}` : '';
        const isHeld = !price || gd.bag.getCount(price.id, true) >= price.count;
        this.txt_price.color = getCol(isHeld ? TextStyle.good : TextStyle.bad);
    }

    private change(): void {
        // A change within the same kind is refused before any question is put, whatever the level.
        if (cm.chongWu[gd.chongWu.cfgId]?.type === this.shown?.type) ncm.err(Lang.get('已拥有该侠侣'));
        else this.ask(ALERT.change);
    }

    private ask(alert: number): void {
        const { shown } = this;
        if (!shown) return;
        const [price] = readCost(shown.cost);
        // The answer uses the row taken when the question was put, so choosing another head later
        // does not alter what is sent.
        const answer = new CallBack3((type: number) => {
            if (!AlertDialog.isAgreed(type)) return;
            if (alert === ALERT.choose) ChongwuModel.ins().send3(shown.id);
            else ChongwuModel.ins().send4(shown.id);
        });
        // Fills the alert with amount and name; without a cost the amount is 0.
        AlertDialog.showAlertById(alert, answer, [price?.count ?? 0, shown.name]);
    }
}
