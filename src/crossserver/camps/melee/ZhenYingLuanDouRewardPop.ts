/*
 * Lists the melee's rewards on three tabs that share one page class. The tab's index travels as
 * the page's data, picks the source in `REWARDS`, and is then copied into each row, where the
 * renderer uses it to choose between a medal, a number and the name of a result. Titles, sources
 * and that index must therefore keep the same order.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopCommon } from '#ui/PopCommon';
import { UIBase } from '#ui/UIBase';

const RESULT_REWARDS = 43281;
const RESULTS = ['胜利', '失败', '平局'];
const BEST = 3;

/**
 * On tab 0 `rank` counts the results from 1 (won, lost, drawn); on the others it is a real place.
 */
interface Place {
    tabIndex: number;
    rank: number;
    reward: string;
}

/** What a result, or a place, brings. */
export class ZhenYingLuanDouRewardRender extends skinned(
    ItemRendererBase<Place>,
    'ZhenYingLuanDouRewardPageSkin.list',
) {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { tabIndex, rank, reward } = data;
        // Place 2 on a ranking tab gets the image ending in 02 and no text, place 4 gets the text
        // 4, and rank 2 on tab 0 reads as lost. Image and text are both set each time, so a row
        // given new data keeps nothing of the old.
        const isBest = tabIndex > 0 && rank <= BEST;
        this.img_rank.source = isBest ? `icon_paihangbang_0${rank}` : '';
        this.label_rank.text = isBest ? '' : tabIndex ? rank : Lang.get(RESULTS[rank - 1] ?? '');
        this.list.items = BoxUtil.getItemOrBox(reward);
    }
}

/** By tab: for the result, for guilds, for those who have felled most. */
const REWARDS: readonly (() => Omit<Place, 'tabIndex'>[])[] = [
    () =>
        globalText(RESULT_REWARDS)
            .split('|')
            .filter(Boolean)
            .map((reward, at) => ({ rank: at + 1, reward })),
    () => Object.values(cm.zhenYingLuanDouUnion).map(({ id, reward }) => ({ rank: id, reward })),
    () => Object.values(cm.zhenYingLuanDouPerson).map(({ id, reward }) => ({ rank: id, reward })),
];

/** The rewards of one kind, which is its `data`. */
class RewardPage extends skinned(UIBase, 'ZhenYingLuanDouRewardPageSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = ZhenYingLuanDouRewardRender;
    }

    override refr(): void {
        super.refr();
        const tabIndex = Number(this.opd.data ?? 0);
        // An index without a source gives an empty list.
        const places = REWARDS[tabIndex]?.() ?? [];
        // Sorting in place leaves the tables untouched, because the sources build a new array at
        // each call.
        this.list.items = places.sort((a, b) => a.rank - b.rank).map(place => ({ tabIndex, ...place }));
    }
}

/** What the melee of the camps brings. */
export class ZhenYingLuanDouRewardPop extends PopCommon {
    protected override readonly tabs = ['胜负', '行会', '击杀'].map((title, at) => ({
        title,
        page: RewardPage,
        data: () => new UIData(at),
    }));

    override setLabelTitle(text: string): void {
        super.setLabelTitle(text + Lang.get('奖励'));
    }
}
