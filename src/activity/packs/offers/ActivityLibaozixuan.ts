import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { readAmounts } from '#core/text/lists';
import { fixedPlaces } from '#kit/layouts';
import { grid } from '#kit/lists/layouts';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { ActivityLibaozixuanRender, type ChosenPack, NONE } from './ActivityLibaozixuanRender';

/** Five things stand in two rows, the shorter one above. */
const FIVE = fixedPlaces([
    [80, 0],
    [240, 0],
    [0, 124],
    [160, 124],
    [320, 124],
]);

/** One of the things to choose from. */
class Choice extends skinned(ItemRendererBase<ItemGridData>, 'ActivityLibaozixuanSkin.list_item') {
    protected override toInitDataBase(): void {
        this.item.data = this.data;
        this.txt_item.text = this.data?.config?.[ITEM.name] ?? '';
    }
}

const itemsOf = (extraReward: string): ItemGridData[] =>
    readAmounts(extraReward).map(({ id, count }) => GridFactory.createItemGridVo(id, null, count));

/** Packs for money, each with one thing that the player chooses. */
export class ActivityLibaozixuan extends skinned(ActivityPage, 'ActivityLibaozixuanSkin') {
    /** The pack that is being chosen for. */
    renderData: ChosenPack | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = ActivityLibaozixuanRender;
        this.list_item.itemRenderer = Choice;
        this.addAutoEventListener(this.choose, this.btn_enter);
        this.addAutoEventListener(() => this.closeChoice(), this.btn_close, this.rect_block);
    }

    override refr(): void {
        super.refr();
        this.closeChoice();
        this.showTimeLeft(this.txt_time, { style: TextStyle.good });
        this.updateRenderInfo();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.chosenPacksChanged) this.redraw(this.updateRenderInfo);
        if (id === Notif.chosenPackAsked) this.updateItemInfo(data as ChosenPack);
    }

    updateRenderInfo(): void {
        const info = gd.activity.libaozixuanInfo;
        const rows = info?.activityId === this.actMsg.id ? (cm.libaozixuan[this.actMsg.id] ?? []) : [];
        this.list_render.items = rows
            .filter(({ conditions }) => Logic.checkCondition(conditions))
            .map((libaozixuanCfg): ChosenPack => {
                const isOwn = (pair: { key: number } | null): boolean => pair?.key === libaozixuanCfg.id;
                const buyCount = info?.buyTimes.find(isOwn)?.value ?? 0;
                return { libaozixuanCfg, buyCount, index: (info?.selectReward.find(isOwn)?.value ?? 0) - 1 };
            });
    }

    private updateItemInfo(pack: ChosenPack): void {
        this.renderData = pack;
        this.list_item.items = itemsOf(pack.libaozixuanCfg.extraReward);
        this.txt_name.text = Lang.get('{0}元礼包', pack.libaozixuanCfg.money);
        this.rect_block.visible = this.grp_select.visible = true;
        this.list_item.layout = this.list_item.items.length === 5 ? FIVE : grid({ columns: 2, gapX: 30, gapY: 10 });
        this.list_item.selectedIndex = pack.index;
    }

    private choose(): void {
        const { renderData } = this;
        const { selectedIndex: at } = this.list_item;
        if (renderData && at !== NONE)
            ActivityModel.ins().send248(this.actMsg.id, renderData.libaozixuanCfg.id, at + 1);
        this.closeChoice();
    }

    private closeChoice(): void {
        this.rect_block.visible = this.grp_select.visible = false;
    }
}
