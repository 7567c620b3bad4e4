/*
 * Names the cards, emblems, rows, buttons and signs of many windows and gives a recipe for each.
 * Plain ones are taken from the kit or the shared recipe makers; shields, dice, eggs, beads and a
 * red packet are painted by the local functions. The table is built once, while the module loads,
 * so a local `const` it calls must stand above it, while `mark` and `coins` may stand below
 * because they are function declarations. Series take their number from the name and use it as an
 * index into a list of signs or colours, mostly after taking off the first number of the series.
 */
import { signIcon } from '../../icons/icons';
import { flatSign } from '../../icons/relief';
import { gold, INK } from '../materials';
import { circlePath, fill, linear, polygonPath, radial, roundPath, shadowed, stroke } from '../paint';
import {
    CARD,
    card,
    fromKit,
    many,
    type Pictures,
    type Recipe,
    roundButton,
    same,
    sign,
    slotFor,
    textButton,
    upTo,
} from './recipes';

/**
 * From lowest to highest; the position is the rank that `tier` looks up, so the order matters to
 * all the numbered cards and to the shields.
 */
const TIERS = [CARD.grey, CARD.green, CARD.blue, CARD.purple, CARD.orange, CARD.red, CARD.gold] as const;
/**
 * Ranks below 0 count as 0, and ranks past the end start over: `tier(-1)` is grey, `tier(6)` gold,
 * `tier(7)` grey again and `tier(12)` red. Longer series such as the twelve `bg_shenweiboss_`
 * cards depend on this wrapping. The fallback covers what the remainder cannot turn into an index,
 * such as NaN.
 */
const tier = (i: number) => TIERS[Math.max(0, i) % TIERS.length] ?? CARD.grey;
/**
 * The length of `names` sets how many pictures there are, and `first` sets only where their
 * numbers begin. Six names give 1 to 6 by default and would give 0 to 5 with `first` 0. The name
 * is picked by position and not by number, so it stays right for either start.
 */
const signs = (
    prefix: string,
    names: readonly string[],
    colours: readonly string[],
    size: number,
    first = 1,
): Pictures =>
    many(prefix, upTo(names.length + first - 1, first), (_, i) => sign(names[i] ?? 'gem-pendant', colours, size));

/** A ladder's emblem: a shield that grows richer with the rank. */
const emblem = (rank: number, size = 88): Recipe => ({
    w: size,
    h: size,
    draw(g) {
        const colours = tier(rank);
        // Callers pass rank from 0, so `icon_phase_1` is rank 0 and the wings first appear on
        // `icon_phase_4`. They are painted before the shield, which then covers their inner parts.
        if (rank > 2) {
            // `flatSign` takes no colour of its own; it paints with the fill style set just
            // before, here shared by both wings.
            g.fillStyle = linear(g, 0, 0, size, size, '#fff0b0', '#c88a34');
            flatSign(g, 'feathered-wing', size * 0.24, size * 0.5, size * 0.46);
            flatSign(g, 'feathered-wing', size * 0.76, size * 0.5, size * 0.46, true);
        }
        // The shield's outline, drawn in by the share `k` of the size. The top and the upper
        // corners move by `k`, but the lower tip rises by 1.3 times as much, since a sharp point
        // needs more room to keep the rim even. At size 88 a `k` of 0.07 is about 6 units.
        const path = (k: number): void =>
            polygonPath(g, [
                [size * (0.22 + k), size * (0.16 + k)],
                [size * 0.5, size * (0.08 + k)],
                [size * (0.78 - k), size * (0.16 + k)],
                [size * (0.76 - k), size * 0.6],
                [size * 0.5, size * (0.93 - k * 1.3)],
                [size * (0.24 + k), size * 0.6],
            ]);
        // Three shields, from large to small, lie on one another. What the next one leaves
        // uncovered becomes an ink edge of 0.02 and then a gold rim of 0.05 of the size.
        path(0);
        fill(g, INK);
        path(0.02);
        fill(g, gold(g, 0, 0, size, size));
        path(0.07);
        // The tier's colours are spread out as the stops of the gradient, from light at the top to
        // the last one near the tip.
        fill(g, linear(g, 0, size * 0.1, 0, size * 0.9, ...colours));
        // The crown is kept for ranks above 5, which among the phases is only `icon_phase_7`. The
        // icon's size is rounded to a whole number, 37 for a shield of 88. Starting at 0.29 with a
        // width of 0.42 puts its middle at 0.5.
        g.drawImage(
            signIcon(
                { sign: rank > 5 ? 'crown' : 'crossed-swords', colours: ['#fff4c0', '#e0a040'] },
                Math.round(size * 0.42),
            ),
            size * 0.29,
            size * 0.26,
        );
    },
});

/** A die that shows `value` eyes. */
const die = (value: number, golden: boolean): Recipe => ({
    w: 64,
    h: 64,
    // The coordinates are fixed for a square of 64. This `die` stays within the module; the sheets
    // in `own-sheets` use the one from `./emblems`.
    draw(g) {
        // An ink plate of 58 under a face of 54 leaves an edge of 2 all round.
        roundPath(g, 3, 3, 58, 58, 12);
        fill(g, INK);
        roundPath(g, 5, 5, 54, 54, 10);
        fill(
            g,
            golden
                ? linear(g, 5, 5, 59, 59, '#fff4b8', '#f0c050', '#b0701c')
                : linear(g, 5, 5, 59, 59, '#ffffff', '#f0e8dc', '#c0b4a4'),
        );
        // The eyes are added in groups that build on one another: the middle for odd values, one
        // diagonal from 2 up, the other from 4 up, and the middle row for 6. So 3 is 1 + 2, 5 is 1
        // + 2 + 2 and 6 is 2 + 2 + 2. It holds for 1 to 6; a 0 would show no eyes and a 7 only
        // five.
        const spots: [number, number][] = [];
        if (value % 2) spots.push([32, 32]);
        if (value > 1) spots.push([19, 19], [45, 45]);
        if (value > 3) spots.push([45, 19], [19, 45]);
        if (value === 6) spots.push([19, 32], [45, 32]);
        for (const [x, y] of spots) {
            // A lone eye is drawn larger, and it shares its red with the four; the other values
            // have dark eyes.
            circlePath(g, x, y, value === 1 ? 8 : 5.4);
            fill(g, value === 1 || value === 4 ? '#c8281e' : '#2a1a1c');
        }
    },
});

/**
 * A closed egg, or the lower half of a broken one with light above it. Both share one box of 110
 * by 130 and the same place for the shell, so one can replace the other without a jump.
 */
const egg = (open: boolean): Recipe => ({
    w: 110,
    h: 130,
    draw(g) {
        shadowed(g, 'rgba(0, 0, 0, 0.6)', 8, 4, () => {
            g.beginPath();
            // Angles run clockwise on a canvas, so stopping at half a turn leaves the lower half:
            // from the right end at (99, 70) round the bottom to the left end at (11, 70).
            g.ellipse(55, 70, 44, 54, 0, 0, open ? Math.PI : Math.PI * 2);
            // Goes on from the left end, where the arc stopped. The points step right by 9.8, from
            // 11 to 99.2, with heights changing between 70 and 82. Given in the other order, the
            // edge would first cut straight across the shell.
            if (open) for (const [x, y] of crack()) g.lineTo(x, y);
            g.closePath();
            fill(g, radial(g, 55, 70, 60, ['#fff4b0', '#f0b838', '#a05a14'], -16, -24));
        });
        // Uses the path made inside the callback, for saving and restoring a context does not
        // touch the current path. Being outside `shadowed`, the outline adds no second shadow.
        stroke(g, INK, 3);
        // A picture 72 wide at x = 19 has its middle at 55, the same as the shell. It ends at y =
        // 72, just about where the broken edge begins.
        if (open) g.drawImage(signIcon({ sign: 'sparkles', colours: ['#fffbe0', '#ffd04a'] }, 72), 19, 0);
        else {
            g.fillStyle = 'rgba(200, 60, 30, 0.75)';
            flatSign(g, 'lotus', 55, 74, 46);
        }
    },
});
/** The jagged edge of an open shell. */
const crack = (): [number, number][] => upTo(9, 0).map((i): [number, number] => [11 + i * 9.8, i % 2 ? 82 : 70]);

/**
 * `colour` runs from the bright spot to the rim. The measures follow from `size`, apart from the
 * ink edge and the small push of the star, which stay the same for large and small beads.
 */
const bead = (colour: readonly string[], size = 56): Recipe => ({
    w: size,
    h: size,
    draw(g) {
        const r = size / 2;
        circlePath(g, r, r, r - 2);
        fill(g, INK);
        // The ink disc ends 2 units inside the box and the coloured one 3.4, which leaves a ring
        // of 1.4.
        circlePath(g, r, r, r - 3.4);
        // The bright spot is shifted up and to the left by about a third of the radius, which
        // makes the flat disc look round.
        fill(g, radial(g, r, r, r, colour, -r * 0.3, -r * 0.36));
        g.fillStyle = 'rgba(255, 255, 255, 0.5)';
        flatSign(g, 'round-star', r, r + 2, size * 0.42);
    },
});
/**
 * One row for each number from 1 to 7, from bright spot to rim, read at i - 1 by both
 * `icon_progress_` and `bg_beads_`. A change here therefore shows in both series.
 */
const BEADS = [
    ['#fff0e0', '#ff6a3a', '#8a1a10'],
    ['#fff8d0', '#ffb030', '#9a4a08'],
    ['#fffbd8', '#f0e040', '#8a7008'],
    ['#f0ffe0', '#6ad84a', '#146a1c'],
    ['#e8ffff', '#4ac8e0', '#0c5a7a'],
    ['#e8f0ff', '#4a7af0', '#142a8a'],
    ['#fbe8ff', '#b85af0', '#4a148a'],
] as const;

const redPacket: Recipe = {
    w: 76,
    h: 96,
    draw(g) {
        roundPath(g, 3, 3, 70, 90, 8);
        fill(g, linear(g, 0, 0, 0, 96, '#f0503c', '#b01a1c'));
        stroke(g, '#5a0c10', 3);
        // The edge of the flap. The curve only goes halfway to its control point at y = 56, so its
        // lowest point is (38, 39).
        g.beginPath();
        g.moveTo(4, 22);
        g.quadraticCurveTo(38, 56, 72, 22);
        stroke(g, '#ffd070', 2);
        // Sits over the lowest point of the flap, covering y from 29 to 55, and so must be painted
        // after that line.
        circlePath(g, 38, 42, 13);
        fill(g, radial(g, 38, 42, 14, ['#fff8d0', '#ffc840', '#b0701c'], -4, -4));
        g.fillStyle = '#a82018';
        flatSign(g, 'two-coins', 38, 42, 17);
    },
};

/** Cards, emblems, rows and signs that single windows name. */
export const places: Pictures = {
    // map and tabs
    btn_chosen_02: fromKit('tab_on', 116, 40),
    btn_chosen_03: fromKit('tab_off', 116, 40),
    btn_chosen_04: fromKit('btn_bronze_s_down', 80, 32),
    btn_chosen_05: fromKit('btn_bronze_s', 80, 32),
    btn_jiahao_01: fromKit('btn_add'),
    btn_kjhq_01: fromKit('row_paper', 200, 52),
    btn_kjhq_02: fromKit('row_paper_on', 200, 52),
    btn_npcfh_03: fromKit('row', 260, 36),
    com_line_yellow: fromKit('line'),
    com_line_white: fromKit('line'),
    newtip_bg: fromKit('tip'),
    wd_bg2: fromKit('panel', 400, 300),
    item_bar: fromKit('hud_strip', 240, 26),
    task_bg_selected_1: fromKit('row_on', 200, 44),
    task_bg_normal_1: fromKit('row', 200, 44),
    acti_hddtbg: fromKit('row', 400, 44),
    acti_hddtbg1: fromKit('box', 400, 44),
    jzgd_bg_title_1: fromKit('title_band', 120, 40),
    bg_shenlonghy_04: { ...fromKit('slider_bar', 220, 12), grid: [8, 1, 198, 10] },
    bg_shenlonghy_05: { ...fromKit('bar_gold', 216, 10), grid: [14, 1, 188, 8] },
    sgp_gqlc_bg_1: fromKit('paper', 420, 260),
    sgp_gqlc_bg_3: fromKit('bar_gold', 189, 14),
    y_boss_img4: mark('pin', '#ffd04a'),
    y_boss_img5: mark('pin', '#8a7c70'),
    zbxl_icon_lock_1: mark('padlock-open', '#9af0b0'),
    zbxl_icon_lock_2: mark('padlock', '#ffb07a'),
    icon_fhs_1: textButton('复活赛', 'bronze', 90, 36),
    icon_fhs_2: textButton('淘汰赛', 'bronze', 90, 36),
    bg_xthc_4: fromKit('arrow_down', 22, 16),

    // tasks
    ...many('bg_rc_', upTo(9, 3), i => card(150, 210, tier(i - 3), 'tied-scroll')),
    zc_wt_bg_reward_01003: card(180, 90, CARD.gold, 'open-treasure-chest'),
    zc_wt_bg_reward_1004: fromKit('btn_red', 110, 40),
    zc_wt_bg_reward_02005: card(180, 90, CARD.blue, 'open-treasure-chest'),
    zc_wt_bg_reward_2006: fromKit('btn_jade', 110, 40),

    // growth systems
    ...signs(
        'mw_icon_',
        ['spears', 'wolf-head', 'crossed-swords', 'star-formation', 'lotus', 'flame'],
        ['#d8f0ff', '#4a8ae0'],
        60,
    ),
    ...many(
        'mw_icon_',
        upTo(6).map(n => `${n}_${n}`),
        () => roundButton('rune-stone', ['#3f6a9a', '#14284a'], 72),
    ),
    ...signs(
        'icon_secret_',
        [
            'spell-book',
            'book-cover',
            'secret-book',
            'burning-book',
            'book-aura',
            'enlightenment',
            'tied-scroll',
            'scroll-unfurled',
            'bookmarklet',
            'evil-book',
            'white-book',
            'book-pile',
        ],
        ['#ffe6a8', '#a8602c'],
        64,
    ),
    ...many('iocn_switch_', upTo(6), i =>
        roundButton(
            ['angel-outfit', 'daemon-skull', 'fox-head', 'ghost', 'lotus-flower', 'sun'][i - 1] ?? 'sun',
            ['#7a4ab0', '#24103c'],
            60,
        ),
    ),
    ...many('res_icon_', upTo(8), i =>
        roundButton(
            [
                'stars-stack',
                'mountains',
                'star-formation',
                'sun',
                'mountain-road',
                'whirlwind',
                'lightning-storm',
                'dragon-head',
            ][i - 1] ?? 'sun',
            ['#3f9a84', '#164a42'],
            56,
        ),
    ),
    ...many('icon_king_', upTo(4), i =>
        roundButton(
            ['crown', 'dragon-head', 'laurel-crown', 'diamond-trophy'][i - 1] ?? 'crown',
            ['#c87a30', '#4a200c'],
            56,
        ),
    ),
    ...signs(
        'sg_icon_chinese_zodiac_',
        [
            'rat',
            'bull',
            'tiger-head',
            'rabbit-head',
            'dragon-head',
            'snake',
            'horse-head',
            'ram-profile',
            'monkey',
            'rooster',
            'sitting-dog',
            'pig',
        ],
        ['#ffe8b0', '#c8823a'],
        60,
    ),
    ...signs(
        'sgp_tom_dw_',
        ['sea-dragon', 'tiger-head', 'eagle-emblem', 'turtle', 'unicorn'],
        ['#ffe6a0', '#3fa08a'],
        150,
    ),
    zw_icon_1: roundButton('flame', ['#d85a34', '#5a1410'], 64),
    zw_icon_2: roundButton('oak-leaf', ['#4aa050', '#123c1c'], 64),
    zw_icon_3: roundButton('snowflake-1', ['#4a9ae0', '#12305a'], 64),
    zw_icon_4: roundButton('lightning-helix', ['#9a5ae0', '#2c125a'], 64),
    sgp_icon_4: roundButton('heart-wings', ['#d85a34', '#5a1410'], 64),
    sgp_icon_5: roundButton('crowned-heart', ['#c89a34', '#5a300c'], 64),
    ...many('icon_phase_', upTo(7), rank => emblem(rank - 1)),
    ...many(
        'bg_quality_',
        upTo(6).map(land => `${land}_1`),
        (_, i) => card(130, 180, tier(i)),
    ),
    ...many('sgp_wardrobe_bg_card_', upTo(7, 0), i => card(130, 190, tier(i))),
    bg_zbjm_02: card(130, 190, CARD.grey),
    ...many('sgp_mj_select_bg_', upTo(3), i =>
        card(
            230,
            380,
            [CARD.red, CARD.blue, CARD.jade][i - 1] ?? CARD.red,
            ['gauntlet', 'bow-arrow', 'fire-ring'][i - 1],
        ),
    ),
    ...many('sgp_mj_select_', upTo(3), () => fromKit('slot_on', 238, 388)),
    ...many('sgp_mj_skill_', upTo(3), i =>
        roundButton(['gauntlet', 'bow-arrow', 'fire-ring'][i - 1] ?? 'gauntlet', ['#7a5a2c', '#301c0c'], 64),
    ),
    ...many('bg_shenweiboss_', upTo(12), i =>
        card(200, 300, tier(i), ['daemon-skull', 'horned-skull', 'dragon-head', 'tiger-head'][i % 4]),
    ),
    ...many('icon_attribute_', [1, 2], i =>
        roundButton(i === 1 ? 'dragon-head' : 'rabbit-head', ['#7a4ab0', '#24103c'], 56),
    ),

    // battle results, cards and events
    bg_settlement_reward_3: card(120, 160, CARD.blue),
    bg_settlement_reward_4: card(120, 160, CARD.gold),
    sgp_obtain_bg_card_1: card(170, 240, CARD.red, 'yin-yang'),
    sgp_obtain_bg_card_2: card(170, 240, CARD.gold),
    bg_xyfp_3: card(120, 160, CARD.gold),
    bg_challenge_sucess: fromKit('panel', 520, 320),
    bg_challenge_fail: card(520, 320, CARD.grey),
    bg_challenge_01: fromKit('row_paper', 420, 90),
    bg_victory_01: fromKit('panel', 560, 320),
    bg_failure_1: card(560, 320, CARD.grey),
    bg_ls_guess_2: card(240, 80, CARD.blue),
    bg_ls_guess_3: card(240, 80, CARD.purple),
    wzlj_bg_2: fromKit('paper', 230, 240),
    gcbz_bg_2: fromKit('paper', 230, 240),
    bg_fight_3: bead(['#fff8d8', '#f0b030', '#8a4a08'], 60),
    sg_rank_bg_player_1: card(210, 300, CARD.gold, 'laurel-crown'),
    sg_rank_bg_player_2: card(210, 300, CARD.orange, 'laurel-crown'),
    sg_rank_bg_player_3: card(210, 300, CARD.blue, 'laurel-crown'),
    ...many('bg_tianxuan_rank', upTo(6), i => card(190, 80, tier(6 - i))),
    bg_hfcz_1: fromKit('paper', 420, 260),
    ...many('bg_dbcz_', upTo(3), i =>
        card(220, 300, [CARD.blue, CARD.purple, CARD.red][i - 1] ?? CARD.blue, 'two-coins'),
    ),
    diamond_bg_1: fromKit('row_paper', 200, 110),
    books_bg_1: fromKit('row', 200, 110),
    bg_lmsc_1: fromKit('row_paper', 200, 110),
    cheap_bg_hl_6: card(150, 200, CARD.gold, 'present'),
    smsd_bg_banner_1: fromKit('title_band', 420, 60),
    bg_cumulative_0: fromKit('hud_strip', 420, 44),
    ...same(['sg_bg_merge_2', 'sg_bg_merge_3'], fromKit('paper', 400, 300)),
    bg_truth_2: slotFor('sun-radiations', 72),
    zmboss_bg_light_1: fromKit('paper_box', 400, 120),
    bg_red_bag5: redPacket,
    pp_bg_eggs_1: egg(false),
    pp_bg_eggs_2: egg(true),
    ...many('dice_result_', upTo(6), i => die(i, false)),
    ...many('dice_gold_result_', upTo(6), i => die(i, true)),
    ...many('Dice_Result_0', upTo(6), i => die(i, false)),
    ...many('icon_progress_', upTo(7), i => bead(BEADS[i - 1] ?? BEADS[0])),
    ...many('bg_beads_', upTo(7), i => bead(BEADS[i - 1] ?? BEADS[0])),
    ...many('icon_top_', upTo(12), i => coins(i, ['#fff0a0', '#e0a030'])),
    ...many('icon_top2_', upTo(12), i => coins(i, ['#ffffff', '#b0b8c4'])),
    ...signs(
        'daily_charge_icon_',
        ['present', 'open-treasure-chest', 'locked-chest', 'chest', 'gold-stack', 'diamond-trophy'],
        ['#ffe07a', '#c8602c'],
        72,
    ),
    ...many('icon_fyzl_', [2, 3, 4, 15], i =>
        sign(
            { 2: 'gold-stack', 3: 'gold-bar', 4: 'present', 15: 'open-treasure-chest' }[i] ?? 'present',
            ['#ffe890', '#d8802a'],
            96,
        ),
    ),
    ...many('bg_mengzhuling_', upTo(8), i => card(200, 330, tier(i - 1), 'laurel-crown')),
    ...many('sg_', upTo(20), i =>
        roundButton(
            ['crossed-swords', 'tied-scroll', 'horse-head', 'trophy-cup'][i % 4] ?? 'tied-scroll',
            ['#a8392e', '#4a1418'],
            60,
        ),
    ),
};

/**
 * A small sign in one colour with a dark shadow. It must remain a function declaration: `places`
 * calls it while the module loads, and a `const` at this spot would not be ready by then.
 */
function mark(name: string, colour: string): Recipe {
    return {
        w: 26,
        h: 26,
        draw(g) {
            shadowed(g, '#000000', 2, 1, () => {
                g.fillStyle = colour;
                // A sign of 22 about the middle of 26 leaves 2 units on each side, which gives the
                // shadow somewhere to fall.
                flatSign(g, name, 13, 13, 22);
            });
        },
    };
}

/** A growing heap of money. */
function coins(amount: number, colours: readonly string[]): Recipe {
    // One sign for each step from 1 to 12, matching the twelve names of `icon_top_` and
    // `icon_top2_`. `amount` is that step and not a sum of money.
    const heaps = [
        'two-coins',
        'coins',
        'coins-pile',
        'gold-stack',
        'gold-nuggets',
        'gold-bar',
        'open-chest',
        'chest',
        'open-treasure-chest',
        'locked-chest',
        'swap-bag',
        'diamond-trophy',
    ];
    // Step 1 reads index 0. A step outside the list falls back to plain coins. The size is 84 for
    // all of them, so the wealth shows in the choice of sign alone.
    return sign(heaps[amount - 1] ?? 'coins', colours, 84);
}
