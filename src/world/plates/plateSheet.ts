import type { Texture } from '#platform/display';
import { pictures } from '#platform/pictures';

/** All pictures of bars and digits lie in one sheet, which stays once it was needed. */
const SHEET = 'plate-sheet_json.';
const ANY = 'red_blood';
let isHere = false;
let isLoading = false;
const waiting = new Set<() => void>();

/** A picture of the sheet; `null` until it has come, then `redraw` is called. */
export function platePicture(name: string, redraw: () => void): Texture | null {
    const texture = pictures.get(SHEET + name);
    if (texture || isHere) return texture;
    waiting.add(redraw);
    if (!isLoading) {
        isLoading = true;
        pictures.use(SHEET + ANY, found => {
            isLoading = false;
            isHere = found !== null;
            const waited = [...waiting];
            waiting.clear();
            if (found) for (const draw of waited) draw();
        });
    }
    return null;
}
