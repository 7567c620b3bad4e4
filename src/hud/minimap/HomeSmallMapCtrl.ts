import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { Entity } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { tombNpc } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { emIns, uim } from '#core/late';
import { mStage } from '#core/mStage';
import { Notif, type NotifArgs } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { UIType } from '#core/registries/UIType';
import { SecondTimerUtil } from '#core/SecondTimerUtil';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

/** So many pixels of the map are one unit of the picture. */
const SCALE = 14;
/** Ms between two looks at where the player stands. */
const FOLLOW = 100;
const [SAFE, DANGER] = [50, 49];
/** Kind of point -> its picture. */
const PICTURES = {
    npc: 'icon_cursor_npc',
    player: 'icon_cursor_frame_01',
    monster: 'icon_cursor_monster',
    mate: 'icon_cursor_self_01',
} as const;

/** The small map: who is around the player, the map's name, and whether the place is safe. A tap opens the large one. */
export class HomeSmallMapCtrl extends skinned(UIBase, 'HomeSmallMapCtrlSkin') {
    mapCfg: Row<'map'> | null = null;
    /** Size of a point, and the middle of it. */
    readonly PWH = 8;
    readonly PANCHOR = 0.5;
    readonly npcArr: Image[] = [];
    readonly playerArr: Image[] = [];
    readonly monsterArr: Image[] = [];
    private readonly mateArr: Image[] = [];
    private _mapW = 0;
    private _mapH = 0;
    private timerId = 0;

    override myCreated(): void {
        super.myCreated();
        this.onTap(() => uim.showOrHide(UIType.MiniMapPop));
        this.onDispose(() => SecondTimerUtil.instance.removeTask(this.timerId));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.group);
        this.every(FOLLOW, () => this.follow());
        this.showBase();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.visibilityChanged || id === Notif.mapEntered) this.redraw(this.showBase);
        else if (id === Notif.teamPositionsArrived) this.updateTeammatePosInfo(data);
        else if (id === Notif.teamLeft) this.checkRemoveTeammatePosInfo();
        else if (id === Notif.safeZoneChanged) this.redraw(this.updateMyPosTxt);
    }

    override onResize(width: number): void {
        this.x = width - mStage.safeRight - this.width;
    }

    /** Shows the map that the player is on. */
    showBase(): void {
        const row = cm.map[gd.map.curMapId];
        if (!row) return;
        this.mapCfg = row;
        this._mapW = row.width / SCALE;
        this._mapH = row.height / SCALE;
        this.txt_name.text = row.name;
        Object.assign(this.mapImg, { width: this._mapW, height: this._mapH });
        this.mapImg.source = ResUrl.url(row.img, ResKind.wholeMap);
        this.updateView();
        SecondTimerUtil.instance.removeTask(this.timerId);
        this.timerId = SecondTimerUtil.instance.addSecondTask({ exec: () => this.redraw(this.updateView) });
    }

    updateView(): void {
        this.updatePoint();
        this.updateMyPosTxt();
    }

    /** Everybody in view; points are kept and used again. */
    updatePoint(): void {
        const own = emIns.firstPlayer;
        if (!own) return;
        this.follow();
        const of = (all: Dict<Entity>): Entity[] => Object.values(all);
        this.place(
            this.npcArr,
            PICTURES.npc,
            of(emIns.getAllNpc()).filter(npc => Reflect.get(npc.gameObject, 'npcid') !== tombNpc()),
        );
        this.place(
            this.playerArr,
            PICTURES.player,
            of(emIns.getAllPlayer()).filter(player => player !== own && !gd.group.isTeamMenber(player.uid)),
        );
        this.place(this.monsterArr, PICTURES.monster, of(emIns.getAllMonster()));
    }

    updateMyPosTxt(): void {
        const own = emIns.firstPlayer;
        if (!own || !this.mapCfg) return;
        const isSafe = this.mapCfg.safe === 1 || gd.arpgInst.issafe;
        this.txt_info.runs = [
            { text: Lang.get(isSafe ? '安全' : '危险'), color: getCol(isSafe ? SAFE : DANGER) },
            { text: `  ${own.gridX},${own.gridY}` },
        ];
    }

    /** The team's members on this map. */
    updateTeammatePosInfo(members: In<101026>): void {
        const here = members.flatMap(member =>
            member && member.mapId === gd.map.curMapId && !member.rid.equals(gd.player.uid) ? [member] : [],
        );
        this.place(this.mateArr, PICTURES.mate, here);
    }

    checkRemoveTeammatePosInfo(): void {
        this.place(this.mateArr, PICTURES.mate, []);
    }

    /** Keeps the player in the middle, as long as the map reaches so far. */
    private follow(): void {
        const own = emIns.firstPlayer;
        if (!own || !this.mapCfg) return;
        const { x, y } = this.toMap(own);
        Object.assign(this.img_me, { x, y });
        const { width, height } = this.grp_map;
        this.grp_point.x = shift(width, this._mapW, x);
        this.grp_point.y = shift(height, this._mapH, y);
    }

    private place(points: Image[], picture: string, at: readonly { x: number; y: number }[]): void {
        at.forEach((one, index) => {
            const point = points[index] ?? this.addPoint(points, picture);
            Object.assign(point, this.toMap(one), { visible: true });
        });
        for (const point of points.slice(at.length)) point.visible = false;
    }

    private addPoint(points: Image[], picture: string): Image {
        const { PWH, PANCHOR } = this;
        const point = Object.assign(new Image(picture), {
            width: PWH,
            height: PWH,
            anchorX: PANCHOR,
            anchorY: PANCHOR,
        });
        points.push(point);
        return this.grp_point.addChildBelow(point, this.img_me);
    }

    /** A place of the scene on the small picture. */
    private toMap({ x, y }: { x: number; y: number }): { x: number; y: number } {
        const { width = 1, height = 1 } = this.mapCfg ?? {};
        return { x: (x * this._mapW) / width, y: (y * this._mapH) / height };
    }
}

/** How far a picture moves so that a place of it comes to the middle of its window. */
const shift = (window: number, picture: number, place: number): number =>
    picture <= window ? (window - picture) / 2 : Math.max(window - picture, Math.min(0, window / 2 - place));
