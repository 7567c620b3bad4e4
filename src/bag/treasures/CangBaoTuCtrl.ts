import { CallBack3 } from '#core/CallBack3';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { flyToMap } from '#core/gating/deliver';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { MapModel } from '#net/messages/groups/MapModel';
import { PopUpBase } from '#ui/PopUpBase';
import { registry } from '#world/ai/registry';
import { SceneEffectManager } from '#world/effects/SceneEffectManager';
import { DirectionUtil } from '#world/map/DirectionUtil';
import { GameDefine } from '#world/map/GameDefine';
import { journey } from '#world/map/journey';
import { SceneLayer } from '#world/scene/SceneLayer';

const PHASES = {
    idle: { text: '点击寻找', icon: 'icon_xbzy_01' },
    walking: { text: '寻路中', icon: 'icon_xbzy_02' },
    arrived: { text: '开启宝藏', icon: 'icon_xbzy_03' },
} as const;
const QUESTION = 213;
const CROSS_SERVER = 2;
/** Cells from which the spot can be dug. */
const REACH = 10;
const SECONDS = 4;
const FRAME = 1000 / 30;
/** The light over the spot. */
const MARK = 500;
/** Above the keys of the main screen. */
const BOTTOM = 170;

/** Leads the player to the spot of a treasure map and digs there. */
export class CangBaoTuCtrl extends skinned(PopUpBase, 'CangBaoTuSkin') {
    /** Where to dig; a copy, since the way there may be another. */
    private spot: In<106002> | null = null;
    private mapid = 0;
    private phase: keyof typeof PHASES = 'idle';
    /** When the dig ends, in seconds of the server. */
    private overTime = 0;
    private stopWalk: (() => void) | null = null;
    private stopDig: (() => void) | null = null;
    private mark: { die(): void } | null = null;

    override myCreated(): void {
        super.myCreated();
        this.img_jd.mask = this.pie;
        this.addAutoEventListener(this.tapped, this.group);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.arpgInst, gd.cangbaotu);
        this.leave();
        const spot = this.opd.data as In<106002> | undefined;
        this.mapid = cm.deliver[spot?.deliverId ?? 0]?.toMapId ?? 0;
        const isFar = cm.map[this.mapid]?.serverType === CROSS_SERVER;
        this.spot = spot ? { ...spot, deliverId: isFar ? this.mapid : spot.deliverId } : null;
        this.enter('idle');
        this.showInfo();
    }

    override update(id: number): void {
        const isOnTheWay = this.phase === 'walking' && gd.arpgInst.autoFightType === PlayMode.goes;
        if (id === Notif.visibilityChanged && isOnTheWay) this.findPath();
        else if (id === Notif.digInterrupted && gd.arpgInst.cbtRunning) this.interrupt();
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        this.y = height - this.height - BOTTOM;
    }

    override closed(): void {
        super.closed();
        this.leave();
    }

    private get isThere(): boolean {
        return gd.map.curMapId === this.mapid;
    }

    /** Cells to the spot, by the longer side. */
    private get distance(): number {
        const { own } = registry;
        if (!own || !this.spot || !this.isThere) return Number.POSITIVE_INFINITY;
        return Math.max(Math.abs(own.gridX - this.spot.x), Math.abs(own.gridY - this.spot.y));
    }

    private showInfo(): void {
        const { x = 0, y = 0 } = this.spot ?? {};
        this.txt_place.text = `${cm.map[this.mapid]?.name ?? ''} (${x},${y})`;
    }

    private enter(phase: keyof typeof PHASES): void {
        this.phase = phase;
        this.posLabel.text = Lang.get(PHASES[phase].text);
        this.btn.source = PHASES[phase].icon;
        this.btn.rotation = 0;
    }

    private tapped(): void {
        if (this.phase === 'arrived') this.dig();
        else if (this.phase === 'walking') this.travel();
        else late.AlertDialog.showAlertById(QUESTION, new CallBack3((answer: number) => this.answered(answer)));
    }

    private answered(answer: number): void {
        const { AGREE, CANCEL } = late.AlertDialog;
        if (!this.spot || !this.inView || (answer !== AGREE && answer !== CANCEL)) return;
        uim.hide(UIType.BagPop); // the map was in it, and it would cover the spot
        if (answer === CANCEL) return this.travel();
        const { x, y } = this.spot;
        flyToMap(x, y, this.mapid);
        journey.plan(this.mapid, x, y); // he may be set down beside it
        this.watch();
    }

    private travel(): void {
        if (this.isThere) this.findPath();
        else if (this.spot) Logic.deliverToFindNpc(this.spot.deliverId, true);
    }

    private findPath(): void {
        if (!this.spot) return;
        this.enter('walking');
        this.stopWalk?.();
        if (!this.isThere) return;
        gd.map.gotoStagePoint(this.spot.x, this.spot.y, gd.map.curMapId, true);
        this.watch();
    }

    private watch(): void {
        this.stopWalk?.();
        this.stopWalk = this.every(1000, () => this.daojishi());
        this.daojishi();
    }

    /** How far the player has come. */
    private daojishi(): void {
        const { spot, distance } = this;
        const { own } = registry;
        if (!own || !spot || !this.isThere) return;
        if (distance <= REACH) this.addEclipse();
        else this.removeEclipse();
        if (distance === 0) {
            this.stopWalk?.();
            return this.enter('arrived');
        }
        const direction = DirectionUtil.getForwardByGridXY(own.gridX, own.gridY, spot.x, spot.y);
        this.btn.rotation = CommonUtils.getHeroDirByArrow(direction);
    }

    private addEclipse(): void {
        if (this.mark || !this.spot) return;
        const x = (this.spot.x + 0.5) * GameDefine.MAP_GRID_WIDTH;
        const y = (this.spot.y + 0.5) * GameDefine.MAP_GRID_HEIGHT;
        this.mark = SceneEffectManager.Instance.addEffect(MARK, null, x, y, SceneLayer.groundEffects);
    }

    private removeEclipse(): void {
        this.mark?.die();
        this.mark = null;
    }

    private dig(): void {
        if (gd.arpgInst.cbtRunning) return;
        if (this.distance > REACH) return ncm.err(Lang.get('不在挖宝范围内'));
        const { gridX, gridY } = registry.own ?? {};
        this.gro.visible = true;
        this.overTime = Math.floor(DateUtil.serverNow() / 1000 + SECONDS);
        gd.arpgInst.cbtRunning = true;
        this.stopDig?.();
        this.stopDig = this.every(FRAME, () => {
            const { own } = registry;
            if (own?.gridX !== gridX || own?.gridY !== gridY) gd.cangbaotu.sendNotif(Notif.digInterrupted);
            else this.showJdT();
        });
        this.showJdT();
    }

    private showJdT(): void {
        const left = this.overTime - DateUtil.serverNow() / 1000;
        this.drawMask(SECONDS - left, SECONDS);
        if (left <= 0) this.wbCallBack();
    }

    private drawMask(elapsed: number, total: number): void {
        this.pie.showSlice(0, (elapsed / total) * 360);
    }

    private wbCallBack(): void {
        this.endDig();
        this.enter('idle');
        MapModel.ins().send47();
        this.closeUI();
    }

    private interrupt(): void {
        ncm.err(Lang.get('挖宝中断'));
        this.endDig();
        this.enter('arrived');
    }

    private endDig(): void {
        this.stopDig?.();
        this.stopDig = null;
        if (this.overTime) gd.arpgInst.cbtRunning = false;
        this.overTime = 0;
        this.drawMask(0, SECONDS);
        this.gro.visible = false;
    }

    /** Nothing is left on the map or running. */
    private leave(): void {
        this.stopWalk?.();
        this.endDig();
        this.removeEclipse();
    }
}
