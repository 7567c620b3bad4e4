/*
 * Builds the pictures that consist of words, keyed by the names under which they are looked up.
 * Small helpers turn lists of texts or ranges of numbers into groups of recipes, and the record at
 * the end spreads these groups together with single entries; if a name occurs twice, the later one
 * wins. Widths are measured while the module loads, because the recipes need their size at once,
 * whereas the lettering is painted only when draw is called. Numbers in names mostly come from a
 * text's position in its list, so the order of a list is part of its meaning.
 */
import {
    DIGITS,
    glyphs,
    many,
    medal,
    nothing,
    type Pictures,
    plate,
    same,
    seal,
    sign,
    tag,
    title,
    upTo,
    word,
} from './recipes';

/**
 * The index is the value, so 三 must stay at 3. The sign for zero is written only when the whole
 * number is 0; a zero in the ones place is left out, as in 二十 for 20.
 */
const NUMBERS = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];
/** 1 to 99 as it is written: 二十三. */
const inWords = (value: number): string => {
    // Splits 23 into 2 and 3. Only whole numbers from 0 to 99 come out right: 100 would give ten
    // tens and read 十十. The highest number passed in below is 32, for the last of the
    // sgp_word_title_wt_ names counted from 1, and the row that goes up to day 100 prints plain
    // digits instead. Keep to this limit when lengthening a range.
    const [tens, ones] = [Math.floor(value / 10), value % 10];
    // Below ten, a single numeral is enough. Zero comes through here too: yh_word_digit_0 starts
    // its row with 零重. The empty text is a fallback for an index without an entry, which whole
    // numbers from 0 to 9 never reach.
    if (!tens) return NUMBERS[ones] ?? '';
    // A single ten is written without a leading 一, and a zero at the end is dropped. So 10 gives
    // 十, 15 gives 十五, 20 gives 二十 and 23 gives 二十三. Without the first test, 15 would read 一十五.
    return `${tens > 1 ? NUMBERS[tens] : ''}十${ones ? NUMBERS[ones] : ''}`;
};
/**
 * For headings whose names follow no numbering. The size holds for the whole group, so a heading
 * of another size needs an entry or group of its own. Each picture is wider than its words by
 * three times the size to make room for the ornaments: 102 pixels more at 34, with a height of 58.
 */
const titles = (names: Record<string, string>, size = 34): Pictures =>
    Object.fromEntries(Object.entries(names).map(([name, text]) => [name, title(text, size)]));
/**
 * Like the headings, but without ornaments. The default of 24 lies below the 26 from which word
 * takes the brush, so groups without a size of their own get the heavy plain letters, which suits
 * their longer sentences. Groups that pass 28 or more are written with the brush. Raising the
 * default to 26 would change the style of the lettering and not just its size.
 */
const words = (names: Record<string, string>, size = 24): Pictures =>
    Object.fromEntries(Object.entries(names).map(([name, text]) => [name, word(text, size)]));
/**
 * Numbers the texts by their place in the list, starting at first. Four texts from 2 on, as for
 * word_eliminate_, ask upTo for 2 to 5 and leave 0 and 1 to the seals entered by hand. The text is
 * found by its index and not by its number, so the two may differ. Inserting a text in the middle
 * shifts the names of all that follow; append instead, and use words for rows with gaps. A prefix
 * ending in 0 pads only up to nine: a tenth text would end in 010. Without a maker, the words are
 * golden brush letters of size 26.
 */
const listed = (prefix: string, texts: readonly string[], make = (text: string) => word(text), first = 1): Pictures =>
    many(prefix, upTo(texts.length + first - 1, first), (_, i) => make(texts[i] ?? ''));

/**
 * Families of the word_zj_ names. They take turns, and the numeral behind them rises after each
 * full round of eight: level 1 is 风行足迹·一, level 8 星河足迹·一, level 9 风行足迹·二 and level 25 风行足迹·四. The
 * length of the list sets both the turn and the rise, so adding a family renames the levels from 9
 * on.
 */
const FAR = ['风行', '踏云', '逐日', '流火', '霜痕', '惊雷', '莲华', '星河'];
/**
 * Families of the word_hunhaun_ names, which run through the same rounds: level 10 takes the
 * second family and the second numeral, 鸿蒙魂环·二. The first entry has four signs and the others two,
 * so every ninth picture, at levels 1, 9, 17 and 25, is wider than those between; whoever places
 * them should read the width from the recipe.
 */
const RINGS = ['混沌初开', '鸿蒙', '太初', '太始', '太素', '两仪', '三才', '四象'];
/** Skills that can be awakened, in the order of their titles. */
const AWAKENED = [
    '破阵刺',
    '横扫千军',
    '烈火刀',
    '逐日斩',
    '火球术',
    '落雷术',
    '冰天雪地',
    '流星火雨',
    '灵火符',
    '施毒术',
    '三才符',
    '天罡剑气',
];
/** Twenty-five names from eight families. */
const grown = (families: readonly string[], tail: string, level: number): string =>
    `${families[(level - 1) % families.length]}${tail}·${inWords(Math.ceil(level / families.length))}`;

/** Pictures that are words: names, headings and marks of windows. */
export const wordPictures: Pictures = {
    // characters and equipment
    ...listed('word_zbjm_sets_0', ['神兵', '霓裳', '称号', '法阵', '斗笠'], text => word(text, 22)),
    ...listed(
        'sgp_word_title_wt_',
        upTo(32).map(i => `神器·${inWords(i)}`),
    ),
    ...many('sgp_word_title_wl_', [...upTo(341, 330), ...upTo(365, 354)], slot =>
        word(`武略·${inWords(slot < 350 ? slot - 329 : slot - 341)}`),
    ),
    ...many('sgp_word_title_wt_', upTo(170, 159), slot => word(`文韬·${inWords(slot - 158)}`)),
    word_not_owned: seal('未拥有', 'grey', 20),
    ...words({ hh_word_text_1: '魂环', hh_word_text_2: '神咒' }),
    ...listed('mw_name_', ['毁灭', '救赎', '永恒', '审判'], text => word(text, 22)),
    ...listed('jx', AWAKENED, name => word(`觉醒·${name}`, 28)),
    ...words({ sg_fl_word_fh_1: '装备附灵', sg_fl_word_fh_2: '荣耀附灵' }, 30),
    ...listed(
        'sg_sb_word_title_',
        ['初铸', '精炼', '淬火', '开锋', '通灵', '化神', '归真', '无双', '圆满', '传世'],
        text => title(text, 30),
    ),
    ...listed('sg_sz_word_title_', ['战鼓', '玉玺', '法宝', '勋章', '守护'], text => title(text, 30)),
    ...listed('ph_word_title_', ['军鼓', '玉玺', '法宝', '勋章', '守护'], text => title(text, 30)),
    ...listed(
        'sg_sx_word_title_',
        ['灵鼠', '神牛', '猛虎', '玉兔', '苍龙', '灵蛇', '天马', '仙羊', '圣猿', '金鸡', '天犬', '福猪'],
        text => word(text, 26),
    ),
    ...listed('sm_word_title_', ['神将', '魔将', '妖将', '鬼将', '仙将', '圣将'], text => title(text, 30)),
    ...listed('wl_s_', ['天罡', '地煞', '星斗', '日月', '山河', '风云', '雷火', '龙虎'], text => word(text, 22)),
    ...listed(
        'zw_word_text_',
        ['炎心', '赤焰', '焚天', '青藤', '长生', '万木', '寒霜', '冰魄', '玄冰', '惊雷', '紫电', '天罚'],
        text => word(text, 18),
    ),
    ...listed(
        'sg_yupei_',
        ['青鸾佩', '白虎佩', '玄武佩', '朱雀佩', '苍龙佩', '麒麟佩', '凤凰佩', '日月佩', '乾坤佩', '太极佩'],
        text => title(text, 28),
    ),
    ...many('word_hunhaun_', upTo(25), level => word(grown(RINGS, '魂环', level), 26)),
    ...many(
        'word_zj_',
        upTo(25).map(level => String(level).padStart(2, '0')),
        level => word(grown(FAR, '足迹', Number(level)), 26),
    ),
    ...listed(
        'yh_word_title_',
        ['炼体境', '筑基境', '金丹境', '元婴境', '化神境', '合道境', '大乘境', '渡劫境', '真仙境', '天尊境'],
        text => title(text, 34),
    ),
    ...many('yh_word_digit_', upTo(20, 0), level => word(`${inWords(level)}重`, 30)),
    ...words({ word_pet_2: '武将侠侣', word_pet_3: '方士侠侣', word_pet_4: '谋士侠侣' }, 28),
    word_upgrade_2000: word('猛将', 28),
    word_upgrade_3000: word('谋士', 28),
    word_upgrade_4000: word('方士', 28),

    // bosses, dungeons, cards
    ...listed(
        'word_shenweiboss_',
        ['吕布', '华雄', '张角', '颜良', '文丑', '庞德', '典韦', '孟获', '祝融', '兀突骨', '左慈', '董卓'],
        text => word(text, 22),
    ),
    ...listed(
        'word_shenweilevel_',
        upTo(12).map(i => `神威${inWords(i)}重天`),
        text => word(text, 22),
    ),
    ...listed('word_tulu_', ['桃园篇', '黄巾篇', '虎牢篇', '官渡篇', '赤壁篇', '三国篇'], text => word(text, 24)),
    ...listed('word_label_tulu_', ['初级', '中级', '高级', '传说'], text => tag(text, 'purple', 14)),
    ...words(
        {
            word_settlement_reward_1: '翻牌领奖',
            word_settlement_reward_2: '战利分配',
            word_settlement_reward_4: '深渊试炼',
            word_settlement_reward_5: '无尽深渊',
        },
        32,
    ),
    ...listed('sgp_mj_word_text_', ['搬山卸岭，力破千钧', '望气寻龙，百步穿杨', '分金定穴，御火驱邪'], text =>
        word(text, 16, 'white'),
    ),
    ...listed('sgp_pxsj_word_desc_', ['攻击更强', '命中更高', '法力更深'], text => word(text, 16, 'green')),
    ...listed('sgp_pxsj_word_title_', ['力士一脉', '观星一脉', '方士一脉'], text => title(text, 28)),
    ...listed('sgp_mj_select_desc_', ['近身搏杀', '远程狙击', '法术压制'], text => word(text, 18, 'white')),
    ...listed('recovery_word_', ['黄巾天公', '黄巾地公', '黄巾人公', '张角残魂'], text => word(text, 22)),
    ...words({ wzlj_word_title_1: '王者论剑', gcbz_word_title_1: '古城宝藏' }, 34),
    ...listed('wzlj_word_', ['剑奴', '剑侍', '剑客', '剑豪', '剑圣', '剑神'], text => word(text, 20)),
    ...listed('gcbz_word_', ['守门将', '掌库使', '镇宝兽', '古城主', '地宫王', '秘藏灵'], text => word(text, 20)),
    ...listed('sgp_tom_title_', ['青龙图腾', '白虎图腾', '朱雀图腾', '玄武图腾', '麒麟图腾'], text => title(text, 28)),
    ...listed('sgp_tom_word_', ['青龙献祭', '白虎献祭', '朱雀献祭', '玄武献祭', '麒麟献祭'], text => title(text, 28)),
    ...listed('dlzb_word_lv_', ['普通', '精良', '珍贵', '稀世', '绝品'], text => word(text, 22)),

    // escort and notices
    word_shenlonghy_05: plate('距离镖车过远！', 26),
    word_shenlonghy_06: plate('镖车正在被攻击！', 26),
    word_shenlonghy_07: plate('自动护镖中', 26, 'green'),
    word_shenlonghy_08: plate('距离行会镖车过远！', 26),
    word_shenlonghy_09: plate('行会镖车正在被攻击！', 26),
    word_shenlonghy_10: plate('自动护送行会镖车', 26, 'green'),
    word_challenge_sucess: word('挑战成功', 46),
    word_challenge_fail: word('挑战失败', 46, 'grey'),
    word_escort_sucess: word('护镖成功', 30),
    word_escort_fail: word('护镖失败', 30, 'grey'),
    word_xl_victory_1: word('胜利', 60),
    word_xl_failure_1: word('失败', 60, 'grey'),
    hgfight_campTipwz1: word('战斗还有', 34),
    hgfight_campTipwz2: word('秒开始', 34),
    word_eliminate_0: seal('已淘汰', 'grey', 22),
    word_eliminate_1: seal('弃权', 'grey', 22),
    ...listed('word_eliminate_', ['青龙区', '白虎区', '朱雀区', '玄武区'], text => title(text, 30), 2),
    word_camp_prompt_3: tag('蜀', 'green', 18),
    word_camp_prompt_4: tag('魏', 'blue', 18),
    ...listed(
        'word_xiuluo_phase_',
        [
            '恭喜晋升青铜',
            '恭喜晋升白银',
            '恭喜晋升黄金',
            '恭喜晋升白玉',
            '恭喜晋升翡翠',
            '恭喜晋升修罗',
            '恭喜晋升王者',
        ],
        text => word(text, 30),
    ),

    // social
    hy_add: title('好友搜索', 28),
    hy_hmd: title('黑名单搜索', 28),
    title_bidding: title('竞拍', 32),
    title_buy: title('一口价', 32),

    // first charge and login gifts
    ...listed('word_firstpay_0', ['首日豪礼', '次日豪礼', '三日豪礼'], text => title(text, 32)),
    ...listed('word_first_charge_', ['第一天', '第二天', '第三天'], text => word(text, 26)),
    ...listed(
        'word_day_',
        upTo(7).map(day => `第${inWords(day)}天`),
        text => word(text, 26),
    ),
    ...listed('sr_word_reward_', ['绝世神兵', '霓裳羽衣', '凌云羽翼'], text => title(text, 32)),
    word_label_12: seal('已领', 'green', 13),
    ...many('sg_word_days_', [...upTo(30), 40, 50, 60, 90, 100], day => word(`第${day}天`, 24)),
    ...many('sg_word_fund_', upTo(30), day => word(`第${inWords(day)}日`, 22)),
    icon_sunday_2: sign('open-treasure-chest', ['#ffe07a', '#b0683a'], 84),

    // bosses, recharge, privileges
    ...many('free_vip_word_lv_', upTo(15), level => title(`贵族${inWords(level)}级`, 28)),
    ...listed(
        'sponsorship_word_title_',
        ['青铜月卡', '白银月卡', '黄金月卡', '翡翠月卡', '至尊月卡', '终身贵族', '逍遥特权', '无双特权'],
        text => title(text, 28),
    ),
    ...many('sponsorship_word_title_1_', upTo(8), id => word(`${[6, 18, 30, 68, 98, 128, 198, 328][id - 1]}元`, 28)),
    plat_shouji: title('绑定手机', 30),
    plat_shenfen: title('身份验证', 30),
    word_qqlb_1: title('好友群礼包', 30),
    word_wxlb_1: title('公众号礼包', 30),
    bg_top_2: title('灵符充值', 32),
    bg_top_2_1: title('三国币充值', 32),
    ...many('word_secret_discount_', upTo(9), discount => word(`${inWords(discount)}折`, 22, 'red')),

    // activities
    ...titles({
        word_lzlx_1: '龙珠现世',
        word_lzlx_2: '灵珠降临',
        word_sbk_title_1: '皇城奖励分配',
        word_sbk_title_2: '跨服皇城奖励',
        title_zhigou_1: '超值直购',
        title_xsth_1: '限时特惠',
        title_xsth_2: '特惠礼包',
        word_xianshith_1: '限时特惠',
        word_investment_4: '成长基金',
        word_investment_5: '豪华基金',
        word_investment_11: '世界投资',
        word_juhui_1: '聚惠基金',
        word_investmentTouzi1: '无双投资',
        word_dbcz_1: '单笔小礼',
        word_dbcz_2: '单笔大礼',
        word_dbcz_3: '单笔至尊礼',
        word_zwlc_1: '周周累充',
        word_zmlc_1: '周末累充',
        word_hfcz_1: '合服累充',
        word_hk_1: '回馈豪礼',
        word_cumulative_1: '累充有礼',
        word_cumulative_2: '累计充值',
        sgp_gqlc_word_1: '佳节累充',
        title_deng_lu_1: '登录有礼',
        online_bg_1: '欢聚佳节',
        word_rycj_1: '荣耀抽奖',
        word_rycj_1_2: '荣耀寻宝',
        word_treasure_2_1: '寻宝有礼',
        word_treasure_8: '神兵寻宝',
        zyxb_word_treasure_2: '阵营寻宝',
        act_rank_lv_title: '等级竞技',
        act_rank_lv_title_1: '属性竞技',
        act_rank_lv_title2: '消费竞技',
        act_rank_lv_title4: '特戒竞技',
        act_rank_lv_title5: '全民竞技',
        act_sports_lv_title_13: '寻宝竞技',
        act_sports_lv_title_18: '魂环竞技',
        word_yp: '玉魄竞技',
        zjact_sports_lv_title_4: '足迹竞技',
        smact_sports_lv_title_3: '师门竞技',
        ttt_competitive_word_title_1: '通天竞技',
        title_attack_1: '全军出击',
        zmboss_word_totle_1: '周末首领',
        zmboss_word_totle_2: '掉落奖励',
        zmboss_bg_title_1: '首领图鉴',
        word_challenge_04: '充值挑战',
        place_word_banner_2: '秘境传送',
        word_ring_1: '魂环秘境',
        sgp_bfsr_word_1: '百服盛典',
        sg_shen_word_title_4: '神装返还',
        tehui_word_title_1: '特惠礼包',
    }),
    ...words({
        word_lzxl_1: '集齐七颗龙珠，许愿得神兵！',
        word_lzxl_2: '集齐七颗灵珠，唤醒守护灵！',
        sgp_gqlc_word_2: '累充奖励',
        online_word_title_1: '累计充值',
        online_word_title_2: '累计消费',
        online_word_title_4: '可领取好礼',
        online_word_title_6: '元宝消费达到',
        online_word_title_7: '元宝充值达到',
        ds_word_title_1: '混沌礼包',
        ds_word_title_2: '鸿蒙礼包',
        smsd_word_1: '每日刷新珍稀好货',
        smsd_word_2: '神秘商店',
        word_lmsc_3: '龙脉商城',
        word_welfare_packages_type_2: '超值礼包',
        word_welfare_packages_type_4: '至尊礼包',
        sg_word_gift_1: '累充三日，好礼不断',
        sg_word_gift_1_01: '累充四日，神装相赠',
        word_currency_1: '银两兑换',
        word_currency_2: '元宝兑换',
        word_currency_3: '灵符兑换',
        word_currency_4: '日常修炼必备',
        word_currency_5: '购买珍稀宝物',
        word_currency_6: '召唤绝世名将',
    }),
    ...listed('pray_word_sm_', ['福', '禄', '寿', '喜', '财'], text => word(text, 44, 'red')),
    ...many('crit_word_digital_', [1, 2, 3, 4, 5, 6, 8, 10, 15, 20, 30, 50, 100], times => word(`${times}%`, 24)),
    ...glyphs('labor_word_digital_', DIGITS, 44, 'gold'),
    labor_word_digital_10: nothing(30, 46),
    ...many('word_tianxuan_ranking_', upTo(6), place => word(`${inWords(place)}等奖`, 26)),
    sg_rank_word_first_1: word('榜首', 28),
    sg_rank_word_second_1: word('榜眼', 28, 'white'),
    sg_rank_word_third_1: word('探花', 28, 'red'),
    icon_firstCharge: tag('首充', 'red', 16),
    icon_giving: tag('赠送', 'green', 16),
    ...same(['wrod_xthcc_1'], title('合成', 28)),
    ...same(['wrod_xthcc_2'], title('分解', 28)),

    // places in rankings
    ...many('hgfight_rank_icon', [1, 2, 3], medal(40)),
    ...many('acti_rank', [1, 2, 3], medal(40)),
    ...many('act_rank_', [1, 2, 3], medal(44)),
    ...many('icon_challenge_rank_', [1, 2, 3], medal(40)),
    ...many('icon_paihangbang_0', [1, 2, 3], medal(40)),
    ...many('rank_img_', [1, 2, 3], medal(44)),
    ...many('icon_jcpm_', [1, 2, 3], medal(40)),
    ...many('icon_jx_', [1, 2, 3], medal(40)),
    ...many('bg_tx_my_ranking_', [1, 2, 3], medal(48)),
};
