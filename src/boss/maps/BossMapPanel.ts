import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import type { Button } from '#kit/Button';
import type { Label } from '#kit/Label';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import type { Scroller } from '#kit/lists/Scroller';
import { needs } from '#kit/skins/skinned';
import { MapModel } from '#net/messages/groups/MapModel';
import { log } from '#platform/log';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { travelFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { HERE } from '../lists/respawn';
import { rewardSlots, scrollByArrows } from '../lists/rewards';
import { type BossRow, rowsOf } from '../model/bossRows';
import { firstNumber } from '../model/monsters';

interface Parts {
    /** The maps, as buttons. */
    map_list: List;
    /** What the chosen boss may leave. */
    list: List;
    scroller: Scroller;
    arrow_up: Button;
    arrow_down: Button;
    label_mapCondition: Label;
    btn_go: Button;
}

/** How far the arrows scroll, and in how many ms. */
const [ROW, SLIDES] = [66, 100];
export const CLOSED = 49;

/** Bosses of one kind, map by map. */
export abstract class BossMapPanel extends needs<Parts>()(UIBase) {
    /** The maps in the order in which their first bosses are listed. */
    mapIds: number[] = [];
    mapIndex = 0;
    /** The chosen boss of the map. */
    headIndex = 0;
    protected abstract readonly type1: number;
    protected abstract readonly mapButton: RendererClass;
    private readonly mapCfgs = new Map<number, BossRow[]>();

    override myCreated(): void {
        super.myCreated();
        this.initCfgs();
        this.list.itemRenderer = BagEquipRender;
        this.map_list.itemRenderer = this.mapButton;
        this.map_list.items = this.mapIds.flatMap(id => cm.map[id] ?? []);
        this.hold(this.map_list.onItemTap((_map, { index }) => this.onClickMap(index)));
        this.addAutoEventListener(this.go, this.btn_go);
        scrollByArrows(this, this.scroller, this.arrow_up, this.arrow_down, ROW, SLIDES);
    }

    override refr(): void {
        super.refr();
        this.map_list.selectedIndex = this.mapIndex;
        this.bindSubject(gd.goalVipData, gd.boss, gd.arpgInst);
        this.showMap();
        this.ask();
    }

    /** The bosses of the chosen map. */
    get rows(): readonly BossRow[] {
        return this.mapCfgs.get(this.mapId) ?? [];
    }

    get mapId(): number {
        return this.mapIds[this.mapIndex] ?? 0;
    }

    /** The boss whose things and whose way the panel shows. */
    protected get chosen(): BossRow | undefined {
        return this.rows[this.headIndex];
    }

    protected get map(): Row<'map'> | undefined {
        return cm.map[this.mapId];
    }

    /** Asks the server for what the panel shows of the chosen map. */
    protected ask(): void {
        if (this.mapId) MapModel.ins().send79(this.mapId);
    }

    /** Another map has been chosen: everything shown is about its bosses from now on. */
    protected showMap(): void {
        this.updateInfo();
    }

    updateInfo(): void {
        const { map, chosen } = this;
        this.list.items = chosen ? rewardSlots(chosen.showReward) : [];
        this.label_mapCondition.text = map?.showText ?? '';
        this.label_mapCondition.color = getCol(Logic.checkCondition(map?.condition) ? HERE : CLOSED);
    }

    protected onClickMap(index: number): void {
        if (index === this.mapIndex) return;
        this.mapIndex = this.map_list.selectedIndex = index;
        this.headIndex = 0;
        this.showMap();
        this.ask();
    }

    protected go(): void {
        const { deliver, showid } = this.chosen ?? {};
        const way = firstNumber(deliver);
        if (way) travelFrom(this, way, true, firstNumber(showid));
    }

    private initCfgs(): void {
        for (const row of rowsOf(this.type1)) {
            if (!Logic.checkCondition(row.condition)) continue;
            const mapId = firstNumber(row.mapid);
            const own = this.mapCfgs.get(mapId);
            if (own) own.push(row);
            else this.mapCfgs.set(mapId, [row]);
        }
        const all = [...this.mapCfgs.keys()];
        const unknown = all.findIndex(id => !cm.map[id]);
        if (unknown >= 0) log.warn(`地图不存在${all[unknown]}`);
        this.mapIds = unknown < 0 ? all : all.slice(0, unknown);
    }
}
