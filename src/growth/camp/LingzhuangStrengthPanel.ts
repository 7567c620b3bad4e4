import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { LingzhuangqinghuaModel } from '#net/messages/groups/LingzhuangqinghuaModel';
import { careerOrFirst } from '#ui/tips/careerPart';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { type Suit, suitText } from '../shared/suitText';
import { CampEquipPage } from './CampEquipPage';
import { POSITIONS } from './positions';

const TIP_FROM = 10;
const TIP_WIDTH = 250;

const gainsOf = (level: number): string =>
    careerOrFirst(cm.lingzhuangStrength[level]?.attribute ?? '', '&', gd.player.career);

/** Strengthens the positions of camp equipment. */
export class LingzhuangStrengthPanel extends skinned(CampEquipPage, 'LingzhuangStrengthPanelSkin') {
    private selected = 0;

    private get position(): number {
        return POSITIONS[this.selected] ?? 0;
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.strengthen, this.btn_qh);
        this.addAutoEventListener(({ x, y }) => showSuits(x, y), this.img_tz);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.lingzhuangStrength, gd.bag);
        LingzhuangqinghuaModel.ins().send1();
        this.showAll();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.equipChanged || id === Notif.campEquipLevelsChanged)
            this.redraw(this.showAll);
    }

    protected override tapped(_piece: GridData, index: number): void {
        this.selected = index;
        this.updateEquipAttr();
    }

    private showAll(): void {
        this.showPieces(position => gd.lingzhuangStrength.checkEquipRedByPos(position));
        this.list_equip.selectedIndex = this.selected;
        this.updateEquipAttr();
    }

    private updateEquipAttr(): void {
        const { position } = this;
        const level = gd.lingzhuangStrength.getLevelByPos(position);
        const piece = gd.player.equipInfo[position];
        const name = piece?.config?.[ITEM.plainName]?.slice(-1) ?? '';
        const [now, next] = [gainsOf(level), gainsOf(level + 1)];
        this.txt_no.visible = !now;
        this.cur_attr.runs = Html.toEle(attributesIn(now, NOW));
        this.txt_cur.text = name + Lang.get('强化等级') + (now ? level : 0);
        this.next_attr.runs = Html.toEle(attributesIn(next, NEXT));
        this.txt_next.text = name + Lang.get('强化等级') + (next ? level + 1 : Lang.get('满级'));
        this.label_JQQD.visible = !next;
        this.grp_down.visible = next !== '';
        this.addCost(this.gp_cost, cm.lingzhuangStrength[level + 1]?.needItem);
        this.img_hint.visible = piece !== undefined && gd.lingzhuangStrength.checkEquipRedByPos(position);
    }

    private strengthen(): void {
        if (gd.player.equipInfo[this.position]) LingzhuangqinghuaModel.ins().send2(this.position);
        else ncm.err(Lang.get('请先穿戴装备'));
    }
}

function suitOf(id: number): Suit | undefined {
    const row = cm.lingzhuangStrengthSuit[id];
    if (!row) return undefined;
    const parts = readNumbers(row.equipid).map(item => {
        const position = Number(cm.item[item]?.[ITEM.slot]);
        const isMet =
            gd.player.equipInfo[position] !== undefined && gd.lingzhuangStrength.getLevelByPos(position) >= row.rank;
        return { name: `${cm.item[item]?.[ITEM.name]?.slice(-1) ?? ''}(${row.rank}${Lang.get('级')})`, isMet };
    });
    const isActive = parts.every(({ isMet }) => isMet);
    return { name: row.name, isActive, parts, attribute: row.attribute, words: row.desc.split('|')[0] };
}

/** The suit that is reached, and after it the next one. */
function showSuits(x: number, y: number): void {
    const level = Math.max(1, gd.lingzhuangStrength.getSuitLv());
    const now = suitOf(level);
    const next = now?.isActive ? suitOf(level + 1) : undefined;
    const text = suitText([now, next].filter((suit): suit is Suit => suit !== undefined));
    if (text) TipsManager.Instance.showTips(TipKind.text, text, TIP_FROM, x, y, 1, TIP_WIDTH);
}
