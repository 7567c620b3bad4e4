import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { PopUpBase } from '#ui/PopUpBase';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { showModel } from './models';
import { SanRiHaoLiItemRenderer } from './SanRiHaoLiItemRenderer';

type Day = Row<'activityQiYuCfg'>;

const USUAL = 173001;
const TABS = [1, 2, 3];
const FIRST_EFFECT = 92843;
const PLACE = { x: 366, y: 125 };
const SLOTS = 5;
/** Not yet, now, and done. */
const [OPEN, READY, TAKEN] = [0, 1, 2];
/** Days until a gift can be claimed -> how that is called. */
const SOON: Readonly<Record<number, string>> = { 1: '明天可领取', 2: '后天可领取' };

/** Gifts for three days of logins after a recharge. */
export class SanRiHaoLiAlertDialog extends skinned(PopUpBase, 'ShanRiHaoLiSkin') {
    radioSelect = 1;
    /** The gift of the chosen tab. */
    cfg: Day | null = null;
    private readonly effect = new UISceneEffectAnimation();

    override myCreated(): void {
        super.myCreated();
        gd.activity.qiYuFirstRedhint = false;
        this.list_reward.itemRenderer = SanRiHaoLiItemRenderer;
        this.hold(this.rg_day.onChange(tab => this.onSelected(Number(tab))));
        this.addAutoEventListener(() => Logic.openPay(), this.btn_cz);
        this.addAutoEventListener(this.claim, this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity, gd.serv);
        this.hold(() => this.effect.dispose());
        this.onSelected(1);
    }

    override update(id: number): void {
        if (id === Notif.threeDayGiftChanged || id === Notif.serverDayChanged) this.redraw(this.updateInfo);
    }

    onSelected(tab: number): void {
        this.radioSelect = tab;
        this.rg_day.selectedValue = tab;
        showModel(this.effect, this.grp_icon, FIRST_EFFECT + tab - 1, PLACE);
        this.img_name.source = `sr_word_reward_${tab}`;
        this.img_title.source = `word_day_${tab}`;
        this.updateInfo();
    }

    private get activityId(): number {
        return Number(this.opd.args[0]) || USUAL;
    }

    private get days(): readonly Day[] {
        return cm.activityQiYuCfg[this.activityId] ?? [];
    }

    /** The gift that comes next, and whether it can be claimed. */
    private get current(): { row: Day | undefined; state: number } {
        const { cfgId, rewardList } = gd.activity.getQiYuData(this.activityId);
        const rowOf = (id: number): Day | undefined => this.days.find(day => day.id === id);
        if (!cfgId) return { row: this.days[0], state: OPEN };
        const row = rowOf(cfgId);
        if (rewardList.includes(cfgId)) {
            const next = rowOf(cfgId + 1);
            return next && next.group !== -1 ? { row: next, state: OPEN } : { row, state: TAKEN };
        }
        const isDue = row !== undefined && gd.activity.getQiYuDay(this.activityId) >= row.day;
        return { row, state: isDue ? READY : OPEN };
    }

    private updateInfo(): void {
        const { row: next, state } = this.current;
        const days = this.days.filter(({ group }) => group === next?.group);
        for (const tab of TABS)
            this.part(Image, `img_tabHint_${tab}`).visible = state === READY && days[tab - 1] === next;
        const day = days[this.radioSelect - 1] ?? null;
        this.cfg = day;
        const own = !day || !next ? OPEN : day.id < next.id ? TAKEN : day === next ? state : OPEN;
        const today = gd.activity.getQiYuDay(this.activityId);
        this.btn_get.visible = this.img_hint.visible = own === READY;
        this.img_ylq.visible = own === TAKEN;
        this.btn_cz.visible = own === OPEN && today === 0;
        this.label_getTip.text = own === OPEN && today > 0 && day ? waitText(day.day - today) : '';
        this.list_reward.items = readCost(day?.reward ?? '')
            .slice(0, SLOTS)
            .map(({ id, count }) => GridFactory.createItemGridVo(id, null, count));
    }

    private claim(): void {
        if (this.cfg) ActivityModel.ins().send196(this.activityId, this.cfg.id);
    }
}

const waitText = (days: number): string =>
    days <= 0 ? Lang.get('请先领取前一天奖励') : Lang.get(SOON[days] ?? '{0}天后可领取', days);
