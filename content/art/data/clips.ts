/** How a window's little film looks. */
export type ClipKind =
    | 'frame'
    | 'ring'
    | 'search'
    | 'word'
    | 'burst'
    | 'comet'
    | 'rays'
    | 'sweep'
    | 'egg'
    | 'eggBreak'
    | 'dice'
    | 'sticks';

/** A film that windows play by its path; its upper left corner stands on the place that they name. */
export interface ClipLook {
    /**
     * Picks the way of drawing. An entry may take a helper's film and replace the kind after the
     * spread: `search` is a `ring` that keeps its margin of 12, and `comet` is a `burst` of 16
     * frames.
     */
    kind: ClipKind;
    width: number;
    height: number;
    /**
     * The helpers below give a usual number, which an entry can override together with `rate`, as
     * `gameui/h5ShortCut_eff2` does with 8 and 20 instead of 12 and 16.
     */
    frames: number;
    rate: number;
    /**
     * Places carry the meaning, so the order must be kept: the brightest comes first, the darkest
     * last.
     */
    colours: readonly [hot: string, mid: string, low: string];
    /**
     * Set by `word` and, if given, by `rays`. A `word` that is turned into `rays` by a spread
     * keeps its text, as the three banners for automatic play do.
     */
    text?: string;
    /** Room around the box or circle that it frames. */
    margin?: number;
    /**
     * Set by `sweep` alone: false for the film of 54 pixels, true for that of 80.
     */
    round?: boolean;
    /** Drawn as solid colour, not as light. */
    solid?: boolean;
}

/**
 * Taken from the field, so that the palettes are checked as tuples of three; without it they would
 * widen to plain string arrays and no longer fit.
 */
type Colours = ClipLook['colours'];
/**
 * The default of every helper that takes colours, so a clip that names none is gold.
 */
const GOLD: Colours = ['#fff8d0', '#ffc850', '#ff9a18'];
/**
 * In the table below it goes to the words for failure.
 */
const GREY: Colours = ['#e8ecf0', '#9aa4b0', '#4a5460'];
const RED: Colours = ['#ffe0c0', '#ff6a40', '#d8241a'];
const BLUE: Colours = ['#ffffff', '#8adcff', '#2a6ae0'];
const GREEN: Colours = ['#f0ffd8', '#5af09a', '#18a858'];
const VIOLET: Colours = ['#ffe8ff', '#d070ff', '#8a20d8'];
/**
 * Stands for the lowest quality and is also the fixed colour of `sweep`.
 */
const WHITE: Colours = ['#ffffff', '#dfe8f0', '#8a98a8'];

/**
 * The margin has no default, because it ties the film to the box inside it: 244 wide with a margin
 * of 88 leaves 244 - 2 * 88 = 68, and so does 94 with 13. Change width and margin together, or the
 * frame no longer fits its box.
 */
const frame = (width: number, height: number, margin: number, colours = GOLD): ClipLook => ({
    kind: 'frame',
    width,
    height,
    margin,
    colours,
    frames: 16,
    rate: 14,
});
/**
 * `size` is that of the whole square film, not of the circle: 108 with a margin of 14 leaves 80.
 * The margin comes after the colours here, unlike in `frame`, so whoever sets it must name the
 * colours too.
 */
const ring = (size: number, colours = GOLD, margin = 12): ClipLook => ({
    kind: 'ring',
    width: size,
    height: size,
    margin,
    colours,
    frames: 16,
    rate: 14,
});
/**
 * Width and height follow the colours, so a word of another size must name its colours even when
 * they are gold.
 */
const word = (text: string, colours = GOLD, width = 320, height = 160): ClipLook => ({
    kind: 'word',
    text,
    width,
    height,
    colours,
    frames: 15,
    rate: 12,
});
/**
 * Has neither margin nor text; the burst has the whole film to itself.
 */
const burst = (width: number, height: number, colours = GOLD): ClipLook => ({
    kind: 'burst',
    width,
    height,
    colours,
    frames: 12,
    rate: 16,
});
/**
 * Without a text the field is present but undefined, so test its value and not whether the key
 * exists.
 */
const rays = (width: number, height: number, colours = GOLD, text?: string): ClipLook => ({
    kind: 'rays',
    width,
    height,
    colours,
    text,
    frames: 10,
    rate: 7,
});
/**
 * Takes no colours and is solid, unlike the films of the other helpers.
 */
const sweep = (size: number, round: boolean): ClipLook => ({
    kind: 'sweep',
    width: size,
    height: size,
    round,
    colours: WHITE,
    frames: 36,
    rate: 12,
    solid: true,
});

/** Of cards and frames by quality, from 1. */
const QUALITIES = [WHITE, GREEN, BLUE, VIOLET, GOLD, RED] as const;
/**
 * Numbers start at 1, hence `i + 1`: 'frame/' yields `frame/1` in white up to `frame/6` in red.
 * The number is joined to the path as it stands, so a folder needs its slash at the end. Adding a
 * quality to the list adds a film to every family made here, and changing the order recolours the
 * existing paths.
 */
const byQuality = (path: string, look: (colours: Colours) => ClipLook): Record<string, ClipLook> =>
    Object.fromEntries(QUALITIES.map((colours, i) => [`${path}${i + 1}`, look(colours)]));

/** Path below `assets/eff/` -> film. */
export const CLIPS: Readonly<Record<string, ClipLook>> = {
    receive: frame(244, 244, 88),
    'xunbao/xunbao_select': frame(94, 94, 13),
    'frame/grid_gold_eff': frame(180, 250, 16),
    ...byQuality('frame/', colours => frame(92, 92, 12, colours)),
    qiandaoSelEff1: frame(180, 120, 22),
    'gameui/qiandaoSelEff': rays(180, 160),
    'daily/daily_di': frame(540, 310, 145),
    chongzhi: frame(290, 320, 36),
    'gameui/y_task_complete': frame(330, 110, 18, GREEN),
    'gameui/openBoxEff1': frame(90, 90, 12),
    'gameui/openBoxEff2': rays(130, 130),
    'gameui/h5ShortCut_eff3': ring(108, GOLD, 14),
    'gameui/h5ShortCut_eff2': { ...burst(108, 108, BLUE), frames: 8, rate: 20 },
    autoFightEff: ring(82, GOLD, 12),
    'gameui/autoFight_eff': ring(74, GOLD, 11),
    longzhu: ring(168, GOLD, 46),
    baoshi: rays(300, 260, BLUE),
    'title/tipsEff': frame(454, 104, 50), // runs around the foot of a tip
    'gameui/shine_eff': rays(420, 360),
    xunbaobg_eff: rays(380, 300),
    'caishen/caishenEff': rays(230, 220),
    'mingjiangzhaomu/activity_longxu': rays(560, 150),
    'mingjiangzhaomu/xunbao_title_loop': rays(420, 260),
    'yibao/wuxing_yibao': rays(160, 90, GREEN, '五行'),
    'yibao/lingneng_yibao': rays(160, 90, BLUE, '灵能'),
    'yibao/tianxiamingpin': rays(190, 90, GOLD, '天下名品'),
    'xiuluo/pipeizhong': { ...ring(260, BLUE), kind: 'search', frames: 20 },

    'succeed/shengji': word('升级成功'),
    'succeed/hecheng': word('合成成功'),
    'succeed/fenjie': word('分解成功'),
    'succeed/toubao': word('投保成功'),
    'succeed/qibao': word('弃保成功', WHITE),
    'fail/shengji': word('升级失败', GREY),
    'gameui/succEff': word('成功'),
    'gameui/failureEff': word('失败', GREY),
    'shenmo/success': word('突破成功', GOLD, 420, 320),
    'shenmo/fail': word('突破失败', GREY, 420, 320),
    'tejiecuilian/success': word('淬炼成功', GOLD, 540, 360),
    'tejiecuilian/lose': word('淬炼失败', GREY, 320, 360),
    'longzhuang/longzhuang_ronghe': word('融合成功', VIOLET, 460, 340),
    'longzhuang/longzhuang_chaifen': word('拆分成功', BLUE),
    'xiuluo/pipeichenggong': word('匹配成功', GOLD, 420, 220),
    'xiuluo/vs': { ...word('VS', RED, 200, 130), kind: 'rays', frames: 16, rate: 10 },
    'juyi/juyi2': word('聚义升级', GOLD, 420, 260),
    suitEff: word('套装激活', GOLD, 360, 200),
    qianghua: burst(300, 300), // something has arrived in the bag
    zdzhandou: { ...word('自动战斗', GREEN, 240, 70), kind: 'rays', frames: 16, rate: 8 },
    zdxunhang: { ...word('自动巡航', GOLD, 240, 70), kind: 'rays', frames: 16, rate: 8 },
    zdxunlu: { ...word('自动寻路', BLUE, 240, 70), kind: 'rays', frames: 16, rate: 8 },

    'exp/expEff_big': burst(280, 306),
    'exp/expEff_small': { ...burst(280, 306), kind: 'comet', frames: 16 },
    'exp/expEff_boom': burst(132, 122),
    'shenjia/shenjiahongEff': burst(300, 300, RED),
    'shenjia/shenjialanEff': burst(300, 300, BLUE),
    'activity/chongwuleyuan_2': burst(340, 330),
    'mingjiangzhaomu/xunbao_card_start': burst(546, 596, WHITE),
    ...byQuality('mingjiangzhaomu/xunbao_pinzhi', colours => burst(546, 596, colours)),
    ...byQuality('mingjiangzhaomu/xunbao_pinzhi_loop', colours => frame(546, 596, 174, colours)),

    'gameui/SkillCdEff': sweep(54, false),
    'gameui/H5SkillCdEff': sweep(80, true),
    'egg/egg_idle': { kind: 'egg', width: 220, height: 240, frames: 16, rate: 10, colours: GOLD, solid: true },
    'egg/egg_bao': { kind: 'eggBreak', width: 220, height: 240, frames: 14, rate: 14, colours: GOLD, solid: true },
    'caishen/caishentouziEff': {
        kind: 'dice',
        width: 230,
        height: 330,
        frames: 18,
        rate: 16,
        colours: RED,
        solid: true,
    },
    'zhizunshaiwangeff/zhizunshaiwangeff': {
        kind: 'dice',
        width: 260,
        height: 300,
        frames: 18,
        rate: 16,
        colours: WHITE,
        solid: true,
    },
    'chouqian/chouqianMV2': {
        kind: 'sticks',
        width: 260,
        height: 340,
        frames: 14,
        rate: 14,
        colours: RED,
        solid: true,
    },
};

/** What the screen shows while playing; the rest belongs to single windows. */
export const FIRST_CLIPS: readonly string[] = [
    'autoFightEff',
    'gameui/autoFight_eff',
    'gameui/SkillCdEff',
    'gameui/H5SkillCdEff',
    'gameui/h5ShortCut_eff2',
    'gameui/h5ShortCut_eff3',
    'gameui/y_task_complete',
    'exp/expEff_big',
    'exp/expEff_small',
    'exp/expEff_boom',
    'zdzhandou',
    'zdxunhang',
    'zdxunlu',
    'receive',
];
