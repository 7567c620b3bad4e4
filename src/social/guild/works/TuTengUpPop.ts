/*
 * Lets the player feed a totem with a chosen material. Opening sets the totem type, which the
 * effects, the material list and the request all depend on. The current table row is kept when the
 * effects are drawn, because feeding takes its limit from there. Feeding only sends a request; the
 * window changes when a totem or bag notification comes back.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { TotemModel } from '#net/messages/groups/TotemModel';
import { PopUpBase } from '#ui/PopUpBase';
import { TuTengUpCell } from './TuTengUpCell';

/**
 * Stands for no type and no selection, since 0 is a valid list index.
 */
const NONE = -1;

/** Gives things to a totem, which grows by them. */
export class TuTengUpPop extends skinned(PopUpBase, 'TuTengUpPopSkin') {
    type = NONE;
    selectIdx = NONE;
    private row: Row<'tutengCfg'> | undefined;

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = TuTengUpCell;
        this.hold(
            this.list_item.onSelect(index => {
                this.selectIdx = index;
            }),
        );
        this.addAutoEventListener(this.feed, this.btn_up);
    }

    override refr(): void {
        super.refr();
        // Without a type nothing is bound or drawn, and the type stays as it was.
        if (this.opd.data === undefined) return;
        this.bindSubject(gd.union, gd.bag);
        this.type = Number(this.opd.data);
        this.img_word.source = `sgp_tom_word_${this.type}`;
        this.img_icon.source = `sgp_tom_dw_${this.type}`;
        this.showEffects();
        this.showMaterials();
        // Comes after the list has been filled, so that index 0 has an entry to point at. The
        // field is set along with the list, so feed can work before the player picks anything.
        this.selectIdx = this.list_item.selectedIndex = 0;
    }

    override update(id: number): void {
        if (id === Notif.totemsChanged) this.redraw(this.showEffects);
        // A totem change redraws both halves; a bag change alters just the counts held.
        if (id === Notif.totemsChanged || id === Notif.bagChanged) this.redraw(this.showMaterials);
    }

    private showEffects(): void {
        const { level = 0, exp = 0 } = gd.union.getttInfoByType(this.type) ?? {};
        // Kept for feed, which reads the quantity of the current level from it.
        this.row = cm.tutengCfg[this.type]?.[level];
        const next = cm.tutengCfg[this.type]?.[level + 1];
        const cost = this.row?.cost ?? 0;
        this.txt_now.runs = Html.toEle(Lang.get('当前效果:') + (this.row?.des ?? ''));
        this.txt_next.runs = Html.toEle(next ? Lang.get('下级效果:') + next.des : Lang.get('已满级'));
        this.txt_exp.text = next ? `${exp}/${cost}` : '';
        // 50 of 200 gives 25, and experience beyond the cost stops at 100. At the highest level,
        // or with a cost of 0, the bar is full and nothing is divided by zero.
        this.bar_exp.value = next && cost ? Math.min(100, (100 * exp) / cost) : 100;
    }

    private showMaterials(): void {
        this.list_item.items = gd.union.getCostBuyType(this.type);
    }

    private feed(): void {
        // The selection is a position, not an id, so this list must have the same order as the one
        // shown by showMaterials.
        const entry = gd.union.getCostBuyType(this.type)[this.selectIdx];
        const [material] = readCost(entry?.split('&')[1] ?? '');
        // An error appears only when nothing is selected; a selected entry without a readable
        // material ends quietly.
        if (!material) return this.selectIdx === NONE ? ncm.err(Lang.get('请先选择捐献材料！')) : undefined;
        const held = gd.bag.getCount(material.id, true);
        if (held < 1) return ncm.err(Lang.get('消耗材料不足！'));
        // Sends what is held up to the level's quantity: holding 14 with a quantity of 10 sends
        // 10, holding 3 sends 3. Without a row it is one.
        TotemModel.ins().send1(this.type, material.id, Math.min(held, this.row?.quantity ?? 1));
    }
}
