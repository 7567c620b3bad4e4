/*
 * Shows each open prize with its winning numbers and the names of their owners. The server's flat
 * list of winners is split among the prizes by `WON`, and each row then shifts its numbers and
 * names so that one, two or three winners stand in the middle. Before the draw the list is empty
 * and the rows show waiting texts instead; `luckyNumbersChanged` fills them in.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { BagEquipRender60 } from '#ui/slots/BagEquipRender60';
import { UIBase } from '#ui/UIBase';

/** Prize -> its winning numbers, by the lines that show them. */
const WON: Readonly<Record<number, readonly (number | undefined)[]>> = {
    1: [0],
    2: [undefined, 1, 2],
    3: [3, 4, 5],
};

/**
 * Lines in a row, the height of one, the top of the numbers, and how much lower the names start.
 */
const [LINES, LINE, TOP, NAME] = [3, 44, 20, 17];

class ActivityTianXuanZhiRenBigRewardRender extends skinned(
    ItemRendererBase<Row<'tianXuanZhiZi'>>,
    'ActivityTianXuanZhiRenRenderSkin',
) {
    protected override toInitUIInfo(): void {
        this.item_list.itemRenderer = BagEquipRender60;
        this.btn_get.visible = false; // prizes come by mail
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { index, reward } = this.data;
        this.img_bg.source = `bg_tianxuan_rank${index}`;
        this.img_rank.source = `word_tianxuan_ranking_${index}`;
        this.item_list.items = BoxUtil.getItemOrBox(reward);
        const winners = gd.activity.tianXuanInfo?.bigRewardNums ?? [];
        const isDrawn = winners.length > 0;
        const places = isDrawn ? (WON[index] ?? []) : [];
        for (const line of [0, 1, 2]) {
            // A line without a place looks up index -1, which finds nothing and blanks its label.
            const winner = winners[places[line] ?? -1];
            this.part(Label, `label_num${line}`).text = winner?.num ?? '';
        }
        this.txt_num.text = isDrawn ? '' : Lang.get('暂未开奖');
        // Lines without a place are dropped, but a winner who is missing or nameless still takes a
        // line, so that names and numbers stay level.
        const names = places.flatMap(place => (place === undefined ? [] : winners[place]?.name || Lang.get('无')));
        // numbers in the row's middle, and each name beside its own; the text begins with an empty line
        const [from, count] = [
            Math.max(
                0,
                places.findIndex(place => place !== undefined),
            ),
            names.length || LINES,
        ];
        // Prize 1 gives 20 + 44 * (1 - 0) = 64. Prize 2 starts at its second line, so `from` is 1
        // and the group moves up to 20 + 44 * (0.5 - 1) = -2. Three winners, or none yet, leave it
        // at 20.
        this.grp_num.y = TOP + LINE * ((LINES - count) / 2 - from);
        // The final -1 makes up for the empty first line of the text: 37 for one name, 15 for two,
        // -7 for three. The waiting text counts as one line.
        this.txt_owner.y = TOP + NAME + LINE * ((LINES - (isDrawn ? count : 1)) / 2 - 1);
        this.txt_owner.text = `\n${isDrawn ? names.join('\n') : Lang.get('虚位以待')}`;
    }
}

/** The great prizes, and those who have won them. */
export class ActivityTianXuanZhiRenBigReward extends skinned(UIBase, 'ActivityTianXuanZhiRenSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = ActivityTianXuanZhiRenBigRewardRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity);
        this.showPrizes();
    }

    override update(id: number): void {
        if (id === Notif.luckyNumbersChanged) this.redraw(this.showPrizes);
    }

    private showPrizes(): void {
        this.list_render.items = Object.values(cm.tianXuanZhiZi).filter(({ openConditions }) =>
            Logic.checkCondition(openConditions),
        );
    }
}
