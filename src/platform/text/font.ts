import { clock, type Timer } from '../clock';
import { inTime } from '../inTime';
import { log } from '../log';

/** Faces that devices bring along, best first. */
const DEVICE = '"PingFang SC","Microsoft YaHei","Noto Sans CJK SC","Source Han Sans SC",sans-serif';
const SHIPPED = 'Noto Sans SC';
/** Widths are measured at this size and hold for all. */
const MEASURED = 100;
/** Parts of the shipped font that arrive together are drawn together. */
const GATHER = 200;

/** The first of the characters that devices without a Chinese font show as boxes. */
const CHINESE = '\u2e80';

type Pen = CanvasRenderingContext2D;

/** The typeface of all text: the device's own where it knows Chinese, else the one that comes with the game. */
class Font {
    family = DEVICE;
    private readonly widths: Record<string, number>[] = [{}, {}];
    private pen: Pen | null = null;
    private readonly listeners = new Set<() => void>();

    /** Called when characters look different from now on. */
    onChange(listener: () => void): void {
        this.listeners.add(listener);
    }

    /** How much room a character takes in a line, in parts of the text's size. */
    advance(character: string, bold = false): number {
        const widths = this.widths[bold ? 1 : 0] ?? {};
        let width = widths[character];
        if (width === undefined) {
            width = this.measure(character, bold);
            widths[character] = width;
        }
        return width;
    }

    css(size: number, bold: boolean): string {
        return `${bold ? 'bold ' : ''}${size}px ${this.family}`;
    }

    /**
     * Whether a character can be drawn. A Chinese one whose part of the shipped font has not come is asked for;
     * `onChange` tells when it is there.
     */
    has(character: string): boolean {
        if (this.family === DEVICE || character < CHINESE) return true;
        const face = `${MEASURED}px "${SHIPPED}"`;
        if (document.fonts.check(face, character)) return true;
        document.fonts.load(face, character).catch(() => log.once('font', 'A part of the font could not be loaded'));
        return false;
    }

    /** Loads the shipped font if the device can't write Chinese; called once, before the first text. */
    async choose(): Promise<void> {
        if (!document.fonts || this.canWriteChinese()) return;
        const shipped = import('@fontsource/noto-sans-sc/400.css').then(() => this.useShipped());
        await inTime(shipped).catch(error => log.error(error));
    }

    private useShipped(): void {
        this.family = `"${SHIPPED}",sans-serif`;
        let timer: Timer | null = null;
        document.fonts.addEventListener('loadingdone', () => {
            clock.cancel(timer);
            timer = clock.after(GATHER, () => this.changed());
        });
        this.changed();
    }

    private changed(): void {
        for (const widths of this.widths) for (const key of Object.keys(widths)) delete widths[key];
        for (const listener of this.listeners) listener();
    }

    private measure(character: string, bold: boolean): number {
        if (character >= '\u4e00' && character <= '\u9fff') return 1; // all Chinese characters are square
        this.pen ??= document.createElement('canvas').getContext('2d');
        if (!this.pen) return 1;
        this.pen.font = this.css(MEASURED, bold);
        return this.pen.measureText(character).width / MEASURED;
    }

    /** Without a font for them, two different characters look the same: an empty box. */
    private canWriteChinese(): boolean {
        const [first, second] = ['国', '战'].map(character => {
            const canvas = document.createElement('canvas');
            canvas.width = canvas.height = 24;
            const pen = canvas.getContext('2d', { willReadFrequently: true });
            if (!pen) return character;
            pen.font = `20px ${DEVICE}`;
            pen.fillText(character, 2, 20);
            return pen.getImageData(0, 0, 24, 24).data.join();
        });
        return first !== second;
    }
}

export const font = new Font();
