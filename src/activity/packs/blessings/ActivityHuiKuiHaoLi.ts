import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { ProgressBar } from '#kit/ProgressBar';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { BagEquipRenderNobg } from '#ui/slots/BagEquipRenderNobg';
import { ActivityPage } from '../../ActivityPage';
import { type Gear, gearsOf } from './gears';

const PLACES = [0, 1, 2, 3, 4];
/** Activities of this group have cards of their own. */
const [GOLDEN_GROUP, GOLDEN_CARD] = [33, 'cheap_bg_hl_6'];

interface BlessedPack {
    actCfg: Row<'activitys'>;
    storeCfg: Row<'store'>;
}

class ActivityHuiKuiHaoLiRender extends skinned(ItemRendererBase<BlessedPack>, 'ActivityHuiKuiHaoLiRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_look.onTap(() => this.data && gd.store.commonBuy(this.data.storeCfg, 1));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { actCfg, storeCfg: row } = this.data;
        if (actCfg.group === GOLDEN_GROUP) this.img_bg.source = GOLDEN_CARD;
        this.txt_name.text = row.remarks;
        this.txt_zf.text = `${Lang.get('赠送')}${row.integral}${Lang.get('祝福值')}`;
        this.btn_look.label = `${gd.store.getNextPrice(row)}${Lang.get('灵符')}`;
        this.list_item.items = BoxUtil.getItemOrBox(row.itemId);
        const [, most] = readNumbers(row.singleLimit);
        const left = gd.store.getLimitCount(row);
        this.txt_info.text = most ? `${Lang.get('今日限购 ')}${left}/${most}` : '';
        this.btn_look.enabled = left !== 0;
    }
}

/** Packs that bring blessings, and what so many blessings pay. */
export class ActivityHuiKuiHaoLi extends skinned(ActivityPage, 'ActivityHuiKuiHaoLiSkin') {
    private gears: Gear[] = [];

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = ActivityHuiKuiHaoLiRender;
        for (const place of PLACES)
            this.addAutoEventListener(() => this.onClickHandler(place), this.part(Group, `grp${place}`));
    }

    override refr(): void {
        super.refr();
        const { id, param } = this.actMsg;
        this.bindSubject(gd.store);
        ActivityModel.ins().send224(id); // answered by `blessingValueChanged`
        const [first = 0] = readNumbers(String(param));
        StoreModel.ins().send2(cm.store[first]?.sellId ?? 0); // answered by `storeListArrived`
        this.updateInfo();
        this.updateList();
    }

    override update(id: number): void {
        if (id === Notif.blessingValueChanged) this.redraw(this.updateInfo);
        if (id === Notif.storeListArrived || id === Notif.storePurchased) this.redraw(this.updateList);
    }

    updateList(): void {
        this.list.items = readNumbers(String(this.actMsg.param))
            .flatMap(id => cm.store[id] ?? [])
            .filter(({ showCondition }) => Logic.checkCondition(showCondition))
            .map((storeCfg): BlessedPack => ({ actCfg: this.actMsg, storeCfg }));
    }

    updateInfo(): void {
        this.gears = gearsOf(this.actMsg.id).slice(0, PLACES.length); // another row may take the player by now
        const { progress, rewardList } = this.record;
        for (const place of PLACES) {
            const [row, next] = [this.gears[place], this.gears[place + 1]];
            this.part(Group, `grp${place}`).visible = row !== undefined;
            const bar = this.part(ProgressBar, `img_pro${place}`);
            bar.visible = next !== undefined;
            if (!row) continue;
            this.part(BagEquipRenderNobg, `grp_item${place}`).data = BoxUtil.getOne(row.show);
            this.part(Label, `txt_gear${place}`).text = `${Math.min(progress, row.gear)}/${row.gear}`;
            const isTaken = rewardList.includes(row.id);
            this.part(Image, `img_hint${place}`).visible = progress >= row.gear && !isTaken;
            this.part(Image, `img_lq${place}`).visible = isTaken;
            if (next) bar.value = (100 * Math.max(0, progress - row.gear)) / (next.gear - row.gear);
        }
    }

    private get record(): { progress: number; rewardList: readonly number[] } {
        return gd.activity.huiKuiHaoli[this.actMsg.id] ?? { progress: 0, rewardList: [] };
    }

    private onClickHandler(place: number): void {
        const row = this.gears[place];
        if (row && this.part(Image, `img_hint${place}`).visible) ActivityModel.ins().send223(this.actMsg.id, row.id);
    }
}
