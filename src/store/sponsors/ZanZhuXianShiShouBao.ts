import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import type { ActivityContract } from '#core/contracts/ActivityContract';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { FirstDropCell } from './FirstDropCell';

/** The activity that rewards the first finders of the whole server. */
export const FIRST_DROPS = 419;
const RULES = 2724;
const A_DAY = 86_400;

interface Drop {
    cfg: Row<'huishouQuanFu'>;
    info: ActivityContract['singleLimitArr'][number];
}

/** A piece, and who found it first. */
export class ZanZhuXianShiShouBaoRender extends skinned(FirstDropCell<Drop>, 'ZanZhuXianShiShouBaoRenderSkin') {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        const names = this.entry?.info?.playNames ?? [];
        for (const [at, label] of [this.label_name0, this.label_name1, this.label_name2].entries()) {
            label.text = names[at] ?? Lang.get('虚位以待');
            label.style = names[at] === gd.player.roleName ? '4003' : '4007';
        }
    }
}

/** Gear whose first finders on the server are rewarded. */
export class ZanZhuXianShiShouBao extends skinned(UIBase, 'ZanZhuXianShiShouBaoSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ZanZhuXianShiShouBaoRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity, gd.angler);
        this.label_tips.runs = Html.toEle(Lang.getId(RULES));
        this.fill();
        const row = cm.activitys[FIRST_DROPS];
        const time = row && ActivityTimeUtil.checkActivityLastTime(row);
        const ended = (): void => this.showLeft(0);
        if (time && time.endtime > 0) this.countDown(time.endtime, left => this.showLeft(left), ended);
        else ended();
    }

    override update(id: number): void {
        if (id === Notif.singleLimitsArrived || id === Notif.singleLimitChanged) this.redraw(this.fill);
    }

    private fill(): void {
        const drops = Object.values(gd.activity.singleLimitArr ?? {}).flatMap((info): Drop[] => {
            const cfg = cm.huishouQuanFu[info.recycleCfgId];
            return cfg?.activityId === FIRST_DROPS && Logic.checkCondition(cfg.condition) ? [{ cfg, info }] : [];
        });
        this.list_item.items = drops;
        this.grp_none.visible = !drops.length;
    }

    private showLeft(seconds: number): void {
        const text = seconds > A_DAY ? DateUtil.getLeftTimeStr2(seconds) : DateUtil.getLeftTimeStr3(seconds);
        this.label_time.text = `${Lang.get('活动剩余时间：')}${seconds > 0 ? text : Lang.get('活动已结束')}`;
    }
}
