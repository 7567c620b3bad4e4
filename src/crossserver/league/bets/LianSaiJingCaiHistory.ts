import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import type { Bet } from './LianSaiJingCaiItemRender';

/** By result: open, won, lost. */
const RESULTS = [
    { text: '未出结果', style: 4002 },
    { text: '竞猜成功', style: 4013 },
    { text: '竞猜失败', style: 49 },
];
const COUNT = TextStyle.good;

const two = (value: number): string => String(value).padStart(2, '0');

/** A bet, and what has come of it. */
export class LianSaiJingCaiHistoryRender extends skinned(ItemRendererBase<Bet>, 'LianSaiJingCaiHistorySkin.list_item') {
    protected override toInitDataBase(): void {
        const { time = 0, unionName = '', result = 0 } = this.data ?? {};
        const date = new Date(time * 1000);
        this.txt_time.text = [date.getFullYear(), two(date.getMonth() + 1), two(date.getDate())].join('/');
        this.txt_name.text = unionName;
        const { text = '', style = 0 } = RESULTS[result] ?? {};
        this.txt_result.runs = [{ text: Lang.get(text), color: getCol(style) }];
    }
}

/** The player's bets, the latest first. */
export class LianSaiJingCaiHistory extends skinned(PopUpBase, 'LianSaiJingCaiHistorySkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = LianSaiJingCaiHistoryRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.leaguebattleData);
        this.showBets();
    }

    override update(id: number): void {
        if (id === Notif.leagueBetsChanged) this.redraw(this.showBets);
    }

    private showBets(): void {
        const { infos, totalCount, successCount } = gd.leaguebattleData.jingCaiInfo;
        const bets = infos.flatMap(bet => bet ?? []).sort((a, b) => b.time - a.time);
        this.list_item.items = bets;
        this.txt_none.visible = !bets.length;
        const times = (count: number) => [{ text: String(count), color: getCol(COUNT) }, { text: Lang.get('次') }];
        this.txt_total.runs = times(totalCount);
        this.txt_win.runs = times(successCount);
    }
}
