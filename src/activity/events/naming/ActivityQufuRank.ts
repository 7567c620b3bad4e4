/*
 * Lists the players of one recharge contest and, apart from the list, the player's own place and
 * amount. The activity comes in through `opd.data`, and its group and id pick the entries out of
 * `gd.activity.activityranks`. Both the ranks and the naming data feed the window, so a change of
 * either draws everything again.
 */
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { type Row, row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';

/**
 * One entry of message 4005, two lists deep. Elements of either list may be null, which is
 * stripped here.
 */
type Entry = NonNullable<NonNullable<In<4005>['rankInfoBeanList'][number]>['rankInfoList'][number]>;

const CAREERS = ['', '战士', '法师', '道士'];
/**
 * Rank 2 gives `icon_challenge_rank_2`; 0 and 4 give an empty string, which callers also use as
 * the sign to write a number instead.
 */
const signOf = (rank: number): string => (rank >= 1 && rank <= 3 ? `icon_challenge_rank_${rank}` : '');

/** Somebody in the contest for the server's name. */
export class QufuNameRender extends skinned(ItemRendererBase<Entry>, 'ActivityQufuRankRenderSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        const rank = data?.rank ?? 0;
        this.img_rank.source = signOf(rank);
        // Rank 2 shows only its picture, 5 shows the number, and 0 shows neither.
        this.txt_rank.text = signOf(rank) ? '' : rank || '';
        this.txt_name.text = data?.roleName ?? Lang.get('暂未上榜');
        this.txt_value.text = data?.param.toNumber() ?? '';
    }
}

/** Who has recharged how much in the contest. `opd.data`: its activity. */
export class ActivityQufuRank extends skinned(PopUpBase, 'ActivityQufuRankSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = QufuNameRender;
        this.addAutoEventListener(this.closeUI, this.btn_closed);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity);
        this.list();
    }

    override update(id: number): void {
        if (id === Notif.serverNamingChanged || id === Notif.activityRanksChanged) this.redraw(this.list);
    }

    private list(): void {
        const { group, id } = (this.opd.data as Row<'activitys'> | undefined) ?? row('activitys');
        // Null entries go first, so a list of nothing but nulls also brings up `txt_none`.
        const entries = (gd.activity.activityranks[group]?.[id]?.rankInfoList ?? []).filter(entry => entry !== null);
        this.list_item.items = entries;
        this.txt_none.visible = entries.length === 0;
        // Ids are `Long` objects, so they are compared by `equals`; `===` would compare the
        // objects themselves.
        const own = entries.find(({ rid }) => rid.equals(gd.player.uid));
        this.txt_name.text = gd.player.roleName;
        this.txt_career.text = Lang.get(CAREERS[gd.player.career] ?? '');
        // The amount comes from the naming data and not from the list, so a player without a rank
        // sees his own as well.
        this.txt_value.text = gd.activity.qufuNameInfo?.rechargeProgress ?? 0;
        this.img_rank.source = signOf(own?.rank ?? 0);
        this.txt_rank.text = own && !signOf(own.rank) ? own.rank : '';
    }
}
