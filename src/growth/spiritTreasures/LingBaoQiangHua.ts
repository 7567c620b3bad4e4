/*
 * Shows the twelve positions beside the player's figure and strengthens the chosen one by a
 * request to the server. The index of the chosen cell decides the position, and level, gains and
 * cost follow from the position. The window draws at once from the data it holds, then asks the
 * server for the levels and redraws on notifications. The functions below the class work out which
 * suit all positions have reached and describe it in a tip.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { StrengthenlingbaoModel } from '#net/messages/groups/StrengthenlingbaoModel';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { pickUpWorn, WornTaps } from '#ui/slots/WornTaps';
import { wornCell } from '#ui/slots/wornCells';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { centre } from '../shared/centre';
import { type Suit, suitText } from '../shared/suitText';
import { NAMES, POSITIONS, SHORT_NAMES } from './positions';

const SCALE = 1.44;
const TIP_FROM = 10;

/** Strengthens the twelve positions of magic treasures. */
export class LingBaoQiangHua extends skinned(UIBase, 'LingBaoQiangHuaSkin') {
    /** The chosen position in the list. */
    private _listIndex = 0;
    /**
     * Created once with the window and disposed with it; refr only gives it the player again.
     */
    private figure: UIPlayerAnimation | null = null;
    private readonly taps = new WornTaps(this);

    private get position(): number {
        return POSITIONS[this._listIndex] ?? 0;
    }

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.grp_play);
        const list = this.list_equip as List<GridData>;
        this.hold(
            list.onItemTap((piece, { index, event }) => {
                // Only a new cell moves the choice, but every tap goes on to the tap handler, so
                // the piece in the chosen cell can still be tapped.
                if (index !== this._listIndex) {
                    this._listIndex = index;
                    this.showPosition();
                }
                this.taps.tap(piece, event.x, event.y, () => pickUpWorn(this, piece));
            }),
        );
        this.addAutoEventListener(this.upgrade, this.btn_qh);
        this.addAutoEventListener(({ x, y }) => showSuits(x, y), this.btn_taoZhuang);
        this.addAutoEventListener(this.closeUI, this.btn_close);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.qianghualingbao, gd.player, gd.bag);
        this.figure?.init(gd.player, SCALE);
        this.showEquipment();
        this.showPosition();
        StrengthenlingbaoModel.ins().send1();
    }

    /**
     * Levels and gains do not depend on the bag, so a change there redraws just the hints and the
     * cost.
     */
    override update(id: number): void {
        if (id === Notif.treasureEnhancementChanged || id === Notif.equipChanged) {
            this.redraw(this.showEquipment);
            this.redraw(this.showPosition);
        } else if (id === Notif.bagChanged) {
            this.redraw(this.showEquipment);
            this.redraw(this.showCost);
        }
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        centre(this, width, height);
    }

    override closed(): void {
        super.closed();
        this.taps.clear();
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
    }

    private showEquipment(): void {
        this.list_equip.items = POSITIONS.map(position => {
            const cell = wornCell(position);
            // Only a filled cell gets a hint; a level may be known for an empty position, but
            // upgrade refuses it.
            return cell.lid ? Object.assign(cell, { showHint: gd.qianghualingbao.checkEquipRedByPos(position) }) : cell;
        });
        // The items were just replaced, so the selection is set again from the index.
        this.list_equip.selectedIndex = this._listIndex;
    }

    /**
     * Compares the gains at the present level with those one level up. An empty text decides both
     * sides: no present gains show txt_no and level 0, and no next row shows the word for the
     * highest level. At level 3 the rows 3 and 4 are read.
     */
    private showPosition(): void {
        const { position } = this;
        const level = gd.qianghualingbao.getLevelByPos(position);
        const rows = cm.qianghualingbao[position];
        const [now, next] = [gainsOf(rows?.[level]?.attr), gainsOf(rows?.[level + 1]?.attr)];
        const name = NAMES[this._listIndex] ?? '';
        this.txt_no.visible = !now;
        this.cur_attr.visible = now !== '';
        this.cur_attr.runs = Html.toEle(attributesIn(now, NOW));
        this.txt_cur.text = name + Lang.get('强化等级{0}', now ? level : 0);
        this.next_attr.visible = this.grp_down.visible = next !== '';
        this.next_attr.runs = Html.toEle(attributesIn(next, NEXT));
        this.txt_next.text = name + Lang.get('强化等级{0}', next ? level + 1 : Lang.get('满级'));
        this.label_JQQD.visible = !next;
        this.btn_taoZhuang.setAni(suitLevel() > 0);
        this.showCost();
    }

    private showCost(): void {
        // The row of the present level holds the price of the next step. Without a row there is no
        // cost to list and no hint.
        const row = cm.qianghualingbao[this.position]?.[gd.qianghualingbao.getLevelByPos(this.position)];
        this.addCost(this.gp_cost, row?.needItem);
        this.img_hint.visible = row !== undefined && gd.qianghualingbao.checkEquipRed(row);
    }

    private upgrade(): void {
        // The position is sent, not the piece, so a piece must be worn there first.
        if (gd.player.equipInfo[this.position]) StrengthenlingbaoModel.ins().send2(this.position);
        else ncm.err(Lang.get('请先穿戴装备'));
    }
}

/**
 * The text has one part for each career, divided by '&', and careers count from 1: career 2 reads
 * parts[1]. A missing part falls back to the first one, and a missing text to ''.
 */
function gainsOf(text: string | undefined): string {
    const parts = text?.split('&') ?? [];
    return parts[gd.player.career - 1] ?? parts[0] ?? '';
}

/** An empty position has no level. */
const levelOf = (position: number): number =>
    gd.player.equipInfo[position] ? gd.qianghualingbao.getLevelByPos(position) : 0;

/** The highest suit whose level all positions have; 0: none. */
function suitLevel(): number {
    // One empty position makes the lowest level 0. With a lowest level of 4, a suit of rank 3 is
    // reached and one of rank 5 is not; the 0 in the maximum below stands for no suit.
    const least = Math.min(...POSITIONS.map(levelOf));
    const reached = Object.entries(cm.jingjiesuit).filter(([, { rank }]) => rank <= least);
    return Math.max(0, ...reached.map(([level]) => Number(level)));
}

/**
 * Lists the pieces of a suit and whether each position meets its rank. An item without a known
 * slot gets an empty name and counts as not met.
 */
function suitOf(level: number): Suit | undefined {
    const row = cm.jingjiesuit[level];
    if (!row) return undefined;
    const parts = readNumbers(row.equipid).map(id => {
        const position = Number(cm.item[id]?.[ITEM.slot]);
        const name = SHORT_NAMES[POSITIONS.indexOf(position)] ?? '';
        // The piece is tested apart from the level, because an empty position has level 0 and
        // would pass a rank of 0.
        const isMet = gd.player.equipInfo[position] !== undefined && levelOf(position) >= row.rank;
        return { name: Lang.get('{0}({1}级)', name, row.rank), isMet };
    });
    return { name: row.name, isActive: parts.every(({ isMet }) => isMet), parts, attribute: row.attribute };
}

/** The suit that is reached, and after it the next one. */
function showSuits(x: number, y: number): void {
    const level = suitLevel();
    const now = suitOf(level);
    // The next suit is added when there is none yet or the present one is complete. At level 0
    // this looks up suit 1; past the last suit it is undefined and filtered out.
    const next = !now || now.isActive ? suitOf(level + 1) : undefined;
    const text = suitText(
        [now, next].filter((suit): suit is Suit => suit !== undefined),
        { between: ' ' },
    );
    TipsManager.Instance.showTips(TipKind.text, text, TIP_FROM, x, y, 1, 250);
}
