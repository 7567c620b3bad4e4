import type { SceneState } from '#kit/gallery/scene';
import { Label } from '#kit/Label';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { List } from '#kit/lists/List';
import { inWindow, windowScene } from '#main/gallery';
import { UIBase } from '../UIBase';

/** Texts of a cell by the names of its labels. */
type Texts = Record<string, string>;

class Cell extends ItemRenderer<Texts> {
    protected override dataChanged(): void {
        for (const [id, text] of Object.entries(this.data ?? {})) this.part(Label, id).text = text;
    }
}

/** Wears one of the samples and fills its list. */
class Sample extends UIBase {
    constructor(
        skin: string,
        private readonly list = '',
        private readonly count = 0,
        private readonly textsOf: (at: number) => Texts = () => ({}),
    ) {
        super();
        this.skinName = skin;
    }

    override myCreated(): void {
        super.myCreated();
        if (!this.list) return;
        const list = this.part(List, this.list);
        list.itemRenderer = Cell;
        list.items = Array.from({ length: this.count }, (_, at) => this.textsOf(at));
        list.selectedIndex = 1;
    }
}

const alone =
    (make: () => UIBase): SceneState =>
    place => {
        place.addChild(Object.assign(make(), { horizontalCenter: 0, verticalCenter: 0 })).show();
    };

const goal = (at: number): Texts => ({ txt_name: `击败${(at + 1) * 10}名敌人`, txt_desc: '奖励将直接放入背包' });
const place = (at: number): Texts => ({
    txt_place: `${at + 1}`,
    txt_name: '关云长',
    txt_power: `${128640 - at * 777}`,
});
const ware = (at: number): Texts => ({
    txt_name: '金创药',
    txt_price: `${(at + 1) * 20}`,
    txt_limit: '每日限购 3/5',
});
const answers = ['义不容辞', '告辞'];

/** Examples to copy from: what pages and small windows look like when they are made of the blocks in this folder. */
export default windowScene('Templates', {
    list: inWindow(() => new Sample('ListPageSkin', 'list_item', 9, goal)),
    upgrade: inWindow(() => new Sample('UpgradePageSkin')),
    reward: inWindow(() => new Sample('RewardPageSkin', 'list_reward', 6)),
    ranking: inWindow(() => new Sample('RankPageSkin', 'list_rank', 12, place)),
    store: inWindow(() => new Sample('StorePageSkin', 'list_item', 10, ware)),
    tracker: alone(() => new Sample('TrackerSkin')),
    talk: alone(() => new Sample('NpcTalkSkin', 'list_deliver', 2, at => ({ txt_name: answers[at] ?? '' }))),
    result: alone(() => new Sample('ResultSkin', 'list_reward', 4)),
});
