import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { gameArea } from '../gameArea';
import { UIBase } from '../UIBase';

/** A buff as lists of them hold it: by its row, by an item, or as a mere text. */
interface ShownBuff {
    buffId?: number;
    param?: number | string;
    /** An item whose effect lasts. */
    specialParam?: number;
    /** In seconds; -1: it does not end. */
    endTime?: number;
    from?: number;
}

interface BuffTip {
    /** A buff that an event of the operator gives. */
    operBuffId?: number;
    info?: ShownBuff;
    pox: number;
    poy: number;
}

/** Buffs that end after so many uses. */
const COUNTED: readonly number[] = [1007, 1008];
const ENDLESS = -1;
const NUMBERS = 9;
const MARGIN = 20;

/** What a buff does and how long it lasts, beside the pointer; a tap closes it. */
export class BuffSmallTips extends skinned(UIBase, 'BuffSmallTipsSkin') {
    /** Room between two texts, and below the last one. */
    readonly GAP0 = 8;
    readonly GAP1 = 12;
    pox = 0;
    poy = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.onTouch, this);
    }

    override refr(): void {
        super.refr();
        this.setinfo();
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        this.x = Math.max(MARGIN, Math.min(this.pox + 10, width - this.width - MARGIN));
        this.y = Math.max(MARGIN, Math.min(this.poy - 20, height - this.img_bg.height - MARGIN));
    }

    onTouch(): void {
        this.closeUI();
    }

    setinfo(): void {
        const data = this.opd.data as BuffTip;
        const { name, text, uses, endTime = ENDLESS, hasFoot } = read(data);
        const { txt_name, txt_des, txt_info, img_bg } = this;
        txt_name.runs = Html.toEle(name);
        txt_des.runs = Html.toEle(text);
        txt_des.y = txt_name.y + txt_name.height + this.GAP0;
        txt_info.y = txt_des.y + txt_des.height + this.GAP0;
        txt_info.text = '';
        if (uses !== undefined) this.showInfo(Lang.get('剩余次数：') + uses);
        else if (endTime > 0) this.countDown(endTime, left => this.toUpdateTime(left));
        txt_des.visible = text !== '';
        txt_info.visible = txt_info.text !== '';
        const last = hasFoot ? txt_info : text ? txt_des : txt_name;
        img_bg.height = last.y + last.height + this.GAP1;
        Object.assign(this, { pox: data.pox, poy: data.poy });
        const { width, height } = gameArea();
        this.onResize(width, height);
    }

    /** Shows how many seconds are left. */
    toUpdateTime(left: number): void {
        this.showInfo(Lang.get('剩余时间：') + DateUtil.getTimeStrHMS(left));
    }

    private showInfo(text: string): void {
        this.txt_info.runs = Html.getHTML(text, Logic.getCol(NUMBERS));
    }
}

interface Told {
    name: string;
    text: string;
    uses?: number | string;
    endTime?: number;
    /** Keeps room for a last line, also while there is none. */
    hasFoot?: boolean;
}

function read({ operBuffId, info = {} }: BuffTip): Told {
    const { buffId, param, specialParam = 0, endTime, from } = info;
    if (operBuffId) return { name: cm.buff[operBuffId]?.name ?? '', text: cm.buff[operBuffId]?.txt1 ?? '' };
    if (buffId) {
        const { buffName, name = '', txt = '', txt1 = '' } = cm.buff[buffId] ?? {};
        const told = { name: buffName || name, text: Lang.get(from === 1 ? txt1 : txt, param ?? ''), hasFoot: true };
        return COUNTED.includes(buffId) ? { ...told, uses: param ?? 0 } : { ...told, endTime };
    }
    if (param) return { name: String(param), text: '' };
    const item = cm.item[specialParam];
    return item
        ? { name: item[ITEM.name], text: String(item[ITEM.description]), endTime, hasFoot: Boolean(endTime) }
        : { name: '', text: '' };
}
