import type { Long } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { late } from '#core/late';
import { Setting } from '#core/registries/Setting';
import { Container } from '#platform/display';
import { toPixel } from '../scene/pixels';
import { BloadBmps } from './BloadBmps';
import { EntityInfoType, SORTRULE } from './EntityInfoType';
import { type PlateBar, PlateBars } from './PlateBars';
import { PlateText } from './PlateText';

const TEXT_COLOUR = 0xf1f1f1;
/** Texts that may have two lines. */
const LONG_TEXTS: readonly number[] = [EntityInfoType.NICKNAME, EntityInfoType.MONSTERNAME, EntityInfoType.TIME];
/** From the bar up to the digits, and to the first line of text. */
const [TO_DIGITS, TO_TEXT] = [13, 14];
/** The height of the name leaves room for two lines below it. */
const TWO_LINES = 40;
const SHIELD_BELOW = 8;
/** Between a head and what floats over it. */
const AIR = 8;
/** Of a bar. */
const [BAR_WIDTH, BAR_HEIGHT] = [60, 6];
/** Ms in which a plate moves out of another one's way. */
const GIVES_WAY = 150;

/** The most that a plate shows of any text: a longer one would cover the others. */
const [MOST_LINES, MOST_CHARACTERS] = [3, 20];

function shorten(text: string): string {
    if (text.length <= MOST_CHARACTERS && !text.includes('\n')) return text;
    const lines = text.split('\n', MOST_LINES).map(line => [...line]);
    return lines
        .map(line =>
            line.length > MOST_CHARACTERS ? `${line.slice(0, MOST_CHARACTERS - 1).join('')}…` : line.join(''),
        )
        .join('\n');
}

/** Bars, digits and lines of text over an entity. Each is made when it is first needed; heights are pixels above the feet. */
export class PlateBase {
    _bloodY = 78;
    readonly _bloodY2 = 128;
    _innerY = 90;
    _nameY = 137;
    readonly _nameY2 = 187;
    /** Stands on the entity's place, in the scene's layer of infos. */
    readonly view = new Container({ eventMode: 'none' });
    /** Where the entity stands. */
    protected readonly feet = { x: 0, y: 0 };
    /** Height of the upper edge of the texts. */
    protected top = this._bloodY + TO_TEXT;
    private readonly texts = new Map<number, PlateText>();
    private readonly _colorSet = new Map<number, number>();
    private bars: PlateBars | null = null;
    /** What is left of the hit points, 0 to 1; also while there is no bar. */
    private share = 1;
    private digits: BloadBmps | null = null;
    /** What the digits say, also while the player doesn't want to see them. */
    private points: Parameters<BloadBmps['setBload']> | null = null;
    private hasShield = false;
    private hasDigits = false;
    private isInView = false;
    private lift = 0;
    /** How far it has moved up, out of another plate's way. */
    private raised = 0;

    get _inView(): boolean {
        return this.isInView;
    }

    set _inView(inView: boolean) {
        if (inView === this.isInView) return;
        this.isInView = inView;
        if (inView) late.GameSceneManager.Instance.infoLayer.addChild(this.view);
        else this.view.removeFromParent();
    }

    get visible(): boolean {
        return this.view.visible;
    }

    set visible(visible: boolean) {
        this.view.visible = visible;
    }

    setPositionX(x: number): void {
        this.feet.x = x;
        this.view.x = toPixel(x);
    }

    setPositionY(y: number): void {
        this.feet.y = y;
        this.view.y = toPixel(y - this.lift - this.raised);
    }

    /** Moves up, within some frames of so many `ms`, until it no longer covers `other`; without one it comes down. */
    makeWay(other: PlateBase | null, ms: number): void {
        const missing = (other ? this.overlap(other) : 0) - this.raised;
        if (!missing) return;
        this.raised += Math.abs(missing) < 1 ? missing : missing * Math.min(1, ms / GIVES_WAY);
        this.setPositionY(this.feet.y);
    }

    /** The plate stands over the head, however tall the figure is. */
    setFigureHeight(height: number): void {
        const lift = Math.max(0, height + AIR - this._bloodY);
        if (lift === this.lift) return;
        this.lift = lift;
        this.setPositionY(this.feet.y);
    }

    setNameY(height: number): void {
        if (height === this._nameY) return;
        this._nameY = height;
        this.locateY();
    }

    setBloodY(height: number): void {
        if (height === this._bloodY) return;
        this._bloodY = height;
        this.locateY();
    }

    /** `isShown`: puts bar and digits on the plate, as far as the player's settings allow. */
    setBlood(
        hp: number,
        maxHp: number,
        isShown = false,
        _unused = false,
        hasNumbers = false,
        hasCareer = false,
        career = 1,
        extra = 0,
    ): void {
        this.share = maxHp > 0 ? Math.min(1, Math.max(0, hp / maxHp)) : 0;
        if (!isShown && !this.bars) return; // nothing of it could be seen
        const bars = this.takeBars();
        bars.blood.part = this.share;
        if (isShown && gd.player.getSetState(Setting.bars)) bars.blood.isShown = true;
        if (isShown && gd.player.getSetState(Setting.hitPoints)) this.hasDigits = true;
        bars.redraw();
        this.points = hasNumbers ? [String(hp), String(maxHp), String(extra), hasCareer, career] : null;
        this.showDigits();
    }

    setshield(shield: Long, maxShield: Long, isShown = false): void {
        const max = maxShield.toNumber();
        this.hasShield = max > 1;
        const isWanted = isShown && gd.player.getSetState(Setting.bars) === true;
        if (this.hasShield || this.bars) this.setBar(this.takeBars().shield, shield.toNumber(), max, isWanted);
    }

    /** `isShown`: whether there is a bar of it at all. */
    setInner(value: number, max: number, isShown = false, _protection = 0): void {
        if (isShown || this.bars) this.setBar(this.takeBars().inner, value, max, isShown);
    }

    showBlood(): void {
        const bars = this.takeBars();
        bars.blood.isShown = true;
        bars.shield.isShown = this.hasShield;
        bars.redraw();
    }

    hideBlood(): void {
        const { bars } = this;
        if (!bars) return;
        bars.blood.isShown = bars.shield.isShown = false;
        bars.redraw();
    }

    /** Career and level behind the hit points. */
    showOrHideCareer(hp: number, maxHp: number, level: number, career: number, isShown: boolean): void {
        this.setBlood(hp, maxHp, false, false, true, isShown, career, level);
    }

    /** Hit points as digits. */
    showBloadValue(isShown: boolean): void {
        this.hasDigits = isShown;
        this.showDigits();
    }

    /** Writes a line. `isShown`: and shows it. The two characters "\n" break it, as a line break does. */
    setTexts(kind: number, text: string, isShown = false, colour: number = TEXT_COLOUR, bold = false): void {
        const line = this.texts.get(kind) ?? this.addText(kind, colour, bold);
        this.setText(kind, LONG_TEXTS.includes(kind) ? text.replace(/\\n/g, '\n') : text, line);
        if (isShown) this.showText(kind);
    }

    addText(kind: number, colour: number = TEXT_COLOUR, bold = false): PlateText {
        const line = PlateText.create(this.view);
        line.color = this._colorSet.get(kind) ?? colour;
        line.bold = bold;
        line.view.visible = false;
        this.texts.set(kind, line);
        return line;
    }

    setText(kind: number, text: string | null | undefined, line = this.texts.get(kind), colour?: number): void {
        if (text === null || text === undefined || !line) return;
        line.text = shorten(text);
        if (colour !== undefined) line.color = colour;
        this.locateY();
    }

    /** Holds for a line that is written later, too. */
    setTxtColor(kind: number, colour: number, _stroke = 1): void {
        this._colorSet.set(kind, colour);
        const line = this.texts.get(kind);
        if (line) line.color = colour;
    }

    getText(kind: number): PlateText | undefined {
        return this.texts.get(kind);
    }

    showText(kind: number): void {
        this.toggleText(kind, true);
    }

    hideText(kind: number): void {
        this.toggleText(kind, false);
    }

    /** Puts a part in its place. */
    setPosition(kind: number): void {
        if (kind === EntityInfoType.BLOODVALUE && this.digits) this.digits.y = -this._bloodY - TO_DIGITS;
        else this.locateY();
    }

    /** Puts all parts in their places: bars, digits, then line over line. */
    locateY(): void {
        const { bars, digits, texts, _bloodY, _innerY, _nameY } = this;
        if (bars) {
            bars.blood.height = _bloodY;
            bars.shield.height = _bloodY - SHIELD_BELOW;
            bars.inner.height = _innerY;
            bars.redraw();
        }
        if (digits) digits.y = -_bloodY - TO_DIGITS;
        let height = Math.max(_bloodY + TO_TEXT, _nameY - TWO_LINES);
        for (const kind of [...SORTRULE, EntityInfoType.TIME, EntityInfoType.NONSENSE]) {
            const line = texts.get(kind);
            if (!line?.view.visible || !line.text) continue;
            height += line.height;
            line.view.y = -height;
        }
        this.top = height;
    }

    dispose(): void {
        this._inView = false;
        for (const line of this.texts.values()) line.dispose();
        this.texts.clear();
        this.view.destroy({ children: true });
    }

    /** How much of `other` it would cover from where it belongs, in height. */
    private overlap(other: PlateBase): number {
        const y = this.feet.y - this.lift;
        const lower = y - this._bloodY + BAR_HEIGHT;
        const [top, bottom] = [other.view.y - other.top, other.view.y - other._bloodY + BAR_HEIGHT];
        const isBeside = Math.abs(this.feet.x - other.feet.x) >= (this.width + other.width) / 2;
        return isBeside || lower <= top || y - this.top >= bottom ? 0 : lower - top;
    }

    private get width(): number {
        const shown = [...this.texts.values()].filter(({ view }) => view.visible);
        return Math.max(BAR_WIDTH, this.digits?.bmpWidth ?? 0, ...shown.map(({ width }) => width));
    }

    private toggleText(kind: number, isShown: boolean): void {
        const line = this.texts.get(kind);
        if (!line || line.view.visible === isShown) return;
        line.view.visible = isShown;
        this.locateY();
    }

    private showDigits(): void {
        const points = this.hasDigits ? this.points : null;
        if (points) {
            this.digits ??= this.view.addChild(new BloadBmps());
            this.digits.setBload(...points);
            this.setPosition(EntityInfoType.BLOODVALUE);
        }
        if (this.digits) this.digits.visible = points !== null;
    }

    private takeBars(): PlateBars {
        if (!this.bars) {
            this.bars = this.view.addChildAt(new PlateBars(), 0);
            this.bars.blood.part = this.share;
            this.locateY();
        }
        return this.bars;
    }

    private setBar(bar: PlateBar, value: number, max: number, isShown: boolean): void {
        bar.part = max > 0 ? Math.min(1, Math.max(0, value / max)) : 0;
        bar.isShown = max > 1 && (bar.isShown || isShown);
        this.bars?.redraw();
    }
}
