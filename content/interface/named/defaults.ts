import { CARD, card, fromKit, type Pictures, type Recipe, roundButton, sign, title, word } from './recipes';
import { slots } from './slots';

/** What a picture without a recipe of its own looks like, by the beginning of its name. */
const DEFAULTS: readonly (readonly [prefix: string, recipe: Recipe])[] = [
    ['bg_', card(240, 160, CARD.red)],
    ['btn_', fromKit('btn_bronze')],
    ['icon_', sign('round-star', ['#fff4b0', '#e89a30'], 48)],
    ['word_', word('三国', 24)],
    ['title_', title('三国', 30)],
    ['grid_', slots.common_grid ?? fromKit('slot')],
    ['actbtn_', roundButton('open-treasure-chest', ['#a8392e', '#4a1418'], 64)],
    ['img_', sign('round-star', ['#fff4b0', '#e89a30'], 48)],
    ['', fromKit('box')],
];

/** Pictures for names that have no recipe; says which ones they are. */
export function defaultPictures(names: readonly string[], say: (line: string) => void): Pictures {
    const pictures: Pictures = {};
    for (const name of names) {
        const found = DEFAULTS.find(([prefix]) => name.startsWith(prefix));
        if (!found) continue;
        pictures[name] = found[1];
        say(`No recipe for the picture ${name}: it gets the default of "${found[0]}"`);
    }
    return pictures;
}
