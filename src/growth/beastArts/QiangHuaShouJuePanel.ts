import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { BeastSkill } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { ShoujueModel } from '#net/messages/groups/ShoujueModel';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { moneyTipOn } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { attributesIn } from '../shared/attributes';
import { gradeOf, QiangHuaShouJueRender, STRENGTHENED_FROM } from './QiangHuaShouJueRender';

type Level = Row<'qianghuashoujue'>;

const RULES = 2736;
const SLOTS = [0, 1, 2, 3, 4, 5, 6, 7, 8];
const STRANGER = 2000;
const [NAME, GAINS, SHORT] = [4004, 50, 49];
const COSTS = [0, 1];
const SCALE = 2.6;

/** Strengthens the better ones of the arts that the pet has learnt. */
export class QiangHuaShouJuePanel extends skinned(UIBase, 'QiangHuaShouJueSkin') {
    private curShoujue: BeastSkill | null = null;
    private curcfg: Level | undefined;
    private readonly figure = new NpcFigure();

    override myCreated(): void {
        super.myCreated();
        for (const at of SLOTS) this.addAutoEventListener(() => this.choose(at), this.slot(at));
        this.addAutoEventListener(() => {
            if (this.curShoujue) ShoujueModel.ins().send7(this.curShoujue.uniqueId);
        }, this.btn_up);
        this.addHelp(this.btn_help, RULES);
        for (const at of COSTS)
            moneyTipOn(this.part(Image, `img_cost${at}`), () => readCost(this.curcfg?.needItem ?? '')[at]?.id ?? 0);
    }

    override refr(): void {
        super.refr();
        const { cfgId } = gd.chongWu;
        this.figure.init(this.grp_model, ((cfgId > 0 && cm.chongWu[cfgId]) || cm.chongWu[STRANGER])?.model ?? 0, SCALE);
        this.bindSubject(gd.shouJue, gd.bag);
        this.curShoujue = gd.shouJue.equiped.find(art => art && gradeOf(art) >= STRENGTHENED_FROM) ?? null;
        this.showArts();
    }

    override update(id: number): void {
        if (id === Notif.beastArtsChanged) this.redraw(this.showArts);
        else if (id === Notif.bagChanged) this.redraw(this.showCost);
    }

    override closed(): void {
        super.closed();
        this.figure.dispose();
    }

    private slot(at: number): QiangHuaShouJueRender {
        return this.part(QiangHuaShouJueRender, `shoujue${at}`);
    }

    private choose(at: number): void {
        const art = this.slot(at).getData();
        if (!art || gradeOf(art) < STRENGTHENED_FROM) return;
        this.curShoujue = art;
        this.redraw(this.showArts);
    }

    /** The chosen art is found again in its slot, or, when another one took that, by its item. */
    private showArts(): void {
        const { equiped } = gd.shouJue;
        const chosen = this.curShoujue;
        const same = chosen && equiped.find(art => art?.uniqueId.equals(chosen.uniqueId));
        this.curShoujue = same ?? (chosen ? (gd.shouJue.getShouJue(chosen.itemId) ?? null) : null);
        for (const at of SLOTS) this.slot(at).updateData(equiped[at], equiped[at] === this.curShoujue);
        this.grp_none.visible = !this.curShoujue;
        this.grp_detail.visible = this.curShoujue !== null;
        this.showDetails();
    }

    private showDetails(): void {
        const art = this.curShoujue;
        if (!art) return;
        this.curcfg = gd.shouJue.getQiangHuaConfig(art.itemId, art.level);
        const next = this.curcfg?.nextId ? cm.qianghuashoujue[art.itemId]?.[this.curcfg.nextId] : undefined;
        const textOf = (row: Level | undefined): string => {
            if (!row?.showAttr) return '';
            const effect = row.showbuff.split('|')[gd.player.career - 1];
            const name = Html.str(row.name, getCol(NAME));
            return [name, attributesIn(row.showAttr, GAINS), effect].filter(Boolean).join('<br>');
        };
        this.cur_attr.runs = Html.toEle(textOf(this.curcfg));
        this.next_attr.runs = Html.toEle(next?.attr ? textOf(next) : '');
        this.txt_max.visible = !next;
        this.grp_up.visible = next !== undefined;
        this.showCost();
    }

    /** The first part of the price is paid with books of arts, which are counted one by one. */
    private showCost(): void {
        const price = readCost(this.curcfg?.needItem ?? '');
        for (const at of COSTS) {
            const part = price[at];
            const group = this.part(Group, `grp_cost${at}`);
            group.visible = group.includeInLayout = part !== undefined;
            if (!part) continue;
            const { id, count } = part;
            const held = at ? gd.bag.getCount(id, true) : gd.bag.shoujueList.filter(book => book.itemId === id).length;
            this.part(Image, `img_cost${at}`).source = CommonUtils.getMoneyIcon(id);
            const label = this.part(Label, `txt_cost${at}`);
            label.text = at ? Html.numToWan1(count) : String(count);
            label.color = getCol(held >= count ? TextStyle.good : SHORT);
        }
        this.updateHint(this.btn_up, this.curcfg !== undefined && gd.shouJue.canQiangHua(this.curcfg));
    }
}
