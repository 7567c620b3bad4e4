import type { SceneState } from '#kit/gallery/scene';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { List } from '#kit/lists/List';
import { inWindow, windowScene } from '#main/gallery';
import { UIBase } from '../UIBase';

/** Texts of a cell by the names of its labels, pictures by those of its images. */
type Texts = Record<string, string>;

class Cell extends ItemRenderer<Texts> {
    protected override dataChanged(): void {
        for (const [id, text] of Object.entries(this.data ?? {})) {
            if (id.startsWith('img_')) this.part(Image, id).source = text;
            else this.part(Label, id).text = text;
        }
    }
}

/** List -> its cells. */
type Lists = Record<string, readonly Texts[]>;

/** Wears one of the samples and fills its lists. */
class Sample extends UIBase {
    constructor(
        skin: string,
        private readonly lists: Lists = {},
    ) {
        super();
        this.skinName = skin;
    }

    override myCreated(): void {
        super.myCreated();
        for (const [id, cells] of Object.entries(this.lists)) {
            const list = this.part(List, id);
            list.itemRenderer = Cell;
            list.items = [...cells];
            list.selectedIndex = 1;
        }
    }
}

const alone =
    (make: () => UIBase): SceneState =>
    place => {
        place.addChild(Object.assign(make(), { horizontalCenter: 0, verticalCenter: 0 })).show();
    };

const many = (count: number, make: (at: number) => Texts): Texts[] =>
    Array.from({ length: count }, (_, at) => make(at));
const TREASURES = [
    'art_ingots',
    'art_gems',
    'art_potion',
    'art_book',
    'art_crystal',
    'art_key',
    'art_scroll',
    'art_ring',
];
const treasure = (at: number): string => TREASURES[at % TREASURES.length] ?? '';
const treasures = (count: number): Texts[] => many(count, at => ({ img_icon: treasure(at) }));

const goals = many(9, at => ({
    img_icon: treasure(at),
    txt_name: `击败${(at + 1) * 10}名贼寇`,
    txt_desc: '奖励将直接放入背包',
}));
const HEROES = ['关云长', '马云禄', '典韦'];
const best = many(3, at => ({
    img_icon: ['fig_warrior', 'fig_mage_woman', 'fig_taoist'][at] ?? '',
    img_place: `rank_${at + 1}`,
    txt_name: HEROES[at] ?? '',
    txt_power: `${128640 - at * 777}`,
}));
const places = many(12, at => ({ txt_place: `${at + 4}`, txt_name: '徐庶', txt_power: `${98640 - at * 777}` }));
const wares = many(10, at => ({
    img_icon: treasure(at),
    txt_name: '金创药',
    txt_price: `${(at + 1) * 20}`,
    txt_limit: '每日限购 3/5',
}));
const sockets = ['攻击', '防御', '生命', '魔法', '命中', '闪避'].map(name => ({ txt_name: name }));
const cards = ['青囊', '玉匣', '锦盒', '宝箱'].map((name, at) => ({
    img_card: `card_${['green', 'blue', 'purple', 'orange'][at]}`,
    img_figure: ['art_potion', 'art_gems', 'art_crystal', 'art_chest'][at] ?? '',
    txt_name: name,
    txt_desc: '每日限领一次',
    img_first: treasure(at),
    img_second: treasure(at + 3),
}));
const guide = [
    ['fig_elder', '师门历练', '水镜先生处领取，每日十次', '今日 3/10'],
    ['fig_general', '首领悬赏', '星级越高，赏赐越丰', '今日 1/10'],
    ['fig_physician', '降妖除魔', '道人于吉处领取', '今日 0/5'],
    ['art_scroll', '每周功绩', '连成一线，另有宝箱', '本周 12/25'],
    ['art_pagoda', '通天塔', '层层设防，步步有赏', '第7层'],
    ['art_flag', '行会出征', '与同袍共守涿郡', '周六 20:00'],
].map(([img_icon = '', txt_name = '', txt_desc = '', txt_count = '']) => ({ img_icon, txt_name, txt_desc, txt_count }));

/** Examples to copy from: what pages and small windows look like when they are made of the blocks in this folder. */
export default windowScene('Templates', {
    goals: inWindow(() => new Sample('ListPageSkin', { list_item: goals })),
    reward: inWindow(() => new Sample('RewardPageSkin', { list_reward: treasures(6) })),
    cards: inWindow(() => new Sample('CardPageSkin', { list_card: cards })),
    draw: inWindow(() => new Sample('WheelPageSkin', { list_prize: treasures(8) })),
    forge: inWindow(() => new Sample('ForgePageSkin', { list_socket: sockets })),
    upgrade: inWindow(() => new Sample('UpgradePageSkin')),
    ranking: inWindow(() => new Sample('RankPageSkin', { list_best: best, list_rank: places })),
    store: inWindow(() => new Sample('StorePageSkin', { list_item: wares })),
    guide: inWindow(() => new Sample('GuidePageSkin', { list_place: guide })),
    talk: alone(() => new Sample('NpcTalkSkin', { list_deliver: [{ txt_name: '义不容辞' }, { txt_name: '告辞' }] })),
    result: alone(() => new Sample('ResultSkin', { list_reward: treasures(4) })),
});
