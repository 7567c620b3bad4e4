import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import path from 'node:path';
import { createGzip } from 'node:zlib';

const TYPES: Record<string, string> = {
    '.html': 'text/html; charset=utf-8',
    '.js': 'text/javascript; charset=utf-8',
    '.json': 'application/json; charset=utf-8',
    '.txt': 'text/plain; charset=utf-8',
    '.css': 'text/css; charset=utf-8',
    '.png': 'image/png',
    '.jpg': 'image/jpeg',
    '.webp': 'image/webp',
    '.svg': 'image/svg+xml',
    '.wav': 'audio/wav',
    '.mp3': 'audio/mpeg',
    '.woff2': 'font/woff2',
};
const PACKABLE = /^(text|application\/json|image\/svg)/;

/** Sends a file below one of `folders`, the first that holds it; false when none does. */
export async function sendFile(
    request: IncomingMessage,
    response: ServerResponse,
    folders: readonly string[],
    name: string,
): Promise<boolean> {
    for (const folder of folders) {
        const file = path.join(folder, path.normalize(`/${name}`)); // normalised from the root: ".." can't climb out
        const found = await stat(file).catch(() => null);
        if (!found?.isFile()) continue;
        const tag = `"${found.size.toString(36)}-${found.mtimeMs.toString(36)}"`;
        const type = TYPES[path.extname(file)] ?? 'application/octet-stream';
        response.setHeader(
            'Cache-Control',
            /[\\/]js[\\/].*-[\w-]{8}\.js$/.test(file) ? 'max-age=31536000, immutable' : 'no-cache',
        );
        response.setHeader('ETag', tag);
        response.setHeader('Content-Type', type);
        if (request.headers['if-none-match'] === tag) {
            response.writeHead(304).end();
            return true;
        }
        const pack =
            PACKABLE.test(type) && found.size > 1024 && /\bgzip\b/.test(String(request.headers['accept-encoding']));
        if (pack) response.setHeader('Content-Encoding', 'gzip');
        else response.setHeader('Content-Length', found.size);
        response.writeHead(200);
        if (request.method === 'HEAD') {
            response.end();
            return true;
        }
        const stream = createReadStream(file);
        stream.on('error', () => response.destroy());
        response.on('close', () => stream.destroy());
        if (pack) stream.pipe(createGzip({ level: 5 })).pipe(response);
        else stream.pipe(response);
        return true;
    }
    return false;
}
