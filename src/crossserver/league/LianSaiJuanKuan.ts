/*
 * Shows the donations to the league's prize pool: the totals, a ranking of ten places or its
 * rewards, and the player's own standing. Everything is drawn from juanXianInfo in
 * gd.leaguebattleData, which is requested on creation and drawn again on leagueDonationsChanged.
 * While the event is open a countdown runs and the button opens the donation panel; before and
 * after it only a notice is shown.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { LeaguebattleModel } from '#net/messages/groups/LeaguebattleModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { placeSign } from '#ui/results/placeSign';
import { UIBase } from '#ui/UIBase';
import { LianSaiJuanKuanSelect } from './LianSaiJuanKuanSelect';

const HELP = 2840;
const PLACES = 10;
const DAY = 86_400;
/**
 * Colour of the notices that the event has not begun or has ended.
 */
const OVER = 49;
const [OWN, OTHERS] = [4004, TextStyle.plain];
const STATE = { before: 0, open: 1 } as const;

interface Place {
    rank: number;
    /** `undefined`: rewards are shown. */
    giver?: NonNullable<In<281022>['infos'][number]> | null;
}

/** A giver's place, or what the place brings. */
export class LianSaiJuanKuanRender extends skinned(ItemRendererBase<Place>, 'LianSaiJuanKuanSkin.list_item') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { rank, giver } = data;
        // The reward row is found by rank, so it serves for the rewards tab even when nobody holds
        // the place.
        const row = cm.juanzeng[rank];
        const color = getCol(giver?.roleId.equals(gd.player.uid) ? OWN : OTHERS);
        this.img_rank.source = placeSign(rank);
        this.txt_rank.text = placeSign(rank) ? '' : rank;
        // null still counts as the ranking, as a place nobody holds; only undefined switches the
        // row to rewards.
        const isGiver = giver !== undefined;
        this.txt_name.visible = this.txt_host.visible = isGiver;
        // A vacant place in the ranking falls back to the description of its row.
        this.txt_name.runs = giver ? [{ text: giver.roleName, color }] : Html.toEle(row?.desc ?? '');
        this.txt_host.runs = [{ text: giver ? Logic.getHostName(giver.host) : '', color }];
        this.list.items = isGiver ? [] : BoxUtil.getItemOrBox(row?.reward ?? '');
    }
}

/** Donations to the league's prize pool, and who gives most. */
export class LianSaiJuanKuan extends skinned(UIBase, 'LianSaiJuanKuanSkin') {
    /** 0 the ranking, 1 its rewards. */
    tabIndex = 0;
    /**
     * The donation panel opened last, kept so that a second tap does not open another.
     */
    private panel: LianSaiJuanKuanSelect | null = null;

    override myCreated(): void {
        super.myCreated();
        LeaguebattleModel.ins().send21();
        this.list_item.itemRenderer = LianSaiJuanKuanRender;
        // Set before the listener is attached, so this first selection does not go through it.
        this.rg_tab.selectedValue = this.tabIndex;
        this.hold(
            this.rg_tab.onChange(value => {
                this.tabIndex = Number(value);
                this.showPlaces();
            }),
        );
        this.addHelp(this.btn_help, HELP);
        this.addAutoEventListener(this.choose, this.btn_give);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.leaguebattleData);
        this.showAll();
        const { state, endTime } = gd.leaguebattleData.getJuanXianHuoDongState();
        this.btn_give.visible = state === STATE.open;
        // Leaves before the countdown is set up, which makes sense only while the event is open.
        if (state !== STATE.open) return this.showOver(state === STATE.before ? '活动未开始' : '活动已结束');
        // endTime is in milliseconds, the countdown works in seconds.
        this.countDown(
            Math.floor(endTime / 1000),
            left => {
                // Above 86400 seconds the longer format is used; exactly one day is already
                // written as hours, minutes and seconds.
                const time = left > DAY ? DateUtil.getLeftTimeStr2(left) : DateUtil.getTimeStrHMS(left);
                this.txt_time.text = Lang.get('活动剩余时间:') + time;
            },
            () => {
                // The event can end while the view is open, so the button goes and the notice
                // replaces the time without a refresh.
                this.btn_give.visible = false;
                this.showOver('活动已结束');
            },
        );
    }

    override update(id: number): void {
        if (id === Notif.leagueDonationsChanged) this.redraw(this.showAll);
    }

    private showOver(text: string): void {
        this.txt_time.runs = [{ text: Lang.get(text), color: getCol(OVER) }];
    }

    private showAll(): void {
        const { serverTotalCount, totalCount } = gd.leaguebattleData.juanXianInfo;
        this.txt_all.text = Lang.get('当前全服累计捐献：') + serverTotalCount;
        this.txt_mine.text = Lang.get('我的捐献：') + totalCount;
        this.showPlaces();
        this.showOwn();
    }

    private giverAt(rank: number): Place['giver'] {
        // An entry without a name counts as vacant. The result is null and not undefined, because
        // the renderer would take undefined for the rewards tab.
        return gd.leaguebattleData.juanXianInfo.infos.find(giver => giver?.rank === rank && giver.roleName) ?? null;
    }

    private showPlaces(): void {
        const isRewards = this.tabIndex === 1;
        const ranks = Array.from({ length: PLACES }, (_, at) => at + 1);
        // The ten rows are always built, with or without givers; leaving out giver altogether is
        // what selects the rewards.
        this.list_item.items = ranks.map(rank => (isRewards ? { rank } : { rank, giver: this.giverAt(rank) }));
    }

    /** The own place, and how much the next one takes. */
    private showOwn(): void {
        const { infos, totalCount } = gd.leaguebattleData.juanXianInfo;
        // 0 when the player is not among the givers.
        const rank = infos.find(giver => giver?.roleId.equals(gd.player.uid))?.rank ?? 0;
        // The list may carry ranks beyond the ten shown; those count as unlisted too.
        const isListed = rank >= 1 && rank <= PLACES;
        this.txt_rank.text = Lang.get('榜单排名:') + (isListed ? rank : Lang.get('未上榜'));
        // Rank 4 aims at 3, an unlisted player at 10, and rank 1 at 0, for which the text below is
        // empty.
        const wanted = isListed ? rank - 1 : PLACES;
        // The amount to reach is what the holder of that place has given; if it is vacant, the num
        // of its row applies.
        const amount = this.giverAt(wanted)?.totalCount ?? cm.juanzeng[wanted]?.num ?? 0;
        // With 500 to reach and 420 given, 80 are missing. The gap never drops below 0, even when
        // the player has already given more.
        const gap = Math.max(0, amount - totalCount);
        this.txt_next.text = wanted ? Lang.get(isListed ? '距前一名还需' : '距前10还需') + gap : '';
    }

    private choose(): void {
        // A panel still in view is kept; once it has been closed, the next tap creates a new one.
        if (this.panel?.inView) return;
        this.panel = this.addChild(new LianSaiJuanKuanSelect());
        this.panel.horizontalCenter = this.panel.verticalCenter = 0;
        this.panel.show();
    }
}
