import type { GridData } from '#core/grids/GridData';
import { BitmapLabel } from '#kit/BitmapLabel';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { Rect } from '#kit/Rect';

export const SLOT = 60;
const MIDDLE = { horizontalCenter: 0, verticalCenter: 0 };
const SQUARE = { width: SLOT, height: SLOT };

const image = (place: Partial<Image> = {}) => Object.assign(new Image(), place);
const box = (place: Partial<Group> = {}) => Object.assign(new Group(), place);
const label = (place: Partial<Label>) =>
    Object.assign(new Label(), { style: '193', stroke: 3, bold: true, align: 'right', autoShrink: true }, place);

/** What lies in the picture of a slot, from the lowest to the topmost. */
const PICTURE = {
    /** The frame. */
    bgImg: () => image(MIDDLE),
    /** What an empty place of the equipment is for. */
    bgImg0: () => image(MIDDLE),
    /** The colour of the item's quality. */
    qualityImg: () => image({ ...MIDDLE, ...SQUARE }),
    img_soullv: () => image(MIDDLE),
    icon: () => image({ ...MIDDLE, width: 50, height: 50, anchorX: 0.5, anchorY: 0.5 }),
    jiaobiaoBg: () => image({ x: 1 }),
    jiaobiaoBitmap: () => Object.assign(new BitmapLabel(), { x: 1, y: 6, letterSpacing: -1 }),
    jiaobiaotxt: () => label({ y: 3, width: 58, height: 13 }),
    img_type: () => image({ right: 0, bottom: 1 }),
    effGroup: () => box({ ...MIDDLE, ...SQUARE }),
    effGroup2: () => box(),
    powerChange: () => image({ x: 41, y: 35 }),
    img_toubao: () => Object.assign(new Image('word_tipsjb_1'), { x: 42, y: 2 }),
    img_qStar1: () => image(),
    img_qStar2: () => image({ y: 18 }),
    txt_qStar: () => label({ style: '46', x: 0, y: 2, width: 18, align: 'center' }),
    img_feng: () => Object.assign(new Image('common_grid_lock'), { x: 2, y: 2, width: 28, height: 28 }),
    img_xy: () => image({ x: -1, y: -1 }),
    img_xy1: () => image(),
    /** The tick. */
    select: () => Object.assign(new Image('common_gou4'), { width: 62, height: 62 }),
};

/** What lies on it in its own size, however small the picture is. */
const ABOVE = {
    count: () => label({ x: -1, y: 39, width: 58, height: 18, size: 18, verticalAlign: 'bottom' }),
    zuoshangjiao_icon: () => new Image('word_challenge_label_2'),
    fuhun_icon: () => image({ x: 1, y: 35, width: 24, height: 24 }),
    xiaobiao_icon: () => image({ x: 1, y: 2 }),
    jiaobiaoImg: () => image({ x: 20, y: 2 }),
    rect: () => Object.assign(new Rect(0x000000, 0.7), SQUARE),
    hint: () => Object.assign(new Image('bagHint'), { right: 0, y: 0 }),
};

const MAKERS = { ...PICTURE, ...ABOVE };
type Makers = typeof MAKERS;
export type SlotPart = keyof Makers;
const ORDER = Object.keys(MAKERS) as SlotPart[];

/** The parts of an item slot. Most slots show few of them, so that each is made when it is first asked for. */
export abstract class SlotParts extends ItemRenderer<GridData> {
    /** The picture; smaller slots scale it. */
    readonly mainGroup = this.addChild(box(SQUARE));
    /** Takes the pointer. */
    readonly touchGroup = this.addChild(box(SQUARE));
    private readonly made = new Map<SlotPart, Control>();

    get bgImg(): Image {
        return this.take('bgImg');
    }

    get bgImg0(): Image {
        return this.take('bgImg0');
    }

    get qualityImg(): Image {
        return this.take('qualityImg');
    }

    get img_soullv(): Image {
        return this.take('img_soullv');
    }

    get icon(): Image {
        return this.take('icon');
    }

    get img_type(): Image {
        return this.take('img_type');
    }

    get effGroup(): Group {
        return this.take('effGroup');
    }

    get effGroup2(): Group {
        return this.take('effGroup2');
    }

    get powerChange(): Image {
        return this.take('powerChange');
    }

    get img_toubao(): Image {
        return this.take('img_toubao');
    }

    get select(): Image {
        return this.take('select');
    }

    get img_xy(): Image {
        return this.take('img_xy');
    }

    get img_xy1(): Image {
        return this.take('img_xy1');
    }

    get img_qStar1(): Image {
        return this.take('img_qStar1');
    }

    get img_qStar2(): Image {
        return this.take('img_qStar2');
    }

    get txt_qStar(): Label {
        return this.take('txt_qStar');
    }

    get img_feng(): Image {
        return this.take('img_feng');
    }

    get jiaobiaoBg(): Image {
        return this.take('jiaobiaoBg');
    }

    get jiaobiaoBitmap(): BitmapLabel {
        return this.take('jiaobiaoBitmap');
    }

    get jiaobiaotxt(): Label {
        return this.take('jiaobiaotxt');
    }

    get count(): Label {
        return this.take('count');
    }

    get rect(): Rect {
        return this.take('rect');
    }

    get hint(): Image {
        return this.take('hint');
    }

    get zuoshangjiao_icon(): Image {
        return this.take('zuoshangjiao_icon');
    }

    get fuhun_icon(): Image {
        return this.take('fuhun_icon');
    }

    get xiaobiao_icon(): Image {
        return this.take('xiaobiao_icon');
    }

    get jiaobiaoImg(): Image {
        return this.take('jiaobiaoImg');
    }

    /** Hides parts, as far as they are there. */
    protected hideParts(...names: SlotPart[]): void {
        for (const name of names) {
            const part = this.made.get(name);
            if (part) part.visible = false;
        }
    }

    /** Shows a picture in a part, or no picture and no part. */
    protected picture(name: SlotPart, source: string): void {
        const part = source ? this.take(name) : this.made.get(name);
        if (!part) return;
        if (part instanceof Image) part.source = source;
        part.visible = source !== '';
    }

    private take<Name extends SlotPart>(name: Name): ReturnType<Makers[Name]> {
        const known = this.made.get(name);
        if (known) return known as ReturnType<Makers[Name]>;
        const part = MAKERS[name]() as ReturnType<Makers[Name]>;
        const isInPicture = name in PICTURE;
        const group = isInPicture ? this.mainGroup : this;
        const below = ORDER.slice(0, ORDER.indexOf(name)).reverse();
        const next = below.map(other => this.made.get(other)).find(other => other?.parent === group);
        this.made.set(name, part);
        // just above its lower neighbour, so that what a kind of slot adds itself stays on top
        const at = next ? group.getChildIndex(next) : isInPicture ? -1 : this.getChildIndex(this.mainGroup);
        group.addChildAt(part, at + 1);
        return part;
    }
}
