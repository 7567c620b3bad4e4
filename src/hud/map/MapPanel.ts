import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { flyTo } from '#core/gating/deliver';
import { gd } from '#core/gd';
import { tombNpc } from '#core/globalValue';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { emIns, ncm } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { MapClass } from '#core/registries/MapClass';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { CanyonhegemonyModel } from '#net/messages/groups/CanyonhegemonyModel';
import { UIBase } from '#ui/UIBase';
import type { Player } from '#world/entities/Player';
import { centreX, centreY, columnAt, rowAt } from '#world/map/grid';
import { MapIcon, mapPrint } from './MapIcon';
import { MapIcon1 } from './MapIcon1';
import { MapObjRender } from './MapObjRender';
import { MapObjTypeRender } from './MapObjTypeRender';
import { TravelItems } from './TravelItems';

/** Ms between two looks at where everybody is. */
const REFRESH = 2000;
/** Every so many steps of the way have a dot. */
const DOT_EVERY = 4;
const DOT = 8;
/** Bears its rider to any place of the map, and is spent by it. */
const FLYING_HORSE = 24;
const LINK = TextStyle.plain;
const TELEPORT = 2;
const STRONGHOLDS = MapClass.canyon;
/** Maps that show where each monster belongs. */
const HUNTING_GROUNDS = [121285, 121286];
const MONSTER = { name: 4013, size: 10, above: 30 };
/** Kinds of places above their list. */
const TABS = { top: 16, inRow: 2, height: 50 };
/** By who holds a stronghold: nobody, we, they. */
const HOLDERS = [
    { text: '峡谷据点(无归属)', style: 4007 },
    { text: '峡谷据点(我方)', style: 4013 },
    { text: '峡谷据点(敌方)', style: 49 },
] as const;

/** The whole map: where everybody is, and where a tap takes the player. */
export class MapPanel extends skinned(UIBase, 'mapSkin') {
    readonly _mapW = 604;
    readonly _mapH = 445;
    mapCfg: Row<'map'> | null = null;
    /** The cell that was tapped last. */
    tox = 0;
    toy = 0;
    /** Kind of places -> those of the current map, while the list is open. */
    minimapDic: Dict<Row<'minimap'>[]> = {};
    typeArr: number[] = [];
    selectIndex = 0;
    miniMapCfgIcons: MapIcon[] = [];
    /** Stronghold -> its point, and who held it when that was drawn. */
    readonly icon5v5Dic: Dict<MapIcon> = {};
    readonly cash5v5: Dict<number> = {};
    private stopRefresh = (): void => {};
    private travels: TravelItems | null = null;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.mapTapped, this.mapImg);
        this.addAutoEventListener(() => this.showList(!this.pop_gro.visible), this.btn0);
        this.travels = new TravelItems(this);
        this.txt_link.runs = [
            { text: '点击地图使用' },
            { text: '马踏飞燕', link: 'deliver', underline: true, color: getCol(LINK) },
            { text: ' ，施展绝世轻功直飞目的地' },
        ];
        this.txt_link.onLink(() => gd.bag.showLack(FLYING_HORSE));
        this.type_list.itemRenderer = MapObjTypeRender;
        this.obj_gro.itemRenderer = MapObjRender;
        this.type_list.onSelect(index => this.showPlaces(index));
        this.showList(false);
    }

    override refr(): void {
        super.refr();
        const row = cm.map[gd.map.curMapId];
        if (!row) return;
        this.mapCfg = row;
        if (row.cls === STRONGHOLDS) CanyonhegemonyModel.ins().send13();
        this.mapImg.source = ResUrl.url(row.img, ResKind.wholeMap);
        this.txt_mapName.text = row.name;
        this.showIcons(row);
        this.bindSubject(gd.player, gd.bag, gd.honourbattle, gd.group, gd.crossunionoccupy);
        this.updateMinMapCfgInfo();
        this.update5v5MinMapCfgInfo();
        this.startRefresh();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.entityPlaced || id === Notif.routeChanged) this.redraw(this.updateWay);
        else if (id === Notif.playersOnMapArrived) this.redraw(this.showIconInfo1);
        else if (id === Notif.teamPositionsArrived) this.updateTeammatePosInfo(data);
        else if (id === Notif.teamLeft) this.checkRemoveTeammatePosInfo();
        else if (id === Notif.mapTablePointsStale || id === Notif.occupationOwnersChanged)
            this.redraw(this.updateMinMapCfgInfo);
        else if (id === Notif.strongholdsArrived || id === Notif.strongholdChanged)
            this.redraw(this.update5v5MinMapCfgInfo);
        else if (id === Notif.mapEntered) this.redraw(this.refr);
    }

    override closed(): void {
        this.showList(false);
        if (this.mapCfg?.cls === STRONGHOLDS) CanyonhegemonyModel.ins().send14();
    }

    /** What the map allows, and what it costs to die there. */
    showIcons(map: Row<'map'>): void {
        const [good, bad] = [Html.New101, Html.New106];
        const isKept = map.deathDrop === '0#0';
        this.txt_tip.runs = [
            { text: map.safe ? '安全地图\n' : '危险地图\n', color: map.safe ? good : bad },
            { text: isKept ? '死亡不掉装' : '死亡掉装', color: isKept ? good : bad },
        ];
        this.travels?.show(map);
        this.txt_link2.visible = map.banFlyingShoes === 1;
        this.txt_link.visible = !this.txt_link2.visible;
    }

    /** Where the middle of a cell lies on the panel. */
    changeCellToMiniXY(x: number, y: number): { x: number; y: number } {
        return this.toPanel(centreX(x), centreY(y));
    }

    /** Takes the player to the tapped cell: by flying horse if there is one, else on foot. */
    showTrans(): void {
        const own = emIns.firstPlayer;
        const { tox, toy } = this;
        if (!own || (own.gridX === tox && own.gridY === toy)) return;
        if (!gd.map.checkCanStand(tox, toy)) return ncm.err('该地点无法落脚');
        this.stopRefresh();
        if (!this.mapCfg?.banFlyingShoes && gd.bag.getCount(FLYING_HORSE, true) > 0) flyTo(tox, toy, 1);
        else {
            gd.arpgInst.headFor();
            gd.map.gotoStagePoint(tox, toy, gd.map.curMapId, true);
        }
        this.startRefresh();
        this.showEndPInfo(tox, toy);
    }

    updateSelfPos(): void {
        const own = emIns.firstPlayer;
        this.grp_me.visible = Boolean(own);
        if (own) Object.assign(this.grp_me, this.toPanel(own.x, own.y));
    }

    /** Dots along the way that the player walks, and a flag at its end. */
    updateTrans(): void {
        const path = (emIns.firstPlayer as Player | undefined)?.pathArr ?? [];
        this.grp_trans.disposeChildren();
        for (let step = path.length - 1; step >= 0; step--) {
            const [x, y] = path[step] ?? [0, 0];
            if (step % DOT_EVERY === 0) this.put(this.grp_trans, new Image('icon_map_route'), x, y, DOT, DOT);
        }
        const [end] = path;
        if (end) this.showEndPInfo(end[0], end[1]);
        else this.grp_endP.visible = false;
    }

    showEndPInfo(x: number, y: number): void {
        Object.assign(this.grp_endP, this.changeCellToMiniXY(x, y), { visible: true });
    }

    /** The places that the map's table names. */
    updateMinMapCfgInfo(): void {
        for (const icon of this.miniMapCfgIcons) icon.dispose();
        const only = gd.map.mapTransmitPointData;
        const isShown = ({ type, x, y, miniicon, condition }: Row<'minimap'>): boolean => {
            if (condition && !Logic.checkCondition(condition)) return false;
            if (only?.mapId === gd.map.curMapId) return type !== TELEPORT || (x === only.x && y === only.y);
            return !gd.honourbattle.is5v5 || miniicon > 0;
        };
        this.miniMapCfgIcons = this.places.filter(isShown).map(row => {
            const icon = this.grp_icon.addChild(new MapIcon());
            Object.assign(icon, this.changeCellToMiniXY(row.x, row.y));
            icon.showInfo(row);
            icon.keepWithin(this._mapW);
            return icon;
        });
        if (Capability.mobileUI) this.thinOut();
    }

    /** Where names are large, those that would lie on another one stay away; the list of places has them all. */
    private thinOut(): void {
        const named: MapIcon[] = [];
        for (const icon of this.miniMapCfgIcons) {
            icon.caption.visible = !named.some(other => icon.crowds(other));
            if (icon.caption.visible) named.push(icon);
        }
    }

    /** Who holds which stronghold. */
    update5v5MinMapCfgInfo(): void {
        const { is5v5, strongholdarr, kf5v5MyTeam } = gd.honourbattle;
        if (!is5v5) return;
        for (const { id, position } of Object.values(cm.kuafuduodian)) {
            const belong = strongholdarr[id]?.belong ?? 0;
            if (this.icon5v5Dic[id] && this.cash5v5[id] === belong) continue;
            this.cash5v5[id] = belong;
            const [x = 0, y = 0] = position.split('#').map(Number);
            const icon = this.icon5v5Dic[id] ?? this.grp_icon.addChild(Object.assign(new MapIcon(), { x, y }));
            this.icon5v5Dic[id] = icon;
            const kind = belong === 0 ? 0 : belong === kf5v5MyTeam ? 1 : 2;
            const { text, style } = HOLDERS[kind];
            icon.show5v5([{ text, color: getCol(style) }], kind);
        }
    }

    /** Where bosses fell that have not returned yet. */
    updateTombNpcIcon(): void {
        this.grp_tomb.disposeChildren();
        for (const { gameObject, x, y } of Object.values(emIns.getAllNpc()))
            if (Reflect.get(gameObject, 'npcid') === tombNpc())
                this.put(this.grp_tomb, new Image('h_tomb_icon'), columnAt(x), rowAt(y), 30, 28);
    }

    updateMonsterIcon(): void {
        if (!HUNTING_GROUNDS.includes(gd.map.curMapId)) return;
        this.grp_monster.disposeChildren();
        for (const { gameObject } of Object.values(emIns.getAllMonster())) {
            const { bornX, bornY, config } = gameObject as unknown as MonsterAtHome;
            const icon = this.put(this.grp_monster, new Image('icon_map_monster_02'), bornX, bornY, 30, 28);
            const look = { size: mapPrint(MONSTER.size), color: getCol(MONSTER.name), align: 'center' } as const;
            const name = Object.assign(new Label(config.name), look);
            this.grp_monster.addChildAt(name, 0);
            Object.assign(name, { x: icon.x - name.textWidth / 3, y: icon.y - MONSTER.above });
        }
    }

    /** The team's members on this map. */
    updateTeammatePosInfo(members: In<101026>): void {
        this.checkRemoveTeammatePosInfo();
        for (const member of members) {
            if (!member || member.mapId !== gd.map.curMapId || member.rid.equals(gd.player.uid)) continue;
            const { x, y } = this.toPanel(member.x, member.y);
            const point = Object.assign(new Image('icon_cursor_self_01'), { width: 12, height: 12, x, y });
            this.grp_team.addChild(Object.assign(point, { anchorX: 0.5, anchorY: 0.5 }));
        }
    }

    checkRemoveTeammatePosInfo(): void {
        this.grp_team.disposeChildren();
    }

    /** Everybody on the map, where the server tells. */
    showIconInfo1(): void {
        this.grp_player.disposeChildren();
        const { allRoleInMap, kf5v5MyTeam } = gd.honourbattle;
        for (const player of allRoleInMap) {
            if (!player || player.rid.equals(gd.player.uid)) continue;
            const point = this.grp_player.addChild(new MapIcon1());
            Object.assign(point, this.changeCellToMiniXY(player.x, player.y));
            point.showInfo(player.team === kf5v5MyTeam);
        }
    }

    private get places(): readonly Row<'minimap'>[] {
        return cm.minimap[gd.map.curMapId] ?? [];
    }

    private mapTapped(event: ControlEvent): void {
        if (!this.mapCfg) return;
        const { x, y } = this.mapImg.fromStage(event.x, event.y);
        this.tox = columnAt((x * this.mapCfg.width) / this._mapW);
        this.toy = rowAt((y * this.mapCfg.height) / this._mapH);
        this.showTrans();
    }

    private startRefresh(): void {
        this.updateWay();
        this.stopRefresh = this.every(REFRESH, () => this.updateWay());
    }

    private updateWay(): void {
        this.updateSelfPos();
        this.updateTrans();
        this.updateTombNpcIcon();
        this.updateMonsterIcon();
    }

    /** Opens or closes the list of places, which lies over the travel items. */
    showList(isOpen: boolean): void {
        this.pop_gro.visible = isOpen;
        this.gro_travel.visible = !isOpen;
        this.minimapDic = {};
        this.typeArr = [];
        if (isOpen) {
            for (const row of this.places) {
                const known = this.minimapDic[row.type];
                if (known) known.push(row);
                else this.typeArr.push(row.type);
                this.minimapDic[row.type] ??= [row];
            }
        }
        this.type_list.items = this.typeArr;
        this.scr_places.top = TABS.top + Math.ceil(this.typeArr.length / TABS.inRow) * TABS.height;
        this.showPlaces(Math.min(this.selectIndex, Math.max(0, this.typeArr.length - 1)));
    }

    private showPlaces(index: number): void {
        this.selectIndex = this.type_list.selectedIndex = index;
        this.obj_gro.items = this.minimapDic[this.typeArr[index] ?? 0] ?? [];
    }

    private put<T extends Control>(
        group: Group,
        point: T,
        column: number,
        row: number,
        width: number,
        height: number,
    ): T {
        Object.assign(point, this.changeCellToMiniXY(column, row), { width, height, anchorX: 0.5, anchorY: 0.5 });
        return group.addChild(point);
    }

    /** A place of the scene on the panel. */
    private toPanel(x: number, y: number): { x: number; y: number } {
        const { width = 1, height = 1 } = this.mapCfg ?? {};
        return { x: (x * this._mapW) / width, y: (y * this._mapH) / height };
    }
}

interface MonsterAtHome {
    bornX: number;
    bornY: number;
    config: Row<'monster'>;
}
