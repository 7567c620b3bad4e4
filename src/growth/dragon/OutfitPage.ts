import { CommonUtils } from '#core/CommonUtils';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Notif, type NotifArgs } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import type { RadioGroup } from '#kit/RadioGroup';
import { needs } from '#kit/skins/skinned';
import { LonghunModel } from '#net/messages/groups/LonghunModel';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { UIBase } from '#ui/UIBase';
import { piecesIn, placeIn, sourceOf } from '../shared/pieces';
import { FUSED, OUTFIT, SOCKETS } from './LongZhuangData';

interface Parts {
    rg_source: RadioGroup;
    list_item: List<unknown>;
    txt_empty: Label;
    /** The piece that is worked on, and what becomes of it. */
    item_chose: BagEquipRender;
    item_simple: BagEquipRender;
    btn_help: Button;
    btn_compound: Button;
    gp_cost: Group;
}

/** Tips that tell what a piece would be with other gems. */
const PREVIEW = 44;

/** What fusing gems into an outfit and splitting them off have in common; `data`: the kind of outfit. */
export abstract class OutfitPage extends needs<Parts>()(UIBase) {
    protected kind: number = OUTFIT.war;
    protected chosen: BagEquipGridData | null = null;
    /** The text with its rules, by the kind of outfit. */
    protected abstract readonly rules: Readonly<Record<number, number>>;

    override myCreated(): void {
        super.myCreated();
        this.hold(this.rg_source.onChange(() => this.relist()));
        this.hold(
            this.list_item.onItemTap(entry => {
                const piece = entry as BagEquipGridData;
                if (placeIn([piece], this.chosen) < 0) this.choose(piece); // else it would lose what was put into it
            }),
        );
        this.addAutoEventListener(() => this.choose(null), this.item_chose);
        this.addHelp(this.btn_help, () => this.rules[this.kind]);
    }

    override refr(): void {
        super.refr();
        this.kind = Number(this.opd.data || OUTFIT.war);
        this.bindSubject(gd.bag, gd.player, gd.longzhuangdata);
        this.rg_source.selectedValue = 1;
        this.choose(null);
        LonghunModel.ins().send3(this.kind);
        LonghunModel.ins().send6();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.bagChanged || id === Notif.equipChanged) this.redraw(this.follow);
        else if (id === Notif.fusedGemsChanged) {
            if (data !== undefined) this.showOutcome(data === FUSED);
            this.choose(null);
        }
    }

    protected get source(): number {
        return Number(this.rg_source.selectedValue) - 1;
    }

    protected abstract pieces(): BagEquipGridData[];

    protected choose(piece: BagEquipGridData | null): void {
        this.chosen = piece;
        this.item_chose.data = piece && gd.forge.cloneEquip(piece);
        this.relist();
    }

    /** What is gone is chosen no longer. */
    private follow(): void {
        const { chosen } = this;
        if (chosen && placeIn(piecesIn(sourceOf(chosen)), chosen) < 0) this.choose(null);
        else this.relist();
    }

    private relist(): void {
        const pieces = this.pieces();
        this.list_item.items = pieces;
        this.list_item.selectedIndex = placeIn(pieces, this.chosen);
        this.txt_empty.visible = !pieces.length;
    }

    /** Shows a gem in a socket; 0: none. */
    protected showGem(socket: number, itemId: number): void {
        const gem = itemId ? GridFactory.createItemGridVo(itemId, null, 1) : null;
        this.part(BagEquipRender, `item_${socket}`).data = gem;
        this.part(Label, `txt_${socket}`).text = gem?.config?.[ITEM.name] ?? '';
    }

    /** Shows the chosen piece as it would be with these gems, by their sockets. */
    protected showPreview(gems: readonly number[]): void {
        const offset = gd.longzhuangdata.offsetType(this.kind);
        const longHunMix = SOCKETS.flatMap((socket, at) =>
            gems[at] ? [{ key: socket + offset, value: gems[at] }] : [],
        );
        const piece = this.chosen && gd.forge.cloneEquip(this.chosen);
        this.item_simple.data = piece && Object.assign(piece, { longHunMix, from: PREVIEW });
    }

    /** The price of so many gems. */
    protected showPrice(which: number, count: number): string {
        const [each] = readCost(gd.longzhuangdata.getDefaultCost(this.kind, which) ?? '');
        const cost = each && count ? `${each.id}#${each.count * count}` : '';
        this.addCost(this.gp_cost, cost);
        return cost;
    }

    private showOutcome(isFused: boolean): void {
        const [clip, x, y] = isFused ? ['ronghe', 182, -30] : ['chaifen', 300, 100];
        CommonUtils.showonceEffect(`resource/assets/eff/longzhuang/longzhuang_${clip}`, this, Number(x), Number(y));
    }
}
