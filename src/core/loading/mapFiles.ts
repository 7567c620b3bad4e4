import { inflate } from '#platform/inflate';

const CELL_BYTES = 11;

/** Reads the map pack: map id -> the block with its walking cells. */
export function readMapPack(bytes: Uint8Array): Record<number, Uint8Array> {
    const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
    const blocks: Record<number, Uint8Array> = {};
    let at = 2;
    for (let left = view.getInt16(0); left > 0; left--) {
        const id = view.getInt32(at);
        const length = view.getInt32(at + 4);
        at += 8 + length;
        if (length < 0 || at > bytes.length) throw new RangeError(`The map pack ends inside map ${id}`);
        blocks[id] = bytes.slice(at - length, at);
    }
    return blocks;
}

/** What a map's cell file says of one cell; a picture below 0 is none. */
export interface MapCell {
    BkImg: number;
    MidImg: number;
    FrImg: number;
    TilesArea: number;
    SmTilesArea: number;
    Area: number;
    AniFrame: number;
    AniTick: number;
}

/** The cells of a map that is drawn from small pictures. They are read where they are asked for. */
export class MapCells {
    readonly width: number;
    readonly height: number;
    readonly version: number;
    private readonly view: DataView;

    /** `packed`: the file as it was fetched. */
    constructor(packed: Uint8Array) {
        const bytes = inflate(packed);
        this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
        this.width = this.view.getInt16(0, true);
        this.height = this.view.getInt16(2, true);
        this.version = this.view.getUint8(4 + this.width * this.height * CELL_BYTES);
    }

    at(x: number, y: number): MapCell | undefined {
        if (!(x >= 0 && y >= 0 && x < this.width && y < this.height)) return undefined;
        const { view } = this;
        const start = 4 + (y * this.width + x) * CELL_BYTES;
        return {
            BkImg: view.getInt16(start, true),
            MidImg: view.getInt16(start + 2, true),
            FrImg: view.getInt16(start + 4, true),
            TilesArea: view.getInt8(start + 6),
            SmTilesArea: view.getInt8(start + 7),
            Area: view.getInt8(start + 8),
            AniFrame: view.getUint8(start + 9),
            AniTick: view.getUint8(start + 10),
        };
    }
}
