/*
 * Builds one table from item number to the sign, colours and quality an icon is made from; nothing
 * is drawn while the table is built. The entries of treasures, zodiac and artifacts are spread in
 * first and the literal entries follow, so a number written here silently wins over the same
 * number from a spread table. Entries go through `thing`, or through `long` for weapons and other
 * stretched shapes, which adds an angle of 135. Counted as `relief` counts, with 90 pointing down,
 * that runs from the upper right to the lower left, so the colour of the tip comes first and that
 * of the grip last.
 */
import { artifactIcons } from './artifacts';
import type { ItemSign, Quality } from './icons';
import { treasureIcons } from './treasures';
import { zodiacIcons } from './zodiac';

/**
 * Repeating a colour in a list widens its share, because `relief` spreads a list evenly between
 * its first and last entry. The broadsword's five colours lie at 0, 1, 2, 3 and 4 of its length
 * and change halfway between neighbours. Three times steel therefore reaches to 2.5 of 4, about 62
 * percent, gold takes the next 25 percent and wood the last 12 or so.
 */
const STEEL = '#b8c8d8';
/**
 * Stands for fittings, settings and trimmings. In the diamond ring's list of stone, gold, gold,
 * the stone keeps only the first quarter and the band gets the rest; with gold named once, the
 * stone would reach down to half.
 */
const GOLD = '#e0a840';
/**
 * Mostly the last colour of a weapon, where shaft or grip ends. A few entries spell out the same
 * value as a literal, such as the knapsack, and those do not follow a change made here.
 */
const WOOD = '#8a5a38';
/**
 * Shared by things as different as potions, lanterns and the saddle, so a new shade here recolours
 * all of them at once.
 */
const RED = '#d03a30';
/**
 * The order within a list matters: the gem pendant goes from gold to jade, the buckles of item
 * 9089 from jade to gold, and swapping the two turns the colouring round.
 */
const JADE = '#5ac0a0';
/**
 * The common first colour of tied scrolls and maps. Items 404 and 407 share both sign and paper,
 * so only their second colour, blue or red, tells them apart.
 */
const PAPER = '#f0dca8';
/**
 * The empty upper part of a bottle. Item 2001 lists glass once and red twice, which leaves glass
 * the first quarter and fills the other three with red; item 2002 gives its three colours a
 * quarter, a half and a quarter.
 */
const GLASS = '#e8dcc0';

/**
 * Puts one entry together. `more` is spread last, so whatever it holds replaces the sign, colours
 * or quality given before it, and in the same way an `angle` handed to `long` replaces its 135.
 * The arguments go by position: an entry that needs `glow` or `open` has to name its quality
 * first, even if that is white, while plain things leave both out and become white. The colours
 * are kept by reference and not copied, which is harmless as long as nobody changes a list
 * afterwards.
 */
const thing = (
    sign: string,
    colours: readonly string[],
    quality: Quality = 'white',
    more: Partial<ItemSign> = {},
): ItemSign => ({ sign, colours, quality, ...more });
/** Long things lie across the icon, their colours following their length. */
const long = (sign: string, colours: readonly string[], quality: Quality = 'white', more: Partial<ItemSign> = {}) =>
    thing(sign, colours, quality, { angle: 135, ...more });
/**
 * For signs whose holes belong to the thing, such as rings, necklaces, the key or the laurels. By
 * default `relief` floods the square from its upper left corner and lays a dark plate under all
 * that the flood cannot reach, which would close the middle of a ring like a lid. With `solid`
 * false there is no plate and the hole stays clear. One object serves all these entries, since
 * `thing` copies its fields into each new one.
 */
const open = { solid: false };

/** Item icons by number: what lies on the ground of which quality. */
export const itemIcons: Record<number, ItemSign> = {
    ...treasureIcons,
    ...zodiacIcons,
    ...artifactIcons,

    // spirits of fierce generals
    130010: thing('overlord-helm', ['#ffd070', '#d8301c'], 'purple'),
    130051: thing('ogre', ['#e8a07a', '#8a3a2a'], 'purple'),
    130052: thing('woman-elf-face', ['#ffd0b0', '#e0602c'], 'purple'),
    130070: thing('warlord-helmet', ['#d8c0a0', '#7a5a3c'], 'purple'),
    130080: thing('wizard-face', ['#ffe07a', '#c8881c'], 'purple'),

    // currencies
    1: thing('two-coins', ['#ffe07a', GOLD], 'gold'),
    2: thing('scroll-unfurled', ['#ffe0a0', '#e8663a'], 'purple'),
    20: thing('gold-bar', ['#fff0a0', '#e8a030'], 'orange'),

    // scrolls, things for the road
    24: thing('horse-head', [JADE, '#2f8a70'], 'purple'),
    404: thing('tied-scroll', [PAPER, '#4a80e8']),
    407: thing('tied-scroll', [PAPER, '#c83a30']),
    413: thing('swap-bag', ['#d8a868', '#8a5a38'], 'blue'),
    971: thing('recycle', ['#8af0a8', '#2f9a5a'], 'green'),
    972: thing('magnet', [STEEL, RED], 'green'),

    // what enemies leave and smiths need
    1001: thing('ore', ['#c08a5a', '#8a8a9a']),
    1002: thing('animal-hide', ['#a8a098', '#6a625c']),
    1003: thing('boar-tusks', ['#f4ecd8', '#c8a878']),
    1004: thing('heart-organ', ['#8ac85a', '#2f6a3a']),
    1005: thing('bandana', ['#ffe070', '#d89a20'], 'green'),
    1006: thing('crossed-bones', ['#f8f0dc', '#c8b088'], 'blue'),
    1007: thing('star-medal', ['#ffe090', '#b8702c'], 'orange'),
    1021: thing('metal-bar', ['#d8e0e8', '#7a8a9c'], 'green'),
    1022: thing('metal-bar', ['#d8ecff', '#5a88c8'], 'blue'),
    1023: thing('metal-bar', ['#f0e0ff', '#8a6ad8'], 'purple', { glow: true }),
    1101: thing('bowl-of-rice', ['#fffbe8', '#c8804a']),

    // potions and boxes
    2001: thing('round-bottom-flask', [GLASS, RED, RED]),
    2002: thing('potion-ball', [GLASS, '#e0603a', '#c02a24'], 'green'),
    2003: thing('health-potion', ['#ffe0a0', '#e04a4a'], 'blue'),
    3001: thing('knapsack', ['#d8a868', '#8a5a38'], 'green'),

    4615: thing('treasure-map', [PAPER, '#b0703c'], 'blue'),
    3031: thing('present', ['#f0c060', RED], 'green'),
    3032: thing('locked-chest', ['#d8a868', GOLD, '#8a5a38'], 'purple'),
    3021: thing('open-treasure-chest', ['#ffe07a', '#c8804a'], 'blue'),
    3022: thing('ship-wheel', ['#ffe090', '#b8702c'], 'purple'),
    3023: thing('pouch-with-beads', ['#e8b0d0', '#8a3a6a'], 'blue'),

    // a wide choice for everything that is still to come, 9001 to 9080
    9001: long('broadsword', [STEEL, STEEL, STEEL, GOLD, WOOD]),
    9002: long('katana', ['#a8d8e8', STEEL, GOLD], 'green'),
    9003: long('halberd', [STEEL, GOLD, WOOD], 'blue'),
    9004: long('wizard-staff', ['#ff8a3a', GOLD, WOOD], 'purple'),
    9005: long('relic-blade', ['#ffb050', '#ff6a3a', GOLD], 'orange', { glow: true }),
    9006: long('ancient-sword', ['#ffe070', '#ff7a5a', RED], 'red', { glow: true }),
    9007: long('battle-axe', [STEEL, STEEL, WOOD], 'green'),
    9008: long('spears', [STEEL, GOLD, WOOD], 'blue'),
    9009: long('bow-arrow', [GOLD, WOOD], 'blue'),
    9010: long('handheld-fan', ['#f4ecdc', '#5a8ae0'], 'purple'),
    9011: thing('samurai-helmet', [GOLD, '#8a9ab0'], 'blue'),
    9012: thing('lamellar', ['#c07040', RED], 'green'),
    9013: thing('robe', ['#5a8ae0', '#e0c070'], 'blue'),
    9014: thing('breastplate', [GOLD, '#c86a3a'], 'orange'),
    9015: thing('leather-boot', ['#a8704a']),
    9016: thing('gauntlet', [STEEL, GOLD], 'green'),
    9017: thing('belt-buckles', ['#a85a3a', GOLD], 'purple'),
    9018: thing('diamond-ring', ['#7ae0ff', GOLD, GOLD], 'blue', open),
    9019: thing('gem-pendant', [GOLD, JADE], 'purple'),
    9020: thing('angel-wings', ['#ffe8a0', '#ff9a4a'], 'red', { glow: true }),
    9021: thing('bracers', [STEEL, WOOD]),
    9022: thing('intricate-necklace', [GOLD, '#d85ab0'], 'purple', open),
    9023: thing('cape', ['#d8443a', '#8a1a20'], 'orange'),
    9024: thing('crystal-ball', ['#d8f0ff', '#7a5ae0'], 'purple'),
    9025: thing('standing-potion', [GLASS, '#4a80e8', '#4a80e8']),
    9026: thing('square-bottle', [GLASS, '#8a5ae0'], 'purple'),
    9027: thing('gems', ['#7ae8c0', '#6a9aff'], 'purple'),
    9028: thing('rupee', ['#8af0a8', '#2f9a5a'], 'green'),
    9029: thing('cut-diamond', ['#e8ffff', '#6ab8e8'], 'blue'),
    9030: thing('emerald', ['#a8ffd0', '#2fa878'], 'green'),
    9031: thing('fire-gem', ['#ffd070', '#e0401c'], 'red'),
    9032: thing('rune-stone', ['#a8b8d0', '#5a6a8a'], 'blue'),
    9033: thing('gold-nuggets', ['#ffe88a', '#c8862c'], 'gold'),
    9034: thing('metal-bar', [STEEL, '#6a7a90'], 'green'),
    9035: thing('wood-pile', ['#d8a068', '#7a4a2c']),
    9036: thing('stone-block', ['#c8c0b4', '#7a726a']),
    9037: thing('spell-book', ['#8a4ac8', GOLD], 'purple'),
    9038: thing('secret-book', ['#3f8ad0', GOLD], 'blue'),
    9039: thing('book-cover', ['#c83a30', GOLD], 'red'),
    9040: thing('scroll-quill', [PAPER, WOOD], 'green'),
    9041: thing('treasure-map', [PAPER, '#b0703c'], 'orange'),
    9042: thing('envelope', ['#fff4dc', '#d8a878']),
    9043: thing('key', ['#ffe090', GOLD], 'blue', open),
    9044: thing('open-treasure-chest', ['#ffe07a', '#b0683a'], 'orange'),
    9045: thing('locked-chest', ['#d8b078', '#8a5a34'], 'blue'),
    9046: thing('chest', ['#c8d8e8', '#6a7a94'], 'purple'),
    9047: thing('present', ['#ff9a7a', '#ffe07a'], 'red'),
    9048: thing('paper-lantern', ['#ffd070', RED], 'red'),
    9049: thing('peach', ['#ffc0a0', '#f07a8a'], 'red'),
    9050: thing('lotus-flower', ['#ffe0f0', '#f08ab0'], 'purple'),
    9051: thing('ginkgo-leaf', ['#fff0a0', '#e0a830'], 'gold'),
    9052: thing('mushroom', ['#ff9a7a', GLASS], 'green'),
    9053: thing('herbs-bundle', ['#a8e07a', '#3f8a4a'], 'green'),
    9054: thing('teapot', ['#e8f4f0', '#5aa8a0'], 'blue'),
    9055: thing('jug', ['#c88a5a', '#7a4428']),
    9056: thing('meat', ['#e88a6a', '#a84a3a']),
    9057: thing('bowl-of-rice', ['#fffdf4', '#5a8ac8']),
    9058: thing('saddle', ['#b87a4a', RED], 'blue'),
    9059: thing('horseshoe', [STEEL, '#7a8a9c'], 'green', open),
    9060: thing('horse-head', ['#c08050', '#6a3a2a'], 'orange'),
    9061: thing('wolf-head', ['#b8c0cc', '#5a6478'], 'blue'),
    9062: thing('tiger-head', ['#ffc070', '#c8641c'], 'purple'),
    9063: thing('dragon-head', ['#ffe07a', '#e0602c'], 'red', { glow: true }),
    9064: thing('eagle-head', ['#fff4d8', '#b87a3c'], 'blue'),
    9065: thing('egg-clutch', ['#fff8e8', '#d8b888'], 'green'),
    9066: thing('feather', ['#ffffff', '#8ab8e8'], 'blue'),
    9067: thing('fangs', ['#fffbe8', '#c8a878'], 'green'),
    9068: thing('snake', ['#a8e07a', '#3a7a3c'], 'green'),
    9069: thing('spider-web', ['#e8e8f4', '#9a9ab8']),
    9070: thing('skull-crossed-bones', ['#f4ecdc', '#b0a088'], 'purple'),
    9071: thing('trophy-cup', ['#fff0a0', '#e0a030'], 'gold'),
    9072: thing('crown', ['#fff0a0', '#e8902c'], 'red', { glow: true }),
    9073: thing('laurels', ['#d8f07a', '#5a9a3c'], 'gold', open),
    9074: thing('flying-flag', ['#ff7a5a', '#a82420'], 'orange'),
    9075: thing('drum', ['#f4e0b8', RED], 'blue'),
    9076: thing('yin-yang', ['#f8f4ec', '#5a6a8a'], 'purple', open),
    9077: thing('sun', ['#fff4a0', '#ff9a30'], 'orange', open),
    9078: thing('moon', ['#f0f4ff', '#8aa0d8'], 'blue', open),
    9079: thing('anvil', ['#a8b0bc', '#4a5260']),
    9080: thing('magic-swirl', ['#e0f4ff', '#5a8af0'], 'purple', open),

    // small pieces of equipment, each in three tiers
    9081: thing('ring', ['#d8a06a', '#a8683a'], 'green', open),
    9082: thing('power-ring', ['#f4f8ff', '#a8b4c8'], 'blue', open),
    9083: thing('big-diamond-ring', ['#b8f0ff', GOLD, GOLD], 'purple', open),
    9084: thing('bracer', ['#b87a4a', WOOD], 'green'),
    9085: thing('bracers', [STEEL, '#6a7a94'], 'blue'),
    9086: thing('gauntlet', ['#ffe08a', GOLD], 'purple'),
    9087: thing('belt', ['#d8c8a0', '#a08a5c'], 'green'),
    9088: thing('black-belt', ['#b87a4a', '#6a3c24'], 'blue'),
    9089: thing('belt-buckles', [JADE, GOLD], 'purple'),
    9090: thing('tabi-boot', ['#e0cc90', '#a88a4c'], 'green'),
    9091: thing('leather-boot', ['#b8804c', '#7a4a2c'], 'blue'),
    9092: thing('wingfoot', ['#f0f8ff', '#7aa8e8'], 'purple'),
    9093: thing('primitive-necklace', ['#f8f0dc', '#c8b088'], 'green', open),
    9094: thing('pearl-necklace', ['#ffffff', '#b8d0c8'], 'blue', open),
    9095: thing('gem-necklace', ['#ffb0e0', GOLD], 'purple', open),

    9101: thing('rolling-dices', ['#ffffff', '#c0b4a4'], 'blue'),
    9102: thing('rolling-dices', ['#fff0a0', '#e0a030'], 'gold', { glow: true }),
};
