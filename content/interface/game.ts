/*
 * Turns drawing recipes into a list of things to build and into the resource config that tells the
 * game where to load them. Recipes are first sorted into sheets, with large pictures taken out
 * into files of their own and shown names that lack a recipe given a default. Each sheet, image
 * and font then puts its address into one shared config, while the work of making it waits in a
 * callback. The last thing in the list writes that config, so a resource has to be entered before
 * the list is returned.
 */
import type { ResourceConfig } from '#platform/loader';
import { skillIcon } from '../icons/icons';
import { skillIcons } from '../icons/skills';
import type { Thing } from '../workshop/things';
import { NEED } from '../workshop/Workshop';
import { birthplace } from './birthplace';
import { addressOf } from './cache';
import { kit } from './kit/kit';
import { defaultPicture } from './named/defaults';
import { emojiPictures } from './named/emojis';
import { FIGURES } from './named/figures';
import { general } from './named/general';
import { hud } from './named/hud';
import { hudBottom, hudPhone, hudTop, worldPlates } from './named/numbers';
import { ownSheets } from './named/own-sheets';
import { operatorPhotos, photos } from './named/photos';
import { places } from './named/places';
import type { Pictures, Recipe } from './named/recipes';
import { slots } from './named/slots';
import { wordPictures } from './named/words';
import { type KitPicture, kitPictures } from './names';
import { circlePath, paint } from './paint';
import { BRUSH, BRUSH_FILE } from './sheets/brush';
import { fonts, writeFont } from './sheets/fonts';
import { encode, JPEG_QUALITY, writeSheet } from './sheets/pack';
import { shownNames } from './shownNames';

const FOLDER = 'assets/ui';
const COMMON = 'common-sheet_json';
const WINDOWS = 'window-sheet_json';
/** Larger pictures get a file of their own and are loaded when they are shown, but for those that always are. */
const LARGE = 12_000;

/**
 * The size and other data of a picture come from `kitPictures`, its drawing from `kit`. `draw`
 * stands last, so it wins over a field of the same name.
 */
const kitRecipes: Pictures = Object.fromEntries(
    (Object.keys(kit) as KitPicture[]).map(name => [name, { ...kitPictures[name], draw: kit[name] }]),
);
/** A skill as round keys show it, under "S_" and its icon's name. */
const skillPictures: Pictures = Object.fromEntries(
    Object.entries(skillIcons).map(([name, entry]): [string, Recipe] => [
        `S_${name}`,
        {
            w: 60,
            h: 60,
            draw(g) {
                // A radius of 29.5 in a 60 pixel square leaves half a pixel for the smoothed edge.
                // The clip must come before the icon, as it cuts off the corners of what is drawn
                // after it.
                circlePath(g, 30, 30, 29.5);
                g.clip();
                g.drawImage(skillIcon(entry, 60), 0, 0);
            },
        },
    ]),
);

/** Signs of the events of a day; some windows put "sg_" before their names. */
const eventSigns = ['castle', 'chest', 'crown', 'drum', 'flag', 'packet', 'skull', 'swords'].map(name => `art_${name}`);
/**
 * The names already begin with "art_", so a key reads "sg_art_castle". It shares its recipe with
 * "art_castle", and a sign that `general` lacks is left out rather than entered as undefined.
 */
const taskSigns: Pictures = Object.fromEntries(
    eventSigns.flatMap(name => (general[name] ? [[`sg_${name}`, general[name]]] : [])),
);

/**
 * Sheets that the game loads with its views, so that their pictures are found by their plain names. `late`: after the
 * first map, for what hardly anything but windows shows.
 */
const gameSheets: Record<string, { pictures: Pictures; flat?: boolean; late?: boolean }> = {
    [COMMON]: { pictures: { ...kitRecipes, ...hud, ...emojiPictures } },
    [WINDOWS]: { pictures: { ...slots, ...places, ...general, ...taskSigns }, late: true },
    'word-sheet_json': { pictures: wordPictures, flat: true, late: true },
    home_up_json: { pictures: hudTop, flat: true },
    home_down_json: { pictures: hudBottom, flat: true },
    m_home_down_json: { pictures: hudPhone, flat: true },
    'skill-sheet_json': { pictures: skillPictures },
    'plate-sheet_json': { pictures: worldPlates, flat: true },
};

/** Every picture that is found by its plain name. */
export const namedPictures: Pictures = Object.assign({}, ...Object.values(gameSheets).map(({ pictures }) => pictures));

/**
 * The limit itself is still small: 120 x 100 = 12,000 stays in its sheet, 121 x 100 = 12,100 does
 * not. Pictures of the kit and of `hudBottom` stay in theirs at any size.
 */
const isLarge = (name: string, { w, h }: Recipe): boolean => w * h > LARGE && !(name in kit) && !(name in hudBottom);
/**
 * Gives a path without an ending, so "window-sheet_json" becomes "assets/ui/window-sheet"; `sheet`
 * adds ".json" for the address.
 */
const fileOf = (resource: string): string => `${FOLDER}/${resource.replace(/_json$/, '')}`;

/** What the game shows on its main screen and in its windows, the soonest needed first. */
export function gameThings(mark: string): Thing[] {
    const { all: shown, atOnce } = shownNames();
    const ground = birthplace();
    const config: ResourceConfig = {
        groups: { game: Object.keys(gameSheets), birthplace: Object.keys(ground) },
        resources: { ...ground },
    };
    const things: Thing[] = [];
    const add = (file: string, need: number, make: Thing['make']): void => {
        things.push({ file, need, mark, make });
    };
    // The thing is known by its path without the ending, but the file is written with it. Painting
    // happens inside the callback, so listing a picture costs no drawing.
    const single = (file: string, { w, h, draw }: Recipe): void =>
        add(file.replace(/\.\w+$/, ''), NEED.later, async write => {
            const picture = paint(w, h, draw);
            write(file, await (file.endsWith('.jpg') ? picture.encode('jpeg', JPEG_QUALITY) : encode(picture, true)));
        });
    // Address and build step are entered together, so that a sheet in the config also gets made.
    // `late` is written only when true; other sheets have no such key at all.
    const sheet = (name: string, pictures: Pictures, need: number, flat = false, late = false): void => {
        config.resources[name] = { type: 'sheet', url: addressOf(`${fileOf(name)}.json`), ...(late && { late }) };
        add(fileOf(name), need, write => writeSheet(fileOf(name), pictures, write, flat));
    };
    // Figures are no gap although they have no recipe here: they get their addresses further down.
    const missing = shown.filter(name => !(name in namedPictures) && !FIGURES.includes(name));
    const singles: [string, Recipe][] = [];
    const small: Record<string, Pictures> = {};
    for (const [name, { pictures, late }] of Object.entries(gameSheets))
        for (const [key, recipe] of Object.entries(pictures)) {
            // A picture of a late sheet that is needed at once moves to the common sheet, which is
            // not late. Pictures of the other sheets stay where they are.
            const home = late && atOnce.includes(key) ? COMMON : name;
            // Size is judged before the move counts, so a large picture gets its own file even
            // when it is needed at once.
            if (isLarge(key, recipe)) singles.push([key, recipe]);
            else small[home] = Object.assign(small[home] ?? {}, { [key]: recipe });
        }
    // Has to follow the loop above, which creates the sheets' entries in `small`; a default added
    // to an entry that does not exist yet would be lost with the empty object.
    for (const key of missing)
        Object.assign(small[atOnce.includes(key) ? COMMON : WINDOWS] ?? {}, { [key]: defaultPicture(key) });
    // Goes through `gameSheets` and not `small`, because the config's group lists every one of
    // these names: a sheet left without pictures must still be registered.
    for (const [name, { flat, late }] of Object.entries(gameSheets))
        sheet(name, small[name] ?? {}, late ? NEED.soon : NEED.first, flat, late);
    // A second name for a file that is already in the list, so only the address is entered and
    // nothing is built twice.
    config.resources.common_json = { type: 'sheet', url: addressOf(`${fileOf(COMMON)}.json`) }; // also called so
    for (const [name, pictures] of Object.entries(ownSheets)) sheet(name, pictures, NEED.later, true);
    // The resource keeps the picture's plain name as its key, so a picture can cross the size
    // limit without a change where it is used.
    for (const [key, recipe] of singles) {
        const file = `${FOLDER}/single/${key}.png`;
        config.resources[key] = { type: 'image', url: addressOf(file) };
        single(file, recipe);
    }
    // Only addresses: no thing is added here to build these files.
    for (const name of FIGURES)
        config.resources[name] = { type: 'image', url: addressOf(`${FOLDER}/single/${name}.png`) };
    config.resources[BRUSH] = { type: 'font', url: addressOf(`${BRUSH_FILE}.json`) };
    // These keys are used as file names as they stand, so their ending decides how `single`
    // encodes them. None of the photos or the signs below gets a config entry from these loops.
    for (const [name, recipe] of Object.entries(photos)) single(`assets/jpg/${name}`, recipe);
    for (const [name, recipe] of Object.entries(operatorPhotos)) single(`assets/picture/${name}.png`, recipe);
    for (const name of eventSigns) {
        const recipe = general[name];
        if (recipe) single(`assets/icon/activity/${name}.png`, recipe);
    }
    for (const [name, style] of Object.entries(fonts)) {
        const file = `assets/font/${name.replace(/_fnt$/, '')}`;
        config.resources[name] = { type: 'font', url: addressOf(`${file}.json`) };
        add(file, NEED.first, write => writeFont(file, style, write));
    }
    // `config` and `missing` are read when the callback runs, by which time both are complete. The
    // warnings therefore appear only when this file is really made.
    add('default.res', NEED.first, write => {
        for (const name of missing) console.warn(`No recipe for the picture ${name}: it gets a default`);
        write('default.res.json', JSON.stringify(config));
    });
    return things;
}
