import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { DirectionType } from '#world/map/DirectionType';
import { ActivityPage } from '../../ActivityPage';
import { leaveActivities } from '../../framework/leaveActivities';

const SUM = TextStyle.good;
const [LOCKED, OPEN, TAKEN] = [0, 1, 2];
/** An activity with pictures of its own. */
const SECOND = 1552001;
const PICTURES = ['resource/assets/jpg/activity/bg_challenge_02.jpg', 'word_challenge_04'] as const;

interface Challenge {
    config: Row<'payChallenge'>;
    state: number;
}
/** `mark`: 1 it is sure to drop, 0 it may. */
interface Drop {
    cell: GridData;
    mark: number;
}

/** What a boss may leave. */
export class ActivityChongZhiTiaoZhanRender2 extends skinned(
    ItemRendererBase<Drop>,
    'ActivityChongZhiTiaoZhanRender2Skin',
) {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        this.item.data = this.data.cell;
        this.txt_chance.visible = this.data.mark === 0;
        this.txt_sure.visible = this.data.mark === 1;
    }
}

/** A boss, and the recharge that leads to it. */
export class ActivityChongZhiTiaoZhanRender extends skinned(
    ItemRendererBase<Challenge>,
    'ActivityChongZhiTiaoZhanRenderSkin',
) {
    private boss: UIMonsterAnimation | null = null;
    private shownBoss = 0;

    protected override toInitUIInfo(): void {
        this.list_drop.itemRenderer = ActivityChongZhiTiaoZhanRender2;
        this.btn_go.onTap(() => this.go());
    }

    override dispose(): void {
        this.boss?.dispose();
        super.dispose();
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { config, state } = this.data;
        this.txt_goal.text = Lang.get('今日充值{0}元', config.rechargeGoal);
        this.txt_name.text = cm.getMonsterConfig(config.monster)?.name ?? '';
        if (this.shownBoss !== config.monster) {
            this.shownBoss = config.monster;
            this.boss ??= new UIMonsterAnimation();
            this.boss.init(this.grp_boss, config.monster, undefined, DirectionType.DOWN);
        }
        this.list_drop.items = config.dropShow
            .split('&')
            .map(readNumbers)
            .flatMap(([id = 0, count = 1, mark = -1]) =>
                BoxUtil.getItemOrBox(`${id}#${count}`).map((cell): Drop => ({ cell, mark })),
            );
        this.btn_go.visible = state !== TAKEN;
        this.img_ylq.visible = state === TAKEN;
        this.btn_go.label = Lang.get(state === OPEN ? '前往挑战' : '前往充值');
        this.updateHint(this.btn_go, state === OPEN);
    }

    private go(): void {
        if (this.data?.state === LOCKED) Logic.openPay();
        if (this.data?.state !== OPEN) return;
        ActivityModel.ins().send201(this.data.config.activityId, this.data.config.id);
        leaveActivities();
    }
}

/** Bosses for those who recharge: each sum of a day leads to another one. */
export class ActivityChongZhiTiaoZhan extends skinned(ActivityPage, 'ActivityChongZhiTiaoZhanSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivityChongZhiTiaoZhanRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        if (this.actMsg.id === SECOND) {
            [this.img_bg.source, this.img_title.source] = PICTURES;
            this.head_face.named = false;
        }
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.rechargeChallengeChanged) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const told = gd.activity.zanZhuTiaoZhanInfo;
        if (!told) return;
        const { reCharge, rewardDrawList } = told;
        this.list_item.items = (cm.payChallenge[this.actMsg.id] ?? []).map((config): Challenge => {
            const isOpen = reCharge >= config.rechargeGoal;
            return { config, state: rewardDrawList.includes(config.id) ? TAKEN : isOpen ? OPEN : LOCKED };
        });
        this.txt_sum.runs = Html.toEle(Lang.get('今日充值：') + Html.str(String(reCharge), getCol(SUM)));
    }
}
