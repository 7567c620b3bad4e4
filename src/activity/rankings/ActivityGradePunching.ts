import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { checkLinkOpen } from '#core/gating/links';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { hasWindow } from '#ui/hasWindow';
import { GradePunchingRender } from './GradePunchingRender';
import { CUTS, Kind, MEASURES } from './measures';
import { RankingPage } from './RankingPage';
import { rankRows } from './rankRows';

const [NAME, VALUE, PICTURES] = [46, 50, 69];
const CUTS_BACKGROUND = 'resource/assets/jpg/activity/bg_djcb_1.jpg';

/** A ranking: who holds each place, what the player has reached, and how far the next place is. */
export class ActivityGradePunching extends skinned(RankingPage, 'ActivityGradePunchingSkin') {
    protected override readonly ownNews = [
        Notif.ownActivityRankChanged,
        Notif.spendCountChanged,
        Notif.bagChanged,
        Notif.levelChanged,
        Notif.powerChanged,
    ];
    /** What the player was ranked by last. */
    private ranked = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = GradePunchingRender;
        this.addAutoEventListener(() => uim.show(UIType.ActivityGradeRankPop, new UIData(this.actMsg)), this.btn_look);
        this.addAutoEventListener(() => checkLinkOpen(String(this.actMsg.link)), this.btn_up);
    }

    override refr(): void {
        super.refr();
        const { id, group, activityType } = this.actMsg;
        this.bindSubject(gd.bag, gd.angler, gd.player);
        if (activityType === Kind.ingots) this.markSeen();
        this.showTimeLeft(this.txt_time, {
            prefix: '活动倒计时:',
            prefixStyle: null,
            ended: '活动已结束',
            end: this.ended,
        });
        this.txt_desc.runs = Html.toEle(ActivityTimeUtil.getActivtyDesc(this.actMsg));
        this.btn_look.visible = hasWindow(UIType.ActivityGradeRankPop);
        if (activityType === Kind.money || activityType === Kind.hunts) ActivityModel.ins().send251(id);
        ActivityModel.ins().send3(group);
    }

    override updateInfo(): void {
        const bands = cm.activityranks[this.actMsg.id] ?? [];
        const { rows, own, next } = rankRows(this.actMsg);
        this.ranked = own?.param.toNumber() ?? this.ranked;
        this.list_item.items = rows;
        this.list_reward.items = BoxUtil.getItemOrBox(bands[bands.length - 1]?.showReward ?? '');
        const rank = own ? String(own.rank) : Lang.get('未上榜');
        this.txt_rank.runs = Html.toEle(Lang.get('我的排名：') + Html.str(rank, getCol(VALUE)));
        this.showMeasure(next);
    }

    private showMeasure(target: number): void {
        const { id, activityType, picture, link } = this.actMsg;
        const measure = MEASURES[activityType];
        const [name = '', value = '', rest = ''] =
            measure?.tell({ activity: this.actMsg, target, ranked: this.ranked }) ?? [];
        const label = (text: string): string => Html.str(Lang.get(text), getCol(NAME));
        this.txt_info.runs = Html.toEle(`${label(name)}${value}${label(rest)}`);
        const button = measure?.button ?? '';
        this.btn_up.label = Lang.get(typeof button === 'string' ? button : button(id));
        this.btn_up.visible = button !== '' && link !== '';
        if (picture) this.showPictures({ other: this.img_title }, PICTURES);
        else if (measure?.title) this.img_title.source = measure.title;
        this.head_face.named = !this.img_title.source;
        if (id === CUTS) this.img_bg.source = CUTS_BACKGROUND;
    }

    /** The window lists anew what still runs, or closes. */
    private readonly ended = (): void => {
        const { id: actid } = this.actMsg;
        gd.activity.sendNotif(Notif.activityWindowMove, { actid, sub: 0, acttype: 0 });
    };
}
