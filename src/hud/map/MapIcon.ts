import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import type { TextRun } from '#platform/text/TextRun';

type Look = readonly [picture: string, width: number, height: number];

const [BOSS, TELEPORT, NPC] = [1, 2, 3];
/** A boss shown as large as it is dangerous; from this number on, NPCs are shown as animals. */
const [GREAT_BOSS, ANIMALS] = [2, 10];
/** Maps whose places guilds seize from each other. */
const CONTESTED = [121316, 160157];
const HOLDER = TextStyle.good;
const NOBODY = '无归属';
const [PRINT, BETWEEN] = [12, 5];
/** Nobody's, ours, theirs. */
const STRONGHOLDS = ['icon_cursor_self_01', 'icon_cursor_npc', 'icon_cursor_monster'] as const;
const DOT = 10;
/** The least that can be read on a phone, whose stage is shown at half its size. */
const READABLE = 18;

/** The size of names on the large map. */
export const mapPrint = (usual: number): number => (Capability.mobileUI ? Math.max(READABLE, usual) : usual);

function lookOf({ type, miniicon }: Row<'minimap'>): Look {
    if (type === BOSS) return miniicon === GREAT_BOSS ? ['icon_map_monster_02', 42, 34] : [STRONGHOLDS[2], DOT, DOT];
    if (type === TELEPORT) return ['nmap_tp', 44, 46];
    if (type === NPC)
        return miniicon > ANIMALS ? [`icon_animal_${miniicon - ANIMALS}`, 40, 40] : [STRONGHOLDS[1], DOT, DOT];
    return ['nmap_box', 26, 24];
}

/** The guild that holds the place, as far as the server has told. */
function holderOf({ x, y }: Row<'minimap'>): string {
    const place = Object.values(cm.kuafuduoqiNpc).find(({ pointx, pointy }) => pointx === x && pointy === y);
    const entry = gd.crossunionoccupy.allNpcInfo.find(info => Number(info.split('#')[0]) === place?.id);
    return entry?.split('#')[1] || NOBODY;
}

/** A place on the large map with its name above it. It stands on its middle. */
export class MapIcon extends Group {
    private readonly picture = this.addChild(Object.assign(new Image(), { anchorX: 0.5, anchorY: 0.5 }));
    readonly caption = this.addChild(new Label());
    /** Who holds the place. */
    private holder: Label | null = null;

    showInfo(row: Row<'minimap'>): void {
        const look = lookOf(row);
        this.draw(look);
        const top = -look[2] / 2;
        this.write(this.caption, Html.toEle(row.name), top);
        if (!CONTESTED.includes(row.mapid)) return;
        this.holder ??= this.addChild(new Label());
        const above = top - this.caption.textHeight - BETWEEN;
        this.write(this.holder, [{ text: holderOf(row), color: getCol(HOLDER) }], above);
    }

    /** A stronghold; `kind`: 0 nobody's, 1 ours, 2 theirs. */
    show5v5(text: readonly TextRun[], kind: number): void {
        this.draw([STRONGHOLDS[kind] ?? STRONGHOLDS[2], DOT, DOT]);
        this.write(this.caption, text, -DOT / 2);
    }

    /** Moves names that would reach over the edge of a map of this width: inwards, and at the top below the picture. */
    keepWithin(width: number): void {
        const names = this.holder ? [this.caption, this.holder] : [this.caption];
        const height = Math.max(...names.map(({ y, textHeight }) => textHeight - y)) - this.picture.height / 2;
        const isCut = this.y - this.picture.height / 2 < height;
        for (const name of names) {
            const half = name.textWidth / 2;
            name.x = Math.max(half, Math.min(this.x, width - half)) - this.x;
            if (isCut) name.y += height + this.picture.height;
        }
    }

    /** Whether the names of both would lie on each other. */
    crowds(other: MapIcon): boolean {
        const [own, its] = [this.caption, other.caption];
        const [across, down] = [this.x + own.x - other.x - its.x, this.y + own.y - other.y - its.y];
        return (
            Math.abs(across) < (own.textWidth + its.textWidth) / 2 && down < own.textHeight && -down < its.textHeight
        );
    }

    private draw([source, width, height]: Look): void {
        Object.assign(this.picture, { source, width, height });
    }

    private write(label: Label, runs: readonly TextRun[], bottom: number): void {
        const look = { stroke: 1, lineSpacing: 6, align: 'center', anchorX: 0.5, anchorY: 1 } as const;
        Object.assign(label, { ...look, size: mapPrint(PRINT), runs, y: bottom });
    }
}
