import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { RadioValue } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { RankingPage } from '../RankingPage';
import { rankRows } from '../rankRows';
import { ActivityBossPaiHangRender, type PointsRow } from './ActivityBossPaiHangRender';

const [RANKING, POINTS] = [0, 1];

/** Players ranked by the points that bosses bring, and what the points are worth to everybody. */
export class ActivityBossPaiHang extends skinned(RankingPage, 'ActivityBossPaiHangSkin') {
    protected override readonly ownNews = [Notif.bossPointsChanged];

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivityBossPaiHangRender;
        this.addAutoEventListener(this.claim, this.btn_get);
        this.addAutoEventListener(
            () => uim.show(UIType.ActivityGradeRankPop, new UIData(this.actMsg)),
            this.txt_chakan,
        );
    }

    override refr(): void {
        this.rg_mode.selectedValue = RANKING;
        super.refr();
        this.hold(this.rg_mode.onChange(this.choose));
        this.bindSubject(gd.recharge);
        this.showTimeLeft(this.txt_time, { prefix: '', ended: '活动已结束' });
    }

    override updateInfo(): void {
        const isRanking = this.rg_mode.selectedValue === RANKING;
        this.grp_1.visible = isRanking;
        this.btn_get.visible = !isRanking;
        this.list_item.items = isRanking
            ? rankRows(this.actMsg).rows.map(({ rank: index, config, msg, type }) => ({
                  index,
                  config,
                  msg,
                  type,
                  num: 0 as const,
              }))
            : this.steps();
        this.updatejifen();
    }

    private updatejifen(): void {
        const { own } = rankRows(this.actMsg);
        const points = own?.param.toNumber() ?? gd.activity.BossJiFen[this.actMsg.id]?.jiFen ?? 0;
        this.txt_rank.text = own && points ? String(own.rank) : Lang.get('未上榜');
        this.txt_jifen.text = String(points);
        const isDue = gd.activity.updatebosspaihang(this.actMsg.id);
        this.updateHint(this.btn_1, isDue);
        this.updateHint(this.btn_get, isDue);
    }

    /** What was claimed stands last. */
    private steps(): PointsRow[] {
        const told = gd.activity.BossJiFen[this.actMsg.id];
        if (!told) return [];
        const rows = Object.values(cm.bossjifen)
            .filter(({ activityID }) => activityID === this.actMsg.id)
            .map((cfg): PointsRow => {
                if (told.alreadyRewardList.includes(cfg.id)) return { cfg, state: 2, num: 1 };
                return { cfg, state: told.jiFen >= cfg.integrate ? 1 : 0 };
            });
        return [...rows.filter(({ state }) => state < 2), ...rows.filter(({ state }) => state === 2)];
    }

    private readonly choose = (mode: RadioValue): void => {
        this.updateInfo();
        if (mode === POINTS) ActivityModel.ins().send216(this.actMsg.id); // answered by `bossPointsChanged`
    };

    private claim(): void {
        ActivityModel.ins().send212(this.actMsg.id);
    }
}
