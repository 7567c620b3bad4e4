/** Size of a picture as drawn and, where it may be stretched, its nine-slice edges: left, top, right, bottom. */
export interface PictureSize {
    w: number;
    h: number;
    grid?: readonly [left: number, top: number, right: number, bottom: number];
}

const size = (w: number, h: number, grid?: PictureSize['grid']): PictureSize => (grid ? { w, h, grid } : { w, h });
const all = (edge: number): PictureSize['grid'] => [edge, edge, edge, edge];

/** Buttons stretch in width; the end of the name tells the height: `_s` 32, none 44, `_l` 60. */
const BUTTON = size(120, 44, [24, 16, 24, 16]);
const BUTTON_S = size(80, 32, [20, 12, 20, 12]);
const BUTTON_L = size(180, 60, [34, 22, 34, 22]);
const QUALITY = size(60, 60, all(16)); // of a slot
const BAR = size(80, 14, [8, 5, 8, 5]);

/** The common pictures of every window and of the head-up display; all of them are frames of the game's common sheet. */
export const kitPictures = {
    // surfaces
    panel: size(256, 256, all(44)), // a window: lacquer, gold edge, bronze corners
    panel_small: size(80, 80, all(26)), // a pop-up lower than about 130, or a box beside a window
    box: size(48, 48, all(12)), // a sunken dark area on a panel, for lists and slots
    paper: size(256, 256, all(20)), // a light area for reading; text on it is brown
    paper_box: size(48, 48, all(12)), // a shaded area on paper
    tip: size(72, 72, all(20)), // tooltips and small menus
    shade: size(16, 16, all(4)), // black, half transparent: behind dialogs
    title_bar: size(260, 46, [70, 20, 70, 20]), // hangs over a panel's upper edge
    title_band: size(200, 32, [60, 12, 60, 12]), // heads a part of a window
    line: size(240, 8, [60, 3, 60, 3]), // divider on lacquer
    line_paper: size(240, 8, [60, 3, 60, 3]), // divider on paper

    // buttons
    btn_red: BUTTON,
    btn_red_down: BUTTON,
    btn_red_off: BUTTON,
    btn_jade: BUTTON,
    btn_jade_down: BUTTON,
    btn_jade_off: BUTTON,
    btn_bronze: BUTTON,
    btn_bronze_down: BUTTON,
    btn_bronze_off: BUTTON,
    btn_red_s: BUTTON_S,
    btn_red_s_down: BUTTON_S,
    btn_red_s_off: BUTTON_S,
    btn_jade_s: BUTTON_S,
    btn_jade_s_down: BUTTON_S,
    btn_jade_s_off: BUTTON_S,
    btn_bronze_s: BUTTON_S,
    btn_bronze_s_down: BUTTON_S,
    btn_bronze_s_off: BUTTON_S,
    btn_red_l: BUTTON_L,
    btn_red_l_down: BUTTON_L,
    btn_red_l_off: BUTTON_L,
    btn_jade_l: BUTTON_L,
    btn_jade_l_down: BUTTON_L,
    btn_jade_l_off: BUTTON_L,
    btn_bronze_l: BUTTON_L,
    btn_bronze_l_down: BUTTON_L,
    btn_bronze_l_off: BUTTON_L,
    btn_close: size(44, 44),
    btn_close_down: size(44, 44),
    btn_add: size(32, 32),
    btn_add_down: size(32, 32),
    btn_minus: size(32, 32),
    btn_minus_down: size(32, 32),
    btn_help: size(32, 32),
    btn_help_down: size(32, 32),

    // choices
    tab_on: size(100, 38, [20, 16, 20, 8]), // along the upper edge of a paper or box
    tab_off: size(100, 38, [20, 16, 20, 8]),
    tab_side_on: size(44, 100, [16, 20, 8, 20]), // along its left edge
    tab_side_off: size(44, 100, [16, 20, 8, 20]),
    check_off: size(30, 30),
    check_on: size(30, 30),
    radio_off: size(30, 30),
    radio_on: size(30, 30),
    slider_bar: size(80, 12, [8, 4, 8, 4]),
    slider_knob: size(28, 28),
    input: size(80, 36, [12, 12, 12, 12]),
    row: size(120, 56, [16, 16, 16, 16]),
    row_on: size(120, 56, [16, 16, 16, 16]),
    row_paper: size(120, 56, [16, 16, 16, 16]),
    row_paper_on: size(120, 56, [16, 16, 16, 16]),
    scroll_bar: size(8, 32, [3, 10, 3, 10]),
    scroll_back: size(8, 32, [3, 10, 3, 10]),

    // progress: the fill lies 2 inside the back
    bar_back: size(84, 18, [10, 7, 10, 7]),
    bar_red: BAR,
    bar_blue: BAR,
    bar_green: BAR,
    bar_gold: BAR,

    // items: a slot, the icon 4 inside it, the frame of its quality on top
    slot: size(64, 64, all(16)),
    slot_on: size(72, 72, all(20)), // glow around a chosen slot, 4 outside it
    slot_lock: size(64, 64),
    quality_1: QUALITY, // white
    quality_2: QUALITY, // green
    quality_3: QUALITY, // blue
    quality_4: QUALITY, // purple
    quality_5: QUALITY, // orange
    quality_6: QUALITY, // red

    // signs
    red_dot: size(18, 18),
    star_on: size(26, 26),
    star_off: size(26, 26),
    arrow_left: size(32, 44),
    arrow_right: size(32, 44),
    arrow_up: size(44, 32),
    arrow_down: size(44, 32),
    arrow_better: size(16, 18), // green, up: worn piece is weaker
    arrow_worse: size(16, 18), // red, down
    coin: size(28, 28),
    gold: size(28, 28),
    lingfu: size(28, 28),

    // head-up display
    hud_box: size(48, 48, all(14)), // see-through dark plate: tasks, team, chat
    hud_strip: size(96, 32, [30, 10, 30, 10]), // see-through line that fades at both ends: notices
    hud_head: size(260, 84), // portrait plate; the round portrait is centred at 42, 42
    hud_head_ring: size(84, 84),
    hud_button: size(64, 64), // round plate behind an entry button's sign
    hud_map: size(180, 130, [40, 40, 40, 40]), // frame of the small map
    hud_target: size(260, 60, [60, 20, 60, 20]),
    orb_red: size(108, 108),
    orb_blue: size(108, 108),
    orb_ring: size(128, 128),
    skill_ring: size(76, 76),
    skill_ring_l: size(108, 108),
    skill_shade: size(64, 64), // round dark cover of a resting skill
    joystick_base: size(180, 180),
    joystick_knob: size(84, 84),
} as const satisfies Record<string, PictureSize>;

export type KitPicture = keyof typeof kitPictures;

/** What players can put into a chat line; the picture of each is named "emoji_" and its word. */
export const emojis = [
    '微笑',
    '大笑',
    '坏笑',
    '得意',
    '酷',
    '爱慕',
    '亲亲',
    '害羞',
    '吐舌',
    '惊讶',
    '疑问',
    '流汗',
    '难过',
    '大哭',
    '发怒',
    '晕',
    '睡觉',
    '再见',
    '赞',
    '抱拳',
    '爱心',
    '鲜花',
    '干杯',
    '宝剑',
] as const;
export type Emoji = (typeof emojis)[number];
