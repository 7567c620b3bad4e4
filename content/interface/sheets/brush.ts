import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

/** The font of names that are written with the brush at run time. */
export const BRUSH = 'brush_fnt';
export const BRUSH_FILE = 'assets/font/brush';

/** The characters of these names, and of those that skins write with the brush. */
export function brushLetters(names: readonly string[]): string {
    const written = readdirSync('src', { recursive: true, encoding: 'utf8' })
        .filter(file => file.endsWith('.xml'))
        .flatMap(file => [
            ...readFileSync(path.join('src', file), 'utf8').matchAll(
                /<(?:BrushTitle|PageFace|ActivityHead)\b[^>]*? (?:text|title)="([^"]*)"/g,
            ),
        ])
        .map(([, text = '']) => text);
    return [...new Set([...names, ...written, '0123456789'].join(''))].sort().join('');
}
