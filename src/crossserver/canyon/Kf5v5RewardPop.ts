import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';

const REWARDS = 26301;
const TAB = { battle: 0, places: 1 } as const;
const BEST = 3;

interface Line {
    tab: number;
    rank: number;
    reward: string;
}

/** What a victory, a defeat or a place brings. */
export class Kf5v5RewardRender extends skinned(ItemRendererBase<Line>, 'Kf5v5RewardPopSkin.list_item') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { tab, rank, reward } = data;
        const isBest = tab === TAB.places && rank <= BEST;
        this.img_rank.source = isBest ? `icon_paihangbang_0${rank}` : '';
        if (tab === TAB.battle) this.txt_rank.text = Lang.get(rank === 1 ? '胜利奖励' : '失败奖励');
        else this.txt_rank.text = isBest ? '' : rank;
        this.list_reward.items = BoxUtil.getItemOrBox(reward);
    }
}

/** What battles for the strongholds bring. */
export class Kf5v5RewardPop extends skinned(PopUpBase, 'Kf5v5RewardPopSkin') {
    private readonly tabs = new RadioGroup();

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = Kf5v5RewardRender;
        Object.assign(this.tab0, { group: this.tabs, value: TAB.battle });
        Object.assign(this.tab1, { group: this.tabs, value: TAB.places });
        this.tabs.selectedValue = TAB.battle;
        this.hold(this.tabs.onChange(() => this.showRewards()));
    }

    override refr(): void {
        super.refr();
        this.showRewards();
    }

    private showRewards(): void {
        const tab = Number(this.tabs.selectedValue);
        const battle = globalText(REWARDS)
            .split('|')
            .map((reward, at) => ({ tab, rank: at + 1, reward }));
        const places = Object.values(cm.kuafuduodianRankReward).map(({ rank, reward }) => ({
            tab,
            rank: Number(rank),
            reward,
        }));
        this.list_item.items = (tab === TAB.battle ? battle : places).sort((a, b) => a.rank - b.rank);
    }
}
