import type { Row } from '#core/tables/Row';
import type { PageFace } from '#ui/heads/PageFace';

/** What an activity's name speaks of -> the figure at the head of its page, and the hour of the landscape. */
const FACES: readonly (readonly [words: RegExp, figure: string, hour: string])[] = [
    [/蛋/, 'art_egg', 'violet'],
    [/骰|双陆|棋/, 'art_die_gold_6', 'night'],
    [/转盘|轮|转运/, 'art_star', 'violet'],
    [/牌|卡/, 'card_back', 'violet'],
    [/红包|福袋/, 'art_packet', 'sunset'],
    [/首领|BOSS|魔|诛|讨伐|黄巾/i, 'fig_rebelGeneral', 'war'],
    [/攻城|皇城|出击|战|军|阵营|镖/, 'fig_general', 'war'],
    [/竞|排行|榜|赛|争霸|王者|冲级|等级/, 'art_cup', 'sunset'],
    [/宠|侠侣|坐骑|白虎/, 'fig_whiteTiger', 'jade'],
    [/龙珠|龙/, 'art_dragon', 'jade'],
    [/寻宝|宝藏|宝箱|秘宝|挖|宝库/, 'art_chest', 'night'],
    [/神兵|兵器|武器|剑/, 'art_swords', 'war'],
    [/时装|衣|羽翼|外观/, 'art_wings', 'violet'],
    [/锻造|强化|装备|回收/, 'art_anvil', 'war'],
    [/在线|时长|限时/, 'art_hourglass', 'dawn'],
    [/登录|签到|每日登|七日|日历/, 'art_calendar', 'dawn'],
    [/商店|商城|购物|特惠|秒杀|折/, 'fig_merchant', 'sunset'],
    [/基金|投资|理财|消费|元宝|充|灵符|直购/, 'art_ingots', 'sunset'],
    [/合服|开服|庆|佳节|盛典/, 'art_rocket', 'night'],
    [/许愿|祈福|求签|姻缘/, 'art_lotus', 'jade'],
    [/塔|天梯|闯关|试炼|通天/, 'art_pagoda', 'violet'],
];
const ANY = ['', 'art_gift', 'sunset'] as const;
/** In `picture`, the name of a figure of the row's own choice. */
const OWN = /(?:^|&)((?:art|fig)_\w+)/;

/** In `picture`, the name of a picture of the activity's name. */
const PAINTED = /(?:^|&)(?:title|banner|word)_/;

/** Lets the head of an activity's page show its name, and the figure that its row names or its name suggests. */
export function showFace(face: PageFace, { name, picture }: Row<'activitys'>): void {
    const [, figure, hour] = FACES.find(([words]) => words.test(name)) ?? ANY;
    if (PAINTED.test(picture)) face.named = false;
    Object.assign(face, { title: name, figure: OWN.exec(picture)?.[1] ?? figure, hour });
}
