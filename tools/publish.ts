import { createHash } from 'node:crypto';
import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { build } from 'vite';
import type { ResourceConfig } from '#platform/loader';
import { buildArt, VERSION } from './art';
import { FRONT_CONFIG } from './content';
import { ownFolder } from './files';
import { type Bundled, licences } from './licences';
import { prepare } from './prepare';

/** Asked for by plain names: the front has no list of versions yet, and new tables replace old ones while the game runs. */
const PLAIN = /^resource\/(qufu_resource1|img|data\/(\d+config|resourceVersion))/;
/** Tables have the content version in their names, the sample world's always the same. */
const SAMPLE_TABLE = new RegExp(`^(resource/data/\\w+?)${VERSION}(?=(\\.json)?$)`);
/** The bundler's list of what it put into the scripts. */
const LICENCES = 'licences.json';
const SCRIPT = /\s*<(script|link)[^>]* (?:src|href)="\.\/(js\/[^"]+)"[^>]*>(?:<\/script>)?/g;

/**
 * Builds what an operator uploads into `to`: the page, the client `main<version>.js`, and the files of the folder
 * `resource/` in `content` under the names that the list `allmanifest<version>.json` gives them. Without `content` the
 * sample world is built and taken. What lay in `to` goes when all of it is built.
 */
export async function publish(version: string, to: string, content = ''): Promise<void> {
    if (!content) await buildArt().all;
    const made = ownFolder('.cache/release');
    await buildProgram(version, made, !content);
    addContent(version, made, content);
    mkdirSync(to, { recursive: true });
    for (const name of readdirSync(to)) rmSync(path.join(to, name), { recursive: true });
    cpSync(made, to, { recursive: true });
    rmSync(made, { recursive: true });
}

async function buildProgram(version: string, to: string, hasSample: boolean): Promise<void> {
    await prepare();
    await build({
        mode: 'production',
        logLevel: 'warn',
        build: {
            outDir: to,
            license: { fileName: LICENCES },
            rolldownOptions: {
                output: {
                    entryFileNames: ({ name }) => (name === 'client' ? `main${version}.js` : 'js/[name]-[hash].js'),
                },
            },
        },
    });
    const page = path.join(to, 'index.html');
    writeFileSync(page, fromContentServer(readFileSync(page, 'utf8')));
    const list = path.join(to, LICENCES);
    const scripts = JSON.parse(readFileSync(list, 'utf8')) as Bundled[];
    rmSync(list);
    writeFileSync(path.join(to, 'licences.md'), licences(scripts, hasSample));
}

function addContent(version: string, to: string, content: string): void {
    const files: Record<string, { v: string; s: number }> = {};
    const front = namedByFront(path.join(content, FRONT_CONFIG));
    for (const file of namesBelow(content, 'resource')) {
        const bytes = readFileSync(path.join(content, file));
        const name = content ? file : file.replace(SAMPLE_TABLE, `$1${version}`);
        const v = createHash('md5').update(bytes).digest('hex').slice(0, 8);
        const isPlain = PLAIN.test(name) || front.includes(name);
        if (!isPlain) files[name] = { v, s: bytes.length };
        const target = isPlain ? name : `resource/${v.slice(0, 2)}/${v}_${bytes.length}${path.extname(name)}`;
        mkdirSync(path.dirname(path.join(to, target)), { recursive: true });
        writeFileSync(path.join(to, target), bytes);
    }
    writeFileSync(path.join(to, `allmanifest${version}.json`), JSON.stringify(files));
}

/** Front and client share scripts, so the page takes the front's from where the client lies. */
function fromContentServer(html: string): string {
    const scripts: string[] = [];
    const rest = html.replace(SCRIPT, (_tag, kind: string, name: string) => {
        if (kind === 'script') scripts.unshift(name);
        else scripts.push(name);
        return '';
    });
    if (!scripts[0]) throw new Error('The page has no script.');
    const loading = `<script>
      ${JSON.stringify(scripts)}.forEach(function (name, at) {
        var one = document.createElement(at ? 'link' : 'script');
        one.crossOrigin = 'anonymous';
        if (at) one.rel = 'modulepreload';
        else one.type = 'module';
        one[at ? 'href' : 'src'] = (js_gameVars.cdnServer || './') + name;
        document.head.appendChild(one);
      });
    </script>
  </body>`;
    return rest.replace('</body>', () => loading);
}

function namedByFront(config: string): string[] {
    if (!existsSync(config)) return [];
    const { resources } = JSON.parse(readFileSync(config, 'utf8')) as ResourceConfig;
    return Object.values(resources).map(({ url }) => url);
}

function namesBelow(root: string, folder: string): string[] {
    const place = path.join(root, folder);
    if (!existsSync(place)) return [];
    const entries = readdirSync(place, { withFileTypes: true }).filter(({ name }) => !name.startsWith('.'));
    return entries.flatMap(entry => {
        const name = `${folder}/${entry.name}`;
        return entry.isDirectory() ? namesBelow(root, name) : [name];
    });
}
