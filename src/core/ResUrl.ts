/** Kinds of resources that are asked for by name. */
export const ResKind = {
    action: 0,
    miniAction: 1,
    mapTile: 4,
    wholeMap: 7,
    minimap: 8,
    item: 9,
    /** Icons of skills and buffs. */
    skill: 10,
    head: 11,
    mapPack: 15,
    positions: 19,
    activityButton: 20,
    look: 23,
    event: 25,
    dailyActivity: 35,
    activity: 37,
    cells: 62,
    cellTile: 63,
} as const;

const PNG = '.png';
const JPG = '.jpg';
const JSON_FILE = '.json';

/** Kind -> folder below "resource/assets/" and the extension of names that come without one. */
const FOLDERS: Record<number, readonly [folder: string, extension: string]> = {
    [ResKind.wholeMap]: ['mapimg/', JPG],
    [ResKind.minimap]: ['minimap/', PNG],
    [ResKind.item]: ['icon/item/', PNG],
    [ResKind.skill]: ['icon/skill/', PNG],
    [ResKind.head]: ['icon/head/', PNG],
    [ResKind.activityButton]: ['icon/button/', PNG],
    [ResKind.look]: ['look/', PNG],
    [ResKind.event]: ['event/', PNG],
    [ResKind.dailyActivity]: ['icon/activity/', PNG],
    [ResKind.activity]: ['activity/', PNG],
    48: ['operator/', PNG],
    51: ['picture/', PNG],
    52: ['title/', PNG],
    53: ['picture/', PNG],
    56: ['picture/', PNG],
    [ResKind.cellTile]: ['celltile/', PNG],
    64: ['corner/', PNG],
    66: ['picture/', PNG],
    67: ['picture/', PNG],
    68: ['picture/', PNG],
    69: ['picture/', PNG],
};

/** Where the content server keeps each kind of resource. */
export class ResUrl {
    static readonly PNGExt = PNG;
    static readonly JPGExt = JPG;
    static readonly JsonExt = JSON_FILE;
    static readonly MINIMAP_ATLAS = 'minimap';
    /** Before the names of the table files. */
    static readonly Data = 'resource/data/';
    /** Mini-game hosts fetch everything anew. */
    static NoCache = false;

    /**
     * The address of a resource.
     * @param extra the model of an action sheet, the map of a ground picture
     */
    static url(name: string | number, kind: number, extra: string | number = '', extension?: string): string {
        const file = String(name);
        switch (kind) {
            case ResKind.action:
                return `resource/assets/anim/${extra}/${file}`;
            case ResKind.miniAction:
                return `resource/assets/animmini/${extra}/${file}`;
            case ResKind.mapTile:
                return `resource/assets/map/${extra}/${file}`;
            case ResKind.mapPack:
                return ResUrl.Data + file;
            case ResKind.positions:
                return ResUrl.Data + file + JSON_FILE;
            case ResKind.cells:
                return `resource/assets/cell/${file}`;
        }
        const [folder, usual] = FOLDERS[kind] ?? ['picture/', PNG];
        return `resource/assets/${folder}${file}${/\.\w+$/.test(file) ? '' : (extension ?? usual)}`;
    }

    /** The name of one action sheet: a model's action in one direction. */
    static getSourceID(model: number, action: number, direction: number): string {
        return `${model}_${action}_${direction}`;
    }
}
