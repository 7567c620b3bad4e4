import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

/** The main screen's bars: nothing hides their pictures until a late sheet is there. */
const AT_ONCE = /^hud\Wbars\W/;

/** The names of pictures that the game's skins show, and those that are shown at once; the front has a sheet of its own. */
export function shownNames(): { all: string[]; atOnce: string[] } {
    const skins = readdirSync('src', { recursive: true, encoding: 'utf8' })
        .filter(file => file.endsWith('.xml') && !/^front\W/.test(file))
        .map(file => ({ file, text: readFileSync(path.join('src', file), 'utf8') }));
    const namesIn = (some: typeof skins): string[] => {
        const names = some.flatMap(({ text }) => [...text.matchAll(/\bsource="([a-z]\w*)"/g)]);
        return [...new Set(names.map(([, name = '']) => name))].sort();
    };
    return { all: namesIn(skins), atOnce: namesIn(skins.filter(({ file }) => AT_ONCE.test(file))) };
}
