/*
 * Gives, for a set of named sheets, the pictures each one holds, as recipes of a width, a height
 * and a draw function. Numbered pictures come from short tables in this module: the number in the
 * picture's name picks the table entry, less the first number of its series. Most entries go
 * straight to the shared recipe makers, while the fortune sticks pass through `centred`, which
 * stacks two recipes in one square. Nothing in `centred` touches a canvas until its `draw` is
 * called.
 */
import { die } from './emblems';
import { outlook } from './outlook';
import {
    card,
    column,
    type Ink,
    many,
    medal,
    type Pictures,
    type Recipe,
    sign,
    tag,
    tierStar,
    title,
    upTo,
    word,
} from './recipes';

/**
 * The order is the numbering: `tehui_icon_box_1` takes the crate at index 0 and `tehui_icon_box_6`
 * the open treasure chest at index 5. Moving an entry changes which picture a number shows.
 */
const CHESTS = ['wooden-crate', 'chest', 'locked-chest', 'present', 'open-chest', 'open-treasure-chest'];
/**
 * Colour pairs for `mgicon_reward_1` to `mgicon_reward_5`, read at tier - 1. `as const` lets the
 * fallback `FATES[0]` count as surely present for the type checker.
 */
const FATES = [
    ['#d8f8d0', '#3a9a48'],
    ['#c8f0ff', '#3a7ae0'],
    ['#f0d0ff', '#8a3ad8'],
    ['#fff0b0', '#e88a20'],
    ['#ffd8c8', '#d82a24'],
] as const;

/** Draws a picture in the middle of a square. */
const centred = (size: number, picture: Recipe, over?: Recipe): Recipe => ({
    w: size,
    h: size,
    draw(g) {
        // `over` comes second and so lies on top. `draw` is taken out of its recipe here, so a
        // recipe whose `draw` relied on `this` would fail.
        for (const { w, h, draw } of over ? [picture, over] : [picture]) {
            // Saved and restored around both pictures, so the second shift starts from the
            // square's corner and not from where the first one ended.
            g.save();
            // Half of the spare room goes on either side: a 66 by 196 card in a square of 200
            // moves by 67 and 2. A picture larger than the square gets a negative shift and sticks
            // out evenly.
            g.translate((size - w) / 2, (size - h) / 2);
            draw(g, w, h);
            g.restore();
        }
    },
});
const BAMBOO = ['#f0d490', '#b8863c', '#6a4420'];
/** A fortune stick with its verdict. */
const fortuneStick = (verdict: string, ink: Ink): Recipe =>
    centred(200, card(66, 196, BAMBOO), column(verdict, 42, ink));
/**
 * From worst to best, read at i - 2 because `bg_extracting_1` is the bamboo sign and the sticks
 * start at 2. Numbers above 5 are written in red, which are the last two verdicts here.
 */
const VERDICTS = ['下下签', '下签', '中签', '中上签', '上签', '上上签'];

/** The colours of the beasts of heaven: dragon, bird, tiger, turtle. */
const BEASTS = [
    ['#c8ffe0', '#1f9a74'],
    ['#ffe08a', '#d8341a'],
    ['#ffffff', '#8aa0c0'],
    ['#b8d0ff', '#2a4a9a'],
];

/** Sheets that single windows load and release, by resource name; each holds the pictures that only they show. */
export const ownSheets: Record<string, Pictures> = {
    'activity7-sheet_json': { word_lfzp_4: tag('倍', 'gold', 15) },
    'activity11-sheet_json': {
        word_challenge_label_2: tag('必得', 'red', 14),
        word_challenge_label_3: tag('概率', 'blue', 14),
    },
    'fourinherit-sheet_json': {
        ...many('word_beast_', upTo(4), i => word(['青龙赐福', '朱雀赐福', '白虎赐福', '玄武赐福'][i - 1] ?? '', 28)),
        ...many('icon_beast_', upTo(4), i =>
            sign(['sea-dragon', 'eagle-emblem', 'tiger-head', 'turtle'][i - 1] ?? 'turtle', BEASTS[i - 1] ?? [], 150),
        ),
    },
    activity_BOSSPaiHang_json: { pbg_boss_8: medal(48)(1), pbg_boss_9: medal(48)(2), pbg_boss_10: medal(48)(3) },
    activity_tehui_json: {
        ...many('tehui_icon_box_', upTo(6), i => sign(CHESTS[i - 1] ?? 'chest', ['#ffe07a', '#c8602c'], 80)),
        ...many(
            'tehui_icon_box_',
            upTo(6).map(i => `${i}_1`),
            () => sign('open-treasure-chest', ['#e0d0b0', '#8a6a4c'], 80),
        ),
    },
    chouqian_json: {
        bg_extracting_1: centred(200, sign('bamboo', ['#f4e0a0', '#c83a30'], 128)),
        ...many('bg_extracting_', upTo(7, 2), i => fortuneStick(VERDICTS[i - 2] ?? '', i > 5 ? 'red' : 'white')),
    },
    huasheng_json: {
        ...many('icon_hua_sheng_', upTo(6, 0), tier => tierStar(tier + 1, 34)),
        ...many(
            'icon_hua_sheng_',
            upTo(6, 0).map(tier => `${tier}_${tier}`),
            () => tierStar(0, 34),
        ),
        word_rebirth_5: word('化圣', 28),
        word_rebirth_6: word('重天', 28),
        word_rebirth_3zs: word('转生', 28),
        word_rebirth_4zs: word('转', 28),
    },
    longhunzhanling_json: { bg_long_hun_7: tag('每周', 'purple', 15), bg_long_hun_8: tag('每日', 'green', 15) },
    minggesss_json: {
        ...many('mgicon_reward_', upTo(5), tier => sign('crystal-ball', FATES[tier - 1] ?? FATES[0], 56)),
        ...many(
            'mgicon_reward_',
            upTo(5, 2).map(tier => `${tier}_1`),
            () => sign('crystal-ball', ['#8a847c', '#4a4642'], 56),
        ),
    },
    'set-sheet_json': {
        basic_sj_bg1: outlook(1.5),
        basic_sj_bg2: outlook(1.25),
        basic_sj_bg3: outlook(1),
    },
    tianshitouzi_json: { word_angel_1: title('天使投资', 36) },
    xiuluoxunzhang_json: many('strong_star_', upTo(10, 0), tier => tierStar(tier, 28)),
    zhenyingtask_json: { bz_word_title_1: title('刺探军情', 34), bz_word_title_2: title('搬运红砖', 34) },
    zhizunshaiwang_json: many('zzsw', upTo(6), value => die(value, true)),
};
