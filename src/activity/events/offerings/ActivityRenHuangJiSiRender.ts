import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { COMPLETE, type Offering, POSSIBLE } from './offerings';

/** Minutes of the day at which the holiday's hand-ins end. */
const CLOSING = 43519;
const HOUR = 60;

/** Something that the emperor wants. */
export class ActivityRenHuangJiSiRender extends skinned(ItemRendererBase<Offering>, 'ActivityRenHuangJiSiRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_commit.onTap(() => this.commit());
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, itemId, once, has, made, state } = this.data;
        this.item_need.data = BoxUtil.getOne(`${itemId}#${once}`);
        this.list_reward.items = BoxUtil.getEach(cfg.reward);
        this.txt_name.text = String(cm.item[itemId]?.[ITEM.plainName] ?? '');
        this.txt_progress.text = `${made * once}/${cfg.count * once}`;
        this.bar_progress.maximum = cfg.count;
        this.bar_progress.value = made;
        this.txt_once.text = Lang.get('每次提交{0}个', once);
        this.txt_done.visible = state === COMPLETE;
        this.txt_once.visible = state !== COMPLETE;
        this.btn_commit.visible = has >= once;
        this.txt_lack.visible = has < once;
        this.updateHint(this.btn_commit, state === POSSIBLE && !this.isClosed());
    }

    /** Whether nothing is taken any more today. */
    protected isClosed(): boolean {
        return false;
    }

    protected commit(): void {
        this.data?.open();
    }
}

/** The same on holidays, when hand-ins end at an hour of the evening. */
export class ActivityRenHuangJiSiGuoQingRender extends ActivityRenHuangJiSiRender {
    private get closing(): number {
        return Number(cm.global[CLOSING]?.value ?? 0);
    }

    protected override isClosed(): boolean {
        return this.closing > 0 && DateUtil.judgeTodayTime(this.closing);
    }

    protected override commit(): void {
        if (this.data?.state === POSSIBLE && this.isClosed())
            ncm.err(Lang.get('每日{0}后不可提交！', this.closing / HOUR));
        else super.commit();
    }
}
