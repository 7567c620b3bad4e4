/*
 * Draws the cells of the signature window: groups of positions with their worn pieces inside, and
 * the signatures to choose from. The cells get their data from the page, and ask `gd.qianming` for
 * what is put where. A tap on a group or piece changes nothing in the cell itself; it sends a
 * notification, and the page answers with new data.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { PieceCell } from '../shared/PieceCell';

/** A position whose gear can carry a signature. */
export interface SlotEntry {
    /**
     * Its `equiptype` is the position, the key by which signatures are looked up.
     */
    cfg: Row<'qianmingbuwei'>;
    /**
     * A copy of the worn piece, marked for its tip.
     */
    equipItem: BagEquipGridData;
}

export interface SlotGroup {
    name: string;
    /** Its positions where something is worn. */
    curList: SlotEntry[];
    /** The chosen one among them; -1: it is in another group. */
    chosen: number;
}

export interface Signature {
    row: Row<'qianming'>;
    /**
     * Whether the player may use it, no matter whether it is on a piece.
     */
    isActived: boolean;
    /** The chosen position carries one already. */
    curEquipIsHasQianMing: boolean;
}

const [PUT, FREE, PLAIN] = [TextStyle.good, TextStyle.bad, '4014'];
/**
 * Where the effect stands within its group.
 */
const FOOT = { x: 30, y: 58 };
/** Of the effect, in percent. */
const SIZE = 60;

/** Whether a piece carries a signature stands beside its kind. */
const STATE = { x: 208, y: 42, width: 68, align: 'right' } as const;
const KIND_WIDTH = 126;

/** A worn piece, and whether it carries a signature. */
class QianMingEquipSmallItem extends PieceCell {
    private readonly txt_isDerss = new Label();

    protected override toInitUIInfo(): void {
        super.toInitUIInfo();
        // Leaves room for the label of the state, which begins at x 208.
        this.txt_type.width = KIND_WIDTH;
        this.addChild(Object.assign(this.txt_isDerss, STATE));
    }

    protected override hasHint(piece: BagEquipGridData): boolean {
        // `index` is the position of the piece. A bare one calls the player only while a usable
        // signature is on no position, since otherwise there is nothing to put on it.
        return !gd.qianming.qianMingInfoDic[piece.index] && gd.qianming.qianMingRed();
    }

    protected override toInitDataBase(): void {
        super.toInitDataBase();
        // A cell without data looks up position 0 and so reads as bare.
        const isPut = gd.qianming.qianMingInfoDic[this.data?.index ?? 0];
        this.txt_isDerss.style = isPut ? PUT : FREE;
        this.txt_isDerss.text = Lang.get(isPut ? '已镶嵌' : '未镶嵌');
    }
}

/** A group of positions, with what is worn there below it. */
export class QianMingEquipItem extends skinned(ItemRendererBase<SlotGroup>, 'QianMingEquipItemSkin') {
    protected override toInitUIInfo(): void {
        const pieces = this.list_render as List<BagEquipGridData>;
        pieces.itemRenderer = QianMingEquipSmallItem;
        pieces.onItemTap((_piece, { index, event }) => {
            // The tap ends here, so that controls further out do not take it for one of their own.
            event.stop();
            this.choose(index);
        });
        // The head of a group chooses its first piece, which also opens it. A group where nothing
        // is worn cannot open and says so instead.
        this.grp_radio.onTap(() => {
            if (this.data?.curList.length) this.choose(0);
            else ncm.err(Lang.get('无可展示装备'));
        });
    }

    protected override toInitDataBase(): void {
        const { data, list_render } = this;
        if (!data) return;
        // Only the group with the chosen piece is open; a `chosen` of -1 closes it.
        const isOpen = data.chosen >= 0;
        this.txt_name.text = data.name;
        this.img_bg.source = isOpen ? 'btn_red_s' : 'btn_bronze_s';
        this.img_arrow.visible = isOpen;
        // A closed list leaves the layout as well, otherwise it would keep an empty gap below the
        // head.
        list_render.visible = list_render.includeInLayout = isOpen;
        list_render.items = isOpen ? data.curList.map(({ equipItem }) => equipItem) : [];
        list_render.selectedIndex = data.chosen;
        // The head calls for any bare position inside, so the hint can be seen while the group is
        // closed.
        const isFree = data.curList.some(({ cfg }) => !gd.qianming.qianMingInfoDic[cfg.equiptype]);
        this.updateHint(this.grp_radio, isFree && gd.qianming.qianMingRed(), 0, 0);
    }

    private choose(index: number): void {
        // Sent through `gd.bag`, as the page listens there. The entry itself goes along, and the
        // page keeps the id of its row.
        gd.bag.sendNotif(Notif.signatureEntryChosen, this.data?.curList[index]);
    }
}

/** A champion's signature. */
export class QianMingItem extends skinned(ItemRendererBase<Signature>, 'QianMingItemSkin') {
    private effect: UISceneEffectAnimation | null = null;

    protected override toInitDataBase(): void {
        const { data } = this;
        // A cell is filled again with other data, so the effect of the signature before has to go
        // first, even when no data follows.
        this.destroy();
        if (!data) return;
        const { row, isActived, curEquipIsHasQianMing } = data;
        const item = cm.item[row.itemid];
        this.txt_name.text = item?.[ITEM.name] ?? '';
        this.img_icon.source = item ? ResUrl.url(item[ITEM.icon], ResKind.item) : '';
        // A usable signature shows its icon and effect, another one the plain picture in their
        // place.
        this.img_icon.visible = this.grp_effect.visible = isActived;
        this.img_qianming.visible = !isActived;
        if (isActived) {
            this.effect = Object.assign(new UISceneEffectAnimation(), FOOT);
            this.effect.init(this.grp_effect, row.effect, SIZE);
        }
        // From the signature to its position, and from there to the name. A signature that is on
        // no position looks up 0 and gets none.
        const place = gd.qianming.qianmingByTypeIdDic[gd.qianming.qianMingEquipInfoDic[row.id] ?? 0]?.name;
        // Three cases: on a position, which is named; usable and free; not usable yet. The last
        // two share a plain style.
        const [text, style] = place
            ? [place + Lang.get('部位已镶嵌'), PUT]
            : [Lang.get(isActived ? '可镶嵌' : '敬请期待'), PLAIN];
        this.text_des.runs = Html.toEle(Html.str(text, getCol(style)));
        // Marks only what can go on at once: usable, on no position, and with the chosen position
        // still bare.
        this.updateHint(this, !place && isActived && !curEquipIsHasQianMing, 0, 2);
    }

    /**
     * Runs before each new filling too, so it must bear being called with no effect there; the
     * null keeps one from being disposed of twice.
     */
    protected override destroy(): void {
        this.effect?.dispose();
        this.effect = null;
    }
}
