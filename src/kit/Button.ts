import { filters } from '#platform/filters';
import { pictures } from '#platform/pictures';
import { Group } from './Group';
import { Image } from './Image';
import { Label } from './Label';
import { type ControlEventName, type ControlListener, whilePressed } from './touch';

export type ButtonState = 'up' | 'down' | 'off' | 'on';

/** Fingers need this much, however small the button is drawn. */
const FINGER = 48;

/** Something to press: a picture for each state, an icon and a caption on it. */
export class Button extends Group {
    readonly background = this.addChild(new Image());
    readonly icon = this.addChild(new Image());
    readonly caption = this.addChild(new Label());
    /** Pictures of the states; without them `source` with "_down", "_off" or "_on" at its end, if there is one. */
    private readonly sources: Partial<Record<ButtonState, string>> = {};
    private chosenColor: number | null = null;
    /** The caption's own colour while it has that of a selected button. */
    private plainColor: number | null = null;
    private isEnabled = true;
    private isPressed = false;
    private isSelected = false;
    /** It has made itself grey: filters of others stay. */
    private isGrey = false;
    private forced: ButtonState | null = null;

    constructor(source = '', label = '') {
        super();
        textInside(this);
        Object.assign(this.icon, { horizontalCenter: 0, verticalCenter: 0 });
        Object.assign(this.caption, { verticalCenter: 0, autoShrink: true });
        this.handCursor = true;
        this.touchEnabled = true;
        whilePressed(this, isPressed => {
            this.isPressed = isPressed;
            this.showState();
        });
        this.background.onLoaded(() => this.showState());
        this.source = source;
        this.label = label;
    }

    /** The picture as long as nothing happens. */
    get source(): string {
        return this.sources.up ?? '';
    }

    set source(source: string) {
        this.setSource('up', source);
    }

    get downSource(): string {
        return this.sources.down ?? '';
    }

    set downSource(source: string) {
        this.setSource('down', source);
    }

    get offSource(): string {
        return this.sources.off ?? '';
    }

    set offSource(source: string) {
        this.setSource('off', source);
    }

    /** The picture while it is selected. */
    get onSource(): string {
        return this.sources.on ?? '';
    }

    set onSource(source: string) {
        this.setSource('on', source);
    }

    /** The caption's colour while it is selected; `null`: the same as always. */
    get onColor(): number | null {
        return this.chosenColor;
    }

    set onColor(color: number | null) {
        this.colorCaption(null);
        this.chosenColor = color;
        this.showState();
    }

    get label(): string {
        return this.caption.text;
    }

    set label(label: string) {
        this.caption.text = label;
    }

    /** False: grey, and taps do nothing. */
    get enabled(): boolean {
        return this.isEnabled;
    }

    set enabled(enabled: boolean) {
        this.isEnabled = enabled;
        this.handCursor = enabled;
        this.showState();
    }

    get selected(): boolean {
        return this.isSelected;
    }

    set selected(selected: boolean) {
        this.isSelected = selected;
        this.showState();
    }

    /** Shows this state whatever the player does; `null`: goes by itself. */
    get state(): ButtonState | null {
        return this.forced;
    }

    set state(state: ButtonState | null) {
        this.forced = state;
        this.showState();
    }

    override on(name: ControlEventName, listener: ControlListener): () => void {
        return super.on(name, event => {
            if (this.isEnabled) listener(event);
        });
    }

    protected override takesPoint(x: number, y: number): boolean {
        const aside = Math.max(0, FINGER - this.width) / 2;
        const above = Math.max(0, FINGER - this.height) / 2;
        return x >= -aside && y >= -above && x < this.width + aside && y < this.height + above;
    }

    private setSource(state: ButtonState, source: string): void {
        this.sources[state] = source;
        this.showState();
    }

    private showState(): void {
        const own = this.isSelected ? 'on' : 'up';
        const state = this.forced ?? (!this.isEnabled ? 'off' : this.isPressed ? 'down' : own);
        const picture = this.pictureOf(state);
        const plain = this.pictureOf(own) ?? this.source;
        this.background.source = picture ?? plain;
        this.background.tint = state === 'down' && !picture ? 0xb0b0b0 : 0xffffff;
        const isGrey = state === 'off' && !picture;
        if (isGrey !== this.isGrey) this.filters = isGrey ? [filters.gray] : null;
        this.isGrey = isGrey;
        this.colorCaption(this.isSelected ? this.chosenColor : null);
        this.caption.alpha = this.icon.alpha = state === 'off' ? 0.6 : 1;
        this.caption.verticalCenter = this.icon.verticalCenter = state === 'down' ? 1 : 0;
    }

    /** `null`: as it is while nothing is selected. */
    private colorCaption(chosen: number | null): void {
        if (chosen !== null) {
            this.plainColor ??= this.caption.color;
            this.caption.color = chosen;
        } else if (this.plainColor !== null) {
            this.caption.color = this.plainColor;
            this.plainColor = null;
        }
    }

    private pictureOf(state: ButtonState): string | undefined {
        const { source } = this;
        const given = this.sources[state];
        if (given || state === 'up') return given;
        const stem = state === 'on' ? source.replace(/_off$/, '') : source;
        return pictures.get(`${stem}_${state}`) ? `${stem}_${state}` : undefined;
    }
}

/** The picture covers the button, and the text stands in its middle. */
export function textInside({ background, caption }: Button): void {
    Object.assign(background, { left: 0, right: 0, top: 0, bottom: 0, verticalCenter: Number.NaN });
    Object.assign(caption, { left: 8, right: 8, align: 'center', bold: true });
}
