/*
 * Gathers into one record the recipes for what lies on or around an item's slot: slot looks,
 * frames, corner tags, seals and stars. The builders run while the module loads, so the widths of
 * tags and seals are measured then, but nothing is painted until a recipe's draw is called.
 * Generated groups are spread in beside names written out by hand, and a name given twice keeps
 * its later recipe. The names are plain strings, so the compiler notices neither a misspelt one
 * nor one that falls out of a range.
 */
import { fill, linear, roundPath } from '../paint';
import {
    fromKit,
    many,
    mark,
    nothing,
    numberTag,
    type Pictures,
    plate,
    type Recipe,
    same,
    seal,
    sign,
    slotFor,
    slotIn,
    tag,
    tierStar,
    upTo,
} from './recipes';

/** What an empty place for equipment shows: numbers of places -> sign. */
const PLACES: readonly (readonly [places: readonly number[], sign: string])[] = [
    [[1, 11, 311, 330], 'broadsword'],
    [[2, 9, 12], 'diamond-ring'],
    [[3, 10, 13], 'bracers'],
    [[4, 5, 14, 332], 'lamellar'],
    [[15, 333, 401], 'samurai-helmet'],
    [[6, 7, 16, 334], 'leather-boot'],
    [[8, 17, 335], 'gem-necklace'],
    [[18, 336], 'belt-buckles'],
    [[19, 337], 'gauntlet'],
    [[20, 338], 'gem-pendant'],
    [[43, 44, 403], 'power-ring'],
    [upTo(54, 49), 'rune-stone'],
    [upTo(80, 71), 'tree-roots'],
    [[90], 'metal-bar'],
    [[91], 'oak-leaf'],
    [[92], 'water-drop'],
    [[93], 'flame'],
    [[94], 'stone-block'],
    [upTo(158, 155), 'trident'],
    [upTo(170, 159), 'spell-book'],
    [upTo(179, 171), 'rune-stone'],
    [[...upTo(189, 180), 202, 203], 'lotus-flower'],
    [upTo(195, 190), 'paw'],
    [upTo(201, 196), 'lotus'],
    [upTo(220, 211), 'aura'],
    [upTo(232, 221), 'fire-gem'],
    [upTo(240, 233), 'scroll-unfurled'],
    [[312], 'saddle'],
    [[313], 'horseshoe'],
    [[314], 'horse-head'],
    [[319], 'pagoda'],
    [[320], 'spark-spirit'],
    [[321], 'star-medal'],
    [[322], 'stamper'],
    [[323], 'drum'],
    [[331, 339, 340, 341], 'trident'],
    [upTo(365, 354), 'tied-scroll'],
    [[402], 'dragon-shield'],
    [[404, 405], 'cape'],
    [[406], 'domino-mask'],
    [upTo(508, 501), 'crystal-growth'],
    [upTo(606, 601), 'yin-yang'],
    [[701, 702], 'drop-weapon'],
    [upTo(928, 920), 'sun-radiations'],
    [[75], 'spiral-shell'],
];

/**
 * Turns each row of the table above into two names per number, so place 1 becomes grid_1 and
 * grid_1_2.
 */
const places = (): Pictures => {
    const pictures: Pictures = {};
    // The order of the rows counts, because a later row replaces an earlier one. Number 75 lies
    // within the range 71 to 80 of the tree roots and shows the spiral shell only because its own
    // row comes last.
    for (const [numbers, name] of PLACES) {
        // One recipe serves the whole row, so all its names point to the same object; changing it
        // under one name would change it under the others.
        const recipe = slotFor(name);
        for (const number of numbers) pictures[`grid_${number}`] = pictures[`grid_${number}_2`] = recipe;
    }
    return pictures;
};

/** Names of an item's place by kind of equipment: a tag on its icon. */
const KINDS = {
    shen: '神',
    long: '龙',
    sheng: '圣',
    jie: '戒',
    zhi: '指',
    shou: '首',
    zhuo: '镯',
    wu: '武',
    wuhun: '武魂',
    lei: '雷',
    suipian: '碎片',
} as const;

/**
 * Indexed by level, and the users wrap round with a remainder. Of the eight tips_bg_label_
 * pictures, number 7 is grey again (6 % 6 = 0) and number 8 green; icon_star_010_1 gets gold (10 %
 * 6 = 4). Adding or moving a colour therefore recolours the labels beyond the end of the list as
 * well.
 */
const TIER_TAGS = ['grey', 'green', 'blue', 'purple', 'gold', 'red'] as const;
/**
 * Gives 3 as "03" and leaves 10 as it is. The padded text becomes part of the name, so the makers
 * of such rows get a string and turn it back with Number before choosing a star.
 */
const two = (tier: number): string => String(tier).padStart(2, '0');

/**
 * Takes draw out so that the new one can call it; size and any nine-slice edges are carried over
 * unturned.
 */
const upsideDown = ({ draw, ...recipe }: Recipe): Recipe => ({
    ...recipe,
    draw(g, w, h) {
        // A half turn goes round the origin and would put the picture at negative coordinates.
        // Moving the origin to the far corner first brings it back into its box: for 18 by 18, the
        // point (0, 0) lands on (18, 18) and the other way round. With the two steps swapped, it
        // would end up outside.
        g.translate(w, h);
        g.rotate(Math.PI);
        // The turn stays on g afterwards, so the caller must restore the context before drawing
        // anything else there.
        draw(g, w, h);
    },
});

/** Everything that lies on, in or around an item's slot. */
export const slots: Pictures = {
    ...places(),
    ...Object.fromEntries(Object.entries(KINDS).map(([name, text]) => [`grid_${name}`, tag(text, 'purple')])),
    common_grid_1: slotIn('#5a4228', '#241812'),
    common_grid_2: slotIn('#7a3a2c', '#2c1010'),
    common_grid_3: slotIn('#2f5a5a', '#0f2224'),
    common_grid_5: slotIn('#a87a30', '#3a200c'),
    common_grid_gray: slotIn('#4a4644', '#242120'),
    common_grid_lock: fromKit('slot_lock', 60, 60),
    storageLock: fromKit('slot_lock', 60, 60),
    equip_grid: fromKit('slot', 64, 64),
    equip_grid1: slotIn('#4a3020', '#1a0f0e', 64),
    bg_gridsq: slotIn('#3f2f4a', '#17101c', 64),
    bg_first_charge_3: slotIn('#b0843a', '#40200e', 72),
    bg_reward_1: slotIn('#c89a40', '#4a200c', 96),
    bg_equipment_1: slotIn('#8a5a2c', '#2c140c', 80),
    lucky_bg_reward_1: slotIn('#a8402c', '#3a0f10', 54),
    dbcz_bg_props_1: slotIn('#c8923a', '#4a1c0c', 96),
    ds_bg_prop_1: slotIn('#a8783a', '#3a1c0c', 72),
    ds_bg_prop_2: slotIn('#7a4ab0', '#24103c', 72),
    fly_bg_prop_1: slotIn('#3f7aa8', '#10243a', 64),
    ...same(['bg_zz_1'], slotIn('#5ab098', '#14403a', 64)),
    ...same(['bg_zz_2'], fromKit('slot', 64, 64)),

    // frames
    common_gou4: fromKit('slot_on', 62, 62),
    y_select: fromKit('slot_on', 70, 70),
    y_select1: fromKit('slot_on', 64, 64),
    bg_selected_1: fromKit('slot_on', 60, 60),
    com_selectImg3: fromKit('slot_on', 60, 60),
    ngrid_1: fromKit('quality_2', 60, 60),
    ngrid_3: fromKit('quality_3', 60, 60),
    ngrid_4: fromKit('quality_4', 60, 60),
    ngrid_5: fromKit('quality_5', 60, 60),
    bg_fgx_2: {
        w: 64,
        h: 8,
        draw: (g, w, h) => {
            // The last two digits of each colour are its opacity: about 9% at the ends and 44% in
            // the middle, so the line fades out to both sides.
            g.fillStyle = linear(g, 0, 0, w, 0, '#c89a4018', '#c89a4070', '#c89a4018');
            // Only two pixels in the middle of the height are painted, y 3 to 5 at a height of 8;
            // the rest stays transparent.
            g.fillRect(0, h / 2 - 1, w, 2);
        },
    },

    // tags in a corner
    ...many('tips_bg_label_', upTo(8), i => numberTag(21, 42, TIER_TAGS[(i - 1) % TIER_TAGS.length] ?? 'grey')),
    ngrid_xy: tag('绝版', 'purple'),
    ...many('ngrid_zhe', upTo(9), discount => tag(`${discount}折`, 'red')),
    ...many('ngrid_times', upTo(10, 2), times => tag(`${times}倍`, 'gold')),
    ngrid_gailv: tag('概率', 'blue'),
    pack_cheaper: tag('降价', 'red', 20),
    mc_icon0: tag('概率', 'blue'),
    word_tipsjb_1: tag('保', 'green'),
    tip_worn: tag('已装备', 'green', 15),
    tip_quality: {
        w: 64,
        h: 64,
        grid: [8, 8, 8, 8],
        draw: (g, w, h) => {
            // The corner radius equals the nine-slice edges of 8, so the round corners stay whole
            // when the middle is stretched.
            roundPath(g, 0, 0, w, h, 8);
            // White at about 31% opacity above and 3% below: a sheen that lets the colour behind
            // it show through.
            fill(g, linear(g, 0, 0, 0, h, '#ffffff50', '#ffffff08'));
        },
    },
    bg_label_2: tag('已投保', 'green', 15),
    bg_label_3: tag('未投保', 'grey', 15),
    word_challenge_label_2: tag('必得', 'red'),
    books_bg_label_1: tag('珍藏', 'purple'),
    word_bqzy_01: tag('已获得', 'gold'),
    word_jygtiao_07: tag('奖励', 'gold'),
    bg_fybs_5: tag('首次', 'red'),
    item_yichuan_1: tag('翻倍', 'gold'),
    bg_lfsy_1: tag('　　', 'red', 14),
    bg_sjsjjd_4: tag('稀有', 'purple'),
    bg_sjsjjd_5: tag('极品', 'red'),
    ...same(['com_bag_wjd'], tag('未解读', 'grey')),

    // arrows
    c_bg17: fromKit('arrow_better', 18, 20),
    btn_szjm_01_2: upsideDown(mark('plain-arrow', '#f0c850', 18)),
    btn_szjm_01_7: mark('linked-rings', '#6ad8ff', 20),
    btn_szjm_01_3: fromKit('arrow_better', 18, 20),
    btn_szjm_01_4: fromKit('arrow_worse', 18, 20),

    // seals over a slot
    task_done: seal('已完成', 'red', 22),
    task_goal_done: seal('已达成', 'green', 15),
    com_txt_ylq: seal('已领取', 'red', 14),
    com_txt_yjh: seal('已激活', 'red', 14),
    com_txt_ygm: seal('已购买', 'red', 14),
    com_txt_ylq2: seal('已领取', 'red', 14),
    com_txt_wkq: seal('未开启', 'grey', 14),
    word_castle_open: seal('未达成', 'grey', 15),
    com_txt_end: seal('已结束', 'red', 14),
    c_txt_ylq: seal('已领取', 'red', 14),
    record_bg_label_1: mark('check-mark', '#7af0a8', 42),

    // currencies
    bag_7: fromKit('coin'),
    img_banggong_png: sign('guards', ['#ffd890', '#a85a2c'], 28),
    c_zuanshi1: fromKit('lingfu', 22, 22),

    // stars of level and quality
    ...many('icon_tipszy_', upTo(10, 0).map(two), tier => tierStar(Number(tier), 24)),
    ...many('icon_upgrade_', upTo(6), tier => tierStar(tier === 6 ? 0 : tier, 26)),
    ...many('cbg_star_', upTo(10, 0).map(two), tier => tierStar(Number(tier), 22)),
    ...many('icon_star_0', upTo(10, 0), tier => tierStar(tier + 1, 14)),
    ...many(
        'icon_star_0',
        upTo(10, 0).map(tier => `${tier}_1`),
        (_, tier) => numberTag(28, 20, TIER_TAGS[tier % TIER_TAGS.length] ?? 'grey'),
    ),
    ...many('tool_icon_stars_', upTo(6, 0), tier => tierStar(tier)),
    zq_tool_icon_stars_0: tierStar(0),
    zq_tool_icon_stars_1: tierStar(5),
    ph_icon_stars_1: tierStar(5),
    ph_icon_stars_2: tierStar(0),
    icon_rc_1: tierStar(5, 22),
    icon_bq_1: tierStar(5, 20),
    bg_sy_achievement_3: tierStar(6),
    bg_sy_achievement_4: tierStar(0),
    ...many('icon_zqzb_', upTo(10), level => plate(String(level), 12, 'gold', 26)),
    ...many('icon_wzzb_', upTo(10), level => plate(String(level), 12, 'purple', 26)),
    com_wh: nothing(60, 60),
};
