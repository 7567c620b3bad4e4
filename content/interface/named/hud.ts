/*
 * Gives the head-up display its pictures: one table from name to recipe, filled when the module
 * loads. Shared makers supply the shapes, and many turns a prefix and a list of keys into a run of
 * names, with the key choosing text, sign or portrait. The constants must stand above the table
 * because it reads them at once, while PEOPLE, sideTab and frame are function declarations and may
 * follow it.
 */
import { signIcon } from '../../icons/icons';
import { goldEdge, INK } from '../materials';
import { circlePath, type Draw, fill, linear, radial, roundPath, stroke } from '../paint';
import { letters } from '../text';
import { portrait } from './portraits';
import {
    fromKit,
    many,
    type Pictures,
    plate,
    type Recipe,
    roundButton,
    same,
    sign,
    tag,
    textButton,
    upTo,
    word,
} from './recipes';

/** A name that would be a number if it stood as a plain key. */
const UNREAD_MAIL = '1900012564_1';

/**
 * There is no 5, and 6 and 7 share one text. MODE_SIGNS must cover the same numbers, since each
 * mode gets both a word and a button.
 */
const SHOWN_MODES = { 0: '和平', 1: '编组', 2: '行会', 3: '善恶', 4: '全体', 6: '同盟', 7: '同盟', 8: '阵营' } as const;

const MODE_SIGNS = {
    0: 'dove',
    1: 'team-idea',
    2: 'guards',
    3: 'yin-yang',
    4: 'crossed-swords',
    6: 'shaking-hands',
    7: 'shaking-hands',
    8: 'tattered-banner',
} as const;

/**
 * The keys are repeated by hand where the table below makes the word_liaotian_ pictures, so a new
 * channel needs its number in both places.
 */
const CHANNELS = {
    1: '世界',
    2: '行会',
    3: '系统',
    4: '附近',
    5: '队伍',
    6: '阵营',
    7: '同盟',
    8: '跨服',
    100: '私聊',
} as const;

/**
 * Written out as literals so that the type checker can hold each number against SHOWN_MODES and
 * MODE_SIGNS; a plain run from 0 to 8 would include 5, which neither has.
 */
const MODES = [0, 1, 2, 3, 4, 6, 7, 8] as const;

/**
 * The position gives the number in the name: icon_animal_1 is the first, icon_animal_12 the last.
 * Moving a row changes which animal a number shows.
 */
const ANIMALS = [
    'wolf-head',
    'bear-head',
    'tiger-head',
    'boar',
    'snake',
    'spider-face',
    'deer',
    'eagle-head',
    'ram-profile',
    'fox-head',
    'bat',
    'dragon-head',
];

/** Sun or moon of one of the day's four quarters. */
const hour = (quarter: number): Recipe => ({
    w: 28,
    h: 28,
    // The quarter is the index: 0 gives the moon, 1 sunrise, 2 the sun and 3 sunset. A number
    // outside the list falls back to a white sun.
    draw: g =>
        void g.drawImage(
            signIcon(
                [
                    { sign: 'moon', colours: ['#e8f0ff', '#8aa8d8'] },
                    { sign: 'sunrise', colours: ['#fff0a0', '#ff9a4a'] },
                    { sign: 'sun', colours: ['#fff4a0', '#ffb030'] },
                    { sign: 'sunset', colours: ['#ffc070', '#d8503a'] },
                ][quarter] ?? { sign: 'sun', colours: ['#ffffff'] },
                28,
            ),
            0,
            0,
        ),
});

const wifi =
    (on: boolean): Draw =>
    (g, w, h) => {
        g.lineCap = 'round';
        // Three quarter circles arch over a point 4 above the lower edge; at a height of 22 that
        // is y 18, and the line of the largest runs up to y 6. The smallest arc and the dot stay
        // green even when off, so only the outer two tell the states apart.
        for (const [i, reach] of [4, 8, 12].entries()) {
            g.beginPath();
            g.arc(w / 2, h - 4, reach, -Math.PI * 0.75, -Math.PI * 0.25);
            // The wider ink stroke goes first on the same arc and leaves 0.9 as a dark edge on
            // both sides of the colour.
            stroke(g, INK, 4);
            stroke(g, on || i === 0 ? '#a8f08a' : '#7a706a', 2.2);
        }
        circlePath(g, w / 2, h - 4, 1.8);
        fill(g, '#a8f08a');
    };

/** A round key for a skill. */
const skillKey: Draw = (g, w) => {
    // Only the width counts, so the key must be square. At 72 the ring has a radius of 33 and its
    // ink reaches out to 35.5, just inside the edge at 36.
    const r = w / 2;
    circlePath(g, r, r, r - 4);
    fill(g, radial(g, r, r, r, ['#3a2a30', '#160c12'], 0, -6));
    circlePath(g, r, r, r - 3);
    stroke(g, INK, 5);
    stroke(g, linear(g, 0, 0, w, w, '#fff3c4', '#b07a34', '#e8bc62', '#6e4220'), 2.6);
};

/**
 * The key is the end of the name, so 5361 becomes actbtn_up_5361. Object.keys puts whole numbers
 * first in rising order whatever their place here, but as each entry gets its own name the order
 * does not matter.
 */
const ENTRIES = {
    5361: 'open-treasure-chest',
    1: 'backpack',
    2: 'trophy-cup',
    3: 'shop',
    4: 'crossed-swords',
    5: 'calendar',
    6: 'present',
    7: 'two-coins',
    8: 'dragon-head',
    9: 'tied-scroll',
    10: 'tower-flag',
    11: 'crown',
    12: 'horse-head',
    13: 'smartphone',
    14: 'receive-money',
    15: 'cut-diamond',
    16: 'cash',
    17: 'gift-of-knowledge',
    18: 'treasure-map',
    19: 'cartwheel',
    20: 'rolling-dices',
    21: 'horned-helm',
    22: 'rally-the-troops',
    23: 'diamond-trophy',
    24: 'chest',
    25: 'gold-bar',
    26: 'laurels-trophy',
    27: 'scroll-unfurled',
    more: 'hamburger-menu',
} as const;

/** An entry's sign on its coin, as large as the head-up display shows it. */
const entry = (name: string): Recipe => roundButton(name, ['#a8392e', '#4a1418'], 64);

/**
 * At size 10 the ink disc has a radius of 4.5 and the coloured one 3.4, which leaves a dark rim of
 * 1.1. The rim does not shrink with size, so at 8 the colour is down to 2.4.
 */
const dot = (colour: string, size = 10): Recipe => ({
    w: size,
    h: size,
    draw(g) {
        circlePath(g, size / 2, size / 2, size / 2 - 0.5);
        fill(g, INK);
        circlePath(g, size / 2, size / 2, size / 2 - 1.6);
        fill(g, radial(g, size / 2, size / 2, size / 2, ['#ffffff', colour, colour], -1, -1.4));
    },
});

/**
 * A later entry silently replaces an earlier one of the same name. Where w, h or grid follows a
 * spread recipe, it replaces only that value and keeps the draw function, so it has to come after
 * the spread. assist_rank is filled twice: 2 is the lit state of one pair, 3 of the other.
 */
export const hud: Pictures = {
    common_grid: fromKit('slot', 60, 60),
    ...same(['h_hint', 'bagHint', 'actbtn_hint', 'hint'], fromKit('red_dot')),

    // maps
    icon_map_route: dot('#ffe070', 8),
    icon_cursor_self_01: dot('#5af08a'),
    icon_cursor_npc: dot('#5ab8ff'),
    icon_cursor_monster: dot('#ff5a4a'),
    icon_cursor_frame_01: dot('#c88aff'),
    icon_map_monster_02: { ...sign('daemon-skull', ['#ffb08a', '#c02a24'], 34), w: 42 },
    ...many('icon_animal_', upTo(12), i =>
        sign(ANIMALS[(i - 1) % ANIMALS.length] ?? 'wolf-head', ['#ffd8a0', '#a8602c'], 40),
    ),
    map_self: sign('position-marker', ['#f4fff0', '#38c060'], 30),
    map_goal: sign('flying-flag', ['#ffe08a', '#d8402a'], 34),
    nmap_tp: { ...sign('magic-portal', ['#d8f4ff', '#3a8ae0'], 44), h: 46 },
    nmap_box: { ...sign('locked-chest', ['#ffe08a', '#a8602c'], 24), w: 26 },
    h_tomb_icon: { ...sign('tombstone', ['#d8d4cc', '#7a7670'], 28), w: 30 },

    // heads
    ...many('head_', PEOPLE(), key => portrait(key, 72)),
    ...many('bg_head_portrait_', PEOPLE(), key => portrait(key, 84)),
    ...many('player_icon', [1, 2, 3], career => portrait(`${career}_1`, 64)),
    ...many('killR_wjtx', [1, 2, 3], career => portrait(`${career}_1`, 48)),
    killR_gwtx: sign('daemon-skull', ['#ffc0a0', '#a82a24'], 48),
    killR_wj1: word('玩家', 18),
    killR_wj2: word('玩家', 18, 'grey'),
    killR_gw1: word('怪物', 18),
    killR_gw2: word('怪物', 18, 'grey'),

    // fight modes, channels, states
    ...many('word_model_', MODES, mode => word(SHOWN_MODES[mode], 18)),
    ...many('icon_fightmodel_', MODES, mode => roundButton(MODE_SIGNS[mode], ['#3f6a9a', '#14284a'], 52)),
    ...many('word_liaotian_', [1, 2, 3, 4, 5, 6, 7, 8, 100] as const, channel => word(CHANNELS[channel], 18, 'white')),
    ...many('y_h5h_t_', [0, 1, 2, 3], hour),
    wifi: { w: 28, h: 22, draw: wifi(true) },
    unwifi: { w: 28, h: 22, draw: wifi(false) },

    // keys and switches
    main_skill_bg: { w: 72, h: 72, draw: skillKey },
    main_run_btn: roundButton('run', ['#2f7a6a', '#0f302e'], 52),
    main_walk_btn: roundButton('walk', ['#7a5a2c', '#301c0c'], 52),
    icon_runmodel_1: roundButton('run', ['#2f7a6a', '#0f302e'], 44),
    icon_runmodel_0: roundButton('walk', ['#7a5a2c', '#301c0c'], 44),
    main_on_1: roundButton('horse-head', ['#2f7a6a', '#0f302e'], 52),
    main_un_1: roundButton('horse-head', ['#a8392e', '#4a1418'], 52, true),
    btn_zuoqi_01: roundButton('horse-head', ['#2f7a6a', '#0f302e'], 48),
    btn_zuoqi_02: roundButton('horse-head', ['#a8392e', '#4a1418'], 48, true),
    btn_autofight_03: roundButton('crossed-swords', ['#7a5a2c', '#301c0c'], 52),
    btn_autofight_02: roundButton('crossed-swords', ['#a8392e', '#4a1418'], 52, true),
    btn_autofight_05: roundButton('footsteps', ['#7a5a2c', '#301c0c'], 52),
    btn_autofight_04: roundButton('footsteps', ['#a8392e', '#4a1418'], 52, true),
    icon_attack_mosnter1: roundButton('daemon-skull', ['#7a5a2c', '#301c0c'], 52),
    icon_attack_mosnter2: roundButton('daemon-skull', ['#c84a34', '#5a1418'], 52, true),
    icon_attack_person1: roundButton('character', ['#7a5a2c', '#301c0c'], 52),
    icon_attack_person2: roundButton('character', ['#c84a34', '#5a1418'], 52, true),
    ...many('word_zhaohuanwu_0', [1, 2, 3, 4] as const, state =>
        word(['跟随', '战斗', '锁定', '休息'][state - 1] ?? '', 16),
    ),
    btn_btn_1: fromKit('arrow_right', 24, 32),
    btn_btn_2: fromKit('arrow_left', 24, 32),
    btn_fubenan_05: textButton('鼓舞', 'red', 90, 36),
    icon_xbzy_01: roundButton('magnifying-glass', ['#7a5a2c', '#301c0c'], 64),
    icon_xbzy_02: roundButton('footsteps', ['#2f7a6a', '#0f302e'], 64),
    icon_xbzy_03: roundButton('hand', ['#3f6a9a', '#14284a'], 64),
    hide_select: fromKit('check_on'),
    hide_unselect: fromKit('check_off'),
    ...many('actbtn_up_', Object.keys(ENTRIES) as (keyof typeof ENTRIES & string)[], key => entry(ENTRIES[key])),

    // reminders
    [UNREAD_MAIL]: sign('envelope', ['#fff0d0', '#d89a5a'], 40),
    icon_ceiling: sign('envelope', ['#fff0d0', '#e8a030'], 40),
    icon_ceiling_prompt: sign('envelope', ['#ffd8c8', '#d8302a'], 40),
    icon_limit_01: plate('限时', 26, 'red'),
    com_txt_bgi1: fromKit('hud_strip', 420, 38),
    te_bg_1: fromKit('hud_strip', 750, 100),
    te_bg_hoist_1: fromKit('arrow_up', 60, 44),
    te_bg_lower_1: fromKit('arrow_down', 60, 44),
    te_word_1: word('实力提升', 36, 'green'),
    te_word_2: word('实力下降', 36, 'red'),
    h_bg1: { ...fromKit('hud_box', 90, 50), grid: [30, 15, 5, 5] },
    bg_tips_arrow: fromKit('arrow_right', 11, 22),
    bg_jingyan_1: sign('round-star', ['#fffbd0', '#e8a030'], 28),
    ...many('assist_task', [1, 2], state => sideTab('任务', state === 2)),
    ...many('assist_team', [1, 2], state => sideTab('队伍', state === 2)),
    ...many('assist_activity', [1, 2], state => sideTab('活动', state === 2)),
    ...many('assist_person', [1, 2], state => sideTab('玩家', state === 2)),
    ...many('assist_monster', [1, 2], state => sideTab('怪物', state === 2)),
    ...many('assist_rank', [1, 2], state => sideTab('排行', state === 2)),
    ...many('assist_rank', [4, 3], state => sideTab('战绩', state === 3)),
    buff_props_2: plate('增益', 15, 'green'),
    new_red_1: tag('新', 'red', 14),
    bg_buff_7: frame('#8a6a44'),
    bg_buff_8: frame('#d3260f', 7), // stands out on paper, too
};

/**
 * Gives 1_1, 1_2, 2_1 and so on to 3_2, the form that portrait receives as its key. It is a
 * declaration, not a constant, because the table above calls it while loading.
 */
function PEOPLE(): string[] {
    return [1, 2, 3].flatMap(career => [1, 2].map(sex => `${career}_${sex}`));
}

/** A tab that stands upright; its two characters lie one below the other. */
function sideTab(text: string, on: boolean): Recipe {
    return {
        w: 40,
        h: 62,
        draw(g, w, h) {
            roundPath(g, 1, 1, w - 2, h - 2, 5);
            fill(g, on ? linear(g, 0, 0, 0, h, '#b8442f', '#5c1a1c') : linear(g, 0, 0, 0, h, '#3c201e', '#1c0e10'));
            stroke(g, on ? '#f0c874' : 'rgba(180, 130, 70, 0.8)', 1.4);
            const colours = on ? ['#fff6d0', '#ffd890'] : ['#c8b090'];
            // The spread splits the text into characters. The first is set 11 above the middle and
            // the second 11 below, at 20 and 42 for a height of 62; a third would land at 64,
            // outside the tab.
            [...text].forEach((character, at) => {
                letters(g, character, w / 2, h / 2 + (at - 0.5) * 22, { size: 19, colours });
            });
        },
    };
}

/**
 * The coloured line is stroked over the gold edge, 2 in from the border. At thickness 7 it reaches
 * 5.5 inwards, and 1.5 of it falls outside the picture; the middle is left open.
 */
function frame(colour: string, thickness = 3): Recipe {
    return {
        w: 120,
        h: 160,
        grid: [16, 16, 16, 16],
        draw(g, w, h) {
            goldEdge(g, 0, 0, w, h, 8, 3);
            roundPath(g, 2, 2, w - 4, h - 4, 7);
            stroke(g, colour, thickness);
        },
    };
}
