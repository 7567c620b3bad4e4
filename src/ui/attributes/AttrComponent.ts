import { Html } from '#core/Html';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';

/** Names of three characters, spread over the room of four; the one in the middle is drawn by itself. */
const SPREAD: Readonly<Record<string, readonly [spread: string, middle: string]>> = {
    攻魔道: ['攻　　道', '魔'],
    生命值: ['生　　值', '命'],
    魔法值: ['魔　　值', '法'],
    资质值: ['资　　值', '质'],
};
const COLOUR = 'color';

/** Attributes, one in a line, with their names in a column and a marker behind each if asked for. */
export class AttrComponent extends Group {
    /** Room between the lines. */
    _lineSpacing = 8;
    protected readonly nameTxt = new Label();
    /** Lines whose names are spread: the character in the middle and its colour, 0 for none of its own. */
    private specialArr: { line: number; middle: string; colour: number }[] = [];
    private readonly txtArr: Label[] = [];
    private readonly imgArr: Image[] = [];

    /** A colour, spacing or style of 0 keeps what is usual; a colour covers those of the text. */
    constructor(
        readonly _size = 16,
        public _maxWidth = 220,
        public _color = 0,
        lineSpacing = 0,
        readonly _style: number | string = 0,
    ) {
        super();
        if (lineSpacing) this._lineSpacing = lineSpacing;
        this.addChild(this.nameTxt);
    }

    protected get markerX(): number {
        return 170;
    }

    /** `marker` 1 or 2: a sign of one or the other kind behind each line. */
    setInfo(text: string, marker = 0): void {
        this.clearTxt();
        this.specialArr = [];
        const separator = text.includes('<br>') ? '<br>' : '\n';
        const lines = text.split(separator).map((line, at) => this.spread(line, at));
        this.dress(this.nameTxt);
        Object.assign(this.nameTxt, { lineSpacing: this._lineSpacing, maxWidth: this._maxWidth });
        const runs = Html.toEle(lines.join(separator));
        this.nameTxt.runs = this._color ? runs.map(run => ({ ...run, color: this._color })) : runs;
        for (const { line, middle, colour } of this.specialArr) {
            const label = this.dress(new Label(middle));
            if (colour && !this._color) label.color = colour;
            Object.assign(label, { x: (3 * this._size) / 2 + 1, y: this.lineY(line) });
            this.txtArr.push(this.addChild(label));
        }
        if (marker) for (const at of lines.keys()) this.addMarker(at, marker);
    }

    /** Where a line of the text begins; long ones before it may fill several. */
    lineY(line: number): number {
        const { characters, lines } = this.nameTxt.layout;
        let start = 0;
        for (let at = 0; at < line; at++) start = characters.indexOf('\n', start) + 1;
        return lines.find(one => one.start === start)?.y ?? 0;
    }

    /** Takes off what stands beside the text. */
    clearTxt(): void {
        for (const part of [...this.txtArr, ...this.imgArr]) part.dispose();
        this.txtArr.length = this.imgArr.length = 0;
    }

    /** The Chinese characters of a text. */
    GetChinese(text: string): string {
        return text.replace(/[^\u4e00-\u9fa5]/g, '');
    }

    /** Whether a line names just this attribute. */
    checkSpecial(line: string, name: string): boolean {
        return this.GetChinese(line) === name;
    }

    /** The colour that a line gives to a name in it; 0: none of its own. */
    getColor(line: string, name: string): number {
        const [, after = ''] = line.slice(0, Math.max(0, line.indexOf(name))).split(COLOUR);
        return Number.parseInt(after.slice(3, 9), 16) || 0;
    }

    /** A text without its Chinese characters. */
    getNum(text: string): string {
        return text.replace(/[\u4e00-\u9fa5]/g, '').trim();
    }

    private spread(line: string, at: number): string {
        const name = Object.keys(SPREAD).find(one => line.includes(one) && this.checkSpecial(line, one));
        const [spread, middle] = (name && SPREAD[name]) || [];
        if (!name || !spread || !middle) return line;
        this.specialArr.push({ line: at, middle, colour: this.getColor(line, name) });
        return line.replace(name, spread);
    }

    private addMarker(line: number, kind: number): void {
        const image = new Image(kind === 1 ? 'btn_szjm_01_3' : 'btn_szjm_01_4');
        this.imgArr.push(this.addChild(Object.assign(image, { x: this.markerX, y: this.lineY(line) - 7 })));
    }

    private dress(label: Label): Label {
        if (this._style) label.style = this._style;
        label.size = this._size;
        if (this._color) label.color = this._color;
        return label;
    }
}
