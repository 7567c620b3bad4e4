import { font } from './font';
import type { TextLook, TextRun } from './TextRun';

export interface TextLine {
    /** Its characters: from `start` up to, without, `end`. */
    start: number;
    end: number;
    x: number;
    y: number;
    width: number;
    height: number;
}

/** What is of one run in one line. */
interface TextPiece {
    run: TextRun;
    start: number;
    end: number;
    x: number;
    width: number;
}

/** These never start a line, or end one. */
const CLOSING = new Set('，。！？；：、）》」』】”’…,.!?;:)]}%');
const OPENING = new Set('（《「『【“‘([{');
const DIGIT = /\d/;
const WORD = /[\w\-'\u00a0\u00c0-\u024f]/;
const FIRM_SPACE = '\u00a0';

/** Runs of text broken into lines: where each character stands, how wide and high the whole is. */
export class TextLayout {
    /** One entry for each character; a picture counts as one. */
    readonly characters: string[] = [];
    readonly runs: TextRun[] = [];
    readonly lines: TextLine[] = [];
    width = 0;
    height = 0;
    private readonly widths: number[] = [];
    private top = 0;

    /** `room`: where lines are broken; infinite for none. */
    constructor(
        runs: readonly TextRun[],
        readonly look: TextLook,
        room = Number.POSITIVE_INFINITY,
    ) {
        for (const run of runs) this.addRun(run);
        this.breakLines(room + 0.01); // sums of fractions
    }

    /** Aligns the lines in a box of this width that starts at `top`; they stay to the left where they are wider. */
    place(width: number, top = 0): void {
        const part = { left: 0, center: 0.5, right: 1 }[this.look.align];
        for (const line of this.lines) {
            line.x = Math.max(0, width - line.width) * part;
            line.y += top - this.top;
        }
        this.top = top;
    }

    /** Where a character starts, and in which line; `null` outside the text. */
    placeOf(index: number): { x: number; line: number } | null {
        const line = this.lines.findIndex(({ start, end }) => index >= start && index < end);
        const found = this.lines[line];
        if (!found) return null;
        let { x } = found;
        for (let at = found.start; at < index; at++) x += this.widths[at] ?? 0;
        return { x, line };
    }

    /** The run at a point, such as a tapped link. */
    runAt(x: number, y: number): TextRun | null {
        const spacing = this.look.lineSpacing / 2; // what is between two lines belongs to the nearer one
        const line = this.lines.find(each => y >= each.y - spacing && y < each.y + each.height + spacing);
        if (!line || x < line.x) return null;
        let right = line.x;
        for (let at = line.start; at < line.end; at++) {
            right += this.widths[at] ?? 0;
            if (x < right) return this.runs[at] ?? null;
        }
        return null;
    }

    /** The parts of a line that are of one run each. */
    piecesOf(line: TextLine): TextPiece[] {
        const pieces: TextPiece[] = [];
        let last: TextPiece | undefined;
        let { x } = line;
        for (let at = line.start; at < line.end; at++) {
            const run = this.runs[at];
            const width = this.widthOf(at);
            if (run && run !== last?.run) {
                last = { run, start: at, end: at, x, width: 0 };
                pieces.push(last);
            }
            if (last) {
                last.end = at + 1;
                last.width += width;
            }
            x += width;
        }
        return pieces;
    }

    widthOf(index: number): number {
        return this.widths[index] ?? 0;
    }

    private addRun(run: TextRun): void {
        const { look } = this;
        const size = run.size ?? look.size;
        if (run.picture) {
            this.characters.push('');
            this.widths.push(size);
            this.runs.push(run);
            return;
        }
        const bold = run.bold ?? look.bold;
        for (const character of run.text) {
            if (character === '\r') continue;
            this.characters.push(character);
            this.widths.push(character === '\n' ? 0 : font.advance(character, bold) * size + look.letterSpacing);
            this.runs.push(run);
        }
    }

    private breakLines(room: number): void {
        const { characters, widths } = this;
        let [start, breakAt, width] = [0, 0, 0];
        for (let at = 0; at < characters.length; at++) {
            if (characters[at] === '\n') {
                this.addLine(start, at);
                start = breakAt = at + 1;
                width = 0;
                continue;
            }
            if (at > start && this.canBreak(at)) breakAt = at;
            width += widths[at] ?? 0;
            if (width <= room || at === start || characters[at] === ' ') continue;
            const next = breakAt > start ? breakAt : at;
            this.addLine(start, next);
            start = breakAt = next;
            width = 0;
            for (let each = start; each <= at; each++) width += widths[each] ?? 0;
        }
        this.addLine(start, characters.length);
    }

    /** Whether a line may end before the character. */
    private canBreak(at: number): boolean {
        const [before = '', after = ''] = [this.characters[at - 1], this.characters[at]];
        if (after === ' ' || CLOSING.has(after) || OPENING.has(before)) return false;
        if (before === '.' && DIGIT.test(after)) return false;
        if (before === FIRM_SPACE && after === before) return this.runs[at - 1] !== this.runs[at]; // room for two pictures
        return !(WORD.test(before) && WORD.test(after));
    }

    private addLine(start: number, end: number): void {
        const { lines, look } = this;
        let [width, height, visible] = [0, 0, end];
        while (visible > start && this.characters[visible - 1] === ' ' && end < this.characters.length) visible--;
        for (let at = start; at < visible; at++) width += this.widths[at] ?? 0;
        for (let at = start; at < end; at++) height = Math.max(height, this.runs[at]?.size ?? look.size);
        height ||= this.runs[start]?.size ?? look.size;
        const y = lines.length ? this.height + look.lineSpacing : 0;
        lines.push({ start, end, x: 0, y, width, height });
        this.width = Math.max(this.width, width);
        this.height = y + height;
    }
}
