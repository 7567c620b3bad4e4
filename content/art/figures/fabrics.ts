import type { Material, Pattern } from '../render/Material';

/** The materials of an outfit, shared by its parts. */
export interface Fabrics {
    cloth: Material;
    trim: Material;
    lining: Material;
    skin: Material;
    plate: Material;
}

/** Golden dots on the cloth, by the direction from the body's axis (u, w) and the height (v). */
export const brocade =
    (thread: Material): Pattern =>
    (u, v, w, paint) => {
        const [a, b] = [(Math.atan2(u, w) / Math.PI) * 9, v / 6];
        const [x, y] = [a - Math.floor(a) - 0.5, b - Math.floor(b) - 0.5];
        if ((Math.floor(a) + Math.floor(b)) & 1 && x * x + y * y < 0.05) paint.material = thread;
    };

/** Rows of overlapping scales, likewise. */
export const scales: Pattern = (u, v, w, paint) => {
    const rows = v / 2.9;
    const row = Math.floor(rows);
    const place = (Math.atan2(u, w) / Math.PI) * 16.7 + (row & 1 ? 0.5 : 0);
    const [down, side] = [rows - row, Math.abs(place - Math.floor(place) - 0.5)];
    paint.light = (down < 0.18 ? -0.3 : down > 0.75 ? 0.16 : 0) + (side > 0.4 ? -0.16 : 0);
    if (side < 0.12 && down > 0.5) paint.light += 0.08;
};
