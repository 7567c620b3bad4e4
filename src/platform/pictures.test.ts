import { beforeEach, expect, it } from 'vitest';
import { Sprite, type Texture } from '#platform/display';
import { loader } from '#platform/loader';
import { log } from '#platform/log';
import { pictures } from '#platform/pictures';
import { asked, files } from '../../tests/harness/files';
import { openScreen } from '../../tests/harness/screen';

function png(width: number, height: number, color = '#f00'): Buffer {
    const canvas = document.createElement('canvas') as HTMLCanvasElement & { toBuffer(type: string): Buffer };
    canvas.width = width;
    canvas.height = height;
    const pen = canvas.getContext('2d');
    if (pen) {
        pen.fillStyle = color;
        pen.fillRect(0, 0, width, height);
    }
    return canvas.toBuffer('image/png');
}

const screen = await openScreen();

beforeEach(() => {
    asked.length = 0;
    files.clear();
});

it('finds the frames of a sheet by both names, cuts them once and knows their grid', async () => {
    files.set('ui/a.png', png(64, 32));
    files.set(
        'ui/a.json',
        JSON.stringify({ image: 'a.png', frames: { box: { x: 10, y: 4, w: 20, h: 16, grid: [1, 2, 3, 4] } } }),
    );
    loader.addConfig({ groups: {}, resources: { 'a-sheet_json': { type: 'sheet', url: 'ui/a.json' } } });
    const seen: (Texture | null)[] = [];
    expect(pictures.get('box')).toBeNull();
    pictures.use('a-sheet_json.box', texture => seen.push(texture));
    await screen.loaded();
    pictures.use('box', texture => seen.push(texture));
    pictures.use('a-sheet_json.none', texture => seen.push(texture));
    const [first, second, unknown] = seen;
    expect(first?.frame).toMatchObject({ x: 10, y: 4, width: 20, height: 16 });
    expect([second === first, unknown, pictures.get('box') === first]).toEqual([true, null, true]);
    expect(pictures.grid('box')).toEqual([1, 2, 3, 4]);
    expect(asked).toEqual(['ui/a.json', 'ui/a.png']);
});

it('lets go of the pictures used least recently that nobody holds, and still draws them where they are shown', async () => {
    for (const name of ['p1', 'p2', 'p3', 'p4']) files.set(`jpg/${name}.png`, png(100, 100));
    pictures.limit = pictures.bytes + 3 * 40_000;
    const release = ['p1', 'p2', 'p3'].map(name => pictures.use(`jpg/${name}.png`, () => {}));
    await screen.loaded();
    const shown = screen.root.addChild(new Sprite(pictures.get('jpg/p2.png') ?? undefined));
    for (const name of [1, 0]) {
        release[name]?.();
        screen.frame();
    }
    pictures.use('jpg/p4.png', () => {});
    await screen.loaded();
    expect(['p1', 'p2', 'p3', 'p4'].filter(name => pictures.get(`jpg/${name}.png`))).toEqual(['p1', 'p3', 'p4']);
    expect(pictures.bytes).toBeLessThanOrEqual(pictures.limit);
    expect(shown.texture.source.destroyed).toBe(false);
    screen.frame();
});

it('keeps what was loaded by name until it is removed, and while somebody shows it', async () => {
    files.set('ui/b.png', png(10, 10));
    loader.addConfig({ groups: { b: ['b_png'] }, resources: { b_png: { type: 'image', url: 'ui/b.png' } } });
    const loading = loader.load('b');
    await screen.loaded();
    await loading;
    pictures.trim();
    const release = pictures.use('b_png', () => {});
    loader.removeRes('b');
    expect(pictures.get('b_png')).not.toBeNull();
    release();
    pictures.trim();
    expect(pictures.get('b_png')).toBeNull();
});

it('tells a group that an item is missing, after a second try', async () => {
    files.set('data/good.json', '{"a":1}');
    files.set('data/page.json', '<html>moved</html>');
    const entry = (url: string) => ({ type: 'json', url });
    loader.addConfig({
        groups: { game: ['good', 'page', 'none'] },
        resources: { good: entry('data/good.json'), page: entry('data/page.json'), none: entry('data/none.json') },
    });
    const events: string[] = [];
    loader.load('game', {
        complete: group => events.push(`complete ${group}`),
        loadError: group => events.push(`error ${group}`),
        progress: (loaded, total) => events.push(`${loaded}/${total}`),
        itemError: name => events.push(`missing ${name}`),
    });
    await screen.loaded();
    expect(events.filter(event => !event.startsWith('missing'))).toEqual(['1/3', '2/3', '3/3', 'error game']);
    expect(events.filter(event => event.startsWith('missing')).sort()).toEqual(['missing none', 'missing page']);
    expect(asked.filter(path => path === 'data/none.json')).toHaveLength(2);
    expect(loader.get('good')).toEqual({ a: 1 });
    expect(log.lines).toContain('Could not load data/none.json: status 404');
});

it('cuts a bitmap font into its characters', async () => {
    files.set('font/n.png', png(40, 30));
    const glyph = { x: 0, y: 0, w: 20, h: 30, ox: 0, oy: 0, adv: 18 };
    files.set(
        'font/n.json',
        JSON.stringify({ image: 'n.png', lineHeight: 30, glyphs: { 1: glyph, 2: { ...glyph, x: 20, adv: 12 } } }),
    );
    loader.addConfig({ groups: {}, resources: { n_fnt: { type: 'font', url: 'font/n.json' } } });
    let characters: unknown;
    pictures.useFont('n_fnt', font => {
        characters = Object.entries(font?.chars ?? {}).map(([character, { texture, xAdvance }]) => [
            character,
            texture?.frame.x,
            xAdvance,
        ]);
    });
    await screen.loaded();
    expect(characters).toEqual([
        ['1', 0, 18],
        ['2', 20, 12],
    ]);
});

it('shows a picture that failed as soon as the network is back, to whoever still holds it', async () => {
    const seen: (number | null)[][] = [[], [], []];
    const hold = (at: number): (() => void) =>
        pictures.use('icon/late.png', texture => seen[at]?.push(texture?.width ?? null));
    const letGo = [hold(0), hold(1)];
    const pass = async (ms: number): Promise<void> => {
        screen.frame(ms);
        await screen.loaded();
        screen.frame(600); // the second try
        await screen.loaded();
    };
    await pass(0);
    letGo.push(hold(2));
    files.set('icon/late.png', png(6, 6));
    letGo[1]?.();
    await pass(30_000);
    expect(seen).toEqual([[null, 6], [null], [null, 6]]);
    for (const each of letGo) each();
});

it('does not fetch what nobody waits for any more, and fetches it for the next who asks', async () => {
    for (let n = 0; n < 12; n++) files.set(`icon/${n}.png`, png(4, 4));
    const release = Array.from({ length: 12 }, (_, n) => pictures.use(`icon/${n}.png`, () => {}));
    let shown = 0;
    release[10]?.();
    release[11]?.();
    pictures.use('icon/11.png', texture => {
        shown = texture?.width ?? -1;
    });
    await screen.loaded();
    expect([shown, asked.length, asked.includes('icon/10.png')]).toEqual([4, 11, false]);
});
