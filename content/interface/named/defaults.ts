import { CARD, card, fromKit, type Recipe, roundButton, sign, title, word } from './recipes';

/** What a picture without a recipe of its own looks like, by the beginning of its name. */
const DEFAULTS: readonly (readonly [prefix: string, recipe: Recipe])[] = [
    ['bg_', card(100, 100, CARD.red)],
    ['btn_', fromKit('btn_bronze')],
    ['icon_', sign('round-star', ['#fff4b0', '#e89a30'], 48)],
    ['word_', word('三国', 24)],
    ['title_', title('三国', 30)],
    ['grid_', fromKit('slot', 60, 60)],
    ['actbtn_', roundButton('open-treasure-chest', ['#a8392e', '#4a1418'], 64)],
    ['img_', sign('round-star', ['#fff4b0', '#e89a30'], 48)],
];

export const defaultPicture = (name: string): Recipe =>
    DEFAULTS.find(([prefix]) => name.startsWith(prefix))?.[1] ?? fromKit('box');
