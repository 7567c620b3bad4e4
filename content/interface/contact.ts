/*
 * Lays pictures out in wrapped rows and draws each with its name below; all places are worked out
 * first, since the sheet's height is known only after the last row.
 */
import type { Canvas } from '@napi-rs/canvas';
import { paint } from './paint';
import { font } from './text';

/** Pictures with their names in rows, for the eye. */
export function contactSheet(pictures: readonly (readonly [name: string, picture: Canvas])[], width = 1500): Canvas {
    const places: { x: number; y: number; name: string; picture: Canvas }[] = [];
    let [x, y, row] = [10, 10, 0];
    for (const [name, picture] of pictures) {
        const w = Math.max(picture.width, name.length * 6) + 14;
        // The 26 leave room for the name, written 13 below its picture. A picture too wide for the
        // sheet still gets a row of its own.
        if (x + w > width) [x, y, row] = [10, y + row + 26, 0];
        places.push({ x, y, name, picture });
        x += w;
        row = Math.max(row, picture.height);
    }
    return paint(width, y + row + 30, (g, w, h) => {
        g.fillStyle = '#4a5a44';
        g.fillRect(0, 0, w, h);
        for (const { x, y, name, picture } of places) {
            g.drawImage(picture, x, y);
            g.font = font(10);
            g.fillStyle = '#fff';
            g.fillText(name, x, y + picture.height + 13);
        }
    });
}
