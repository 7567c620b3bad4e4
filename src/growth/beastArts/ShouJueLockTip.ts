import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { careerPart } from '#ui/tips/careerPart';
import { block } from '#ui/tips/equipment/Content';
import { beastArt } from '#ui/tips/equipment/ownSections';
import { Origin, pieceOf } from '#ui/tips/equipment/Piece';
import { TipBody } from '#ui/tips/equipment/TipBody';
import { formatted, title } from '#ui/tips/equipment/texts';
import { typeLines } from '#ui/tips/equipment/typeLines';
import { UIBase } from '#ui/UIBase';

const TOP = 12;

/** A learnt art: what it does, and its lock. `data` is its piece, the arguments are its slot and its level. */
export class ShouJueLockTip extends skinned(UIBase, 'ShouJueLockTipSkin') {
    /** Whoever opened it takes it away again. */
    onClosed: () => void = () => {};
    private body: TipBody | null = null;

    private get slot(): number {
        return Number(this.opd.args[0] ?? 0);
    }

    override myCreated(): void {
        super.myCreated();
        this.body = new TipBody(this.grp_body);
        this.addAutoEventListener(this.lock, this.btn_lock);
        this.addAutoEventListener(() => {
            gd.shouJue.sendLock(this.slot, false);
            this.onClosed();
        }, this.btn_unlock);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.shouJue);
        this.showArt();
        this.showLock();
    }

    override update(id: number): void {
        if (id === Notif.beastArtLocksChanged) this.redraw(this.showLock);
    }

    private showLock(): void {
        const isLocked = gd.shouJue.lockArr[this.slot] === true;
        this.btn_lock.visible = !isLocked;
        this.btn_unlock.visible = isLocked;
    }

    private showArt(): void {
        const art = this.opd.data as BagEquipGridData;
        const row = art.config;
        if (!row) return;
        const piece = pieceOf(Object.assign(art, { improveLevel: Number(this.opd.args[1]) }), row, Origin.shown);
        this.item.data = GridFactory.createItemGridVo(art.itemId, art.lid, 1);
        this.txt_name.text = String(row[ITEM.name]);
        this.txt_name.color = getCol(row[ITEM.nameStyle]);
        this.txt_type.runs = Html.toEle(typeLines(piece));
        const { career } = gd.player;
        const own = row[ITEM.attributeText];
        const basic = own ? { txt: careerPart(own, career) } : { attr: formatted(row[ITEM.attributes]) };
        const about = row[ITEM.description];
        this.body?.clear();
        this.body?.fill(
            [
                block({ txt: title('[基础属性]') }, basic),
                ...(about ? [block({ txt: String(about) })] : []),
                ...beastArt(piece),
            ],
            TOP,
        );
    }

    private lock(): void {
        const { lockNum, maxLock } = gd.shouJue;
        if (lockNum >= maxLock) return ncm.err(Lang.get('锁定上限为{0}个', maxLock));
        gd.shouJue.sendLock(this.slot, true);
        this.onClosed();
    }
}
