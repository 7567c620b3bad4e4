import qrcode from 'qrcode-generator';
import { DOMAdapter, ImageSource, Texture } from './display';

type Level = 'L' | 'M' | 'Q' | 'H';
type Type = Parameters<typeof qrcode>[0];

const BIGGEST_TYPE = 40;
/** Light cells around the code; without them cameras don't find it. */
const MARGIN = 4;

/** A QR code `size` units wide. `type` (0: as small as it fits) grows when the text needs more room. */
export function qrTexture(text: string, size: number, level: Level = 'M', type = 0): Texture {
    const code = makeCode(text, level, type);
    const cells = code.getModuleCount() + 2 * MARGIN;
    const cell = Math.max(1, Math.ceil(size / cells)); // whole pixels keep the cells sharp
    const canvas = DOMAdapter.get().createCanvas(cells * cell, cells * cell);
    const pen = canvas.getContext('2d');
    if (!pen) return Texture.EMPTY;
    pen.fillStyle = '#fff';
    pen.fillRect(0, 0, canvas.width, canvas.height);
    pen.fillStyle = '#000';
    for (let row = 0; row < code.getModuleCount(); row++) {
        for (let column = 0; column < code.getModuleCount(); column++)
            if (code.isDark(row, column)) pen.fillRect((column + MARGIN) * cell, (row + MARGIN) * cell, cell, cell);
    }
    const source = new ImageSource({ resource: canvas, resolution: canvas.width / size, autoGarbageCollect: true });
    return new Texture({ source });
}

function makeCode(text: string, level: Level, type: number): ReturnType<typeof qrcode> {
    qrcode.stringToBytes = line => [...new TextEncoder().encode(line)];
    for (;;) {
        const code = qrcode(type as Type, level);
        code.addData(text);
        try {
            code.make();
            return code;
        } catch (error) {
            if (type === 0 || type >= BIGGEST_TYPE) throw error;
            type++;
        }
    }
}
