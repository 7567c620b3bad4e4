/*
 * Turns a style and a set of characters into a bitmap font: a PNG page of drawn glyphs and a JSON
 * file that says where they lie. The characters are measured first, their boxes are arranged on a
 * page, and then they are painted and listed. Glyphs, boxes and places are matched by index, so
 * these lists have to keep the same order.
 */
import type { FontFile } from '#platform/pictures';
import type { Write } from '../cache';
import { type Ink, inkOf } from '../named/recipes';
import { paint } from '../paint';
import { letters, textWidth, type Weight } from '../text';
import { BRUSH_FILE } from './brush';
import { arrange, encode } from './pack';

/**
 * Without letters a font holds the ten digits. A key of shown stays the glyph's name while its
 * value is drawn: in double_fnt a 1 appears as 一.
 */
interface FontStyle {
    size: number;
    ink: Ink;
    weight?: Weight;
    letters?: string;
    /** Characters that look like others. */
    shown?: Readonly<Record<string, string>>;
}
const NUMBER = '0123456789';
const AMOUNT = `${NUMBER}.,:+-/%x×万亿`;
/** What names and ranks in the world are most often made of, for phones that can't afford drawn text. */
const NAMES = `${AMOUNT}ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz[]()<>·级转服区行会长副首领战法道`;

/** Bitmap fonts by resource name. */
export const fonts: Record<string, FontStyle> = {
    ...Object.fromEntries(
        (['white', 'green', 'blue', 'purple', 'gold', 'red', 'jade', 'grey'] as const).map((ink, i) => [
            `tipslevel_${i + 1}_fnt`,
            { size: 13, ink, letters: `${NUMBER} lv级.+`, shown: { l: '级' } },
        ]),
    ),
    plate_fnt: { size: 28, ink: 'white', letters: NAMES },
    btnLabelFont_fnt: { size: 22, ink: 'gold', letters: `${AMOUNT}合成分解领取奖励前往挑战购买确定取消一键强化升级 ` },
    btnLabelFont1_fnt: { size: 22, ink: 'white', letters: `${AMOUNT}接受任务立即完成领取奖励放弃刷新前往已 ` },
    investment_fnt: { size: 34, ink: 'gold', letters: AMOUNT },
    daily1_fnt: { size: 30, ink: 'gold', letters: `${AMOUNT}天元` },
    daily2_fnt: { size: 30, ink: 'red', letters: `${AMOUNT}天元` },
    double_fnt: {
        size: 20,
        ink: 'gold',
        letters: NUMBER,
        shown: Object.fromEntries([...'十一二三四五六七八九'].entries()),
    },
    moneyDail_fnt: { size: 18, ink: 'gold', letters: AMOUNT },
    activity_loginG2_fnt: { size: 26, ink: 'gold', letters: AMOUNT },
};

/** The font of names that are written with the brush at run time. */
export const writeBrush = (letters: string, write: Write): Promise<void> =>
    writeFont(BRUSH_FILE, { size: 52, ink: 'gold', weight: 'brush', letters }, write);

/** Draws a font's glyphs on one page and says where they are. */
export async function writeFont(
    file: string,
    { size, ink, weight, letters: text = NUMBER, shown = {} }: FontStyle,
    write: Write,
): Promise<void> {
    const edgeWidth = Math.max(2, size * 0.15);
    // Half of the edge lies outside the letter, and one pixel more is kept free. Size 20 has an
    // edge of 3 and so a margin of 3.
    const margin = Math.ceil(edgeWidth / 2 + 1);
    const lineHeight = Math.ceil(size * 1.25);
    // Repeated characters are dropped here, so the lists above may overlap. The width is that of
    // the character drawn, not of the one it stands for.
    const glyphs = [...new Set(text)].map(letter => ({
        letter,
        adv: textWidth(shown[letter] ?? letter, size, weight),
    }));
    // A blank has nothing to paint and takes one pixel, but keeps its full advance.
    const boxes = glyphs.map(({ letter, adv }) =>
        letter.trim() ? { w: Math.ceil(adv) + 2 * margin, h: lineHeight + 2 * margin } : { w: 1, h: 1 },
    );
    const { places, w, h } = arrange(boxes, file);
    const [colours, edge] = inkOf(ink);
    const page = paint(w, h, g => {
        glyphs.forEach(({ letter }, i) => {
            const place = places[i];
            if (place && letter.trim())
                letters(g, shown[letter] ?? letter, place.x + margin, place.y + place.h / 2, {
                    size,
                    weight,
                    colours,
                    edge,
                    edgeWidth,
                    align: 'left',
                });
        });
    });
    const font: FontFile = {
        image: `${file.slice(file.lastIndexOf('/') + 1)}.png`,
        lineHeight,
        glyphs: Object.fromEntries(
            glyphs.map(({ letter, adv }, i) => {
                const place = places[i] ?? { x: 0, y: 0, w: 0, h: 0 };
                // Takes back the margin that the box has on its left and top, since adv doesn't
                // count it.
                const offset = letter.trim() ? -margin : 0;
                return [letter, { ...place, ox: offset, oy: offset, adv: Math.round(adv * 10) / 10 }];
            }),
        ),
    };
    write(`${file}.png`, await encode(page, true));
    write(`${file}.json`, Buffer.from(JSON.stringify(font)));
}
