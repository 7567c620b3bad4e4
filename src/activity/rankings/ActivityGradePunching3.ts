import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { hasWindow } from '#ui/hasWindow';
import { GradePunchingRender3, type PodiumPlace } from './GradePunchingRender3';
import { RankingPage } from './RankingPage';

const [RANKED, UNRANKED] = [TextStyle.good, TextStyle.bad];
const NUMERALS = '一二三四五六七八九十';
const LISTED = 10;
const YUAN = 100;
/** The first one stands in the middle. */
const ORDER = [2, 1, 3];

/** Who has recharged most. */
export class ActivityGradePunching3 extends skinned(RankingPage, 'ActivityGradePunching3Skin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = GradePunchingRender3;
        this.addAutoEventListener(
            () => uim.show(UIType.ActivityGradePunching3RankPanel, new UIData(this.actMsg)),
            this.btn_rank,
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.markSeen();
        this.txt_desc.runs = Html.toEle(this.actMsg.description);
        this.txt_limit.text = this.actMsg.timeText;
        this.btn_rank.visible = hasWindow(UIType.ActivityGradePunching3RankPanel);
        this.showPeriod(this.txt_time);
    }

    override update(...news: NotifArgs): void {
        if (news[0] === Notif.newDailyRechargeChanged) ActivityModel.ins().send27(this.actMsg.id);
        else super.update(...news);
    }

    override updateInfo(): void {
        const { id, group } = this.actMsg;
        const bands = cm.activityranks[id] ?? [];
        this.list_item.items = ORDER.map(
            (lv): PodiumPlace => ({ lv, msg: this.actMsg, reward: bands[lv - 1] ?? null }),
        );
        const own = this.holders.find(({ rid }) => rid.equals(gd.player.uid))?.rank ?? 0;
        const paid = gd.activity.activityRankMyData[group]?.[id] ?? 0;
        const next = own === 0 || own > LISTED ? LISTED : own - 1;
        const holder = this.holders.find(({ rank }) => rank === next);
        const band = bands.find(({ start, end }) => start <= next && next <= end);
        const target = holder?.param.toNumber() ?? band?.rankNeed ?? 0;
        this.txt_info.text =
            target > paid
                ? Lang.get('距离上一名{0}金额', (target - paid) / YUAN)
                : `${Lang.get('当前充值金额：')}${paid / YUAN}`;
        const numeral = own <= LISTED ? NUMERALS[own - 1] : undefined;
        const place = numeral ? Html.str(`第${numeral}名`, getCol(RANKED)) : Html.str('未上榜', getCol(UNRANKED));
        this.txt_rank.runs = Html.toEle(`${Lang.get('我的排名：')}（${place}）`);
    }
}
