/*
 * Builds the tip of an item as a column of parts. `show` looks up the item's row, drops what the
 * previous item left behind, and then passes a running `bottom` from part to part: each takes the
 * y where it may begin and answers where the next one begins, so the order of the calls is the
 * order on screen. A part without text answers its `top` unchanged and leaves no hole. The
 * background is sized from the last `bottom`, and `onResize` then places the tip and the preview
 * beside it. The functions at the end turn a row and the player's state into the texts.
 */
import { Capability } from '#core/Capability';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ResKind, ResUrl } from '#core/ResUrl';
import { TextStyle } from '#core/registries/TextStyle';
import { js_gameVars } from '#core/settings';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import type { Control } from '#kit/Control';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { AttrComponent } from '../attributes/AttrComponent';
import { gameArea } from '../gameArea';
import { TipBase } from '../TipBase';
import { leaveWindow } from '../travelFrom';
import { inWindows } from '../underPoint';
import { besideFinger } from './besideFinger';
import { careerOrFirst, careerPart } from './careerPart';
import { followTextLink } from './followTextLink';
import { ItemPreview } from './ItemPreview';
import { type PetPiece, petEquipText } from './petEquipText';
import { textSize } from './textSize';

/** An item, or only its number, and what the bag and the tasks know of it. */
type ShownItem = Partial<Omit<BagEquipGridData, 'goals'>> &
    PetPiece & { itemId: number; goals?: readonly { current: number; target: number }[] | null };

const PICTURED = 999;
const PET_EQUIPMENT = 10;
/** Kinds whose description has a part for each career. */
const BY_CAREER: readonly number[] = [8, PET_EQUIPMENT];
/** Categories that show no attributes. */
const WITHOUT_ATTRIBUTES: readonly number[] = [45, 46];
const LINKED = 44;
/**
 * Style numbers for `Logic.getCol`. Progress of goals is drawn in the first one too, whatever the
 * count is.
 */
const [MET, UNMET] = [46, 49];
const [VALID, EXPIRED] = [50, 49];
/** Highest description before it scrolls. */
const HIGHEST = { touch: 333, mouse: 433 };
const MARGIN = 14;

/** Item -> what the player has of it and of what stands in for it. */
const HOLDINGS: Readonly<Record<number, () => string>> = {
    // Functions rather than texts, so that the amounts are read when the tip opens and not when
    // the module loads.
    20: () => `拥有元宝：${gd.bag.cqb}\n拥有绑定元宝：${gd.bag.bind_cqb}`,
    2: spirits,
    6: spirits,
    42: () => `拥有风云币：${gd.bag.getCount(42)}\n拥有风云币额度：${gd.bag.getCount(43)}`,
};

function spirits(): string {
    return `拥有灵符：${gd.bag.money}\n拥有绑定灵符：${gd.bag.binding_money}`;
}

/** The tip of everything that is no equipment: what it is for, who may use it, and how it looks when worn. */
export class ToolTipsSimple extends skinned(TipBase, 'ToolTipsSimpleSkin') {
    /** Room between two parts. */
    readonly h_space = 10;
    attComp: AttrComponent | null = null;
    private readonly preview = new ItemPreview();

    override initBase(): void {
        super.initBase();
        this.s1.bars = 'on'; // only there does one see that there is more
        this.tapBtns([this.btn_sure, this.btn_giveup, this.btn_paiputon, this.btn_takeoff, this.btn_overlying]);
        this.txt_desc.onLink(link => this.onLink(link));
    }

    tapBtns(buttons: readonly Control[]): void {
        for (const button of buttons) button.onTap(() => this.clearHandler());
    }

    /** Links in descriptions lead where those in the chat do. Whoever is led away leaves the window that the tip was opened in. */
    onLink(link: string): void {
        // The point is taken before the tip closes, so it does not depend on what closing does to
        // these fields. Without a pointed position, the point that the tip was shown for serves
        // instead.
        const { xx = this._showX, yy = this._showY } = this.pointed;
        // A link that is not followed leaves the tip open.
        if (!followTextLink(link, this.txt_desc.toStage())) return;
        this.clearHandler();
        const part = inWindows(xx, yy);
        if (part) leaveWindow(part);
    }

    override show(data: unknown, from?: number, x = 0, y = 0): void {
        super.show(data, from, x, y);
        const item = data as ShownItem | null | undefined; // the caller says that it is an item by the kind of the tip
        // The row that came with the item wins over the table. With neither, the tip hides itself.
        const row = item && (item.config ?? cm.item[item.itemId]);
        // Comes before the early return, so that an item without a row does not keep the preview
        // and attributes of the one before.
        this.release();
        this.visible = Boolean(row);
        if (!item || !row) return;
        this.showHead(item, row);
        let bottom = this.showDescription(item, row);
        bottom = this.showAttributes(item, row, bottom);
        bottom = this.put(this.txt_level, conditionsOf(row), bottom);
        bottom = this.put(this.txt_syNum, usesLeft(row), bottom);
        this.txt_bind.visible = false;
        this.txt_have.color = Logic.getCol(row[ITEM.nameStyle]);
        bottom = this.put(this.txt_have, HOLDINGS[row[ITEM.id]]?.() ?? '', bottom);
        // `bottom` already holds the gap after the last part, so that gap is taken off again: a
        // last part ending at 200 gives bottom 210 and a height of 210 + 14 - 10 = 214.
        Object.assign(this.tips_bg, { width: this.mainGro.width + 12, height: bottom + MARGIN - this.h_space });
        this.preview.show(this.effGro, row);
        this.btnGro.visible = this.btn_overlying.visible = false;
        // The size has changed with the item, so the tip is placed again as if the game area had
        // been resized.
        const { width, height } = gameArea();
        this.onResize(width, height);
    }

    override onResize(width: number, height: number): void {
        const { _showX: x, _showY: y } = this;
        // Only 0/0 means that there is no point, and then the tip is centred. The shift halves and
        // drops the fraction, which keeps whole pixels: (1000 - 333) >> 1 is 333.
        if (x || y) this.placeNear(x, y, width, height);
        else Object.assign(this, { x: (width - this.width) >> 1, y: (height - this.height) >> 1 });
        super.onResize(width, height);
        // Needs the final x of the tip, so it stays behind the placing.
        this.preview.place(this.effGro, this.x, this.tips_bg.width);
    }

    protected override placeNear(x: number, y: number, width: number, height: number): void {
        // Example on touch: a tip 320 wide for x 700 in an area of 1000 would end at 1056, so it
        // goes left to 700 - 36 - 320 = 344.
        super.placeNear(...besideFinger(x, y, this.width, width), width, height);
    }

    override clear(): void {
        super.clear();
        this.release();
    }

    /** What a piece of pet equipment gives. */
    getPetEquipText(piece: PetPiece): string {
        return petEquipText(piece);
    }

    /**
     * Runs before each item and on `clear`. The preview object is kept for the next item, while
     * the attribute block is made anew and therefore forgotten here.
     */
    private release(): void {
        this.preview.dispose();
        this.attComp?.dispose();
        this.attComp = null;
    }

    private showHead({ itemId }: ShownItem, row: Row<'item'>): void {
        const hasPicture = row[ITEM.category] === PICTURED;
        this.icon.visible = this.iconbg.visible = hasPicture;
        this.icon.source = hasPicture ? ResUrl.url(row[ITEM.icon], ResKind.item) : '';
        const color = Logic.getCol(row[ITEM.nameStyle]);
        const { txt_name, s1 } = this;
        const place = hasPicture ? { x: 80, y: 34, maxWidth: 224 } : { x: 12, y: 12, maxWidth: 292 };
        Object.assign(txt_name, { text: row[ITEM.name], color, ...place });
        // Read after text and `maxWidth` are set, so a wrapped name counts with its full height.
        // With a picture, a name 20 high ends at 54 and the description stays at 84; one 66 high
        // pushes it to 106.
        s1.y = Math.max(hasPicture ? 84 : 40, txt_name.y + txt_name.height + 6);
        Object.assign(this.txt_itemId, { text: itemId, visible: Boolean(js_gameVars.debug) });
    }

    /** Answers where the next part begins, as the others below do. */
    private showDescription(item: ShownItem, row: Row<'item'>): number {
        const { s1, txt_desc } = this;
        const text = description(item, row);
        txt_desc.runs = Html.toEle(text);
        // Otherwise a new text would open at the scroll position of the last one.
        s1.scrollY = 0;
        const height = text ? txt_desc.height : 0;
        // A text 500 high would need 503 and is cut to 433 with a mouse or 333 on touch; the rest
        // is scrolled.
        s1.height = height ? Math.min(height + 3, Capability.mobileUI ? HIGHEST.touch : HIGHEST.mouse) : 0;
        return height ? s1.y + s1.height + this.h_space : s1.y;
    }

    private showAttributes(item: ShownItem, row: Row<'item'>, top: number): number {
        // Pet equipment is described from the piece itself, other kinds from their row.
        const text = row[ITEM.kind] === PET_EQUIPMENT ? this.getPetEquipText(item) : attributesOf(row);
        if (!text) return top;
        this.attComp = this.mainGro.addChild(new AttrComponent(textSize(14), this.mainGro.width - 24));
        this.attComp.setInfo(text);
        Object.assign(this.attComp, { x: 12, y: top });
        return top + this.attComp.height + this.h_space;
    }

    private put(label: Label, text: string, top: number): number {
        label.visible = text !== '';
        if (!text) return top;
        label.runs = Html.toEle(text);
        label.y = top;
        return top + label.height + this.h_space;
    }
}

function description({ time = 0, goals }: ShownItem, row: Row<'item'>): string {
    const text = String(row[ITEM.description]);
    const { career } = gd.player;
    // `time` is in seconds, the server's clock in milliseconds. A time of 0 means no expiry, and
    // no line is made for it.
    const isOver = time * 1000 < DateUtil.serverNow();
    const until = time ? Html.str(`${Logic.getStrDate(time)} 到期`, Logic.getCol(isOver ? EXPIRED : VALID)) : '';
    const lines = (...parts: string[]): string => parts.filter(Boolean).join('<br>');
    // Even an empty list of goals takes this way, where the text is not split by career.
    if (goals) {
        const progress = goals.map(({ current, target }) =>
            Html.str(`目标进度 : ${current}/${target}`, Logic.getCol(MET)),
        );
        return lines(text, until, ...progress);
    }
    if (BY_CAREER.includes(row[ITEM.kind])) return careerPart(text, career);
    // With career 2, "a&b&c" gives "b", but "a&b" has not exactly three parts and gives "a".
    return lines(careerOrFirst(text, '&', career), until);
}

function attributesOf(row: Row<'item'>): string {
    const kind = row[ITEM.kind];
    if (WITHOUT_ATTRIBUTES.includes(row[ITEM.category])) return '';
    // A written text takes precedence over computed attributes; kinds with parts for each career
    // have nothing but that text.
    if (row[ITEM.attributeText]) return careerPart(row[ITEM.attributeText], gd.player.career);
    if (BY_CAREER.includes(kind)) return '';
    return CommonUtils.getTipsAttr(
        row[ITEM.attributes],
        null,
        null,
        null,
        null,
        null,
        false,
        row[ITEM.career] || gd.player.career,
        1,
        Logic.getCol(TextStyle.good),
        kind,
    )
        .filter(Boolean)
        .join('<br>');
}

/** Who may use it, as far as something is missing. */
function conditionsOf(row: Row<'item'>): string {
    const category = row[ITEM.category];
    // Category 0 goes on even without a condition of its own; the others need one.
    if (category !== 0 && (category === LINKED || !row[ITEM.condition])) return '';
    const missing = Logic.getConditionListShow(row[ITEM.condition]);
    if (!missing) return '';
    const career = row[ITEM.career];
    // The career stands only above a condition text; a row for which that text is empty shows
    // neither.
    const first = career ? `需要职业：${Logic.getCareerName(career)}<br>` : '';
    return first + Html.str(missing, Logic.getCol(Logic.itemConditon(row) ? MET : UNMET));
}

function usesLeft(row: Row<'item'>): string {
    const id = row[ITEM.id];
    const surplus = gd.bag.itemSurplusNum[id];
    const uses = gd.bag.itemUseCount[id];
    // The surplus counts first, unless it is missing or negative; then the use count decides.
    // Surplus 3 of limit 5 gives 3/5; surplus -1 with 10 of 10 used gives 0/10 in the bad colour.
    const [left, most] =
        surplus !== undefined && surplus >= 0
            ? [surplus, row[ITEM.dailyLimit]]
            : uses
              ? [uses.totalCount - uses.usedCount, uses.totalCount]
              : [];
    // Tests for undefined, because 0 uses left must still be shown.
    if (left === undefined) return '';
    return (
        Lang.get('今日剩余使用次数: ') +
        Html.str(`${left}/${most}`, Logic.getCol(left > 0 ? TextStyle.good : TextStyle.bad))
    );
}
